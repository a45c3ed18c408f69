/// <reference types="vitest/config" />
import { readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { build, defineConfig, type Plugin, type Rolldown } from 'vite';
import { markOf } from './src/platform/file_mark.ts';

const { version } = JSON.parse(readFileSync('package.json', 'utf8'));
const buildNumber = new Date().toISOString().slice(0, 10).replaceAll('-', '');

/** The first that know `@starting-style`, by which screens, sheets and dialogs come in. */
const target = ['chrome117', 'safari17.5', 'firefox129'];

/** A script that stands apart from the app, with all that it imports. */
async function bundle(input: string, define: Record<string, object>): Promise<string> {
  const result = await build({
    configFile: false,
    logLevel: 'error',
    define,
    build: { target, write: false, rolldownOptions: { input, output: { format: 'iife' } } },
  });
  return (result as Rolldown.RolldownOutput).output[0].code;
}

/**
 * Tells the service worker every file of the build with a mark of its content. It keeps what bears its mark and nothing
 * else, and any change makes it a new version. Hosts may add something to a page, so a page holds its mark itself.
 */
const writeServiceWorker = (): Plugin => ({
  name: 'write-service-worker',
  apply: 'build',
  async writeBundle({ dir }) {
    const files: Record<string, string> = {};
    for (const file of readdirSync(dir!, { recursive: true, encoding: 'utf8' })) {
      const path = `${dir}/${file}`;
      if (file === 'sw.js' || !statSync(path).isFile()) continue; // a worker may be left of the build before
      const content = readFileSync(path);
      const mark = await markOf(content);
      if (file.endsWith('.html')) writeFileSync(path, `${content}`.replace('__MARK__', mark));
      files[file.replaceAll('\\', '/')] = mark;
    }
    const worker = await bundle('src/platform/service_worker.ts', { __FILES__: files });
    writeFileSync(`${dir}/sw.js`, worker);
  },
});

/** Has the first texts fetched along with the app, not only once it runs. */
const preloadTexts = (): Plugin => ({
  name: 'preload-texts',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    async handler(html, { bundle: files = {} }) {
      const texts = Object.keys(files).filter((file) => /^texts\/..-interface/.test(file));
      const script = await bundle('src/platform/preload_texts.ts', { __TEXTS__: texts });
      return html.replace('<script type="module"', (app) => `<script>${script}</script>\n    ${app}`);
    },
  },
});

/** Puts the licences of the packages beside the app. Vite's own list leaves out what only a worker uses. */
const writeLicenses = (): Plugin => ({
  name: 'write-licenses',
  apply: 'build',
  generateBundle() {
    const { packages } = JSON.parse(readFileSync('node_modules/.package-lock.json', 'utf8'));
    const licenses = Object.keys(packages)
      .filter((folder) => !packages[folder].dev)
      .map((folder) => {
        const { version, license } = packages[folder];
        const file = readdirSync(folder).find((name) => /^licen[cs]e/i.test(name));
        const text = file ? readFileSync(`${folder}/${file}`, 'utf8').trim() : '';
        return `${folder.split('node_modules/').pop()} ${version} (${license})\n\n${text}`;
      });
    this.emitFile({
      type: 'asset',
      fileName: 'licenses/packages.txt',
      source: licenses.join(`\n\n${'-'.repeat(80)}\n\n`),
    });
  },
});

/** The texts of a language bear its name: "texts/de-words-x1y2.js". */
function chunkFileNames({ facadeModuleId }: { facadeModuleId?: string | null }) {
  const [, language, kind] = facadeModuleId?.match(/l10n\/(\w+)\/(\w+)\.json/) ?? [];
  return language ? `texts/${language}-${kind}-[hash].js` : 'app/[name]-[hash].js';
}

/** The first page, the early fetch of texts and the service worker know files by these names. */
const output = {
  chunkFileNames,
  entryFileNames: 'app/[name]-[hash].js',
  assetFileNames: 'app/[name]-[hash][extname]',
};

export default defineConfig({
  base: './',
  define: { __APP_VERSION__: JSON.stringify(version), __BUILD_NUMBER__: JSON.stringify(buildNumber) },
  json: { namedExports: false },
  build: {
    target,
    // The main script is there already; Safari would fetch it again.
    modulePreload: { resolveDependencies: (_, files) => files.filter((file) => !/\/index-[^/]+\.js$/.test(file)) },
    rolldownOptions: {
      output,
      // Packages say "use client" for servers that render React; here it means nothing.
      onLog(level, log, report) {
        if (log.code !== 'MODULE_LEVEL_DIRECTIVE') report(level, log);
      },
    },
  },
  plugins: [writeLicenses(), writeServiceWorker(), preloadTexts()],
  optimizeDeps: { exclude: ['@sqlite.org/sqlite-wasm'] },
  worker: { format: 'es', rolldownOptions: { output } },
  test: {
    include: ['tests/unit/**/*.test.{ts,tsx}'],
    env: { NODE_ENV: 'test' },
    // A limit ends what hangs; it must not fail what is slow.
    testTimeout: 120_000,
    hookTimeout: 120_000,
    expect: { poll: { timeout: 60_000 } },
  },
});

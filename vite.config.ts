/// <reference types="vitest/config" />
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { defineConfig, type Plugin } from 'vite';

const { version } = JSON.parse(readFileSync('package.json', 'utf8'));
const buildNumber = new Date().toISOString().slice(0, 10).replaceAll('-', '');

/** The ends of lines don't count: a server may have changed them. */
const markOf = (content: Buffer) =>
  createHash('sha256')
    .update(content.filter((byte) => byte !== 13))
    .digest('hex')
    .slice(0, 16);

/**
 * Tells the service worker every file of the build with a mark of its content. It keeps what bears its mark and nothing
 * else, and any change makes it a new version. Hosts may add something to a page, so a page holds its mark itself.
 */
const listFiles = (): Plugin => ({
  name: 'list-files',
  apply: 'build',
  writeBundle({ dir }) {
    const mark = (file: string) => {
      const content = readFileSync(`${dir}/${file}`);
      if (file.endsWith('.html')) writeFileSync(`${dir}/${file}`, `${content}`.replace('__MARK__', markOf(content)));
      return markOf(content);
    };
    const files = readdirSync(dir!, { recursive: true, encoding: 'utf8' })
      .filter((file) => file !== 'sw.js' && statSync(`${dir}/${file}`).isFile())
      .map((file) => [file.replaceAll('\\', '/'), mark(file)]);
    const worker = `${dir}/sw.js`;
    const list = JSON.stringify(Object.fromEntries(files));
    writeFileSync(worker, readFileSync(worker, 'utf8').replace('__FILES__', list));
  },
});

/** Has the first texts in the device's language fetched along with the app, not only once it runs. */
const preloadTexts = (): Plugin => ({
  name: 'preload-texts',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle = {} }) {
      const texts = Object.keys(bundle).filter((file) => /^texts\/..-interface/.test(file));
      const script = `<script>
      for (const href of ${JSON.stringify(texts)})
        if (href.startsWith('texts/' + navigator.language.slice(0, 2)))
          document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', href }));
    </script>`;
      return html.replace('<script type="module"', (app) => `${script}\n    ${app}`);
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

const output = {
  chunkFileNames,
  entryFileNames: ({ name }: { name: string }) => (name === 'sw' ? 'sw.js' : 'app/[name]-[hash].js'),
  assetFileNames: 'app/[name]-[hash][extname]',
};

export default defineConfig({
  base: './',
  define: { __APP_VERSION__: JSON.stringify(version), __BUILD_NUMBER__: JSON.stringify(buildNumber) },
  json: { namedExports: false },
  build: {
    target: ['chrome117', 'safari17.5', 'firefox129'],
    // What runs already is there; Safari would fetch it again.
    modulePreload: { resolveDependencies: (_, files) => files.filter((file) => !/\/index-[^/]+\.js$/.test(file)) },
    rolldownOptions: {
      input: { index: 'index.html', sw: 'src/platform/service_worker.ts' },
      output,
      // The packages mark code for servers that render; here it says nothing.
      onLog: (level, log, report) => log.code === 'MODULE_LEVEL_DIRECTIVE' || report(level, log),
    },
  },
  plugins: [writeLicenses(), listFiles(), preloadTexts()],
  optimizeDeps: { exclude: ['@sqlite.org/sqlite-wasm'] },
  worker: { format: 'es', rolldownOptions: { output } },
  test: {
    include: ['tests/unit/**/*.test.{ts,tsx}'],
    // A limit ends what hangs; it must not fail what is slow.
    testTimeout: 120_000,
    hookTimeout: 120_000,
    expect: { poll: { timeout: 60_000 } },
  },
});

/// <reference types="vitest/config" />
import { readdirSync, readFileSync } from 'node:fs';
import { defineConfig, type Plugin } from 'vite';
import { VitePWA } from 'vite-plugin-pwa';

const { version } = JSON.parse(readFileSync('package.json', 'utf8'));
const buildNumber = new Date().toISOString().slice(0, 10).replaceAll('-', '');

/** Lists what the app fetches into its cache once it runs: the texts of all languages and the pictures. */
const contentList = (): Plugin => ({
  name: 'content-list',
  apply: 'build',
  generateBundle(_options, bundle) {
    const texts = Object.keys(bundle).filter((file) => file.startsWith('texts/'));
    const pictures = readdirSync('public/assets/family', { recursive: true, encoding: 'utf8' })
      .filter((file) => file.endsWith('.svg'))
      .map((file) => `assets/family/${file.replaceAll('\\', '/')}`);
    this.emitFile({ type: 'asset', fileName: 'content.json', source: JSON.stringify([...texts, ...pictures]) });
  },
});

/** The texts of a language bear its name: "texts/de-words-x1y2.js". */
function chunkFileNames({ facadeModuleId }: { facadeModuleId?: string | null }) {
  const [, language, kind] = facadeModuleId?.match(/l10n\/(\w+)\/(\w+)\.json/) ?? [];
  return language ? `texts/${language}-${kind}-[hash].js` : 'app/[name]-[hash].js';
}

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
    target: ['chrome117', 'safari17.5', 'firefox129'],
    rolldownOptions: {
      output,
      // The packages mark code for servers that render; here it says nothing.
      onLog: (level, log, report) => log.code === 'MODULE_LEVEL_DIRECTIVE' || report(level, log),
    },
  },
  plugins: [
    contentList(),
    VitePWA({
      registerType: 'prompt',
      injectRegister: false,
      manifest: {
        name: 'Fibster',
        short_name: 'Fibster',
        start_url: './',
        display: 'standalone',
        background_color: '#0a0a1e',
        theme_color: '#0a0a1e',
        icons: [
          { src: 'icons/icon-192.png', sizes: '192x192', type: 'image/png' },
          { src: 'icons/icon-512.png', sizes: '512x512', type: 'image/png' },
          { src: 'icons/icon-maskable-512.png', sizes: '512x512', type: 'image/png', purpose: 'maskable' },
        ],
      },
      workbox: {
        globPatterns: ['index.html', 'content.json', 'app/*', 'icons/*'],
        maximumFileSizeToCacheInBytes: 5_000_000,
        clientsClaim: true,
        runtimeCaching: [
          {
            urlPattern: ({ url }) => url.pathname.includes('/texts/'),
            handler: 'CacheFirst',
            options: { cacheName: 'content' },
          },
          {
            urlPattern: ({ url }) => url.pathname.includes('/assets/family/'),
            handler: 'StaleWhileRevalidate',
            options: { cacheName: 'content' },
          },
        ],
      },
    }),
  ],
  optimizeDeps: { exclude: ['@sqlite.org/sqlite-wasm'] },
  worker: { format: 'es', rolldownOptions: { output } },
  test: { include: ['tests/unit/**/*.test.{ts,tsx}'] },
});

import { cp, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import type { Connect, PreviewServer } from 'vite';
import { test as base, expect, serve } from './game';

/** A web server of the test's own, with a copy of the build: it can get a new version, and it can go away. */
const test = base.extend<{ folder: string; server: PreviewServer }>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names from it
  folder: async ({}, use, info) => {
    await cp('dist', info.outputPath('site'), { recursive: true });
    const manifest = info.outputPath('site/manifest.webmanifest');
    await writeFile(manifest, (await readFile(manifest, 'utf8')).replaceAll('\n', '\r\n')); // as some ways of copying do
    await use(info.outputPath('site'));
  },
  server: async ({ folder }, use) => {
    const server = await serve(folder);
    await use(server);
    await server.close();
  },
  baseURL: ({ server }, use) => use(server.resolvedUrls?.local[0]),
});

test.use({ serviceWorkers: 'allow' });

/** How many files with this in their names are kept on the phone. */
const kept = (page: Page, name: string) =>
  page.evaluate(async (name) => {
    const caches = await Promise.all((await window.caches.keys()).map((name) => window.caches.open(name)));
    const files = (await Promise.all(caches.map((cache) => cache.keys()))).flat();
    return files.filter(({ url }) => url.includes(name)).length;
  }, name);

async function everythingIsKept(page: Page, folder: string) {
  const files = (await readdir(folder, { recursive: true, withFileTypes: true })).filter((file) => file.isFile());
  // As many as there are: without the service worker itself, and with its note which version came last.
  await expect.poll(() => kept(page, '')).toBe(files.length);
}

/** Puts a version on the server that has another start page, to which the server adds something, and a renamed screen. */
async function publish(folder: string) {
  const worker = await readFile(`${folder}/sw.js`, 'utf8');
  const start = await readFile(`${folder}/index.html`, 'utf8');
  const [screen] = worker.match(/general_settings_screen-[\w-]+\.js/)!;
  const [, mark] = start.match(/name="build" content="(\w+)"/)!;
  await rename(`${folder}/app/${screen}`, `${folder}/app/new_${screen}`);
  await writeFile(`${folder}/sw.js`, worker.replace(mark, 'second').replace(screen, `new_${screen}`));
  await writeFile(`${folder}/index.html`, start.replace(mark, 'second').replace('<html', '$& data-version="2"'));
  return `${folder}/app/new_${screen}`;
}

/** Looks for a new version; answers what became of it. */
const update = (page: Page) =>
  page.evaluate(async () => {
    const registration = await navigator.serviceWorker.ready;
    const end = new Promise<string>((resolve) => {
      registration.onupdatefound = () => {
        const worker = registration.installing!;
        worker.onstatechange = () => {
          if (/activated|redundant/.test(worker.state)) resolve(worker.state);
        };
      };
    });
    await registration.update().catch(() => {}); // the outcome tells
    return end;
  });

/**
 * Tells the old version's service worker that a page is open, as each page does at its start, and waits until it has
 * heard: then it fetches a file that it finds missing.
 */
async function tellOldVersion(page: Page) {
  await page.evaluate(async () => {
    const { active } = await navigator.serviceWorker.ready;
    const [cache] = await Promise.all((await caches.keys()).map((name) => caches.open(name)));
    await cache.delete('licenses/packages.txt', { ignoreSearch: true });
    const app = document.querySelector<HTMLScriptElement>('script[type="module"]')!.src;
    active!.postMessage({ app, language: 'en' });
  });
  await expect.poll(() => kept(page, '/packages.txt')).toBe(1);
}

test('after one visit the game needs no network, in any language', async ({ game, page, folder, server }) => {
  await everythingIsKept(page, folder);
  await server.close();
  await page.reload();
  await game.openSetup();
  await game.tap('Settings');
  await game.tap(/^Language/);
  await game.tap('Deutsch');
  await game.back();
  await game.tap(page.getByTestId('gamesetup_start_game'));
  await expect(page.getByRole('heading', { name: 'Spieler', exact: true })).toBeInViewport();
  expect(await game.lookAtWord('Spieler 1')).not.toBe('');
});

test.describe('on a phone set to Norwegian', () => {
  test.use({ locale: 'nb-NO' });

  test('a first visit that ended early is enough for a start without a network', async ({ page, server }) => {
    await page.addInitScript(() => {
      ServiceWorker.prototype.postMessage = () => {}; // gone before the rest of the game is asked for
    });
    await page.goto('./');
    await page.evaluate(() => navigator.serviceWorker.ready.then(() => {}));
    await server.close();
    await page.reload();
    await expect(page.getByRole('button', { name: 'Hopp over' })).toBeVisible();
  });
});

test('a new version leaves a round in play alone and shows at the next start', async ({
  game,
  page,
  folder,
  server,
}) => {
  await everythingIsKept(page, folder);
  await game.openSetup();
  await game.start();

  await publish(folder);
  await page.evaluate(
    () =>
      new Promise((resolve) => {
        navigator.serviceWorker.addEventListener('controllerchange', resolve);
        document.dispatchEvent(new Event('visibilitychange')); // back from another app
      }),
  );
  await server.close();

  await game.lookAtWord('Player 1');
  await game.back();
  await game.tap('Settings'); // not opened before
  await expect(page.getByRole('heading', { name: 'Settings', exact: true })).toBeInViewport();
  await expect(page.locator('[data-version]')).toHaveCount(0);
  await page.reload();
  await expect(page.locator('[data-version="2"]')).toHaveCount(1);
  await game.openSetup();
  await game.start();
  await everythingIsKept(page, folder); // and nothing of the old version
});

test('a version that is only half copied to the server harms no phone', async ({ game, page, folder }) => {
  await everythingIsKept(page, folder);
  const screen = await publish(folder);
  const code = await readFile(screen);
  await rm(screen); // the server answers with its start page instead
  expect(await update(page)).toBe('redundant');
  await writeFile(screen, code.subarray(0, 1000));
  expect(await update(page)).toBe('redundant');
  await page.reload();
  await expect(page.locator('[data-version]')).toHaveCount(0);
  await game.openSetup();
  await game.tap('Settings');
  await expect(page.getByRole('heading', { name: 'Settings', exact: true })).toBeInViewport();

  await writeFile(screen, code);
  expect(await update(page)).toBe('activated');
  await page.reload();
  await expect(page.locator('[data-version="2"]')).toHaveCount(1);
  await game.openSetup();
  await game.start();
});

test('a new version that comes while the game is opened again needs no network either', async ({
  game,
  page,
  folder,
  server,
}) => {
  await everythingIsKept(page, folder);
  await publish(folder);
  let bringLast = () => {};
  const holdBack: Connect.NextHandleFunction = ({ url }, _, next) => {
    if (url?.includes('new_')) bringLast = next;
    else next();
  };
  server.middlewares.stack.unshift({ route: '', handle: holdBack });
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange'))); // back from another app
  await expect.poll(() => kept(page, '/index.html?')).toBe(2);

  await page.reload();
  await tellOldVersion(page);
  bringLast();
  const takesOver = () =>
    page.evaluate(async () => {
      const { installing, waiting } = await navigator.serviceWorker.ready;
      return !installing && !waiting;
    });
  await expect.poll(takesOver).toBe(true);

  await server.close();
  await page.reload();
  await expect(page.locator('[data-version="2"]')).toHaveCount(1);
  await game.openSetup();
  await game.start();
});

test('"Reload" helps a browser that keeps half of the app', async ({ page, folder, server }) => {
  const app = (await readdir(`${folder}/app`)).find((file) => /^index-.*js$/.test(file))!;
  const code = await readFile(`${folder}/app/${app}`);
  let sent = code.subarray(0, 1000);
  const send: Connect.NextHandleFunction = ({ url }, response, next) => {
    if (!url?.endsWith(app)) return next();
    response.setHeader('content-type', 'text/javascript');
    response.setHeader('cache-control', 'max-age=31536000, immutable');
    response.end(sent);
  };
  server.middlewares.stack.unshift({ route: '', handle: send });
  await page.goto('./', { waitUntil: 'commit' });
  const reload = page.getByRole('button', { name: 'Reload' });
  await reload.waitFor();
  sent = code;
  await reload.click();
  await expect(page.getByRole('button', { name: 'Skip' })).toBeVisible();
});

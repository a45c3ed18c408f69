/*
 * Checks in a real Chromium what becomes of the app's data when the browser is killed, when it
 * refuses storage and when the database file is damaged. The first two tests launch the browser
 * through `openBrowser`, on a profile folder under the test's output path, so a second launch in
 * the same test finds what the first one left. The last test uses the ready `game` and `page` and
 * reaches past the app to the file itself.
 */
import { mkdir, writeFile } from 'node:fs/promises';
import type { BrowserContext, Page } from '@playwright/test';
import { test as base, expect, Game, skipFirstRun } from './game';

/** Opens a browser whose data outlives it. */
const test = base.extend<{ openBrowser(): Promise<BrowserContext> }>({
  openBrowser: async ({ playwright }, use, info) => {
    let context: BrowserContext | undefined;
    await use(async () => {
      // The path is the same at each call within a test, which is what hands the data of a killed
      // browser to the next one.
      context = await playwright.chromium.launchPersistentContext(info.outputPath('profile'));
      await skipFirstRun(context);
      return context;
    });
    await context?.close();
  },
});

async function openApp(context: BrowserContext): Promise<Game> {
  const page = await context.newPage();
  await page.goto('./');
  return new Game(page);
}

async function playARound(game: Game) {
  await game.start();
  await game.tap('Player 1');
  await game.tap(game.page.getByTestId('word_reveal_box'));
}

declare function stored(name: string): void;

/** Adds one category after the other through the app's database, until the browser ends; answers the stored ones. */
async function keepAdding(page: Page, databaseUrl: string, tab: string): Promise<string[]> {
  const names: string[] = [];
  await page.exposeFunction('stored', (name: string) => names.push(name));
  await page.evaluate(
    ([url, tab]) => {
      const database = new Worker(url, { type: 'module' });
      let count = 0;
      // The next insert goes out only after the last was answered, so `count` still names the row
      // in question: `Pets 0` is answered and noted, then `Pets 1` is sent. An error's message
      // lands among the names too, and the search for it on the screen then fails the test.
      const add = () => database.postMessage({ query: 'insertCustomCategory', values: [`${tab} ${count}`] });
      database.onmessage = ({ data }: MessageEvent) => {
        stored(data instanceof Error ? data.message : `${tab} ${count++}`);
        setTimeout(add, Math.random() * 500); // now and then the other tab has its turn
      };
      add();
    },
    [databaseUrl, tab],
  );
  return names;
}

test('what two tabs stored at once is there after the browser was killed', async ({ openBrowser }) => {
  const context = await openBrowser();
  const tab = await openApp(context);
  await tab.openSetup();
  await tab.createCategory('Toys', 'Doll');
  const [database] = tab.page.workers();
  const other = await openApp(context);
  const pets = await keepAdding(tab.page, database.url(), 'Pets');
  const cars = await keepAdding(other.page, database.url(), 'Cars');
  await expect.poll(() => Math.min(pets.length, cars.length)).toBeGreaterThan(3);

  // Listening has to start before the crash, or the event could pass unheard.
  const killed = context.waitForEvent('close');
  const browser = await context.browser()?.newBrowserCDPSession();
  browser?.send('Browser.crash').catch(() => {});
  await killed;

  const again = await openApp(await openBrowser());
  await again.openSetup();
  await again.tap('All Categories');
  for (const name of [...pets, ...cars]) await expect(again.page.getByText(name, { exact: true })).toBeVisible();
});

test('a browser that keeps nothing can still play', async ({ openBrowser }, info) => {
  const profile = info.outputPath('profile', 'Default');
  await mkdir(profile, { recursive: true });
  const settings = { profile: { default_content_setting_values: { cookies: 2 } } }; // 2 refuses all storage
  await writeFile(`${profile}/Preferences`, JSON.stringify(settings));
  const game = await openApp(await openBrowser());
  await game.tap('Skip');
  // Shows that the setting took hold; otherwise the round below would prove nothing about a
  // browser without storage.
  expect(await game.page.evaluate(() => navigator.storage.getDirectory().catch(({ name }) => name))).toBe(
    'SecurityError',
  );
  await game.openSetup();
  await playARound(game);
});

/** The bytes of the database file; given a text, with that in place of its beginning. */
const databaseFile = (page: Page, damage?: string) =>
  page.evaluate(async (damage) => {
    const root = await navigator.storage.getDirectory();
    const pool = await (await root.getDirectoryHandle('.opfs-sahpool')).getDirectoryHandle('.opaque');
    const files: File[] = [];
    for await (const handle of pool.values() as AsyncIterable<FileSystemFileHandle>) {
      const file = await handle.getFile();
      // The path of the database stands at the start of its pool file, and the NUL after it keeps
      // longer paths from matching.
      if (!(await file.slice(0, 30).text()).startsWith('/my_database.sqlite\0')) continue;
      if (damage) {
        // Without `keepExistingData` the file would start out empty and lose all but the damage.
        const writable = await handle.createWritable({ keepExistingData: true });
        // The header with the path lies before 4096, so the file is still found by its path after
        // the damage.
        await writable.write({ type: 'write', position: 4096, data: damage });
        await writable.close();
      }
      // Fetched once more, as `file` shows the state before the write.
      files.push(await handle.getFile());
    }
    // Latin1 gives one character for each byte, so two files compare equal only if their bytes do;
    // UTF-8 would blur the invalid ones. With no file found this throws.
    return new TextDecoder('latin1').decode(await files[0].arrayBuffer());
  }, damage);

test('a damaged database is left as it is, and the game goes on', async ({ game, page }) => {
  await game.openSetup();
  await game.createCategory('Toys', 'Doll');
  await expect(async () => databaseFile(page, 'damaged')).toPass(); // once the app has closed it
  const damaged = await databaseFile(page);
  await page.reload();
  await game.openSetup();
  await game.tap('All Categories');
  await expect(page.getByText('Error loading categories')).toBeVisible();
  await game.tap(/^Sports/);
  await game.back();
  await playARound(game);
  expect(await databaseFile(page)).toBe(damaged);
});

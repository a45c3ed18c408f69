import { mkdir, writeFile } from 'node:fs/promises';
import type { BrowserContext, Page } from '@playwright/test';
import type { Answer } from '../../src/logic/database/worker';
import { expect, Game, test } from './game';

declare function stored(name: string): void;

/** Writes one row after the other into the database of the app, until the browser ends. */
async function keepWriting(page: Page, databaseUrl: string, tab: string, onStored: (name: string) => void) {
  await page.exposeFunction('stored', onStored);
  await page.evaluate(
    ([url, tab]) => {
      const database = new Worker(url, { type: 'module' });
      let count = 0;
      const write = () =>
        database.postMessage([{ sql: 'INSERT INTO custom_categories (name) VALUES (?)', params: [`${tab} ${count}`] }]);
      database.onmessage = ({ data }: MessageEvent<Answer>) => {
        stored(data instanceof Error ? data.message : `${tab} ${count++}`);
        write();
      };
      write();
    },
    [databaseUrl, tab],
  );
}

test('x', async ({ playwright }, { outputDir }) => {
  const open = () => playwright.chromium.launchPersistentContext(`${outputDir}/profile`);
  const context = await open();
  await context.addInitScript(() => {
    localStorage.setItem('onboarding_completed', 'true');
    localStorage.setItem('whats_new_last_seen_version', '4.2.0');
  });
  const seen: string[] = [];
  const [a, b] = [await context.newPage(), await context.newPage()];
  for (const page of [a, b]) await page.goto('./');
  const [worker] = await Promise.all([b.waitForEvent('worker'), new Game(b).openSetup()]);
  console.log(worker.url());
  await Promise.all([a, b].map((p, i) => keepWriting(p, worker.url(), `T${i}`, (w) => seen.push(w))));
  await expect.poll(() => seen.length, { timeout: 20_000 }).toBeGreaterThan(20);
  console.log(seen.join());
  const cdp = await context.browser()!.newBrowserCDPSession();
  const closed = context.waitForEvent('close');
  cdp.send('Browser.crash').catch(() => {});
  await closed;
  console.log('crashed', seen.length);
});

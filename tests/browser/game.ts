import { type BrowserContext, test as base, expect, type Locator, type Page } from '@playwright/test';
import { preview } from 'vite';
import { currentVersionToShow } from '../../src/logic/services/version_tracking_service';

/** Serves a build on a port that is free: nothing else can answer in its place. */
export const serve = (outDir: string) =>
  preview({ configFile: false, logLevel: 'error', build: { outDir }, preview: { port: 0 } });

/** The app as a group that has played before finds it; `fresh` opens it for the first time. */
export const test = base.extend<{ fresh: boolean; game: Game }, { address: string }>({
  address: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names from it
    async ({}, use) => {
      const server = await serve('dist');
      await use(server.resolvedUrls!.local[0]);
      await server.close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ address }, use) => use(address),
  fresh: [false, { option: true }],
  game: async ({ page, fresh }, use) => {
    if (!fresh) await skipFirstRun(page);
    const failures: Error[] = [];
    page.on('pageerror', (failure) => failures.push(failure));
    await page.goto('./');
    await use(new Game(page));
    expect(failures).toEqual([]);
  },
});

export { expect };

/** Has the slides and the news pass for seen. */
export const skipFirstRun = (target: Page | BrowserContext) =>
  target.addInitScript((version) => {
    localStorage.setItem('onboarding_completed', 'true');
    localStorage.setItem('whats_new_last_seen_version', version);
  }, currentVersionToShow);

/** What the hands of a group do. */
export class Game {
  constructor(readonly page: Page) {}

  button = (name: string | RegExp) => this.page.getByRole('button', { name, exact: typeof name === 'string' });

  /** Taps like a hand: once the target is there, what was tapped before has had its effect, and everything stands still. */
  async tap(target: string | RegExp | Locator) {
    const element = typeof target === 'string' || target instanceof RegExp ? this.button(target) : target;
    await element.waitFor();
    await this.standsStill();
    // The click comes a moment after the finger has gone.
    const click = await this.page.evaluateHandle(() => ({
      done: new Promise((resolve) => addEventListener('click', resolve, { once: true, capture: true })).then(() => {}),
    }));
    await element.tap();
    await click.evaluate(({ done }) => done);
  }

  async back() {
    await this.standsStill();
    await this.page.goBack();
  }

  /** No screen or dialog is on its way, and nothing is being stored. */
  async standsStill() {
    const moving = '[data-motion][inert]:not([data-covered]), [data-ending-style], [aria-busy="true"]';
    await this.page.waitForFunction((moving) => !document.querySelector(moving), moving);
  }

  /** Draws a finger across the screen. */
  async drag([x, y]: readonly [number, number], [toX, toY]: readonly [number, number]) {
    const phone = await this.page.context().newCDPSession(this.page);
    const steps = Array.from({ length: 10 }, (_, i) => (i + 1) / 10);
    await phone.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
    for (const step of steps) {
      const touchPoints = [{ x: x + (toX - x) * step, y: y + (toY - y) * step }];
      await phone.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints });
    }
    await phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  }

  async openSetup() {
    await this.tap(this.page.getByTestId('onboarding_get_started'));
    await expect(this.page.getByRole('heading', { name: 'Game Settings' })).toBeInViewport();
  }

  /** Makes the first category of the group's own; ends at its words. */
  async createCategory(name: string, words: string) {
    await this.tap('All Categories');
    await this.tap(/^Create Custom/);
    await this.tap('Create Your First Category');
    await this.page.getByLabel('Category Name').fill(name);
    await this.tap('Add');
    await this.tap('Add Your First Word');
    await this.page.getByLabel('Enter words').fill(words);
    await this.tap('Add All Words');
    await expect(this.page.getByRole('dialog')).toHaveCount(0);
  }

  async start() {
    await this.tap(this.page.getByTestId('gamesetup_start_game'));
    await expect(this.page.getByRole('heading', { name: 'Players', exact: true })).toBeInViewport();
  }

  /** Opens the player's own card, looks and hands the phone back; answers what was in the box. */
  async lookAtWord(player: string): Promise<string> {
    const box = this.page.getByTestId('word_reveal_box');
    await this.tap(player);
    await this.tap(box);
    await expect(this.page.getByTestId('word_reveal_got_it')).toBeEnabled();
    const word = (await box.textContent()) ?? '';
    await this.tap(this.page.getByTestId('word_reveal_got_it'));
    return word;
  }

  async answer(player: string, answer: string): Promise<string> {
    await this.tap(player);
    await this.tap(this.page.getByTestId('question_reveal_box'));
    const question = (await this.page.getByTestId('question').textContent()) ?? '';
    await this.page.getByTestId('question_input_field').fill(answer);
    await this.tap(this.page.getByTestId('question_input_submit_btn'));
    return question;
  }
}

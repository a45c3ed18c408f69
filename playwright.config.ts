import { defineConfig, devices } from '@playwright/test';
import { findChromium } from './scripts/chromium.mjs';

export default defineConfig({
  testDir: 'tests/browser',
  fullyParallel: true,
  // These limits end what hangs; they must not fail what is slow.
  timeout: 600_000,
  expect: { timeout: 120_000 },
  forbidOnly: !!process.env.CI,
  reporter: 'list',
  use: {
    ...devices['Pixel 7'],
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 1, // drawn without a graphics card
    locale: 'en-US',
    serviceWorkers: 'block', // they would fetch the whole game for every test
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: ['--disable-quic', '--disable-background-networking'],
    },
  },
});

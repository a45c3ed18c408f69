import { defineConfig, devices } from '@playwright/test';
import { findChromium } from './scripts/chromium.mjs';

const address = 'http://localhost:4199';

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
    baseURL: address,
    locale: 'en-US',
    serviceWorkers: 'block', // they would fetch the whole game for every test
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: ['--disable-quic', '--disable-background-networking'],
    },
  },
  webServer: {
    command: 'npx vite preview --port 4199 --strictPort --bypass-lock',
    url: address,
    reuseExistingServer: !process.env.CI,
  },
});

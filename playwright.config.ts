import { defineConfig, devices } from '@playwright/test';

const address = 'http://localhost:4199';

export default defineConfig({
  testDir: 'tests/browser',
  fullyParallel: true,
  timeout: 90_000,
  expect: { timeout: 15_000 },
  forbidOnly: !!process.env.CI,
  retries: process.env.CI ? 1 : 0,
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
      executablePath: process.env.CHROMIUM || undefined,
      args: ['--disable-quic', '--disable-background-networking'],
    },
  },
  webServer: {
    command: 'npx vite preview --port 4199 --strictPort --bypass-lock',
    url: address,
    reuseExistingServer: !process.env.CI,
  },
});

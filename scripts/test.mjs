// npm test: types and format, the app as it ships, the unit tests, and the browser tests against that build.
import { findChromium } from './chromium.mjs';
import { install } from './install.mjs';
import { run } from './run.mjs';

function installChromium() {
  console.log('Installing a browser for the tests …');
  if (process.platform === 'linux' && process.getuid() === 0)
    run('apt-get update -qq && apt-get install -y -qq --no-install-recommends chromium > /dev/null', {
      DEBIAN_FRONTEND: 'noninteractive',
    });
  else run('npx playwright install chromium');
}

await install();
run('npx tsc --noEmit');
run('npx biome check --error-on-warnings');
run('npm run build --silent -- --logLevel warn');
run('npx vitest run --silent=passed-only');
if (!findChromium()) installChromium();
run('npx playwright test');

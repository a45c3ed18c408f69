// npm test: types and format, the app as it ships, the unit tests, and the browser tests against that build.
import { execFileSync } from 'node:child_process';
import { install, run } from './run.mjs';

/** The browser for the tests; where there is none, one is installed. Nothing stands for Playwright's own. */
function chromium() {
  const onPath = () => {
    try {
      return execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim();
    } catch {
      return '';
    }
  };
  const found = process.env.CHROMIUM || onPath();
  if (found) return found;
  console.log('Installing a browser for the tests …');
  if (process.platform === 'linux' && process.getuid() === 0) {
    run('apt-get update -qq && apt-get install -y -qq --no-install-recommends chromium > /dev/null', {
      DEBIAN_FRONTEND: 'noninteractive',
    });
    return onPath();
  }
  run('npx playwright install chromium');
  return '';
}

install();
run('npx tsc --noEmit');
run('npx biome check --error-on-warnings');
run('npm run build --silent -- --logLevel warn');
run('npx vitest run --silent=passed-only');
run('npx playwright test', { CHROMIUM: chromium() });

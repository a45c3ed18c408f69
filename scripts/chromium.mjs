import { execFileSync } from 'node:child_process';

/** The browser for the tests: the one named in CHROMIUM, else the one on the PATH. Without either, Playwright uses its own. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  try {
    return execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim();
  } catch {
    return undefined;
  }
}

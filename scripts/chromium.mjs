import { execFileSync } from 'node:child_process';

/** The browser for the tests: the one named in CHROMIUM, else the one on the PATH. Nothing stands for Playwright's own. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  try {
    return execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim();
  } catch {
    return undefined;
  }
}

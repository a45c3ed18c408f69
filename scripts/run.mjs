// Runs commands for the scripts beside it; needs nothing but Node.
import { spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';

/** Runs a command in the project's folder; a failure ends the script with its exit code. */
export function run(command, env = {}) {
  const options = {
    cwd: new URL('..', import.meta.url),
    stdio: 'inherit',
    shell: true,
    env: { ...process.env, ...env },
  };
  const { status } = spawnSync(command, options);
  if (status !== 0) process.exit(status ?? 1);
}

/** Installs the packages where they are missing or older than their list. */
export function install() {
  const list = new URL('../package-lock.json', import.meta.url);
  const installed = new URL('../node_modules/.package-lock.json', import.meta.url);
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(list).mtimeMs) return;
  console.log('Installing packages …');
  run('npm ci --loglevel=error --no-audit --no-fund');
}

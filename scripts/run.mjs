import { spawnSync } from 'node:child_process';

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

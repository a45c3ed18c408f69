import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readFileSync } from 'node:fs';
import { checkNode } from './node.mjs';

const at = (file) => new URL(`../${file}`, import.meta.url);
const read = (file) => JSON.parse(readFileSync(at(file), 'utf8'));

/** Installs the packages unless they are all there. */
export async function install() {
  checkNode();
  if (isInstalled()) return;
  console.log('Installing packages …');
  const exec = process.platform === 'win32' ? '' : 'exec'; // in place of the shell, to be ended itself
  const command = `${exec} npm ci --loglevel=error --no-audit --no-fund`;
  const npm = spawn(command, { cwd: at(''), stdio: 'inherit', shell: true });
  // After Ctrl-C npm would go on for a while, and take away what the next start installs.
  process.on('SIGINT', () => npm.kill('SIGKILL'));
  const [status] = await once(npm, 'exit');
  if (status !== 0) process.exit(1);
}

/** Looks at each package: npm says nothing when a native part did not come or did not fit the Node that it ran in. */
export function isInstalled() {
  if (!existsSync(at('node_modules/.package-lock.json'))) return false; // npm writes it last
  const { glibcVersionRuntime } = process.report.getReport().header;
  const machine = { os: process.platform, cpu: process.arch, libc: glibcVersionRuntime ? 'glibc' : 'musl' };
  const isForThis = (part) => Object.keys(machine).every((trait) => part[trait]?.includes(machine[trait]) ?? true);
  const needed = Object.entries(read('package-lock.json').packages).filter(([, part]) => isForThis(part));
  return needed.every(([folder, { version }]) => versionIn(folder) === version);
}

const versionIn = (folder) => existsSync(at(`${folder}/package.json`)) && read(`${folder}/package.json`).version;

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
  const exec = process.platform === 'win32' ? '' : 'exec'; // npm takes the shell's place, so that it can be ended
  const command = `${exec} npm ci --include=dev --loglevel=error --no-audit --no-fund`;
  const npm = spawn(command, { cwd: at(''), stdio: 'inherit', shell: true });
  const letGo = whenEnded(() => npm.kill('SIGKILL')); // it would go on, and take away what the next start installs
  const [status] = await once(npm, 'exit');
  letGo();
  if (status !== 0) process.exit(1);
}

/** Acts when somebody ends this script, until it is let go. */
function whenEnded(act) {
  const signals = ['SIGINT', 'SIGTERM', 'SIGHUP'];
  for (const signal of signals) process.on(signal, act);
  // Who ends `npm start` may end only the shell between npm and this script, which then has another parent. Started
  // without npm, the script may well outlive the shell that it was started from.
  const { ppid, env } = process;
  const timer = setInterval(() => {
    if (env.npm_lifecycle_event && process.ppid !== ppid) act();
  }, 50);
  return () => {
    clearInterval(timer);
    for (const signal of signals) process.off(signal, act);
  };
}

/** Looks at each package: npm says nothing when a native part did not come or did not fit the Node that it ran in. */
export function isInstalled() {
  if (!existsSync(at('node_modules/.package-lock.json'))) return false; // npm writes it last
  const { glibcVersionRuntime } = process.report.getReport().header;
  const machine = { os: process.platform, cpu: process.arch, libc: glibcVersionRuntime ? 'glibc' : 'musl' };
  const isForThis = (part) => Object.keys(machine).every((trait) => part[trait]?.includes(machine[trait]) ?? true);
  const { '': _, ...packages } = read('package-lock.json').packages; // without the game itself
  const needed = Object.entries(packages).filter(([, part]) => isForThis(part));
  return needed.every(([folder, { version }]) => versionIn(folder) === version);
}

const versionIn = (folder) => existsSync(at(`${folder}/package.json`)) && read(`${folder}/package.json`).version;

// Runs in an old Node too.
import { readFileSync } from 'node:fs';

const { engines } = JSON.parse(readFileSync(new URL('../package.json', import.meta.url), 'utf8'));

/** Ends the script where Node is of a version that package.json leaves out: what it installs would not work. */
export function checkNode() {
  const { node } = process.versions;
  if (isAllowed(node)) return;
  console.error(`Fibster needs Node.js ${engines.node.replace('||', 'or')}. This is ${node}.`);
  process.exit(1);
}

/** The ranges are of two kinds: ">=22.12 || 20.19 - 20.x". */
export function isAllowed(version) {
  const [major, minor] = version.split('.').map(Number);
  return engines.node.split(' || ').some((range) => {
    const [first, least] = range.match(/\d+/g).map(Number);
    return major === first ? minor >= least : range.startsWith('>=') && major > first;
  });
}

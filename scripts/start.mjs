// npm start: installs, builds and serves the app, and prints its address. Arguments go to the server: npm start -- --host
import { install } from './install.mjs';
import { run } from './run.mjs';

await install();
run('npm run build --silent -- --logLevel warn');
// Without the lock a second one can serve beside the first.
run(['npx vite preview --bypass-lock', ...process.argv.slice(2)].join(' '));

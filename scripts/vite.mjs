// npm run dev, npm run build: installs, makes the pictures and starts Vite. Arguments go to Vite.
import { install } from './install.mjs';
import { run } from './run.mjs';

await install();
run('node scripts/pictures.mjs');
run(['npx vite', ...process.argv.slice(2)].join(' '));

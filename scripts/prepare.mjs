// What a build and the development server need first: the packages and the pictures.
import { install } from './install.mjs';
import { run } from './run.mjs';

await install();
run('node scripts/pictures.mjs');

// npm start: installs, builds and serves the app, and prints its address.
import { install, run } from './run.mjs';

install();
run('npm run build --silent -- --logLevel warn');
run('npx vite preview');

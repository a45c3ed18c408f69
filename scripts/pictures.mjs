// Writes the picture of every family word to public/assets/family/ (generated, not committed).
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import noto from '@iconify-json/noto/icons.json' with { type: 'json' };

const out = new URL('../public/assets/family/', import.meta.url);
const [, ...rows] = readFileSync(new URL('pictures.tsv', import.meta.url), 'utf8')
  .trim()
  .split('\n');
const credit = '<!-- Noto Emoji, Apache-2.0, converted: see licenses/noto_emoji.txt -->';

rmSync(out, { recursive: true, force: true });
for (const row of rows) {
  const [folder, file, , picture] = row.split('\t');
  const icon = noto.icons[picture];
  if (!icon) throw new Error(`No picture named ${picture}`);
  mkdirSync(new URL(`${folder}/`, out), { recursive: true });
  writeFileSync(
    new URL(`${folder}/${file}.svg`, out),
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${noto.width} ${noto.height}">${credit}${icon.body}</svg>`,
  );
}

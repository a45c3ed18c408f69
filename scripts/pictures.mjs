// Writes the picture of every family word to public/assets/family/ (generated, not committed).
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import noto from '@iconify-json/noto/icons.json' with { type: 'json' };
import pictures from '../src/logic/config/family_pictures.json' with { type: 'json' };

/** The pictures that have another name in the package. */
const otherNames = {
  carousel: 'carousel-horse',
  confetti: 'party-popper',
  dice: 'game-die',
  football: 'american-football',
  frisbee: 'flying-disc',
  gift: 'wrapped-gift',
  puzzle: 'puzzle-piece',
  piano: 'musical-keyboard',
  book: 'open-book',
  lock: 'locked',
  car: 'automobile',
  beach: 'beach-with-umbrella',
  flower: 'cherry-blossom',
  lightning: 'cloud-with-lightning',
  moon: 'crescent-moon',
  rain: 'cloud-with-rain',
  snow: 'cloud-with-snow',
  tree: 'deciduous-tree',
};
const out = new URL('../public/assets/family/', import.meta.url);
const credit = '<!-- Noto Emoji, Apache-2.0, converted: see licenses/noto_emoji.txt -->';

rmSync(out, { recursive: true, force: true });
for (const path of Object.values(pictures).flat()) {
  const [folder, file] = path.split('/');
  const name = otherNames[file] ?? file.replaceAll('_', '-');
  const icon = noto.icons[name];
  if (!icon) throw new Error(`No picture named ${name}`);
  mkdirSync(new URL(folder, out), { recursive: true });
  writeFileSync(
    new URL(`${path}.svg`, out),
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${noto.width} ${noto.height}">${credit}${icon.body}</svg>`,
  );
}

import { expect, test } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import { selectionLabel } from '../../src/ui/screens/game_setup_screen/selection_label';

const en = await lookupAppLocalizations('en');
const builtIn = ['animals', 'food', 'sports', 'movies', 'objects', 'brands', 'tools'];
const category = (key: string) => ({ key, totalCount: 1, isEmpty: false, isCustom: false });
const all = { value: builtIn.map(category) };

test.each([
  ['nothing selected', [], all, 'All Categories'],
  ['everything selected, in any order', [...builtIn].reverse(), all, 'All Categories'],
  ['a few, one of them twice', ['food', 'animals', 'food'], all, 'Food, Animals'],
  ['five', builtIn.slice(0, 5), all, 'Animals, Food, Sports, Movies, Objects'],
  ['six', builtIn.slice(0, 6), all, 'Animals, Food, Sports +3'],
  ['as many as there are, but others', [...builtIn.slice(1), 'family_food'], all, 'Food, Sports, Movies +4'],
  ['one that is gone', ['food', 'custom_7'], all, 'Food, Custom: 7'],
  ['the list on its way', ['food'], undefined, '...'],
  ['no list', builtIn.slice(0, 6), { failure: new Error() }, 'Animals, Food, Sports, Movies, Objects, Brands'],
  ['no list and nothing selected', [], { failure: new Error() }, 'All Categories'],
])('%s', (_, selection, categories, label) => {
  expect(selectionLabel(en, selection, categories)).toBe(label);
});

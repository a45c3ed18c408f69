/*
 * Checks the built-in words, questions and pictures against the English texts, and how the user's
 * own categories join the built-in ones, both in the lists on the screens and in those for play.
 * Built-in content is read straight from the configuration. The tests of own categories each take
 * a fresh container, write through a service and read back through providers. `en` is shared by
 * the tests and has to stay unchanged.
 */
import { expect, test, vi } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import {
  availableCategoriesProvider,
  availableWordsForCategoryProvider,
} from '../../src/logic/config/category_providers';
import { categories as familyCategories } from '../../src/logic/config/family_categories';
import {
  availableQuestionCategoriesV2Provider,
  categories as questionCategories,
} from '../../src/logic/config/question_categories_v2';
import { categories as wordCategories } from '../../src/logic/config/word_categories';
import { read } from '../../src/logic/container';
import { gameControllerProvider } from '../../src/logic/controllers/game_controller';
import { dbProvider } from '../../src/logic/database/providers';
import { wordForCategory } from '../../src/logic/models/localization_word_lookup';
import type { CategoryWord } from '../../src/logic/models/word_category';
import { customCategoryServiceProvider } from '../../src/logic/services/custom_category_service';
import { customQuestionServiceProvider } from '../../src/logic/services/custom_question_service';
import {
  allCategoryDisplayProvider,
  familyCategoryDisplayProvider,
  getLocalizedName,
  localizedCategoryLabel,
} from '../../src/ui/models/category_display_data';
import { createTestContainer } from '../support/test_container';

const en = await lookupAppLocalizations('en');
// Must be done before the tables of `test.each` further down, which read texts such as
// `en.word_cities_5` while the module loads.
await en.loadContent();

test('every built-in word, hint, question and name has its text, and no text is left out', () => {
  const words = [...wordCategories, ...familyCategories].flatMap((category) => category.getAvailableWords());
  const wordKeys = words.flatMap((word) => [word.key, word.hintKey]);
  const groups = questionCategories.flatMap((category) => category.groups);
  const questionKeys = groups.flatMap((group) => group.questions);
  const nameKeys = [
    ...wordCategories.map(({ key }) => `category_${key}`),
    ...familyCategories.map(({ key }) => `cat_${key}`),
    ...questionCategories.map(({ nameKey }) => nameKey),
  ];
  const textKeys = Object.keys(en).filter((key) => /^(word|qg|cat|category)_/.test(key));
  // Equal sorted lists rule out both a key without a text and a text without a key. A key used
  // twice fails too, since the texts hold each name once.
  expect([...wordKeys, ...questionKeys, ...nameKeys].sort()).toEqual(textKeys.sort());
});

test('no family word has the picture of another', () => {
  const words = familyCategories.flatMap((category) => category.getAvailableWords());
  // Splitting at slashes and dots leaves the bare file name second from the end, so a path ending
  // in `/polar_bear.svg` is filed under `polar_bear`.
  const byPicture = new Map(words.map((word) => [word.svgPath?.split(/[/.]/).at(-2), word]));
  // Spells a word like a file name, `Polar Bear` as `polar_bear`, and answers the word that uses
  // the picture of that name, if there is one.
  const named = (word: CategoryWord) => byPicture.get(word.getLocalizedWord(en).toLowerCase().replaceAll(' ', '_'));
  // A word whose name matches no picture passes; one fails when the picture named after it belongs
  // to another word.
  expect(words.filter((word) => (named(word) ?? word) !== word)).toEqual([]);
  // If names and files stopped matching, the check above would find nothing and pass, so a good
  // number of matches is required.
  expect(words.filter(named).length).toBeGreaterThan(200);
});

test.each([
  ['word_cities_5', en.word_cities_5],
  ['word_cities_5_hint', en.word_cities_5_hint],
  ['word_cities_5_x', en.word_cities_5],
  ['word_cities_007', en.word_cities_7],
  ['word_cities_080', 'word_cities_80'],
  ['word_cities_x', en.word_cities_3],
  ['word_family_world_0_hint', en.word_family_world_0_hint],
  ['word_board_games_0_hint', 'Kings'],
  ['word_family_cities_2', 'word_family_cities_2'],
  ['word_family_3', 'word_family_3'],
  ['word_planets_3_hint', 'word_planets_3_hint'],
  ['custom_hint_custom_12_34', 'custom_hint_custom_12_34'],
  ['word_cities', 'word_cities'],
])('the word of %s', (key, text) => {
  // The hint is set in a copy, which leaves the shared `en` as it was.
  const texts = { ...en, word_board_games_0_hint: 'Kings' };
  // The 3 stands in where a key ends in no number, so `word_cities_x` gives word 3. Leading zeros
  // are dropped, `007` being word 7. A key that leads to no text comes back itself, `080` as
  // `word_cities_80`.
  expect(wordForCategory(texts, key, 3)).toBe(text);
});

test.each([
  ['animals', 'Animals'],
  ['christmas', en.category_christmas],
  ['dark_humor', 'Dark Humor'],
  ['family_world', en.cat_family_world],
  ['custom_12', 'Custom: 12'],
  ['Animals', 'Animals'],
])('the label of %s', (key, label) => {
  // An own category shows its number here, as its name is in the database and not among the texts.
  expect(localizedCategoryLabel(en, key)).toBe(label);
});

test("the user's own word categories", async () => {
  const container = createTestContainer();
  const service = container.get(customCategoryServiceProvider);
  // Own categories follow the built-in ones, so cutting off the length of `wordCategories` leaves
  // just them.
  const all = async () => (await container.get(allCategoryDisplayProvider)).slice(wordCategories.length);
  expect(await all()).toEqual([]);
  const empty = await service.createCategory('Empty');
  const pets = await service.createCategory('Pets');
  await service.addWordsToCategory(pets, [
    { word: 'Rex', hint: 'Dog' },
    { word: 'Tom', hint: null },
  ]);

  expect((await all()).map(({ key, totalCount, isEmpty, isCustom }) => [key, totalCount, isEmpty, isCustom])).toEqual([
    [`custom_${empty}`, 0, true, true],
    [`custom_${pets}`, 2, false, true],
  ]);
  expect((await all()).map((category) => getLocalizedName(en, category))).toEqual(['Empty', 'Pets']);
  const available = await container.get(availableCategoriesProvider);
  // The empty category is missing here, though the display list above has it with `isEmpty` set:
  // it can be edited but not played.
  expect(available.map(({ key }) => key)).toEqual([...wordCategories.map(({ key }) => key), `custom_${pets}`]);
  expect(await container.get(availableWordsForCategoryProvider(`custom_${pets}`))).toHaveLength(2);
  await expect(container.get(availableWordsForCategoryProvider('custom_99'))).rejects.toThrow('not found: custom_99');
});

test("the user's own question categories, as soon as the question game is chosen", async () => {
  const container = createTestContainer();
  const all = async () =>
    (await container.get(allCategoryDisplayProvider)).map((c) => [getLocalizedName(en, c), c.totalCount]);
  expect(await all()).toHaveLength(wordCategories.length);
  container.get(gameControllerProvider).setGameMode('questions');
  // The same provider has to follow the mode and swap its whole list.
  expect(await all()).toHaveLength(questionCategories.length);

  const service = container.get(customQuestionServiceProvider);
  // The name equals the key of a built-in text and must still be shown as it was typed.
  const trip = await service.createCategory('qg_category_christmas');
  const [three, one] = [await service.createGroup(trip, 'Three'), await service.createGroup(trip, 'One')];
  expect((await all()).at(-1)).toEqual(['qg_category_christmas', 0]);
  expect(await container.get(availableQuestionCategoriesV2Provider)).toHaveLength(questionCategories.length);

  // This order gives group Three the questions 1, 3 and 4, and group One only question 2. One
  // question is too few to play, so the total is 3 and not 4.
  for (const group of [three, one, three, three]) await service.createQuestion(trip, group, 'Why?');
  expect((await all()).at(-1)).toEqual(['qg_category_christmas', 3]);
  expect((await container.get(availableQuestionCategoriesV2Provider)).at(-1)).toEqual({
    key: `custom_${trip}`,
    nameKey: 'qg_category_christmas',
    groups: [
      { groupKey: `custom_group_${three}`, answerType: 'text', questions: ['custom_1', 'custom_3', 'custom_4'] },
    ],
  });
});

test.each(['words', 'questions'] as const)('what could not be read is read again: %s', async (mode) => {
  const container = createTestContainer();
  container.get(gameControllerProvider).setGameMode(mode);
  const db = container.get(dbProvider);
  // Both reads fail, so that whichever the mode needs is broken.
  const broken = [
    vi.spyOn(db, 'getAllCustomCategories').mockRejectedValue(new Error('busy')),
    vi.spyOn(db, 'getAllCustomQuestionCategories').mockRejectedValue(new Error('busy')),
  ];
  await expect(read(container, allCategoryDisplayProvider)).rejects.toThrow('busy');
  for (const spy of broken) spy.mockRestore();
  // A failure must not be kept as the answer: the same container has to ask the database again.
  expect(await read(container, allCategoryDisplayProvider)).not.toHaveLength(0);
});

test('the tiles of the family categories', () => {
  const tiles = createTestContainer().get(familyCategoryDisplayProvider);
  expect(tiles.map((tile) => [getLocalizedName(en, tile), tile.totalCount])).toEqual([
    ['Animals', 57],
    ['Food', 53],
    ['Playtime', 51],
    ['World', 79],
  ]);
});

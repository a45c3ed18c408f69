/*
 * Writes the user's own words and questions through the two services and checks that the providers
 * answer with the new state after each change. Each test has a fresh container over an empty
 * database in memory, so ids start at 1 and can be written out in the expectations. The small
 * reading helpers ask the container anew at each call, which is how an outdated answer would show.
 */
import { beforeEach, expect, test } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import { availableWordsForCategoryProvider } from '../../src/logic/config/category_providers';
import type { Container } from '../../src/logic/container';
import {
  categoryWordsProvider,
  customCategoriesProvider,
  customCategoryServiceProvider,
} from '../../src/logic/services/custom_category_service';
import {
  customQuestionCategoriesProvider,
  customQuestionServiceProvider,
  groupsForCategoryProvider,
  questionsForGroupProvider,
  validGroupsForCategoryProvider,
  validQuestionCountProvider,
} from '../../src/logic/services/custom_question_service';
import { createTestContainer } from '../support/test_container';

let container: Container;
beforeEach(() => {
  container = createTestContainer();
});

test('words are shown and played as they were written last', async () => {
  const de = await lookupAppLocalizations('de');
  const service = container.get(customCategoryServiceProvider);
  const pets = await service.createCategory('Pets');
  const shown = async () => (await container.get(categoryWordsProvider(pets))).map(({ word }) => word);
  const played = async () =>
    (await container.get(availableWordsForCategoryProvider(`custom_${pets}`))).map((word) => [
      word.key,
      word.getLocalizedWord(de),
      word.hintKey,
      word.getLocalizedHint(de),
    ]);
  // Reading before the first write gives both providers an empty answer, which the words added
  // next have to replace.
  expect([await shown(), await played()]).toEqual([[], []]);

  await service.addWordsToCategory(pets, [
    { word: 'Rex', hint: 'Dog' },
    { word: 'Tom', hint: null },
  ]);
  expect(await shown()).toEqual(['Rex', 'Tom']);
  // The key joins the ids of category and word, `custom_1_2` being word 2 of category 1. Without a
  // hint there is no hint key either. Own words come as typed, though German is asked for.
  expect(await played()).toEqual([
    ['custom_1_1', 'Rex', 'custom_hint_custom_1_1', 'Dog'],
    ['custom_1_2', 'Tom', undefined, undefined],
  ]);

  // null removes the hint, and its key goes with it.
  await service.updateWord(1, 'Rexy', null);
  expect(await played()).toContainEqual(['custom_1_1', 'Rexy', undefined, undefined]);
  await service.deleteWord(2);
  expect(await shown()).toEqual(['Rexy']);
  expect((await container.get(customCategoriesProvider))[0].customWords).toHaveLength(1);
  // Word 2 is deleted by now; a change that finds no word is refused, not passed over.
  await expect(service.updateWord(2, 'Tom', null)).rejects.toThrow();
  await expect(service.deleteWord(2)).rejects.toThrow();
});

test('a group can be played with two questions', async () => {
  const service = container.get(customQuestionServiceProvider);
  const trip = await service.createCategory('Trip');
  const playable = async () => [
    (await container.get(validGroupsForCategoryProvider(trip))).map(({ name }) => name),
    await container.get(validQuestionCountProvider(trip)),
  ];
  const [why, who] = [await service.createGroup(trip, 'Why'), await service.createGroup(trip, 'Who')];
  const first = await service.createQuestion(trip, why, 'Why not?');
  await service.createQuestion(trip, who, 'Who else?');
  // Each group has one question, which is too few. The count takes in only groups that can be
  // played, so it is 0 and not 2.
  expect(await playable()).toEqual([[], 0]);
  await service.createQuestion(trip, why, '');
  expect(await playable()).toEqual([['Why'], 2]);

  await service.updateQuestion(first, 'Why me?');
  expect((await container.get(questionsForGroupProvider(why)))[0].question).toBe('Why me?');
  await service.updateGroup(why, 'Reasons', 'text');
  expect(await playable()).toEqual([['Reasons'], 2]);
  await service.deleteQuestion(first);
  // With one question left the group drops out again, and that question is no longer counted.
  expect(await playable()).toEqual([[], 0]);
  await service.deleteGroup(why);
  expect(await container.get(groupsForCategoryProvider(trip))).toMatchObject([{ name: 'Who' }]);

  await service.updateCategory(trip, 'Holidays');
  expect(await container.get(customQuestionCategoriesProvider)).toMatchObject([{ name: 'Holidays' }]);
  await expect(service.updateQuestion(first, 'Why?')).rejects.toThrow();
  await expect(service.deleteQuestion(first)).rejects.toThrow();
  // A missing group is answered with false, where a missing question throws.
  expect(await service.updateGroup(why, 'Gone', 'text')).toBe(false);
  expect(await service.deleteGroup(why)).toBe(false);
});

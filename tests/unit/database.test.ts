import { expect, test } from 'vitest';
import { memoryDatabase } from '../support/test_container';

test('x', async () => {
  const db = memoryDatabase();
  const id = await db.insertCustomCategory('Pets');
  await db.insertCustomWords(id, [{ word: 'a', hint: null }, { word: 'b', hint: 'h' }]);
  console.log(await db.getAllCustomCategories(), await db.getAllCustomWords(), await db.countFinishedGameSessions());
  await expect(db.insertCustomQuestionGroup(99, 'x')).rejects.toThrow('nope');
});

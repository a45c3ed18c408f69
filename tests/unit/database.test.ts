/*
 * Runs the app's database against SQLite in memory, first the upgrades of its files and then its
 * queries. An upgrade test builds a file from the statements in `history`, lets `databaseOver` or
 * `prepare` bring it to version 8, and checks the tables, the columns and the rows that were there
 * before. The query tests share one `db`, which is replaced by an empty one before each test. Ids
 * therefore start at 1, and the tests count on that when they name a row by a literal id.
 */
import type { Database } from '@sqlite.org/sqlite-wasm';
import { beforeEach, expect, test } from 'vitest';
import type { AppDatabase } from '../../src/logic/database/database';
import { prepare } from '../../src/logic/database/engine';
import { databaseOver, openMemory } from '../support/test_container';

/**
 * The time columns that several tables of `history` have in common. `strftime` gives text, hence
 * the cast to whole seconds. The rows in `history` give no times for these columns and would break
 * NOT NULL without the defaults.
 */
const changes = `created_at INTEGER NOT NULL DEFAULT (CAST(strftime('%s', CURRENT_TIMESTAMP) AS INTEGER)),
  updated_at INTEGER NOT NULL DEFAULT (CAST(strftime('%s', CURRENT_TIMESTAMP) AS INTEGER))`;

/**
 * What each version of the app created. Every table is here with a row, since SQLite adds some columns
 * to empty tables only: a new column has to reach the phones that hold data.
 */
const history: Record<number, string> = {
  1: `CREATE TABLE game_sessions (id INTEGER NOT NULL PRIMARY KEY AUTOINCREMENT, fibster_count INTEGER NOT NULL,
        show_category_hint INTEGER NOT NULL CHECK (show_category_hint IN (0, 1)), final_category_key TEXT NOT NULL,
        secret_word_key TEXT NOT NULL, player_names TEXT NOT NULL, category_keys TEXT NOT NULL,
        language_code TEXT NOT NULL, created_at INTEGER NULL, finished_at INTEGER NULL);
      INSERT INTO game_sessions VALUES (7, 1, 1, 'food', 'word_food_3', '["Ann"]', '["food"]', 'en', 1700000000, NULL);`,
  2: `CREATE TABLE custom_categories (id INTEGER NOT NULL PRIMARY KEY AUTOINCREMENT, name TEXT NOT NULL,
        ${changes});
      CREATE TABLE custom_words (id INTEGER NOT NULL PRIMARY KEY AUTOINCREMENT,
        category_id INTEGER NOT NULL REFERENCES custom_categories (id) ON DELETE CASCADE, word TEXT NOT NULL,
        ${changes});
      INSERT INTO custom_categories (id, name) VALUES (3, 'Pets');
      INSERT INTO custom_words (category_id, word) VALUES (3, 'Rex');`,
  5: `CREATE TABLE custom_question_categories_v2 (id INTEGER NOT NULL PRIMARY KEY AUTOINCREMENT, name TEXT NOT NULL,
        ${changes});
      CREATE TABLE custom_question_groups_v2 (id INTEGER NOT NULL PRIMARY KEY AUTOINCREMENT,
        category_id INTEGER NOT NULL REFERENCES custom_question_categories_v2 (id) ON DELETE CASCADE,
        name TEXT NOT NULL, answer_type TEXT NOT NULL,
        ${changes});
      CREATE TABLE custom_questions_v2 (id INTEGER NOT NULL PRIMARY KEY AUTOINCREMENT,
        category_id INTEGER NOT NULL REFERENCES custom_question_categories_v2 (id) ON DELETE CASCADE,
        group_id INTEGER NOT NULL REFERENCES custom_question_groups_v2 (id) ON DELETE CASCADE, question TEXT NOT NULL,
        ${changes});
      INSERT INTO custom_question_categories_v2 (id, name) VALUES (4, 'Trip');
      INSERT INTO custom_question_groups_v2 (id, category_id, name, answer_type) VALUES (5, 4, 'Why', 'text');
      INSERT INTO custom_questions_v2 (category_id, group_id, question) VALUES (4, 5, 'Why?');`,
  7: 'ALTER TABLE custom_words ADD COLUMN hint TEXT NULL;',
  8: `CREATE TABLE saved_player_lists (id INTEGER NOT NULL PRIMARY KEY AUTOINCREMENT, name TEXT NOT NULL,
        player_names TEXT NOT NULL, fibster_count INTEGER NOT NULL DEFAULT 1,
        random_preset TEXT NOT NULL DEFAULT 'off', custom_min_fibsters INTEGER NULL, custom_max_fibsters INTEGER NULL,
        custom_weights TEXT NULL,
        show_fibster_count INTEGER NOT NULL DEFAULT 0 CHECK (show_fibster_count IN (0, 1)),
        prevent_fibster_going_first INTEGER NOT NULL DEFAULT 0 CHECK (prevent_fibster_going_first IN (0, 1)),
        ${changes}, last_used_at INTEGER NULL);
      INSERT INTO saved_player_lists (name, player_names) VALUES ('Us', '["Ann"]');`,
};

/**
 * Builds a file as the app of the given version left it. `more` runs after the regular steps but
 * before the number is set, so a file can hold more than its number says: `fileOf(1, history[2])`
 * has the custom word tables and still calls itself version 1.
 */
function fileOf(version: number, more = ''): Database {
  const file = openMemory();
  // Keys that are whole numbers are enumerated in ascending order, so step 2 creates
  // `custom_words` before step 7 alters it. A version without an entry adds nothing: files of
  // versions 3 and 4 have the same tables as one of version 2.
  for (const step of Object.keys(history)) if (Number(step) <= version) file.exec(history[Number(step)]);
  file.exec(`${more}; PRAGMA user_version = ${version}`);
  return file;
}

const version = (file: Database) => file.selectValue('PRAGMA user_version');
/**
 * SQLite creates `sqlite_sequence` by itself as soon as a table uses AUTOINCREMENT, so it is left
 * out.
 */
const tableNames = (file: Database) =>
  file.selectValues("SELECT name FROM sqlite_schema WHERE type = 'table' AND name != 'sqlite_sequence'");
/**
 * Sorted by name, because ALTER TABLE puts a new column at the end while a newly created table may
 * have it elsewhere. That difference in position must not count as a difference between the two
 * files.
 */
const columns = (file: Database) =>
  file.selectArrays(
    `SELECT t.name, c.name, c.type, c."notnull", c.dflt_value, c.pk
     FROM sqlite_schema t, pragma_table_info(t.name) c ORDER BY t.name, c.name`,
  );

// Each case is the number a file carries and the SQL that is run on top of that version. In the
// half-way cases the upgrade meets tables or a column that are already there, and has to get past
// them without an error and without losing their rows.
test.each([
  [1, ''],
  [2, ''],
  [3, ''],
  [4, ''],
  [5, ''],
  [6, ''],
  [7, ''],
  [8, ''],
  // left half-way by an upgrade that was interrupted
  [0, history[1] + history[2]],
  [1, history[2]],
  [2, history[5]],
  [5, history[7]],
  // from before a column came without a new version
  [8, 'ALTER TABLE saved_player_lists DROP COLUMN show_fibster_count'],
])('a file of version %i is brought up to date and keeps what it holds: %s', async (from, more) => {
  const file = fileOf(from, more);
  // Read before the upgrade, which adds the tables that are missing. Afterwards it could no longer
  // be told which of them came with a row.
  const had = tableNames(file);
  // Nothing else touches the file before its version is checked, so opening the database is what
  // upgrades it.
  const db = databaseOver(file);
  expect(version(file)).toBe(8);
  const fresh = openMemory();
  prepare(fresh);
  expect(columns(file)).toEqual(columns(fresh));

  expect(file.selectValue('SELECT secret_word_key FROM game_sessions WHERE id = 7')).toBe('word_food_3');
  // A table that was there before must still have its one row, and one the upgrade created must be
  // empty. From version 2, for example, 'Rex' is expected but no saved player list. The hint of
  // 'Rex' is null because his row is older than that column.
  const held = (table: string, row: object) => (had.includes(table) ? [row] : []);
  expect(await db.getWordsForCategory(3)).toMatchObject(held('custom_words', { word: 'Rex', hint: null }));
  expect(await db.getQuestionsForGroup(5)).toMatchObject(held('custom_questions_v2', { question: 'Why?' }));
  expect(await db.getAllSavedPlayerLists()).toMatchObject(held('saved_player_lists', { playerNames: '["Ann"]' }));

  // Writing afterwards shows that the upgraded tables can be used and not just read. 'Rex' may
  // come first in the list, so the new word is looked for at its end.
  await db.insertCustomWords(await db.insertCustomCategory('Zoo'), [{ word: 'Lion', hint: 'Roars' }]);
  expect((await db.getAllCustomWords()).at(-1)).toMatchObject({ word: 'Lion', hint: 'Roars' });
  expect(await db.insertSavedPlayerList({ name: 'Family', playerNames: '[]' })).toBeGreaterThan(0);
});

test('an upgrade that fails leaves the file as it was', () => {
  // Tables and indexes share one set of names in SQLite, so this index makes it impossible to
  // create the table `saved_player_lists`.
  const file = fileOf(2, 'CREATE INDEX saved_player_lists ON custom_words (word)');
  const before = file.selectArrays('SELECT * FROM sqlite_schema');
  expect(() => prepare(file)).toThrow('saved_player_lists');
  expect(version(file)).toBe(2);
  // A file of version 2 also lacks the question tables and the `hint` column. If the failed
  // attempt had left any of them behind, the schema would differ here.
  expect(file.selectArrays('SELECT * FROM sqlite_schema')).toEqual(before);
  // With the name free again the same file can be upgraded, so a failure does not stand in the way
  // of another attempt.
  file.exec('DROP INDEX saved_player_lists');
  prepare(file);
  expect(version(file)).toBe(8);
});

test('a new file has the tables of the current version, one of a later version keeps its own', () => {
  const file = openMemory();
  prepare(file);
  expect(version(file)).toBe(8);
  // The names are not sorted, so the order in which the tables were created counts as well.
  expect(tableNames(file)).toEqual(tableNames(fileOf(8)));
  const later = openMemory();
  later.exec('CREATE TABLE later (id INTEGER); PRAGMA user_version = 9');
  prepare(later);
  // The tables of a file with a higher number stay as they are and none are added, but its number
  // is set back from 9 to 8.
  expect([version(later), tableNames(later)]).toEqual([8, ['later']]);
});

let db: AppDatabase;
// This also runs before the upgrade tests above, which work on files of their own.
beforeEach(() => {
  db = databaseOver(openMemory());
});

/**
 * A missing date counts as 1970, so its age is far above any limit used here and the check fails
 * as it should.
 */
const age = (date: Date | null) => Math.abs(Date.now() - (date?.getTime() ?? 0));

test('values that are left out take their defaults', async () => {
  const id = await db.insertSavedPlayerList({ name: 'Family', playerNames: '["Ann"]' });
  const list = await db.getSavedPlayerListById(id);
  expect(list).toMatchObject({
    fibsterCount: 1,
    randomPreset: 'off',
    customWeights: null,
    showFibsterCount: false,
    preventFibsterGoingFirst: false,
    lastUsedAt: null,
  });
  // A default in whole seconds can lie almost a second behind the clock, and the limit leaves room
  // for that and for a slow run.
  expect(age(list?.createdAt ?? null)).toBeLessThan(5000);
  expect(list?.updatedAt).toEqual(list?.createdAt);
  expect(await db.getSavedPlayerListById(99)).toBeUndefined();
});

test('an update writes what it is given', async () => {
  // A time in 2001, so an `updatedAt` that the update did not renew would be noticed at once.
  const old = new Date(1_000_000_000_000);
  const stored = { playerNames: '["Ann"]', customMinFibsters: 2, showFibsterCount: true, updatedAt: old };
  const id = await db.insertSavedPlayerList({ name: 'Family', ...stored });
  // A value of undefined leaves its column alone, which is why '["Ann"]' is still there
  // afterwards. Null is different: further down it empties `customMinFibsters`.
  expect(await db.updateSavedPlayerList(id, { name: 'Us', playerNames: undefined })).toBe(true);
  const renamed = await db.getSavedPlayerListById(id);
  expect(renamed).toMatchObject({ name: 'Us', playerNames: '["Ann"]', customMinFibsters: 2, showFibsterCount: true });
  expect(age(renamed?.updatedAt ?? null)).toBeLessThan(5000);
  await db.updateSavedPlayerList(id, { customMinFibsters: null });
  expect(await db.getSavedPlayerListById(id)).toMatchObject({ name: 'Us', customMinFibsters: null });
  // False tells the caller that no row has this id.
  expect(await db.updateSavedPlayerList(99, { name: 'Nobody' })).toBe(false);
});

test('the list used last leads, one never used comes last; names are compared exactly', async () => {
  for (const name of ['Never', 'Old', 'New']) {
    // The lists are stored in this order, so 'Never' has id 1, 'Old' id 2 and 'New' id 3.
    const lastUsedAt = { Never: null, Old: new Date(1000), New: new Date(5000) }[name];
    await db.insertSavedPlayerList({ name, playerNames: '[]', lastUsedAt });
  }
  const names = async () => (await db.getAllSavedPlayerLists()).map(({ name }) => name);
  expect(await names()).toEqual(['New', 'Old', 'Never']);
  await db.updateSavedPlayerListLastUsed(1);
  expect(await names()).toEqual(['Never', 'New', 'Old']);
  expect(await db.savedPlayerListNameExists('Old')).toBe(true);
  // The second argument is the id of a list to leave out, so a list does not clash with its own
  // name. 'Old' is row 2: leaving out 2 finds nothing, leaving out 1 still finds it.
  expect(await db.savedPlayerListNameExists('Old', 2)).toBe(false);
  expect(await db.savedPlayerListNameExists('Old', 1)).toBe(true);
  expect(await db.savedPlayerListNameExists('old')).toBe(false);
});

test('several words are stored in order, all of them or none', async () => {
  const pets = await db.insertCustomCategory('Pets');
  const words = [
    { word: 'Rex', hint: 'Dog' },
    { word: '', hint: null },
  ];
  await db.insertCustomWords(pets, words);
  expect(await db.getWordsForCategory(pets)).toMatchObject(words);
  const many = Array.from({ length: 2001 }, (_, i) => ({ word: `${i}`, hint: null }));
  // The cast gets a null past the type check, so that it is SQLite that refuses the row.
  const unfit = { word: null as never, hint: null };
  // The unfit word comes after 2001 good ones. That the table still holds just the two words from
  // before shows that the good ones were taken back too.
  await expect(db.insertCustomWords(pets, [...many, unfit])).rejects.toThrow('NOT NULL');
  expect(await db.getAllCustomWords()).toHaveLength(2);
  await db.insertCustomWords(pets, many);
  expect((await db.getWordsForCategory(pets)).slice(2)).toMatchObject(many);
  await db.updateCustomWord(1, 'Rexy', null);
  expect((await db.getWordsForCategory(pets))[0]).toMatchObject({ word: 'Rexy', hint: null });
});

test('what belongs to a deleted row goes with it, and its id is not given again', async () => {
  const pets = await db.insertCustomCategory('Pets');
  await db.insertCustomWords(pets, [{ word: 'Rex', hint: null }]);
  expect(await db.deleteCustomCategory(pets)).toBe(true);
  expect(await db.deleteCustomCategory(pets)).toBe(false);
  // The words go through ON DELETE CASCADE. SQLite acts on it only while `foreign_keys` is
  // switched on for the connection, so this fails if that setting is lost.
  expect(await db.getAllCustomWords()).toEqual([]);
  // The table is empty by now. Without AUTOINCREMENT SQLite would give the id of the deleted
  // category again.
  expect(await db.insertCustomCategory('Zoo')).toBe(pets + 1);

  const trip = await db.insertCustomQuestionCategory('Trip');
  const [first, second] = [
    await db.insertCustomQuestionGroup(trip, 'A'),
    await db.insertCustomQuestionGroup(trip, 'B'),
  ];
  for (const group of [first, second]) await db.insertCustomQuestionV2(trip, group, 'Why?');
  await db.deleteCustomQuestionGroup(first);
  expect(await db.getAllCustomQuestions()).toMatchObject([{ groupId: second }]);
  await db.deleteCustomQuestionCategory(trip);
  expect([await db.getGroupsForCategory(trip), await db.getAllCustomQuestions()]).toEqual([[], []]);
});

test('what makes no sense is refused, in words that do not hold the data', async () => {
  // There is no category 99, so the foreign key refuses the group. The pattern wants the SQLite
  // code at the start of the message and fails if the name 'Secret' comes after it.
  await expect(db.insertCustomQuestionGroup(99, 'Secret')).rejects.toThrow(/^SQLITE_CONSTRAINT(?!.*Secret)/);
  const group = await db.insertCustomQuestionGroup(await db.insertCustomQuestionCategory('Trip'), 'Why');
  // The limits from both sides: lengths 0 and 21 are refused, and 20 is accepted below.
  for (const answerType of ['', 'x'.repeat(21)])
    await expect(db.updateCustomQuestionGroup(group, 'Why', answerType)).rejects.toThrow('answer type');
  expect(await db.updateCustomQuestionGroup(group, 'Who', 'x'.repeat(20))).toBe(true);
});

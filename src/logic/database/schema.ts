import { sql } from 'drizzle-orm';
import { integer, type SQLiteTable, sqliteTable, text } from 'drizzle-orm/sqlite-core';

const now = sql`(CAST(strftime('%s', CURRENT_TIMESTAMP) AS INTEGER))`;

const id = () => integer('id').primaryKey({ autoIncrement: true });
const timestamp = (name: string) => integer(name, { mode: 'timestamp' });
const truth = (name: string) => integer(name, { mode: 'boolean' });
const changes = () => ({
  createdAt: timestamp('created_at').notNull().default(now),
  updatedAt: timestamp('updated_at').notNull().default(now),
});

/** The log of rounds. */
export const gameSessions = sqliteTable('game_sessions', {
  id: id(),
  fibsterCount: integer('fibster_count').notNull(),
  showCategoryHint: truth('show_category_hint').notNull(),
  finalCategoryKey: text('final_category_key').notNull(),
  secretWordKey: text('secret_word_key').notNull(),
  playerNames: text('player_names').notNull(),
  categoryKeys: text('category_keys').notNull(),
  languageCode: text('language_code').notNull(),
  createdAt: timestamp('created_at'),
  /** Null while the result has not been revealed. */
  finishedAt: timestamp('finished_at'),
});

export const customCategories = sqliteTable('custom_categories', {
  id: id(),
  name: text('name').notNull(),
  ...changes(),
});

export const customWords = sqliteTable('custom_words', {
  id: id(),
  categoryId: integer('category_id')
    .notNull()
    .references(() => customCategories.id, { onDelete: 'cascade' }),
  word: text('word').notNull(),
  hint: text('hint'),
  ...changes(),
});

export const customQuestionCategoriesV2 = sqliteTable('custom_question_categories_v2', {
  id: id(),
  name: text('name').notNull(),
  ...changes(),
});

export const customQuestionGroupsV2 = sqliteTable('custom_question_groups_v2', {
  id: id(),
  categoryId: integer('category_id')
    .notNull()
    .references(() => customQuestionCategoriesV2.id, { onDelete: 'cascade' }),
  name: text('name').notNull(),
  answerType: text('answer_type').notNull(),
  ...changes(),
});

export const customQuestionsV2 = sqliteTable('custom_questions_v2', {
  id: id(),
  categoryId: integer('category_id')
    .notNull()
    .references(() => customQuestionCategoriesV2.id, { onDelete: 'cascade' }),
  groupId: integer('group_id')
    .notNull()
    .references(() => customQuestionGroupsV2.id, { onDelete: 'cascade' }),
  question: text('question').notNull(),
  ...changes(),
});

/** Named player lists with their fibster settings; names and weights are JSON. */
export const savedPlayerLists = sqliteTable('saved_player_lists', {
  id: id(),
  name: text('name').notNull(),
  playerNames: text('player_names').notNull(),
  fibsterCount: integer('fibster_count').notNull().default(1),
  randomPreset: text('random_preset').notNull().default('off'),
  customMinFibsters: integer('custom_min_fibsters'),
  customMaxFibsters: integer('custom_max_fibsters'),
  customWeights: text('custom_weights'),
  showFibsterCount: truth('show_fibster_count').notNull().default(false),
  preventFibsterGoingFirst: truth('prevent_fibster_going_first').notNull().default(false),
  ...changes(),
  lastUsedAt: timestamp('last_used_at'),
});

/** In the order in which they can be created. */
export const tables: readonly SQLiteTable[] = [
  gameSessions,
  customCategories,
  customWords,
  customQuestionCategoriesV2,
  customQuestionGroupsV2,
  customQuestionsV2,
  savedPlayerLists,
];

export type CustomWord = Omit<typeof customWords.$inferSelect, 'createdAt' | 'updatedAt'>;
export type CustomQuestionCategoriesV2Data = typeof customQuestionCategoriesV2.$inferSelect;
export type CustomQuestionGroupsV2Data = typeof customQuestionGroupsV2.$inferSelect;
export type CustomQuestionsV2Data = typeof customQuestionsV2.$inferSelect;
export type SavedPlayerList = typeof savedPlayerLists.$inferSelect;

export type NewGameSession = typeof gameSessions.$inferInsert;
export type NewSavedPlayerList = typeof savedPlayerLists.$inferInsert;
/** A word as its author typed it; without a hint, null. */
export type WordEntry = Pick<CustomWord, 'word' | 'hint'>;

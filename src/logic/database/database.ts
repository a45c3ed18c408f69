import { and, desc, eq, isNotNull, ne, type SQL, sql } from 'drizzle-orm';
import type { SQLiteColumn, SQLiteTable } from 'drizzle-orm/sqlite-core';
import { drizzle } from 'drizzle-orm/sqlite-proxy';
import type { Execute, Statement } from './engine';
import {
  type CustomWord,
  customCategories,
  customQuestionCategoriesV2,
  customQuestionGroupsV2,
  customQuestionsV2,
  customWords,
  gameSessions,
  type NewGameSession,
  type NewSavedPlayerList,
  savedPlayerLists,
  type WordEntry,
} from './schema';

type Table = SQLiteTable & { readonly id: SQLiteColumn };

/**
 * Every query of the app. An insert answers the new id, an update or a delete whether there was such a row.
 * In an update, null clears a value and undefined leaves it as it is.
 */
export class AppDatabase {
  private readonly db;

  constructor(execute: Execute) {
    this.db = drizzle(
      async (sql, params) => ({ rows: (await execute([{ sql, params }]))[0] }),
      async (batch: Statement[]) => (await execute(batch)).map((rows) => ({ rows })),
    );
  }

  /** The list used last comes first. */
  getAllSavedPlayerLists = () => this.select(savedPlayerLists, undefined, desc(savedPlayerLists.lastUsedAt));
  getSavedPlayerListById = (id: number) => this.find(savedPlayerLists, id);
  insertSavedPlayerList = (list: NewSavedPlayerList) => this.insert(savedPlayerLists, list);
  updateSavedPlayerList = (id: number, values: Partial<NewSavedPlayerList>) =>
    this.update(savedPlayerLists, id, values);
  updateSavedPlayerListLastUsed = (id: number) => this.update(savedPlayerLists, id, { lastUsedAt: new Date() });
  deleteSavedPlayerList = (id: number) => this.delete(savedPlayerLists, id);
  savedPlayerListNameExists = async (name: string, excludeId?: number) => {
    const others = excludeId === undefined ? undefined : ne(savedPlayerLists.id, excludeId);
    return (await this.select(savedPlayerLists, and(eq(savedPlayerLists.name, name), others))).length > 0;
  };

  insertGameSession = (session: NewGameSession) => this.insert(gameSessions, session);
  finishGameSession = (id: number) =>
    run(this.db.update(gameSessions).set({ finishedAt: new Date() }).where(eq(gameSessions.id, id)));
  countFinishedGameSessions = () => run(this.db.$count(gameSessions, isNotNull(gameSessions.finishedAt)));

  getAllCustomCategories = () => this.select(customCategories);
  insertCustomCategory = (name: string) => this.insert(customCategories, { name });
  updateCustomCategory = (id: number, name: string) => this.update(customCategories, id, { name });
  /** Its words go with it. */
  deleteCustomCategory = (id: number) => this.delete(customCategories, id);

  /** There may be thousands: SQLite hands them over as one text ten times as quickly as cell by cell. */
  getWordsForCategory = async (categoryId: number): Promise<CustomWord[]> => {
    const { id, word, hint } = customWords;
    const row = sql`json_object('id', ${id}, 'categoryId', ${categoryId}, 'word', ${word}, 'hint', ${hint})`;
    const rows = sql<string>`json_group_array(${row} ORDER BY ${id})`;
    const found = this.db.select({ rows }).from(customWords).where(eq(customWords.categoryId, categoryId));
    return JSON.parse((await run(found))[0].rows);
  };
  getCustomWordById = (id: number) => this.find(customWords, id);
  /** Stores all of them or none. A statement takes a thousand: more could exceed what SQLite binds, one each is slow. */
  insertCustomWords = async (categoryId: number, words: readonly WordEntry[]): Promise<void> => {
    const rows = words.map((word) => ({ ...word, categoryId }));
    const blocks = Array.from({ length: Math.ceil(rows.length / 1000) }, (_, i) =>
      rows.slice(i * 1000, (i + 1) * 1000),
    );
    const [first, ...others] = blocks.map((block) => this.db.insert(customWords).values(block));
    if (first) await this.db.batch([first, ...others]);
  };
  updateCustomWord = (id: number, word?: string, hint?: string | null) => this.update(customWords, id, { word, hint });
  deleteCustomWord = (id: number) => this.delete(customWords, id);

  getAllCustomQuestionCategories = () => this.select(customQuestionCategoriesV2);
  insertCustomQuestionCategory = (name: string) => this.insert(customQuestionCategoriesV2, { name });
  updateCustomQuestionCategory = (id: number, name: string) => this.update(customQuestionCategoriesV2, id, { name });
  /** Its groups and their questions go with it. */
  deleteCustomQuestionCategory = (id: number) => this.delete(customQuestionCategoriesV2, id);

  getGroupsForCategory = (categoryId: number) =>
    this.select(customQuestionGroupsV2, eq(customQuestionGroupsV2.categoryId, categoryId));
  getCustomQuestionGroupById = (id: number) => this.find(customQuestionGroupsV2, id);
  insertCustomQuestionGroup = (categoryId: number, name: string) =>
    this.insert(customQuestionGroupsV2, { categoryId, name, answerType: 'text' });
  updateCustomQuestionGroup = async (id: number, name: string, answerType: string) => {
    if (answerType.length < 1 || answerType.length > 20) throw new Error(`Not an answer type: "${answerType}"`);
    return this.update(customQuestionGroupsV2, id, { name, answerType });
  };
  /** Its questions go with it. */
  deleteCustomQuestionGroup = (id: number) => this.delete(customQuestionGroupsV2, id);

  getQuestionsForGroup = (groupId: number) => this.select(customQuestionsV2, eq(customQuestionsV2.groupId, groupId));
  getAllCustomQuestions = () => this.select(customQuestionsV2);
  getCustomQuestionById = (id: number) => this.find(customQuestionsV2, id);
  insertCustomQuestionV2 = (categoryId: number, groupId: number, question: string) =>
    this.insert(customQuestionsV2, { categoryId, groupId, question });
  updateCustomQuestionV2 = (id: number, question: string) => this.update(customQuestionsV2, id, { question });
  deleteCustomQuestion = (id: number) => this.delete(customQuestionsV2, id);

  private select<T extends Table>(table: T, filter?: SQL, order: SQL | SQLiteColumn = table.id) {
    const rows = this.db
      .select()
      .from(table as SQLiteTable)
      .where(filter)
      .orderBy(order);
    return run(rows) as Promise<T['$inferSelect'][]>;
  }

  private async find<T extends Table>(table: T, id: number): Promise<T['$inferSelect'] | undefined> {
    return (await this.select(table, eq(table.id, id)))[0];
  }

  private async insert<T extends Table>(table: T, values: T['$inferInsert']): Promise<number> {
    const [row] = await run(this.db.insert(table).values(values).returning({ id: table.id }));
    return row.id as number;
  }

  private async update<T extends Table>(table: T, id: number, values: Partial<T['$inferInsert']>): Promise<boolean> {
    const changes = { updatedAt: new Date(), ...values };
    const changed = await run(this.db.update(table).set(changes).where(eq(table.id, id)).returning({ id: table.id }));
    return changed.length > 0;
  }

  private async delete(table: Table, id: number): Promise<boolean> {
    return (await run(this.db.delete(table).where(eq(table.id, id)).returning({ id: table.id }))).length > 0;
  }
}

/** Fails with the failure of SQLite itself, not with the one that Drizzle puts around it. */
async function run<T>(query: PromiseLike<T>): Promise<T> {
  try {
    return await query;
  } catch (failure) {
    throw (failure as Error).cause ?? failure;
  }
}

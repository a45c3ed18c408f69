import { hasDatabase, hasOwnData, keepData } from '../../platform/own_data';
import type { Container } from '../container';
import { dbProvider } from '../database/providers';
import { customCategoriesProvider } from './custom_category_service';
import { customQuestionCategoriesProvider } from './custom_question_service';
import { savedPlayerListsProvider } from './database_service';

/** A browser that was ended too soon may have forgotten that the user made something: then it is shown now. */
export async function findForgottenContent(container: Container): Promise<void> {
  if ((await hasOwnData()) || !(await hasDatabase())) return;
  const db = container.get(dbProvider);
  const own = [db.getAllSavedPlayerLists(), db.getAllCustomCategories(), db.getAllCustomQuestionCategories()];
  if ((await Promise.all<unknown[]>(own)).flat().length === 0) return;
  keepData();
  container.set(savedPlayerListsProvider);
  container.set(customCategoriesProvider);
  container.set(customQuestionCategoriesProvider);
}

import { cached } from '../container';
import type { AppDatabase } from '../database/database';
import { dbProvider } from '../database/providers';
import { customCategoryKey } from '../models/custom_category';
import type { AnswerType, QuestionCategory } from '../models/question';
import { isGroupValid } from '../services/question_selector';

const groupCounts = {
  daily_life_social: 96,
  love_relationships: 36,
  money_fame: 52,
  future_technology: 29,
  christmas: 50,
  spicy_wild: 24,
  deep_dark: 52,
  dark_humor: 42,
  guilty_wild: 38,
};

/** The built-in question categories. */
export const categories: readonly QuestionCategory[] = Object.entries(groupCounts).map(([key, count]) => ({
  key,
  nameKey: `qg_category_${key}`,
  groups: Array.from({ length: count }, (_, i) => ({
    groupKey: `${key}_g${i}`,
    answerType: 'text',
    questions: [`qg_${key}_g${i}_q0`, `qg_${key}_g${i}_q1`],
  })),
}));

/** The playable question categories, the user's own ones last. */
export const availableQuestionCategoriesV2Provider = cached(async (get) => {
  const custom = await getCustomCategories(get(dbProvider));
  return [...categories, ...custom.filter((category) => category.groups.length > 0)];
});

async function getCustomCategories(db: AppDatabase): Promise<QuestionCategory[]> {
  const [rows, questions] = await Promise.all([db.getAllCustomQuestionCategories(), db.getAllCustomQuestions()]);
  return Promise.all(
    rows.map(async ({ id, name }) => {
      const groups = (await db.getGroupsForCategory(id)).map((group) => ({
        groupKey: `custom_group_${group.id}`,
        answerType: parseAnswerType(group.answerType),
        questions: questions.filter((row) => row.groupId === group.id).map((row) => `custom_${row.id}`),
      }));
      return { key: customCategoryKey(id), nameKey: name, groups: groups.filter(isGroupValid) };
    }),
  );
}

function parseAnswerType(text: string): AnswerType {
  const types = ['number', 'text', 'rating', 'frequency'] as const;
  return types.find((type) => type === text.toLowerCase()) ?? 'text';
}

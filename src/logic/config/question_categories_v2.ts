import type { Getter } from 'jotai/vanilla';
import { cached } from '../container';
import { customCategoryKey } from '../models/custom_category';
import { type AnswerType, customQuestionKey, type QuestionCategory, type QuestionGroup } from '../models/question';
import {
  customQuestionCategoriesProvider,
  questionsForGroupProvider,
  validGroupsForCategoryProvider,
} from '../services/custom_question_service';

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
  const rows = await get(customQuestionCategoriesProvider);
  const custom = await Promise.all(
    rows.map(async ({ id, name }) => ({
      key: customCategoryKey(id),
      nameKey: name,
      groups: await playableGroups(get, id),
    })),
  );
  return [...categories, ...custom.filter((category) => category.groups.length > 0)];
});

async function playableGroups(get: Getter, categoryId: number): Promise<QuestionGroup[]> {
  const groups = await get(validGroupsForCategoryProvider(categoryId));
  return Promise.all(
    groups.map(async ({ id, answerType }) => ({
      groupKey: `custom_group_${id}`,
      answerType: parseAnswerType(answerType),
      questions: (await get(questionsForGroupProvider(id))).map((row) => customQuestionKey(row.id)),
    })),
  );
}

function parseAnswerType(text: string): AnswerType {
  const types = ['number', 'text', 'rating', 'frequency'] as const;
  return types.find((type) => type === text.toLowerCase()) ?? 'text';
}

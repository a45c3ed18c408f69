import { type Atom, atom } from 'jotai/vanilla';
import { availableCategoriesProvider, familyCategoriesProvider } from '../config/category_providers';
import { availableQuestionCategoriesV2Provider } from '../config/question_categories_v2';
import { cached } from '../container';
import type { GameState } from '../models/game_state';

/** The keys of the categories that can be played in the game mode in use. */
export function selectableKeys(state: Atom<GameState>) {
  const gameMode = atom((get) => get(state).config.gameMode);
  return cached(async (get) => {
    const categories =
      get(gameMode) === 'questions'
        ? await get(availableQuestionCategoriesV2Provider)
        : [...get(familyCategoriesProvider), ...(await get(availableCategoriesProvider))];
    return categories.map(({ key }) => key);
  });
}

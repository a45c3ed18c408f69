import { useAtomValue } from 'jotai';
import { atomFamily } from 'jotai-family';
import { categoryNameProvider } from '../../logic/config/category_providers';
import { availableQuestionCategoriesV2Provider } from '../../logic/config/question_categories_v2';
import { cached } from '../../logic/container';
import { gameStateProvider } from '../../logic/controllers/game_controller';
import type { GameMode } from '../../logic/models/game_config';
import { localizedCategoryLabel } from '../category_label';
import { useLoc } from '../localizations';
import { useCached } from '../use_cached';
import s from './category_line.module.css';
import { ProgressRing } from './progress_ring';

/** The category of the round, where the set-up lets everybody know it. */
export function CategoryLine() {
  const loc = useLoc();
  const { config, finalCategory: key } = useAtomValue(gameStateProvider);
  if (!config.showCategoryHint || !key) return null;
  return (
    <p className={s.line}>
      {key.startsWith('custom_') ? (
        <OwnCategory category={key} mode={config.gameMode} />
      ) : (
        loc.categoryWithName(localizedCategoryLabel(loc, key))
      )}
    </p>
  );
}

const questionCategoryNameProvider = atomFamily((key: string) =>
  cached(async (get) => {
    const categories = await get(availableQuestionCategoriesV2Provider);
    return categories.find((category) => category.key === key)?.nameKey ?? key;
  }),
);

function OwnCategory({ category, mode }: { category: string; mode: GameMode }) {
  const loc = useLoc();
  const name = useCached((mode === 'words' ? categoryNameProvider : questionCategoryNameProvider)(category));
  return name ? loc.categoryWithName(name.value ?? category) : <ProgressRing size={20} stroke={2} />;
}

import { useAtomValue } from 'jotai';
import { gameStateProvider } from '../../logic/controllers/game_controller';
import { isCustomKey } from '../../logic/models/custom_category';
import { useLoc } from '../localizations';
import { categoryNameProvider, localizedCategoryLabel } from '../models/category_display_data';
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
      {isCustomKey(key) ? <OwnCategory category={key} /> : loc.categoryWithName(localizedCategoryLabel(loc, key))}
    </p>
  );
}

function OwnCategory({ category }: { category: string }) {
  const loc = useLoc();
  const name = useCached(categoryNameProvider(category));
  return name ? loc.categoryWithName(name.value ?? category) : <ProgressRing size={20} stroke={2} />;
}

import { useAtomValue } from 'jotai';
import { gameStateProvider } from '../../logic/controllers/game_controller';
import { useLoc } from '../localizations';
import { localizedCategoryLabel } from '../models/category_display_data';
import s from './category_line.module.css';

/** The category of the round, where the set-up lets everybody know it. */
export function CategoryLine() {
  const loc = useLoc();
  const { roundConfig, finalCategory, finalCategoryName } = useAtomValue(gameStateProvider);
  if (!roundConfig.showCategoryHint || !finalCategory) return null;
  const name = finalCategoryName ?? localizedCategoryLabel(loc, finalCategory);
  return <p className={s.line}>{loc.categoryWithName(name)}</p>;
}

import { useAtomValue } from 'jotai';
import { TriangleAlert } from 'lucide-react';
import { memo, type ReactNode } from 'react';
import { gameControllerProvider } from '../../../logic/controllers/game_controller';
import { useLoc } from '../../localizations';
import { type CategoryDisplayData, getLocalizedName } from '../../models/category_display_data';
import { useOnce } from '../../use_once';
import { showMessage } from '../../widgets/message_bar';
import s from './category_tile.module.css';

interface Props {
  category: CategoryDisplayData;
  selected: boolean;
  /** What a tap on an empty category does; without it the tap is answered with a message. */
  onEmpty?(): unknown;
  /** A button in the corner, with taps of its own. */
  children?: ReactNode;
}

/** A category that can be selected for the round. A tap draws no other tile again: there may be many. */
export const CategoryTile = memo(function CategoryTile({ category, selected, onEmpty, children }: Props) {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  const { key, isEmpty, totalCount, wordCategory } = category;

  const tap = useOnce(() => {
    if (!isEmpty) return selected ? game.removeCategory(key) : game.addCategory(key);
    if (onEmpty) return onEmpty();
    showMessage(loc.categoryIsEmpty, '#e65100', 2000, { queued: true });
  });

  return (
    <li className={s.tile} data-look={lookOf(category)} data-empty={isEmpty || undefined}>
      <button
        type="button"
        className={`ink ${s.face}`}
        aria-pressed={isEmpty ? undefined : selected}
        onClick={() => tap()}
      >
        <b className={s.label}>
          <span className="lines" dir="auto">
            {getLocalizedName(loc, category)}
          </span>
        </b>
        {isEmpty ? (
          <span className={s.empty}>
            <TriangleAlert size={14} />
            {loc.empty}
          </span>
        ) : (
          <span className={s.count}>{wordCategory ? loc.wordCount(totalCount) : loc.questionCount(totalCount)}</span>
        )}
      </button>
      {children}
    </li>
  );
});

function lookOf({ key, isCustom }: CategoryDisplayData) {
  if (isCustom) return 'custom';
  if (key.startsWith('family_')) return 'family';
  if (key === 'christmas') return 'christmas';
}

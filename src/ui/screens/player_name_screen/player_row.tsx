/*
 * Draws one player's row with an editable name that can be removed by a swipe or by the cross. It
 * keeps no text of its own: edits go to the parent, and the new name returns as a prop. Both
 * callbacks pass the row's lasting id, not its position.
 */
import { ListX, X } from 'lucide-react';
import { memo, type SyntheticEvent } from 'react';
import { useLoc } from '../../localizations';
import { InitialBadge } from '../../widgets/initial_badge';
import { SwipeRow } from '../../widgets/swipe_row';
import { limited } from '../../widgets/text_field';
import s from './player_row.module.css';

/**
 * Made once, outside the component, so every row passes on the same element at each drawing.
 */
const bin = <ListX />;
const cross = <X size={20} />;

interface Props {
  /**
   * Stays with the player for as long as the row exists; the parent looks up the current index by
   * it.
   */
  id: number;
  /**
   * Place in the list counted from 1. It drops when an earlier player goes, and the default name
   * and the badge follow it.
   */
  number: number;
  name: string;
  removable: boolean;
  onRename(id: number, name: string): void;
  /**
   * False means that nothing was removed: the player was already gone, or the list was at its
   * minimum.
   */
  onRemove(id: number): boolean;
}

/** One player's name. Drawn again only when something of its own has changed: there may be a hundred. */
export const PlayerRow = memo(function PlayerRow({ id, number, name, removable, onRename, onRemove }: Props) {
  const loc = useLoc();
  const defaultName = loc.playerDefaultName(number);
  const place = `#${number}`;

  // Serves both change and the end of a composition, so one edit may call it twice; the comparison
  // below drops a call that changes nothing.
  function rename(event: SyntheticEvent<HTMLInputElement>) {
    const text = limited(event, name, 30);
    if (text !== name) onRename(id, text);
  }

  return (
    <li>
      <SwipeRow icon={bin} disabled={!removable} onRemove={() => onRemove(id)} testId={`player_${id}`}>
        <div className={s.row}>
          <InitialBadge name={name} slot={number} />
          <input
            className={s.name}
            aria-label={defaultName}
            placeholder={defaultName}
            value={name}
            autoComplete="off"
            autoCapitalize="words"
            enterKeyHint="done"
            onChange={rename}
            onCompositionEnd={rename}
            onKeyDown={({ key, currentTarget }) => {
              // Enter only leaves the field; there is nothing to submit, as the name was written
              // while typing.
              if (key === 'Enter') currentTarget.blur();
            }}
          />
          {removable && (
            <>
              <span className={s.place}>{place}</span>
              <button
                type="button"
                className={`ink ${s.remove}`}
                aria-label={`${loc.remove} ${place}`}
                onMouseDown={(event) => event.preventDefault()} // a keyboard that is open stays open
                onClick={() => onRemove(id)}
              >
                {cross}
              </button>
            </>
          )}
        </div>
      </SwipeRow>
    </li>
  );
});

/*
 * Draws one player as a badge, a name field and a remove button, in a row that can also be swiped
 * away. The text is not kept here: each edit goes to the game controller by index and returns as
 * the name prop. Removal goes up to the parent by id, because the index shifts when players above
 * are removed.
 */
import { useAtomValue } from 'jotai';
import { ListX, X } from 'lucide-react';
import { type MouseEvent, memo, type SyntheticEvent } from 'react';
import { gameControllerProvider } from '../../../logic/controllers/game_controller';
import { useLoc } from '../../localizations';
import { SwipeRow } from '../../widgets/swipe_row';
import { limited } from '../../widgets/text_field';
import { InitialBadge } from './initial_badge';
import s from './player_row.module.css';

/**
 * Created once, so these elements are the same objects at each drawing and React can skip them.
 */
const bin = <ListX />;
const cross = <X size={20} />;

/**
 * The id stays with the player, the index is the current place. onRemove answers whether the
 * player was really removed.
 */
interface Props {
  id: number;
  index: number;
  name: string;
  removable: boolean;
  onRemove(id: number): boolean;
}

/** One player's name. Drawn again only when something of its own has changed: there may be a hundred. */
export const PlayerRow = memo(function PlayerRow({ id, index, name, removable, onRemove }: Props) {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  const place = `#${index + 1}`;

  // Runs for each change and again when an input method finishes composing.
  function rename(event: SyntheticEvent<HTMLInputElement>) {
    const text = limited(event, name, 30);
    // The same text can arrive from both events, so the controller is called only when it differs
    // from the name it already has.
    if (text !== name) game.updatePlayerName(index, text);
  }

  /** Whoever had the focus in this row goes on in the next one. */
  function remove({ currentTarget }: MouseEvent) {
    const row = currentTarget.closest('li')!;
    // The last row has no next one and falls back to the previous. One of the two exists, because
    // the button is drawn only while more players than the minimum are left.
    const neighbour = (row.nextElementSibling ?? row.previousElementSibling) as HTMLElement;
    // Must come before onRemove: once the focused element is gone, the browser drops the focus. If
    // the focus is in another row, it stays there, so typing is not interrupted. The list item can
    // take the focus because of its tabIndex of -1.
    if (row.contains(document.activeElement)) neighbour.focus();
    onRemove(id);
  }

  return (
    <li tabIndex={-1} className={s.item}>
      <SwipeRow icon={bin} disabled={!removable} onRemove={() => onRemove(id)} testId={`player_${id}`}>
        <div className={s.row}>
          <InitialBadge name={name} slot={index + 1} />
          <input
            className={s.name}
            aria-label={loc.playerDefaultName(index + 1)}
            placeholder={loc.playerDefaultName(index + 1)}
            value={name}
            autoComplete="off"
            autoCapitalize="words"
            enterKeyHint="done"
            onChange={rename}
            onCompositionEnd={rename}
            onKeyDown={({ key, currentTarget }) => key === 'Enter' && currentTarget.blur()}
          />
          {removable && (
            <>
              <span className={s.place}>{place}</span>
              <button
                type="button"
                className={`ink ${s.remove}`}
                aria-label={`${loc.remove} ${place}`}
                onMouseDown={(event) => event.preventDefault()} // a keyboard that is open stays open
                onClick={remove}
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

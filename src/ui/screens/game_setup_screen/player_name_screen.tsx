/*
 * Lists the players with a field for each name, and adds or removes them within the limits of 3
 * and 100. Names live in the game controller by index, while rows are told apart by lasting keys
 * from useRowKeys. Both the footer button and the rows remove through the same callback, which
 * turns a key back into an index and keeps the two lists in step.
 */
import { useAtomValue } from 'jotai';
import { UserMinus, UserPlus, Users } from 'lucide-react';
import { useCallback, useDeferredValue, useRef } from 'react';
import { gameControllerProvider, gameStateProvider } from '../../../logic/controllers/game_controller';
import { useLoc } from '../../localizations';
import { ButtonPair, FramedButton } from '../../widgets/button_pair';
import { Page } from '../../widgets/page';
import s from './player_name_screen.module.css';
import { PlayerRow } from './player_row';
import { SavedListCard } from './saved_list_card';

const fewest = 3;
const most = 100;

/** Who plays. The names are the engine's: the fields show them and write every change at once. */
export function PlayerNameScreen() {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  const names = useAtomValue(gameStateProvider).config.playerNames;
  const keys = useRowKeys(names.length);
  const drawn = useDeferredValue(names.length, 12); // the rows out of sight come once the screen stands

  const remove = useCallback(
    (key: number) => {
      // Asks the controller for the count at the moment of the call, not the one last drawn, so a
      // second quick removal cannot slip below the minimum. The false tells the caller that
      // nothing was removed.
      if (game.state.config.playerNames.length <= fewest) return false;
      const index = keys.indexOf(key);
      // The key has to go along with the name. With keys 0, 1, 2, 3, removing key 1 leaves 0, 2,
      // 3, and each remaining row keeps its field. Without this, useRowKeys would cut off key 3
      // instead and the fields would move to the wrong players.
      keys.splice(index, 1);
      game.removePlayer(index);
      return true;
    },
    [game, keys],
  );

  return (
    <Page
      title={loc.playerNames}
      className={s.page}
      footer={
        <ButtonPair>
          <FramedButton
            label={loc.remove}
            icon={<UserMinus size={20} />}
            color="var(--warning)"
            disabled={names.length <= fewest}
            onClick={() => remove(keys[keys.length - 1])}
          />
          <FramedButton
            label={loc.add}
            icon={<UserPlus size={20} />}
            color="var(--accent)"
            disabled={names.length >= most}
            onClick={() => game.addPlayerName()}
          />
        </ButtonPair>
      }
    >
      <SavedListCard />
      <div className={s.count}>
        <Users size={20} />
        <span>{loc.playerCount(names.length)}</span>
        <bdi>
          {fewest}-{most}
        </bdi>
      </div>
      <ul className={s.rows}>
        {names.slice(0, drawn).map((name, index) => (
          <PlayerRow
            key={keys[index]}
            id={keys[index]}
            index={index}
            name={name}
            removable={names.length > fewest}
            onRemove={remove}
          />
        ))}
      </ul>
    </Page>
  );
}

/** One lasting key for each player, so that a row keeps its field while others come and go. */
function useRowKeys(count: number): number[] {
  // The same array for as long as the screen lives, changed in place. That keeps the remove
  // callback the same between drawings, which the memo of PlayerRow relies on.
  const keys = useRef<number[]>([]).current;
  const next = useRef(0);
  // Numbers are not handed out twice: after 0, 2, 3 a new player gets 4, so no row inherits the
  // field of a removed one.
  while (keys.length < count) keys.push(next.current++);
  // Cuts keys from the end when the list got shorter by another way than remove.
  keys.length = count;
  return keys;
}

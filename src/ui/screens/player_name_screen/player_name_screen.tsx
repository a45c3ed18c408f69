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
  // With a hundred players, the rows out of sight and the new numbers after a removal come a moment later.
  const drawn = useDeferredValue(keys.current, keys.current.slice(0, 12));

  const rename = useCallback(
    (key: number, name: string) => game.updatePlayerName(keys.current.indexOf(key), name),
    [game, keys],
  );
  const remove = useCallback(
    (key: number) => {
      const index = keys.current.indexOf(key);
      if (index < 0 || keys.current.length <= fewest) return false; // others may have gone while this row was swiped
      keys.current = keys.current.toSpliced(index, 1);
      game.removePlayer(index);
      return true;
    },
    [game, keys],
  );

  return (
    <Page
      title={loc.playerNames}
      head={
        <>
          <SavedListCard />
          <div className={s.count}>
            <Users size={20} />
            <span role="status">{loc.playerCount(names.length)}</span>
            <bdi>
              {fewest}-{most}
            </bdi>
          </div>
        </>
      }
      footer={
        <ButtonPair>
          <FramedButton
            label={loc.remove}
            icon={<UserMinus size={20} />}
            color="var(--warning)"
            disabled={names.length <= fewest}
            onClick={() => remove(keys.current.at(-1)!)}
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
      <ul className={s.rows}>
        {drawn.map((key, i) => {
          const index = keys.current.indexOf(key);
          if (index < 0) return null;
          return (
            <PlayerRow
              key={key}
              id={key}
              number={i + 1}
              name={names[index]}
              removable={names.length > fewest}
              onRename={rename}
              onRemove={remove}
            />
          );
        })}
      </ul>
    </Page>
  );
}

/** One lasting key for each player, so that a row keeps its field while others come and go. */
function useRowKeys(count: number) {
  const keys = useRef<readonly number[]>([]);
  const next = useRef(0);
  if (keys.current.length !== count) {
    keys.current = Array.from({ length: count }, (_, i) => keys.current[i] ?? next.current++);
  }
  return keys;
}

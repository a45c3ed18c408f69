/*
 * Shows the fixed number of fibsters between a minus and a plus button and marks it when it equals
 * the recommended number. The bounds are worked out from the player list at each drawing, and a
 * step is written straight to the game controller.
 */
import { useAtomValue } from 'jotai';
import { Minus, Plus } from 'lucide-react';
import type { ReactNode } from 'react';
import { gameControllerProvider, gameStateProvider } from '../../../logic/controllers/game_controller';
import { recommendedCount } from '../../../logic/models/game_config';
import { useLoc } from '../../localizations';
import s from './fixed_count.module.css';

/** Between one fibster and all players but one. */
export function FixedCount() {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  const { playerNames, fibsterCount } = useAtomValue(gameStateProvider).config;
  // At least one player must not be a fibster: with 5 players the count may go from 1 to 4.
  const most = playerNames.length - 1;
  const isRecommended = fibsterCount === recommendedCount(playerNames.length);
  // Takes the count to set, not the difference. At a count of 1, minus asks for 0 and is refused.
  const step = (label: string, icon: ReactNode, count: number) => {
    const isPossible = count >= 1 && count <= most;
    return (
      <button
        type="button"
        className={`ink ${s.step}`}
        aria-label={label}
        aria-disabled={!isPossible} // it keeps the focus
        onClick={() => {
          // aria-disabled does not stop clicks as disabled would, so the range has to be tested
          // here too.
          if (isPossible) game.setFibsterCount(count);
        }}
      >
        {icon}
      </button>
    );
  };
  return (
    <div className={s.picker}>
      {step(loc.decrease, <Minus />, fibsterCount - 1)}
      <output className={s.count} data-recommended={isRecommended || undefined}>
        <b>{fibsterCount}</b>
        {isRecommended && <small>{loc.recommended}</small>}
      </output>
      {step(loc.increase, <Plus />, fibsterCount + 1)}
      <p className={s.range}>{loc.range(1, most)}</p>
    </div>
  );
}

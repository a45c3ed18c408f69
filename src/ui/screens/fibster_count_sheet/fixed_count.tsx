import { useAtomValue } from 'jotai';
import { Minus, Plus } from 'lucide-react';
import { gameControllerProvider, gameStateProvider } from '../../../logic/controllers/game_controller';
import { useLoc } from '../../localizations';
import s from './fixed_count.module.css';

/** Between one fibster and all players but one. */
export function FixedCount() {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  const { playerNames, fibsterCount } = useAtomValue(gameStateProvider).config;
  const most = playerNames.length - 1;
  const isRecommended = fibsterCount === Math.round(playerNames.length / 3);
  return (
    <div className={s.picker}>
      <button
        type="button"
        className={`ink ${s.step}`}
        aria-label={loc.decrease}
        disabled={fibsterCount <= 1}
        onClick={() => game.setFibsterCount(fibsterCount - 1)}
      >
        <Minus />
      </button>
      <output className={s.count} data-recommended={isRecommended || undefined}>
        <b>{fibsterCount}</b>
        {isRecommended && <small>{loc.recommended}</small>}
      </output>
      <button
        type="button"
        className={`ink ${s.step}`}
        aria-label={loc.increase}
        disabled={fibsterCount >= most}
        onClick={() => game.setFibsterCount(fibsterCount + 1)}
      >
        <Plus />
      </button>
      <p className={s.range}>{loc.range(1, most)}</p>
    </div>
  );
}

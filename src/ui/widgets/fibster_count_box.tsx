import { useAtomValue } from 'jotai';
import { Users } from 'lucide-react';
import { gameStateProvider } from '../../logic/controllers/game_controller';
import { useLoc } from '../localizations';
import s from './fibster_count_box.module.css';

/** How many fibsters were drawn for this round, if the players may know and it gives nobody away. */
export function FibsterCountBox() {
  const loc = useLoc();
  const { roundConfig, players } = useAtomValue(gameStateProvider);
  const { randomPreset, showFibsterCount, fibsterCount } = roundConfig;
  if (randomPreset === 'off' || !showFibsterCount || fibsterCount <= 0 || fibsterCount >= players.length) return null;
  return (
    <p className={s.box}>
      <Users />
      <span>{loc.fibsterCount(fibsterCount)}</span>
    </p>
  );
}

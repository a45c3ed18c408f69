/*
 * Lists the names of the other fibsters on a secret card, read from the current game state. It
 * renders nothing unless the round allows it, the player is a fibster and there is another one to
 * name.
 */
import { useAtomValue } from 'jotai';
import { Users } from 'lucide-react';
import { gameStateProvider } from '../../logic/controllers/game_controller';
import type { Player } from '../../logic/models/game_state';
import { useLoc } from '../localizations';
import { SecretCard } from './secret_card';
import s from './teammates_card.module.css';

/** Tells a fibster who the others are, where the set-up lets them know each other. */
export function TeammatesCard({ player }: { player: Player }) {
  const loc = useLoc();
  const { roundConfig, players } = useAtomValue(gameStateProvider);
  const teammates = players.filter(({ isFibster, name }) => isFibster && name !== player.name);
  // When all are fibsters the card stays away, since its list would give that away.
  const everyone = players.every(({ isFibster }) => isFibster);
  if (!roundConfig.showOtherFibsters || !player.isFibster || everyone || teammates.length === 0) return null;
  return (
    <SecretCard icon={<Users size={20} />} title={loc.yourTeammates} look="team">
      <p className={s.names}>{teammates.map(({ name }) => name).join(', ')}</p>
    </SecretCard>
  );
}

import type { Player } from '../../../logic/models/game_state';
import { initial } from '../../initial';
import s from './player_card.module.css';

interface Props {
  player: Player;
  /** Tells a screen reader why the card is dimmed. */
  note: string;
  onTap(): void;
}

/** A player on the hub; dimmed once they have opened their card. */
export const PlayerCard = ({ player, note, onTap }: Props) => (
  <button
    type="button"
    className={`ink ${s.card}`}
    data-seen={player.hasSeenWord || undefined}
    aria-description={player.hasSeenWord ? note : undefined}
    onClick={onTap}
  >
    <span className={s.badge} aria-hidden>
      {initial(player.name)}
    </span>
    <bdi className={`line ${s.name}`}>{player.name}</bdi>
  </button>
);

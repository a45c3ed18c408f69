import { initial } from '../initial';
import s from './initial_badge.module.css';

/** A player's round badge: the first character of the name, or the slot's number. */
export const InitialBadge = ({ name, slot }: { name: string; slot: number }) => (
  <span className={s.badge} aria-hidden>
    {initial(name) || slot}
  </span>
);

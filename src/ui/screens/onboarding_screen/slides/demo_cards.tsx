// What a round looks like, for the slides; the fibster's cards are red.
import { UserX } from 'lucide-react';
import type { ReactNode } from 'react';
import { initial } from '../../../initial';
import s from './demo_cards.module.css';

export const PlayerCard = ({ label, isFibster }: { label: string; isFibster?: boolean }) => (
  <div className={s.player} data-fibster={isFibster}>
    {label}
  </div>
);

interface RevealCardProps {
  name: string;
  value: string;
  /** The question that only the fibster got. */
  question?: string;
  isFibster?: boolean;
}

export const RevealCard = ({ name, value, question, isFibster }: RevealCardProps) => (
  <li className={s.reveal} data-fibster={isFibster}>
    <span className={s.avatar} aria-hidden>
      {initial(name)}
    </span>
    <div className={s.text}>
      <p className={s.name}>
        <span>{name}</span>
        {question && <span className={s.question}>{question}</span>}
      </p>
      <p className={s.value}>{value}</p>
    </div>
    {isFibster && <UserX size={20} />}
  </li>
);

/** Without a colour it is the tile that adds a category. */
export const CategoryTile = ({ picture, name, color }: { picture: ReactNode; name: string; color?: string }) => (
  <li className={color ? s.category : s.addCategory} style={{ color }}>
    <span className={s.picture}>{picture}</span>
    {name}
  </li>
);

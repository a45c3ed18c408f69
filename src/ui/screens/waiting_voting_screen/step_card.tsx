import type { CSSProperties, ReactNode } from 'react';
import s from './step_card.module.css';

interface Props {
  number: number;
  color: string;
  icon: ReactNode;
  title: string;
  text: string;
}

export const StepCard = ({ number, color, icon, title, text }: Props) => (
  <li className={s.card} style={{ '--color': color } as CSSProperties}>
    <span className={s.icon} aria-hidden>
      {icon}
      <span className={s.number}>{number}</span>
    </span>
    <div>
      <h3 className={s.title}>{title}</h3>
      <p className={s.text}>{text}</p>
    </div>
  </li>
);

import type { ReactNode } from 'react';
import s from './secret_card.module.css';

interface Props {
  icon: ReactNode;
  title: string;
  look: 'clue' | 'team';
  children: ReactNode;
}

/** What only a fibster may read, below their word or question. */
export const SecretCard = ({ icon, title, look, children }: Props) => (
  <section className={`${s.card} ${s[look]}`}>
    <h2 className={s.title}>
      {icon}
      {title}
    </h2>
    {children}
  </section>
);

import { Plus } from 'lucide-react';
import type { ReactNode } from 'react';
import { useOnce } from '../use_once';
import s from './empty_state.module.css';

interface Props {
  icon: ReactNode;
  title: string;
  text: string;
  features?: readonly { readonly icon: ReactNode; readonly title: string; readonly description: string }[];
  /** What follows: further notes, and the action that fills the list. */
  children?: ReactNode;
}

/** What a list shows while it is empty. */
export const EmptyState = ({ icon, title, text, features, children }: Props) => (
  <section className={s.state}>
    <div className={s.icon}>{icon}</div>
    <h2>{title}</h2>
    <p>{text}</p>
    {features && (
      <ul className={s.features}>
        {features.map(({ icon, title, description }) => (
          <li key={title}>
            {icon}
            <div>
              <b>{title}</b>
              <p>{description}</p>
            </div>
          </li>
        ))}
      </ul>
    )}
    {children}
  </section>
);

/** The framed tile with a plus that makes the first entry of a list. */
export function AddTile({ label, onClick }: { label: string; onClick(): unknown }) {
  const act = useOnce(onClick);
  return (
    <button type="button" className={`ink ${s.tile}`} onClick={() => act()}>
      <Plus />
      {label}
    </button>
  );
}

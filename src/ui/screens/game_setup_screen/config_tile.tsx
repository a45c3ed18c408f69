import type { ReactNode } from 'react';
import { useOnce } from '../../use_once';
import s from './config_tile.module.css';

interface Props {
  icon: ReactNode;
  label: string;
  onClick(): unknown;
  /** The value. */
  children: ReactNode;
}

/** One value of the set-up, with the way to change it. */
export function ConfigTile({ icon, label, onClick, children }: Props) {
  const act = useOnce(onClick);
  return (
    <button type="button" className={`ink ${s.tile}`} onClick={() => act()}>
      {icon}
      <span>{label}</span>
      <b className={s.value}>{children}</b>
    </button>
  );
}

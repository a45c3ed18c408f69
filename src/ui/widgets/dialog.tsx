import { Dialog as BaseDialog } from '@base-ui/react/dialog';
import type { CSSProperties, ReactNode } from 'react';
import { useOverlay } from '../navigator';
import s from './dialog.module.css';

interface Props {
  title: string;
  icon?: ReactNode;
  children: ReactNode;
  style?: CSSProperties;
}

/** A dialog over the current screen; a tap beside it closes it. */
export function Dialog({ title, icon, children, style }: Props) {
  const { root, portal, popup } = useOverlay();
  return (
    <BaseDialog.Root {...root}>
      <BaseDialog.Portal {...portal}>
        <BaseDialog.Backdrop className={s.backdrop} />
        <BaseDialog.Popup {...popup} className={s.dialog} style={style}>
          <header className={s.header}>
            {icon && <span className={s.icon}>{icon}</span>}
            <BaseDialog.Title>{title}</BaseDialog.Title>
          </header>
          <div className={s.content}>{children}</div>
        </BaseDialog.Popup>
      </BaseDialog.Portal>
    </BaseDialog.Root>
  );
}

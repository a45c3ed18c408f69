import { X } from 'lucide-react';
import type { ReactNode } from 'react';
import { useLoc } from '../localizations';
import { IconButton } from './icon_button';
import s from './info_banner.module.css';

interface Props {
  icon: ReactNode;
  title: string;
  text: string;
  onClose(): void;
}

/** Explains a screen until it is closed. */
export const InfoBanner = ({ icon, title, text, onClose }: Props) => (
  <section className={s.banner} role="note">
    {icon}
    <div className={s.text}>
      <h2>{title}</h2>
      <p>{text}</p>
    </div>
    <IconButton label={useLoc().close} className={s.close} onClick={onClose}>
      <X size={20} />
    </IconButton>
  </section>
);

/** A remark in a frame of its own. */
export const Note = ({ icon, warning, children }: { icon: ReactNode; warning?: boolean; children: ReactNode }) => (
  <div className={s.note} data-warning={warning || undefined}>
    {icon}
    <p>{children}</p>
  </div>
);

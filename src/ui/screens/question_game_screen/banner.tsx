import type { LucideIcon } from 'lucide-react';
import { useLoc } from '../../localizations';
import s from './banner.module.css';

/** Tells loudly of a round in which no one, or everyone, was a fibster. */
export const Banner = ({ text, icon: Icon, color }: { text: string; icon: LucideIcon; color: string }) => (
  <p className={s.banner} style={{ background: color }} role="alert">
    <Icon />
    <span>{text.toLocaleUpperCase(useLoc().localeName)}</span>
    <Icon />
  </p>
);

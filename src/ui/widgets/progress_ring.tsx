import { useLoc } from '../localizations';
import s from './progress_ring.module.css';

/** Something is on its way. */
export const ProgressRing = ({ size = 36, stroke = 4 }) => (
  <div
    role="progressbar"
    aria-label={useLoc().loading}
    className={s.ring}
    style={{ inlineSize: size, blockSize: size, borderWidth: stroke }}
  />
);

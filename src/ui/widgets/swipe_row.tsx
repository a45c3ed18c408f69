import { type ReactNode, useRef } from 'react';
import { useLoc } from '../localizations';
import s from './swipe_row.module.css';

interface Props {
  children: ReactNode;
  icon: ReactNode;
  /** Asked when the row has been swiped away; without a yes it slides back. */
  confirm?(): Promise<boolean>;
  /** Answers whether what the row shows is gone; if not, the row comes back. */
  onRemove(): boolean | Promise<boolean>;
  /** It stays where it is. */
  disabled?: boolean;
  testId?: string;
}

const still = () => matchMedia('(prefers-reduced-motion)').matches;

/** A row that can be swiped away from the end edge towards the start edge. */
export function SwipeRow({ children, icon, confirm, onRemove, disabled, testId }: Props) {
  const loc = useLoc();
  const row = useRef<HTMLDivElement>(null);
  const leaving = useRef(false);

  async function follow(scroller: HTMLElement) {
    const moved = Math.abs(scroller.scrollLeft);
    row.current!.toggleAttribute('data-moved', moved > 0);
    if (leaving.current || moved < scroller.clientWidth - 2) return;
    leaving.current = true;
    const gone = (!confirm || (await confirm())) && (await shrink()) && (await onRemove());
    leaving.current = false;
    if (gone || !row.current) return;
    for (const animation of row.current.getAnimations()) animation.cancel();
    scroller.scrollTo({ left: 0, behavior: 'smooth' });
  }

  async function shrink() {
    const sizes = { blockSize: [`${row.current!.offsetHeight}px`, '0px'] };
    await row.current!.animate(sizes, { duration: still() ? 0 : 300, easing: 'ease-out', fill: 'forwards' }).finished;
    return true;
  }

  return (
    <div ref={row} className={s.row} data-testid={testId}>
      <div className={s.behind} aria-hidden>
        {icon}
        {loc.delete}
      </div>
      <div className={s.scroller} data-disabled={disabled || undefined} onScroll={({ currentTarget }) => follow(currentTarget)}>
        <div>{children}</div>
      </div>
    </div>
  );
}

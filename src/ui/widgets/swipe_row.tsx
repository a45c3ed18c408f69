import { type ReactNode, useRef, useState } from 'react';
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

/** What stands in the list: the row itself, or the list item around it. */
const itemOf = (row: HTMLElement) => row.closest('li') ?? row;
const still = () => matchMedia('(prefers-reduced-motion)').matches;

/** A row that can be swiped away from the end edge towards the start edge. */
export function SwipeRow({ children, icon, confirm, onRemove, disabled, testId }: Props) {
  const loc = useLoc();
  const row = useRef<HTMLDivElement>(null);
  const state = useRef<'still' | 'leaving' | 'returning'>('still');
  const [moved, setMoved] = useState(false);

  async function follow(scroller: HTMLElement) {
    const distance = Math.abs(scroller.scrollLeft);
    setMoved(distance > 0);
    if (state.current === 'returning' && distance < scroller.clientWidth / 2) state.current = 'still';
    if (state.current !== 'still' || distance < scroller.clientWidth - 2) return;
    state.current = 'leaving';
    const gone = (!confirm || (await confirm())) && (await shrink()) && (await onRemove());
    if (gone || !row.current) return;
    state.current = 'returning';
    for (const animation of itemOf(row.current).getAnimations()) animation.cancel();
    scroller.scrollTo({ left: 0, behavior: 'smooth' });
  }

  async function shrink() {
    const item = itemOf(row.current!);
    const gap = Number.parseFloat(getComputedStyle(item.parentElement!).rowGap) || 0;
    const sizes = {
      overflow: ['clip', 'clip'],
      blockSize: [`${item.offsetHeight}px`, '0px'],
      marginBlockEnd: ['0px', `${-gap}px`],
    };
    await item.animate(sizes, { duration: still() ? 0 : 300, easing: 'ease-out', fill: 'forwards' }).finished;
    return true;
  }

  return (
    <div ref={row} className={s.row} data-testid={testId}>
      {moved && (
        <div className={s.behind} aria-hidden>
          {icon}
          {loc.delete}
        </div>
      )}
      <div
        className={s.scroller}
        data-disabled={disabled || undefined}
        onScroll={({ currentTarget }) => follow(currentTarget)}
      >
        <div>{children}</div>
      </div>
    </div>
  );
}

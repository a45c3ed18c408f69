import { type PointerEvent, type ReactNode, useState } from 'react';
import { useLoc } from '../localizations';
import { useRoute } from '../navigator';
import { followSwipe } from './follow_swipe';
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

const duration = (time: number) => (matchMedia('(prefers-reduced-motion)').matches ? 0 : time);

/** A row that can be swiped away from the end edge towards the start edge. */
export function SwipeRow({ children, icon, confirm, onRemove, disabled, testId }: Props) {
  const loc = useLoc();
  const route = useRoute();
  const [isMoving, setIsMoving] = useState(false);

  function follow({ currentTarget: row, isPrimary, button, nativeEvent }: PointerEvent) {
    if (disabled || isMoving || !isPrimary || button !== 0) return;
    const content = row.lastElementChild as HTMLElement;
    followSwipe(content, nativeEvent, {
      onStart: () => setIsMoving(true),
      async onEnd(isMeant) {
        if (isMeant && (await leave(row, content))) return;
        await glide(content, '0');
        setIsMoving(false);
      },
    });
  }

  /** Answers whether the row is gone. */
  async function leave(row: Element, content: HTMLElement) {
    await glide(content, document.dir === 'rtl' ? '100%' : '-100%');
    if (confirm && !(route.isOpen() && (await confirm()))) return false;
    const item = row.closest('li')!;
    if (!item.parentElement) return true; // a button has removed it meanwhile
    const shrinking = shrink(item);
    await shrinking.finished;
    const isGone = await onRemove();
    if (!isGone) shrinking.cancel();
    return isGone;
  }

  return (
    <div className={s.row} data-testid={testId} onPointerDown={follow}>
      {isMoving && (
        <div className={s.behind} aria-hidden>
          {icon}
          {loc.delete}
        </div>
      )}
      <div className={s.content}>{children}</div>
    </div>
  );
}

function glide(element: HTMLElement, translate: string) {
  const way = { translate: [element.style.translate, translate] };
  element.style.translate = translate;
  return element.animate(way, { duration: duration(200), easing: 'ease-out' }).finished;
}

/** Closes the gap that an item leaves in its list. */
function shrink(item: HTMLElement) {
  const gap = Number.parseFloat(getComputedStyle(item.parentElement!).rowGap) || 0;
  const sizes = {
    overflow: ['clip', 'clip'],
    blockSize: [`${item.offsetHeight}px`, '0px'],
    marginBlockEnd: ['0px', `${-gap}px`],
  };
  return item.animate(sizes, { duration: duration(300), easing: 'ease-out', fill: 'forwards' });
}

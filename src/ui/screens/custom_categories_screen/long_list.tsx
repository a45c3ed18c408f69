import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import s from './long_list.module.css';

/** How many rows are built at once. */
const blockSize = 20;
/** What a row takes up as long as nobody has seen it, in pixels. */
const usualHeight = 90;

interface Props<T> {
  items: readonly T[];
  children(item: T): ReactNode;
}

/** A list that builds only the rows near the view; each row is a list item. */
export function LongList<T>({ items, children }: Props<T>) {
  const element = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    element.current!.closest('main')!.scrollTop = 0; // what stood here before may have been scrolled
  }, []);
  const starts = Array.from({ length: Math.ceil(items.length / blockSize) }, (_, i) => i * blockSize);
  return (
    <div ref={element}>
      {starts.map((start) => (
        <Block key={start} isFirst={start === 0} items={items.slice(start, start + blockSize)}>
          {children}
        </Block>
      ))}
    </div>
  );
}

function Block<T>({ isFirst, items, children }: Props<T> & { isFirst: boolean }) {
  const element = useRef<HTMLUListElement>(null);
  /** The place that it keeps free; undefined while its rows are built. */
  const [height, setHeight] = useState(isFirst ? undefined : items.length * usualHeight);

  useEffect(() => {
    const follow = (changes: IntersectionObserverEntry[]) => {
      const { isIntersecting, boundingClientRect } = changes.at(-1)!;
      setHeight(isIntersecting ? undefined : boundingClientRect.height);
    };
    const observer = new IntersectionObserver(follow, {
      root: element.current!.closest('main'),
      rootMargin: '100% 0px',
    });
    observer.observe(element.current!);
    return () => observer.disconnect();
  }, []);

  return (
    <ul ref={element} className={s.block} style={{ blockSize: height }}>
      {height === undefined && items.map(children)}
    </ul>
  );
}

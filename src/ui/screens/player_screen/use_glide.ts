import { useLayoutEffect, useRef } from 'react';

/** The element glides to where a change of `occasion` has moved it, in place of a jump. */
export function useGlide(occasion: unknown) {
  const element = useRef<HTMLDivElement>(null);
  const place = useRef<number>(undefined);
  useLayoutEffect(() => {
    const { offsetTop } = element.current!;
    const way = (place.current ?? offsetTop) - offsetTop;
    place.current = offsetTop;
    if (way === 0 || matchMedia('(prefers-reduced-motion)').matches) return;
    element.current!.animate({ translate: [`0 ${way}px`, '0 0'] }, { duration: 350, easing: 'ease-out' });
  }, [occasion]);
  return element;
}

import { useRef, useState } from 'react';

const duration = 300;

const nearestPage = ({ scrollLeft, clientWidth }: HTMLElement) => Math.round(Math.abs(scrollLeft) / clientWidth);

/** Pages side by side, turned by a swipe, which is the browser's own scrolling, or by `nextPage`. */
export function usePager() {
  const pager = useRef<HTMLDivElement>(null);
  const frame = useRef(0);
  const [currentPage, setCurrentPage] = useState(0);

  function nextPage() {
    const element = pager.current!;
    const from = element.scrollLeft;
    const to = (nearestPage(element) + 1) * element.clientWidth * (document.dir === 'rtl' ? -1 : 1);
    const start = performance.now();
    const isCalm = matchMedia('(prefers-reduced-motion)').matches;

    function move() {
      const time = isCalm ? 1 : Math.min((performance.now() - start) / duration, 1);
      element.scrollLeft = from + (to - from) * time * time * (3 - 2 * time); // slow at both ends
      if (time < 1) frame.current = requestAnimationFrame(move);
      else element.style.scrollSnapType = '';
    }
    cancelAnimationFrame(frame.current);
    element.style.scrollSnapType = 'none'; // snapping would jump to a page at every step
    move();
  }

  return { pager, currentPage, nextPage, followScroll: () => setCurrentPage(nearestPage(pager.current!)) };
}

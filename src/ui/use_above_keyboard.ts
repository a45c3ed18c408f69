import { useEffect, useRef } from 'react';

/** Keeps a field and its button above the on-screen keyboard, also where the browser lays that over the page. */
export function useAboveKeyboard() {
  const area = useRef<HTMLDivElement>(null);
  useEffect(() => uncover(area.current!)); // the field grows as it is typed into
  useEffect(() => {
    const follow = () => uncover(area.current!);
    visualViewport?.addEventListener('resize', follow);
    return () => visualViewport?.removeEventListener('resize', follow);
  }, []);
  return area;
}

function uncover(area: HTMLElement) {
  if (!globalThis.visualViewport) return;
  const page = area.closest('main')!;
  const { offsetTop, height } = visualViewport!;
  const covered = page.getBoundingClientRect().bottom - offsetTop - height;
  const room = covered > 0 ? `${covered + 16}px` : '';
  Object.assign(page.style, { paddingBlockEnd: room, scrollPaddingBlockEnd: room || '16px' });
  if (area.contains(document.activeElement)) area.scrollIntoView({ block: 'nearest' });
}

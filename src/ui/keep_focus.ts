import { useEffect, useRef } from 'react';

const control = ':is(button, input, textarea):not([tabindex="-1"])';

/** The control that was used last, and where it stands: the range marks the place even when the control is gone. */
interface Place {
  readonly control: HTMLElement;
  readonly range: Range;
  readonly byKeyboard: boolean;
}

function placeOf(control: HTMLElement): Place {
  const range = document.createRange();
  range.selectNode(control);
  return { control, range, byKeyboard: control.matches(':focus-visible') };
}

const isThere = (element: Element) => element.isConnected && !element.closest('[inert]');

/** What can take over: a note can only be closed, and after a touch a field would bring up the on-screen keyboard. */
const canFollow = (element: HTMLElement, { byKeyboard }: Place) =>
  isThere(element) && !element.closest(':disabled, [role="note"]') && (byKeyboard || element.localName === 'button');

/** The next control after the place, else the one before, in the smallest part of the page around it that has any. */
function nearest(place: Place): HTMLElement | undefined {
  for (let area = place.range.startContainer as Element | null; area; area = area.parentElement) {
    const found = [...area.querySelectorAll<HTMLElement>(control)].filter((element) => canFollow(element, place));
    if (found.length > 0) return found.find((element) => place.range.comparePoint(element, 0) > 0) ?? found.at(-1);
    if (/^(HEADER|MAIN|FOOTER)$/.test(area.tagName)) return;
  }
}

/**
 * For the element of a screen or of whatever else lies on the stack: while that is on top the focus stays in it. It comes
 * back to the control that was used last, or goes on beside it when that has gone.
 */
export function useKeptFocus(onTop: boolean) {
  const layer = useRef<HTMLDivElement>(null);
  const last = useRef<Place>(undefined);

  useEffect(() => {
    const remember = ({ target }: Event) => {
      const used = (target as Element).closest<HTMLElement>(control);
      if (used) last.current = placeOf(used);
    };
    layer.current!.addEventListener('focusin', remember);
    layer.current!.addEventListener('click', remember); // Safari gives no focus to a button that is tapped
  }, []);

  useEffect(() => {
    if (!onTop) return;
    const element = layer.current!;
    const isLastThere = () => !!last.current && isThere(last.current.control);
    function target() {
      if (!last.current) return element;
      return isLastThere() ? last.current.control : (nearest(last.current) ?? element.querySelector('main'));
    }
    function bringBack() {
      const focused = document.activeElement!;
      if (!element.contains(focused) || !isThere(focused)) target()?.focus({ preventScroll: true });
    }
    bringBack();
    const observer = new MutationObserver(() => {
      if (!isLastThere()) bringBack();
    });
    observer.observe(element, { subtree: true, childList: true, attributeFilter: ['inert'] });
    return () => observer.disconnect();
  }, [onTop]);

  return layer;
}

/** How far a finger may slip in a tap, in pixels. */
const slip = 10;
/** Pixels per millisecond. */
const flingSpeed = 0.5;

const { abs, hypot, max, min } = Math;

interface Handlers {
  onStart(): void;
  /** Let go, after a start: was it meant to leave? */
  onEnd(isMeant: boolean): void;
}

/** Has the element follow the finger, or the mouse, that draws it towards the start edge. */
export function followSwipe(element: HTMLElement, down: PointerEvent, { onStart, onEnd }: Handlers) {
  if (down.pointerType === 'mouse' && down.target instanceof HTMLInputElement) return; // it selects text there
  const width = element.offsetWidth;
  const towardStart = document.dir === 'rtl' ? 1 : -1;
  const over = new AbortController();
  let startTime: number | undefined;
  let way = 0;

  function end(isMeant = false) {
    over.abort();
    if (startTime === undefined) return;
    swallowClick();
    onEnd(isMeant);
  }

  function start(event: PointerEvent) {
    startTime = event.timeStamp;
    element.setPointerCapture(event.pointerId); // a button beneath knows that it is not pressed any more
    // Chromium would take it for a fling of the page, and the next tap for what stops that.
    const keepStill = (event: Event) => {
      if (event.cancelable) event.preventDefault();
    };
    addEventListener('touchmove', keepStill, { passive: false, signal: over.signal });
    onStart();
  }

  function move(event: PointerEvent) {
    const drawn = (event.clientX - down.clientX) * towardStart;
    const aside = event.clientY - down.clientY;
    if (startTime === undefined) {
      if (hypot(drawn, aside) < slip) return;
      if (drawn < abs(aside)) return end();
      start(event);
    }
    way = min(max(drawn, 0), width);
    element.style.translate = `${way * towardStart}px`;
  }

  function release({ timeStamp }: PointerEvent) {
    const isFlung = way > width * 0.25 && way > (timeStamp - startTime!) * flingSpeed;
    end(way >= width * 0.4 || isFlung);
  }

  function on(type: 'pointermove' | 'pointerup' | 'pointercancel', act: (event: PointerEvent) => void) {
    const actForThisFinger = (event: PointerEvent) => {
      if (event.pointerId === down.pointerId) act(event);
    };
    addEventListener(type, actForThisFinger, { signal: over.signal });
  }
  on('pointermove', move);
  on('pointerup', release);
  on('pointercancel', () => end());
  // A finger that selects text in a field, or moves its caret, swipes nothing.
  const giveWay = () => {
    if (down.target === document.activeElement) end();
  };
  document.addEventListener('selectionchange', giveWay, { signal: over.signal });
}

/** A mouse that lets go clicks what it has pressed, however far it has been drawn. */
function swallowClick() {
  const swallow = (event: Event) => event.stopPropagation();
  addEventListener('click', swallow, true);
  setTimeout(removeEventListener, 0, 'click', swallow, true);
}

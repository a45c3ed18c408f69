import { useLayoutEffect, useRef } from 'react';

/**
 * Shows the beginning of a text. All of it is laid out from the start and the rest cut away,
 * so that no line moves and joined letters keep their shape while it is typed.
 */
export function TypedText({ text, length, className }: { text: string; length: number; className: string }) {
  const element = useRef<HTMLParagraphElement>(null);
  useLayoutEffect(() => {
    const { style } = element.current!;
    style.clipPath = length < text.length ? outline(element.current!, length) : '';
  }, [text, length]);
  return (
    <p ref={element} className={className}>
      {text}
    </p>
  );
}

/** The boxes of the first characters, as one shape. */
function outline(element: HTMLElement, length: number): string {
  const range = document.createRange();
  range.setStart(element.firstChild!, 0);
  range.setEnd(element.firstChild!, length);
  const { left, top } = element.getBoundingClientRect();
  const boxes = Array.from(
    range.getClientRects(),
    (box) => `M${box.left - left} ${box.top - top}h${box.width}v${box.height}h${-box.width}z`,
  );
  return `path("${boxes.join('') || 'M0 0'}")`;
}

import { useLayoutEffect, useRef } from 'react';
import s from './reveal_screen.module.css';

// Pictures and flags with what belongs to them, and keycaps such as 1️⃣.
const emoji = /((?:[\p{ExtPict}\p{RI}][\p{EMod}\p{M}\p{Cf}]*|[\d#*]\ufe0f?\u20e3)+)/u;

/**
 * Shows the beginning of a text. All of it is laid out from the start and the rest cut away,
 * so that no line moves and joined letters keep their shape while it is typed.
 */
export function TypedText({ text, length, className }: { text: string; length: number; className: string }) {
  const element = useRef<HTMLParagraphElement>(null);
  useLayoutEffect(() => {
    element.current!.style.clipPath = length < text.length ? outline(element.current!, length) : '';
  }, [text, length]);
  return (
    <p ref={element} className={className}>
      {text.split(emoji).map((part, i) =>
        i % 2 ? (
          <span key={i} className={s.emoji}>
            {part}
          </span>
        ) : (
          part
        ),
      )}
    </p>
  );
}

/** The boxes of the first characters, as one shape, with the marks that reach out of them. */
function outline(element: HTMLElement, length: number): string {
  const { left, top } = element.getBoundingClientRect();
  const boxes = Array.from(beginning(element, length).getClientRects(), (box) => {
    const marks = box.height / 6;
    return `M${box.left - left} ${box.top - top - marks}h${box.width}v${box.height + 2 * marks}h${-box.width}z`;
  });
  return `path("${boxes.join('') || 'M0 0'}")`;
}

function beginning(element: HTMLElement, length: number): Range {
  const range = document.createRange();
  range.setStart(element, 0);
  const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  for (let rest = length; rest > 0 && texts.nextNode(); ) {
    const node = texts.currentNode as Text;
    range.setEnd(node, Math.min(rest, node.length));
    rest -= node.length;
  }
  return range;
}

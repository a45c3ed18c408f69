import { type ComponentProps, lazy, type PointerEvent, Suspense, useRef, useState } from 'react';
import { useOnce } from '../use_once';
import s from './icon_button.module.css';

// Fetched when first needed; should that fail, the label is still spoken.
const Tooltip = lazy(async () => {
  const { Tooltip } = await import('./tooltip').catch((): typeof import('./tooltip') => ({ Tooltip: () => null }));
  return { default: Tooltip };
});

interface Props extends Omit<ComponentProps<'button'>, 'onClick'> {
  label: string;
  onClick(event: React.MouseEvent<HTMLElement>): unknown;
}

/** A round button with an icon; its label is spoken, and shown on hover, on keyboard focus or after a long press. */
export function IconButton({ label, onClick, className = '', ...props }: Props) {
  const button = useRef<HTMLButtonElement>(null);
  const [open, setOpen] = useState(false);
  const timer = useRef(0);
  const act = useOnce(onClick);

  /** Shows or hides the label, after a delay; a later call takes the place of one that still waits. */
  function show(open: boolean, delay = 0) {
    clearTimeout(timer.current);
    if (delay > 0) timer.current = window.setTimeout(setOpen, delay, open);
    else setOpen(open);
  }
  const hover = {
    onPointerEnter({ pointerType }: PointerEvent) {
      if (pointerType !== 'touch') show(true, 600);
    },
    onPointerLeave({ pointerType }: PointerEvent) {
      if (pointerType !== 'touch') show(false, 100); // the pause gives time to move on to the label itself
    },
  };

  return (
    <>
      <button
        ref={button}
        type="button"
        className={`ink ${s.button} ${className}`}
        aria-label={label}
        {...hover}
        onFocus={({ target }) => {
          if (target.matches(':focus-visible')) show(true);
        }}
        onBlur={() => show(false)}
        onPointerDown={() => show(false)}
        // A finger that begins to scroll or swipe shows no label. One that is lifted comes here as well; `onTouchEnd`
        // follows at once and decides, hence the delay.
        onLostPointerCapture={() => show(false, 1)}
        onTouchStart={() => show(true, 500)}
        onTouchEnd={(event) => {
          if (open) event.preventDefault(); // a long press is no tap
          show(false, open ? 1500 : 0);
        }}
        onClick={(event) => {
          show(false);
          return act(event);
        }}
        {...props}
      />
      {open && (
        <Suspense>
          <Tooltip anchor={button} onClose={() => show(false)} {...hover}>
            {label}
          </Tooltip>
        </Suspense>
      )}
    </>
  );
}

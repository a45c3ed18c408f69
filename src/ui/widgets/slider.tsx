/*
 * Wraps the Base UI slider so that a touch has to prove it is meant for the slider. Mouse and pen
 * changes go straight to onChange. Those of a touch are held in a ref until it moves sideways or
 * lifts, and the caller's value stays as it was meanwhile.
 */
import { Slider as BaseSlider } from '@base-ui/react/slider';
import { type CSSProperties, type PointerEvent, useRef } from 'react';
import s from './slider.module.css';

interface Props {
  label: string;
  value: number;
  max: number;
  onChange(value: number): void;
  step?: number;
  color?: string;
}

/** A slider from 0 to a highest value, in whole steps. */
export function Slider({ label, value, max, onChange, step = 1, color = 'var(--accent)' }: Props) {
  // A finger that scrolls the page may come down here: what it points at counts once it moves sideways or lifts.
  const undecided = useRef<{ x: number; y: number; value?: number }>(undefined);

  // Runs in the capture phase, so the ref is set before handlers further in can report a value for
  // this press.
  function touch({ pointerType, clientX: x, clientY: y }: PointerEvent) {
    undecided.current = pointerType === 'touch' ? { x, y } : undefined;
  }
  // From (100, 200) to (112, 205) is 12 across against 5 down, so the touch is decided; to (103,
  // 220) it stays open. With nothing undecided both differences are 0 and nothing happens.
  function move({ clientX, clientY }: PointerEvent) {
    const { x = clientX, y = clientY } = undecided.current ?? {};
    if (Math.abs(clientX - x) > Math.abs(clientY - y)) undecided.current = undefined;
  }
  function lift() {
    if (undecided.current?.value !== undefined) onChange(undecided.current.value);
  }
  function change(value: number) {
    if (undecided.current) undecided.current.value = value;
    else onChange(value);
  }
  // pointerup comes before touchend, so lift has already read the held value. A touch that turned
  // into scrolling gets no pointerup, and its value is dropped here.
  const end = () => {
    undecided.current = undefined;
  };

  return (
    <BaseSlider.Root
      value={value}
      min={0}
      max={max}
      step={step}
      onValueChange={change}
      onPointerDownCapture={touch}
      onPointerMove={move}
      onPointerUp={lift}
      onTouchEnd={end}
      onTouchCancel={end}
      style={{ flex: 1, minInlineSize: 0 }}
    >
      <BaseSlider.Control className={s.control} style={{ '--slider': color } as CSSProperties}>
        <BaseSlider.Track className={s.track}>
          <BaseSlider.Indicator className={s.filled} />
          <BaseSlider.Thumb className={s.thumb} aria-label={label} />
        </BaseSlider.Track>
      </BaseSlider.Control>
    </BaseSlider.Root>
  );
}

import { Tooltip } from '@base-ui/react/tooltip';
import { type ComponentProps, useRef, useState } from 'react';
import { useOnce } from '../use_once';
import s from './icon_button.module.css';

interface Props extends Omit<ComponentProps<'button'>, 'onClick'> {
  label: string;
  onClick(event: React.MouseEvent<HTMLElement>): unknown;
}

/** A round button with an icon; its label is spoken, and shown on hover or after a long press. */
export function IconButton({ label, onClick, className = '', ...props }: Props) {
  const [open, setOpen] = useState(false);
  const timer = useRef(0);
  const act = useOnce(onClick);
  const later = (open: boolean, delay: number) => {
    clearTimeout(timer.current);
    timer.current = window.setTimeout(setOpen, delay, open);
  };
  return (
    <Tooltip.Root open={open} onOpenChange={setOpen}>
      <Tooltip.Trigger
        className={`ink ${s.button} ${className}`}
        aria-label={label}
        onTouchStart={() => later(true, 500)}
        onLostPointerCapture={() => later(false, 0)} // the finger scrolls or swipes
        onTouchEnd={(event) => {
          if (open) event.preventDefault(); // a long press is no tap
          later(false, open ? 1500 : 0);
        }}
        onClick={act}
        {...props}
      />
      <Tooltip.Portal>
        <Tooltip.Positioner sideOffset={4}>
          <Tooltip.Popup className={s.tooltip}>{label}</Tooltip.Popup>
        </Tooltip.Positioner>
      </Tooltip.Portal>
    </Tooltip.Root>
  );
}

import { Slider as BaseSlider } from '@base-ui/react/slider';
import type { CSSProperties } from 'react';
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
export const Slider = ({ label, value, max, onChange, step = 1, color = 'var(--accent)' }: Props) => (
  <BaseSlider.Root
    value={value}
    min={0}
    max={max}
    step={step}
    onValueChange={onChange}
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

import { memo, useCallback, useDeferredValue, useRef } from 'react';
import { useLoc } from '../../localizations';
import { Slider } from '../../widgets/slider';
import s from './custom_randomization_screen.module.css';
import { isExtreme, percent, type Weights } from './randomization';

interface Props {
  weights: Weights;
  /** The part of all weights that each count has. */
  shares: readonly number[];
  onChange(count: number, weight: number): void;
}

/** A weight for each number of fibsters. With a hundred players, those out of sight come a moment later. */
export function WeightList({ weights, shares, onChange }: Props) {
  const drawn = useDeferredValue(shares.length, 12);
  const latest = useRef(onChange);
  latest.current = onChange;
  const change = useCallback((count: number, weight: number) => latest.current(count, weight), []);
  const isEmpty = shares.every((share) => share === 0);
  return (
    <ul className={s.weights}>
      {shares.slice(0, drawn).map((share, count) => (
        <li
          key={count}
          className={s.weight}
          data-faint={share === 0 || undefined}
          data-extreme={isExtreme(count, shares.length - 1) || undefined}
        >
          <b className={s.badge}>{count}</b>
          <WeightSlider count={count} weight={weights[count] ?? 0} onChange={change} />
          <span className={s.share}>{isEmpty ? '0%' : percent(share)}</span>
        </li>
      ))}
    </ul>
  );
}

interface SliderProps {
  count: number;
  weight: number;
  onChange(count: number, weight: number): void;
}

/** Drawn again only when its own weight changes: there may be a hundred. */
const WeightSlider = memo(function WeightSlider({ count, weight, onChange }: SliderProps) {
  const loc = useLoc();
  return (
    <Slider
      label={loc.fibsterCount(count)}
      value={weight}
      max={100}
      step={5}
      color="var(--color)"
      onChange={(weight) => onChange(count, weight)}
    />
  );
});

/*
 * Draws the share of each fibster count as a bar, with the exact percentage as spoken text. The
 * index in shares is the count itself, so the last index equals the number of players. Heights
 * have a floor: 0 becomes 0.05, and 0.04 becomes 0.1, which keeps rare counts apart from
 * impossible ones.
 */
import type { CSSProperties } from 'react';
import { useLoc } from '../../localizations';
import s from './distribution_preview.module.css';
import { isExtreme, percent } from './randomization';

/** One bar for each number of fibsters. */
export function DistributionPreview({ shares }: { shares: readonly number[] }) {
  const loc = useLoc();
  return (
    <section className={s.preview}>
      <h2>{loc.probabilityPreview}</h2>
      <ol className={s.bars}>
        {shares.map((share, count) => (
          <li
            key={count}
            data-faint={share === 0 || undefined}
            data-extreme={isExtreme(count, shares.length - 1) || undefined}
            style={{ '--height': share === 0 ? 0.05 : Math.max(0.1, share) } as CSSProperties}
          >
            <span aria-hidden>{count}</span>
            <span className="spoken">{`${loc.fibsterCount(count)}: ${percent(share)}`}</span>
          </li>
        ))}
      </ol>
    </section>
  );
}

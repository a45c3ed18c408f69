/*
 * Draws the slide about categories of one's own: three coloured example tiles, then one without a
 * colour, which CategoryTile styles as the tile for adding.
 */
import { CirclePlus } from 'lucide-react';
import { useLoc } from '../../../localizations';
import { CategoryTile } from './demo_cards';
import s from './slides.module.css';

export function CustomCategoriesSlide() {
  // Pictures and colours are fixed here; the names, as words, come from the localizations.
  const loc = useLoc();
  return (
    <div className={s.content}>
      <h1 className={s.title}>{loc.onboardingCustomCategoriesTitle}</h1>
      <p className={s.subtitle}>{loc.onboardingCustomCategoriesSubtitle}</p>
      <ul className={s.categories}>
        <CategoryTile picture="😂" name={loc.onboardingExampleInsideJokes} color="#7c4dff" />
        <CategoryTile picture="📸" name={loc.onboardingExampleMemories} color="#00bfa5" />
        <CategoryTile picture="🔥" name={loc.onboardingExampleMemes} color="#ff6d00" />
        <CategoryTile picture={<CirclePlus size={36} />} name={loc.addYoursLabel} />
      </ul>
    </div>
  );
}

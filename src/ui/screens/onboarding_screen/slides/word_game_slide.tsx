/*
 * Draws the slide about the word game: a category above three players' revealed cards.
 */
import { PawPrint } from 'lucide-react';
import { useLoc } from '../../../localizations';
import { RevealCard } from './demo_cards';
import s from './slides.module.css';

export function WordGameSlide() {
  const loc = useLoc();
  // The first two cards take the same localized animal, so they match in any language; the third,
  // the fibster's, has question marks in place of a word.
  return (
    <div className={s.content}>
      <p className={s.badge}>{loc.onboardingWordGameBadge}</p>
      <h1 className={s.title}>{loc.onboardingWordGameTitle}</h1>
      <p className={s.chip}>
        <PawPrint size={18} />
        {loc.onboardingExampleCategory}
      </p>
      <ul className={s.cards}>
        <RevealCard name={loc.onboardingWordGameName1} value={loc.onboardingExampleAnimal} />
        <RevealCard name={loc.onboardingWordGameName2} value={loc.onboardingExampleAnimal} />
        <RevealCard name={loc.onboardingWordGameName3} value="❓ ???" isFibster />
      </ul>
      <p className={s.note}>{loc.onboardingWordGameDescription}</p>
    </div>
  );
}

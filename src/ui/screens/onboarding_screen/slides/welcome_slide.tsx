/*
 * Draws the first slide: a greeting and three player cards.
 */
import { PartyPopper } from 'lucide-react';
import { useLoc } from '../../../localizations';
import { PlayerCard } from './demo_cards';
import s from './slides.module.css';

export function WelcomeSlide() {
  const loc = useLoc();
  // Two cards share one picture while the fibster's shows question marks: the others know the
  // word, the fibster does not.
  return (
    <div className={s.content}>
      <p className={s.badge}>
        <PartyPopper size={18} />
        {loc.onboardingPartyGameBadge}
      </p>
      <h1 className={s.largeTitle}>{loc.onboardingWelcomeTitle}</h1>
      <p className={s.subtitle}>{loc.onboardingWelcomeSubtitle}</p>
      <div className={s.players}>
        <PlayerCard label="🦁" />
        <PlayerCard label="🦁" />
        <PlayerCard label="???" isFibster />
      </div>
    </div>
  );
}

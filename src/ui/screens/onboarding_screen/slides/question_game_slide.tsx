/*
 * Draws the slide about the question game: an example question above four players' answers. One
 * answer belongs to the fibster, whose card also shows the different question that player got.
 */
import { MessageCircleQuestionMark } from 'lucide-react';
import { useLoc } from '../../../localizations';
import { RevealCard } from './demo_cards';
import s from './slides.module.css';

export function QuestionGameSlide() {
  const loc = useLoc();
  // The third card alone has question and isFibster, so only it shows a second question and the
  // fibster icon. The chip above holds the question of the other three.
  return (
    <div className={s.content}>
      <p className={s.badge}>{loc.onboardingQuestionGameBadge}</p>
      <h1 className={s.title}>{loc.onboardingQuestionGameTitle}</h1>
      <p className={s.chip}>
        <MessageCircleQuestionMark size={18} />
        {loc.onboardingExampleQuestion}
      </p>
      <ul className={s.cards}>
        <RevealCard name={loc.onboardingQuestionGameName1} value={loc.onboardingExampleAnswer1} />
        <RevealCard name={loc.onboardingQuestionGameName2} value={loc.onboardingExampleAnswer2} />
        <RevealCard
          name={loc.onboardingQuestionGameName3}
          value={loc.onboardingExampleAnswer3}
          question={loc.onboardingExampleFakeQuestion}
          isFibster
        />
        <RevealCard name={loc.onboardingQuestionGameName4} value={loc.onboardingExampleAnswer4} />
      </ul>
      <p className={s.note}>{loc.onboardingQuestionGameDescription}</p>
    </div>
  );
}

/*
 * Leads through the introductory slides and calls onComplete at the end. usePager owns the
 * scrolling and reports the current page, from which the spoken position, the dots, the reachable
 * slide and the last button's role are derived. Skip and the button on the last slide finish in
 * the same way.
 */
import { useState } from 'react';
import { markOnboardingCompleted } from '../../../logic/services/onboarding_service';
import { useLoc } from '../../localizations';
import s from './first_time_onboarding_screen.module.css';
import { CustomCategoriesSlide } from './slides/custom_categories_slide';
import { QuestionGameSlide } from './slides/question_game_slide';
import { WelcomeSlide } from './slides/welcome_slide';
import { WordGameSlide } from './slides/word_game_slide';
import { usePager } from './use_pager';

/**
 * The order of these entries is the order of the slides, since Object.entries keeps the order in
 * which string keys like these were written. The names serve as React keys; a slide added here
 * also gets its dot and is counted.
 */
const slides = Object.entries({
  welcome: WelcomeSlide,
  wordGame: WordGameSlide,
  questionGame: QuestionGameSlide,
  customCategories: CustomCategoriesSlide,
});

/** The slides that tell at the very first start what the game is. */
export function FirstTimeOnboardingScreen({ onComplete }: { onComplete(): void }) {
  const loc = useLoc();
  const { pager, currentPage, followScroll, nextPage } = usePager();
  const [isLeaving, setIsLeaving] = useState(false);
  // Pages count from 0 but are announced from 1: on the first of the four slides this is
  // slidePosition(1, 4).
  const position = loc.slidePosition(currentPage + 1, slides.length);
  const isLast = currentPage === slides.length - 1;

  // The pause keeps a second quick tap away from the buttons of the next screen.
  function complete() {
    markOnboardingCompleted();
    // Makes the whole screen inert for the 300 ms until onComplete, so a second tap cannot run
    // complete again.
    setIsLeaving(true);
    setTimeout(onComplete, 300);
  }

  return (
    <main className={s.screen} inert={isLeaving}>
      <button type="button" className={`ink ${s.skip}`} onClick={complete}>
        {loc.skip}
      </button>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys turn the slides as well */}
      <section ref={pager} className={s.pager} onScroll={followScroll} aria-label={position} tabIndex={0}>
        {slides.map(([name, Slide], i) => (
          <div key={name} className={s.slide} inert={i !== currentPage}>
            <Slide />
          </div>
        ))}
      </section>
      <div className={s.dots}>
        <span className="spoken" role="status">
          {position}
        </span>
        {slides.map(([name], i) => (
          <span key={name} className={s.dot} data-current={i === currentPage || undefined} />
        ))}
      </div>
      <button type="button" className={`ink ${s.next}`} onClick={isLast ? complete : nextPage}>
        {isLast ? loc.getStarted : loc.next}
      </button>
    </main>
  );
}

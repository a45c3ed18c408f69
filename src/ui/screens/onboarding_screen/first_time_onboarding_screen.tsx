import { markOnboardingCompleted } from '../../../logic/services/onboarding_service';
import { useLoc } from '../../localizations';
import s from './first_time_onboarding_screen.module.css';
import { CustomCategoriesSlide } from './slides/custom_categories_slide';
import { QuestionGameSlide } from './slides/question_game_slide';
import { WelcomeSlide } from './slides/welcome_slide';
import { WordGameSlide } from './slides/word_game_slide';
import { usePager } from './use_pager';

const slides = [WelcomeSlide, WordGameSlide, QuestionGameSlide, CustomCategoriesSlide];

/** The slides that tell at the very first start what the game is. */
export function FirstTimeOnboardingScreen({ onComplete }: { onComplete(): void }) {
  const loc = useLoc();
  const { pager, currentPage, followScroll, nextPage } = usePager();
  const isLast = currentPage === slides.length - 1;

  function complete() {
    markOnboardingCompleted();
    onComplete();
  }

  return (
    <main className={s.screen}>
      <button type="button" className={`ink ${s.skip}`} onClick={complete}>
        {loc.skip}
      </button>
      <div ref={pager} className={s.pager} onScroll={followScroll}>
        {slides.map((Slide, i) => (
          <section
            key={Slide.name}
            className={s.slide}
            aria-hidden={i !== currentPage}
            tabIndex={i === currentPage ? 0 : -1}
          >
            <Slide />
          </section>
        ))}
      </div>
      <div className={s.dots}>
        <span className="spoken" role="status">
          {loc.slidePosition(currentPage + 1, slides.length)}
        </span>
        {slides.map((Slide, i) => (
          <span key={Slide.name} className={s.dot} data-current={i === currentPage || undefined} />
        ))}
      </div>
      <button type="button" className={`ink ${s.next}`} onClick={isLast ? complete : nextPage}>
        {isLast ? loc.getStarted : loc.next}
      </button>
    </main>
  );
}

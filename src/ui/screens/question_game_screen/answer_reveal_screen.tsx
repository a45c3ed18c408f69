import { useLoc } from '../../localizations';
import { useRoute } from '../../navigator';
import { DarkGradientButton } from '../../widgets/app_buttons';
import { Page } from '../../widgets/page';
import s from './answer_reveal_screen.module.css';
import { QuestionCard } from './question_card';

/** Shows the group the real question; the answers follow when this screen is closed. */
export function AnswerRevealScreen() {
  const loc = useLoc();
  const route = useRoute();
  return (
    <Page title={loc.everyonesAnswers} className={s.page}>
      <QuestionCard />
      <p className={s.instruction}>{loc.questionGameInstruction}</p>
      <DarkGradientButton testId="answer_reveal_start_btn" onClick={() => route.close()}>
        {loc.startRound}
      </DarkGradientButton>
    </Page>
  );
}

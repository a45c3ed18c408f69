import { useAtomValue } from 'jotai';
import { type KeyboardEvent, useState } from 'react';
import { gameControllerProvider, gameStateProvider } from '../../../logic/controllers/game_controller';
import type { Player } from '../../../logic/models/game_state';
import { useLoc } from '../../localizations';
import { useOnClose, useRoute } from '../../navigator';
import { useAboveKeyboard } from '../../use_above_keyboard';
import { DarkGradientButton } from '../../widgets/app_buttons';
import { CategoryLine } from '../../widgets/category_line';
import { FadeIn } from '../../widgets/fade_in';
import { Page } from '../../widgets/page';
import { TeammatesCard } from '../../widgets/teammates_card';
import { TextField } from '../../widgets/text_field';
import { QuestionBox } from './question_box';
import s from './question_reveal_screen.module.css';

/** One player's own screen in the question game: reveals their question and takes their answer. */
export function QuestionRevealScreen({ player }: { player: Player }) {
  const loc = useLoc();
  const route = useRoute();
  const game = useAtomValue(gameControllerProvider);
  const { players, playerAnswers } = useAtomValue(gameStateProvider);
  const [isRevealed, setRevealed] = useState(false);
  const [isSubmitting, setSubmitting] = useState(false);
  const [text, setText] = useState('');
  const answerArea = useAboveKeyboard();
  const answer = text.trim();

  // Whoever has seen their question has answered it, however they leave: the round could not go on otherwise.
  useOnClose(() => {
    if (isRevealed) game.submitAnswer(player.name, answer);
  });

  function reveal() {
    game.markPlayerAsSeenQuestion(player);
    setRevealed(true);
  }

  function submit() {
    if (!answer) return;
    setSubmitting(true);
    route.close();
  }

  const submitOnShortcut = ({ key, ctrlKey, metaKey }: KeyboardEvent) => {
    if (key === 'Enter' && (ctrlKey || metaKey)) submit();
  };

  return (
    <Page title={loc.questionForPlayer(player.name)}>
      <div className="halves">
        <div className={s.part}>
          <bdi className={s.name}>{player.name}</bdi>
          <CategoryLine />
          <QuestionBox question={isRevealed ? game.getQuestionForPlayer(player) : undefined} onTap={reveal} />
        </div>
        <div className={s.part}>
          <div className={s.team} role="status">
            {isRevealed && <TeammatesCard player={player} />}
          </div>
          <FadeIn shown={isRevealed} duration={600}>
            <div ref={answerArea} className={s.answer}>
              <div className="private">
                <TextField
                  label={loc.typeYourAnswerHere}
                  hideLabel
                  placeholder={loc.typeYourAnswerHere}
                  value={text}
                  onChange={setText}
                  lines={[1, 3]}
                  autoCapitalize="sentences"
                  onKeyDown={submitOnShortcut}
                  data-testid="question_input_field"
                />
              </div>
              <DarkGradientButton
                testId="question_input_submit_btn"
                disabled={!answer || isSubmitting}
                onClick={submit}
              >
                {isSubmitting ? loc.submitting : loc.submitAnswer}
              </DarkGradientButton>
            </div>
          </FadeIn>
          <p className={s.progress}>{loc.answersSubmittedProgress(playerAnswers.length, players.length)}</p>
        </div>
      </div>
    </Page>
  );
}

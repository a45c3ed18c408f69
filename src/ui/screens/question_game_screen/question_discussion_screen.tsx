import { useAtomValue } from 'jotai';
import { PartyPopper, TriangleAlert } from 'lucide-react';
import { useState } from 'react';
import { gameControllerProvider, gameStateProvider } from '../../../logic/controllers/game_controller';
import { useLoc } from '../../localizations';
import { popUntilRouteName } from '../../routes';
import { DarkGradientButton, DarkRedGradientButton } from '../../widgets/app_buttons';
import { FibsterCountBox } from '../../widgets/fibster_count_box';
import { Page } from '../../widgets/page';
import { ProgressRing } from '../../widgets/progress_ring';
import { AnswerCard } from './answer_card';
import { Banner } from './banner';
import { QuestionCard } from './question_card';
import s from './question_discussion_screen.module.css';

/** Everybody's answers to talk about, then who the fibsters were. */
export function QuestionDiscussionScreen() {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  const { players, playerAnswers } = useAtomValue(gameStateProvider);
  const [isRevealed, setRevealed] = useState(false);
  const [isRead, setRead] = useState(false);

  function findFibster() {
    game.endGame(); // nobody waits for the log
    setRevealed(true);
  }

  function playAgain() {
    game.resetGame();
    popUntilRouteName();
  }

  if (players.length === 0) return <ProgressRing />; // the round is reset while this screen goes
  return (
    <Page
      title={loc.discussionPhase}
      head={
        <>
          <QuestionCard />
          <FibsterCountBox />
          {isRevealed && players.every(({ isFibster }) => !isFibster) && (
            <Banner text={loc.noOne} icon={PartyPopper} color="var(--accent)" />
          )}
          {isRevealed && players.every(({ isFibster }) => isFibster) && (
            <Banner text={loc.everyone} icon={TriangleAlert} color="#f44336" />
          )}
        </>
      }
      footer={
        isRevealed ? (
          <div className={s.playAgain} inert={!isRead} onAnimationEnd={() => setRead(true)}>
            <DarkGradientButton testId="discussion_play_again_btn" onClick={playAgain}>
              {loc.playAgain}
            </DarkGradientButton>
          </div>
        ) : (
          <DarkRedGradientButton testId="discussion_find_fibster_btn" onClick={findFibster}>
            {loc.findFibster}
          </DarkRedGradientButton>
        )
      }
    >
      <ol className={s.answers}>
        {playerAnswers.map((answer, i) => (
          <AnswerCard
            key={answer.playerName}
            answer={answer}
            number={i + 1}
            isMarked={isRevealed && answer.isFromFibster}
          />
        ))}
      </ol>
    </Page>
  );
}

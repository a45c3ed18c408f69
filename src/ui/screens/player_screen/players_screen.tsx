import { useAtomValue, useStore } from 'jotai';
import { useEffect } from 'react';
import { gameStateProvider } from '../../../logic/controllers/game_controller';
import type { GameState, Player } from '../../../logic/models/game_state';
import { useLoc } from '../../localizations';
import { useRoute } from '../../navigator';
import { push } from '../../routes';
import { useOnce } from '../../use_once';
import { DarkGradientButton } from '../../widgets/app_buttons';
import { showInfo } from '../../widgets/message_bar';
import { Page } from '../../widgets/page';
import { AnswerRevealScreen } from '../question_game_screen/answer_reveal_screen';
import { QuestionDiscussionScreen } from '../question_game_screen/question_discussion_screen';
import { QuestionRevealScreen } from '../question_game_screen/question_reveal_screen';
import { WaitingVotingScreen } from '../waiting_voting_screen/waiting_voting_screen';
import { PlayerCard } from './player_card';
import s from './players_screen.module.css';
import { WordRevealScreen } from './word_reveal_screen';

/** Where the phone goes round: every player opens their own card, and after the last one the round goes on by itself. */
export function PlayersScreen() {
  const loc = useLoc();
  const route = useRoute();
  const container = useStore();
  const round = useAtomValue(gameStateProvider);
  const isQuestionGame = round.roundConfig.gameMode === 'questions';
  const alreadyDone = isQuestionGame ? loc.playerAlreadyAnswered : loc.alreadySeenWord;
  const isEverybodyDone = ({ allAnswersSubmitted, allRolesRevealed }: GameState) =>
    isQuestionGame ? allAnswersSubmitted : allRolesRevealed;

  // The picture of a family word is there before anybody looks, also over a weak network.
  useEffect(() => {
    if (round.secretWordSvgPath) new Image().src = round.secretWordSvgPath;
  }, [round.secretWordSvgPath]);

  async function goOn() {
    if (!isQuestionGame) return push(<WaitingVotingScreen />, { motion: 'upward' });
    await push(<AnswerRevealScreen />, { motion: 'upward' });
    if (route.isOpen()) await push(<QuestionDiscussionScreen />, { motion: 'upward' });
  }

  const openCard = useOnce(async (player: Player) => {
    if (player.hasSeenWord) return showInfo(alreadyDone);
    const Card = isQuestionGame ? QuestionRevealScreen : WordRevealScreen;
    await push(<Card player={player} />, { motion: 'sideways' });
    if (route.isOpen() && isEverybodyDone(container.get(gameStateProvider))) await goOn();
  });

  return (
    <Page
      head={
        <>
          <h1 className={s.heading}>{loc.playersHeading}</h1>
          <p className={s.instructions}>{isQuestionGame ? loc.questionModeInstructions : loc.revealInstructions}</p>
        </>
      }
      footer={
        isEverybodyDone(round) && (
          <DarkGradientButton onClick={goOn}>
            {isQuestionGame ? loc.showAllAnswers : loc.votingTitle}
          </DarkGradientButton>
        )
      }
    >
      <div className={s.cards}>
        {round.players.map((player) => (
          <PlayerCard key={player.name} player={player} note={alreadyDone} onTap={() => openCard(player)} />
        ))}
      </div>
    </Page>
  );
}

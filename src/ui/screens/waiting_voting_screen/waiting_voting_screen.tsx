import { useAtomValue } from 'jotai';
import { Eye, User, UsersRound, Vote } from 'lucide-react';
import { gameControllerProvider, gameStateProvider } from '../../../logic/controllers/game_controller';
import { useLoc } from '../../localizations';
import { push } from '../../routes';
import { DarkRedGradientButton } from '../../widgets/app_buttons';
import { FibsterCountBox } from '../../widgets/fibster_count_box';
import { Page } from '../../widgets/page';
import { RevealScreen } from '../reveal_screen/reveal_screen';
import { StepCard } from './step_card';
import s from './waiting_voting_screen.module.css';

/** Guides the group through the part of a word round that is played aloud. */
export function WaitingVotingScreen() {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  const { players } = useAtomValue(gameStateProvider);

  function revealResults() {
    game.endGame(); // nobody waits for the log
    return push(<RevealScreen />);
  }

  return (
    <Page footer={<DarkRedGradientButton onClick={revealResults}>{loc.revealResults}</DarkRedGradientButton>}>
      <header className={s.header}>
        <h1>{loc.votingPhase}</h1>
        <p>{loc.voteFibsterSubtitle}</p>
      </header>
      <FibsterCountBox />
      <h2 className={s.heading}>{loc.howToVote}</h2>
      <ol className={s.steps}>
        <StepCard
          number={1}
          color="#4fc3f7"
          icon={<User />}
          title={loc.startingPlayerTitle}
          text={loc.votingStep1(players[0]?.name ?? '')}
        />
        <StepCard number={2} color="#b388ff" icon={<UsersRound />} title={loc.groupDiscussion} text={loc.votingStep2} />
        <StepCard number={3} color="#ffd54f" icon={<Vote />} title={loc.voteTime} text={loc.votingStep3} />
        <StepCard number={4} color="#e74c3c" icon={<Eye />} title={loc.revealPhase} text={loc.votingStep4} />
      </ol>
    </Page>
  );
}

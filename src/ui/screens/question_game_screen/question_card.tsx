import { useAtomValue } from 'jotai';
import { gameStateProvider } from '../../../logic/controllers/game_controller';
import { useLoc } from '../../localizations';
import s from './question_card.module.css';

/** The real question of the round. */
export function QuestionCard() {
  const loc = useLoc();
  const { currentQuestion } = useAtomValue(gameStateProvider);
  return (
    <p className={s.card} dir="auto">
      {currentQuestion ?? loc.noQuestionAvailable}
    </p>
  );
}

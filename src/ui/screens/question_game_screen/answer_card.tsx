import type { PlayerAnswer } from '../../../logic/models/game_state';
import { useLoc } from '../../localizations';
import s from './answer_card.module.css';

interface Props {
  answer: PlayerAnswer;
  number: number;
  /** Shown as a fibster's answer, with the question that the fibster had. */
  isMarked: boolean;
}

export function AnswerCard({ answer: { playerName, answer, questionReceived }, number, isMarked }: Props) {
  const loc = useLoc();
  return (
    <li className={s.card} data-marked={isMarked || undefined} aria-live="polite" aria-atomic>
      <span className={s.number}>{number}</span>
      <div className={s.content}>
        <div className={s.heading}>
          <bdi className={`line ${s.name}`}>{playerName}</bdi>
          {isMarked && <span className={s.tag}>{loc.fibster}</span>}
        </div>
        <p className={s.answer}>
          <bdi>{answer}</bdi>
        </p>
        {isMarked && (
          <p className={s.question}>
            <bdi>{questionReceived}</bdi>
          </p>
        )}
      </div>
    </li>
  );
}

import { Lock } from 'lucide-react';
import { useLoc } from '../../localizations';
import s from './question_box.module.css';

/** Locked until it is tapped; then it shows the question, which is not on the page before. */
export function QuestionBox({ question, onTap }: { question: string | undefined; onTap(): void }) {
  const loc = useLoc();
  const isRevealed = question !== undefined;
  return (
    <div className={s.box} data-revealed={isRevealed || undefined}>
      <button
        type="button"
        className={`ink ${s.locked}`}
        data-testid="question_reveal_box"
        inert={isRevealed}
        onClick={onTap}
      >
        <Lock size={40} />
        {loc.tapToReveal}
      </button>
      <div role="status" className="private">
        {isRevealed && (
          <p className={s.question} dir="auto" data-testid="question">
            {question}
          </p>
        )}
      </div>
    </div>
  );
}

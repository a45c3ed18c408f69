/*
 * Draws one group of questions and tells whether it has enough of them to be played. The question
 * list is loaded for its length alone, and areEnoughQuestions decides both the colour of the card
 * and the text of Status, so the two agree.
 */
import { Folder, TriangleAlert } from 'lucide-react';
import type { CustomQuestionGroupsV2Data } from '../../../logic/database/schema';
import { areEnoughQuestions } from '../../../logic/models/question';
import { questionsForGroupProvider } from '../../../logic/services/custom_question_service';
import { useLoc } from '../../localizations';
import { useCached } from '../../use_cached';
import { ListCard } from '../../widgets/list_card';
import { ProgressRing } from '../../widgets/progress_ring';
import { EditMenu } from './edit_menu';
import s from './status.module.css';

interface Props {
  group: CustomQuestionGroupsV2Data;
  onTap(): unknown;
  onEdit(): unknown;
  onDelete(): unknown;
}

/** A group of questions, and whether it can be played. */
export function GroupCard({ group, onTap, onEdit, onDelete }: Props) {
  const questions = useCached(questionsForGroupProvider(group.id));
  // A group whose questions could not be loaded is left out of the list. A result still on its way
  // passes this test and gets a card with a progress ring.
  if (questions && 'failure' in questions) return null;
  // Undefined means not loaded yet and 0 means loaded but empty. The checks below compare with
  // undefined, because a test for falsiness would leave an empty group with a progress ring
  // instead of its warning.
  const count = questions?.value.length;
  return (
    <ListCard
      icon={<Folder />}
      title={group.name}
      wrap
      subtitle={count === undefined ? <ProgressRing size={20} stroke={2} /> : <Status questionCount={count} />}
      end={<EditMenu onEdit={onEdit} onDelete={onDelete} />}
      onClick={onTap}
      color={count === undefined || areEnoughQuestions(count) ? 'var(--accent)' : 'var(--warning)'}
    />
  );
}

function Status({ questionCount }: { questionCount: number }) {
  const loc = useLoc();
  if (areEnoughQuestions(questionCount)) return <span className={s.pill}>{loc.questionCount(questionCount)}</span>;
  return (
    <span className={s.status}>
      <span className={s.warning}>{loc.needTwoQuestions}</span>
      <b className={s.badge}>
        <TriangleAlert size={14} />
        {loc.minQuestionsRequired}
      </b>
    </span>
  );
}

import { Folder, TriangleAlert } from 'lucide-react';
import { questionsForGroupProvider } from '../../../logic/database/providers';
import type { CustomQuestionGroupsV2Data } from '../../../logic/database/schema';
import { useLoc } from '../../localizations';
import { useCached } from '../../use_cached';
import { ListCard } from '../../widgets/list_card';
import { Loaded } from '../../widgets/loaded';
import { EditMenu } from './edit_menu';
import s from './status.module.css';

interface Props {
  group: CustomQuestionGroupsV2Data;
  onTap(): unknown;
  onEdit(): unknown;
  onDelete(): unknown;
}

/** A group of questions; it can be played from two questions on. */
export function GroupCard({ group, onTap, onEdit, onDelete }: Props) {
  const loc = useLoc();
  const questions = useCached(questionsForGroupProvider(group.id));
  return (
    <Loaded from={questions} failed={() => null}>
      {({ length }) => {
        const isPlayable = length >= 2;
        return (
          <ListCard
            icon={<Folder />}
            title={group.name}
            subtitle={
              <span className={s.status}>
                {!isPlayable && <span className={s.warning}>{loc.needTwoQuestions}</span>}
                {isPlayable ? (
                  <span className={s.pill}>{loc.questionCount(length)}</span>
                ) : (
                  <b className={s.badge}>
                    <TriangleAlert size={14} />
                    {loc.minQuestionsRequired}
                  </b>
                )}
              </span>
            }
            end={<EditMenu onEdit={onEdit} onDelete={onDelete} />}
            onClick={onTap}
            color={isPlayable ? 'var(--accent)' : 'var(--warning)'}
          />
        );
      }}
    </Loaded>
  );
}

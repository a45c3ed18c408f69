/*
 * Draws one question category with its number of playable groups and questions. Card and Status
 * read the same groups provider: the card for its colour, Status for its text. Having no valid
 * group is what makes a category unplayable here, whatever the question count says.
 */
import { FileQuestionMark } from 'lucide-react';
import {
  validGroupsForCategoryProvider,
  validQuestionCountProvider,
} from '../../../logic/services/custom_question_service';
import { useLoc } from '../../localizations';
import { useCached } from '../../use_cached';
import type { NamedCategory } from '../../widgets/category_dialogs';
import { ListCard } from '../../widgets/list_card';
import { EditMenu } from './edit_menu';
import s from './status.module.css';

interface Props {
  category: NamedCategory;
  onTap(): unknown;
  onEdit(): unknown;
  onDelete(): unknown;
}

/** A question category, and whether it can be played. */
export function CustomQuestionCategoryCard({ category, onTap, onEdit, onDelete }: Props) {
  // True only for a list that has loaded and is empty. While loading, or without a value, the
  // comparison with 0 is false and the card keeps the accent colour.
  const isEmpty = useCached(validGroupsForCategoryProvider(category.id))?.value?.length === 0;
  const color = isEmpty ? 'var(--warning)' : 'var(--accent)';
  return (
    <ListCard
      icon={<FileQuestionMark />}
      title={category.name}
      subtitle={<Status categoryId={category.id} />}
      end={<EditMenu onEdit={onEdit} onDelete={onDelete} />}
      onClick={onTap}
      color={color}
      border={`1px solid color-mix(in srgb, ${color} 50%, transparent)`}
    />
  );
}

function Status({ categoryId }: { categoryId: number }) {
  const loc = useLoc();
  const groups = useCached(validGroupsForCategoryProvider(categoryId));
  const questions = useCached(validQuestionCountProvider(categoryId));
  // The groups decide first: no result yet means loading, a result without a value means an error.
  // Only then is the question count looked at, which may still be loading on its own.
  if (!groups) return loc.loading;
  if (!groups.value) return <span className={s.warning}>{loc.error}</span>;
  const groupCount = groups.value.length;
  return (
    <span className={`${s.status} ${groupCount === 0 ? s.warning : ''}`}>
      {questions ? `${loc.groupCount(groupCount)} • ${loc.questionCount(questions.value ?? 0)}` : loc.loading}
      {groupCount === 0 && <b className={s.badge}>{loc.notPlayable}</b>}
    </span>
  );
}

import { Lightbulb, Pencil, Trash, Type } from 'lucide-react';
import type { CustomWord } from '../../../logic/database/schema';
import { useLoc } from '../../localizations';
import { IconButton } from '../../widgets/icon_button';
import { ListCard } from '../../widgets/list_card';
import { MenuButton } from '../../widgets/popup_menu';
import { SwipeRow } from '../../widgets/swipe_row';
import s from './word_card.module.css';

interface Props {
  row: CustomWord;
  onEdit(): unknown;
  confirmDelete(): Promise<boolean>;
  /** Answers whether the word is gone. */
  onDelete(): Promise<boolean>;
}

/** A word with its hint; a swipe deletes it, as its menu does. */
export function WordCard({ row: { id, word, hint }, onEdit, confirmDelete, onDelete }: Props) {
  const loc = useLoc();
  const askAndDelete = async () => (await confirmDelete()) && onDelete();
  return (
    <SwipeRow icon={<Trash />} confirm={confirmDelete} onRemove={onDelete} testId={`word_${id}`}>
      <ListCard
        icon={<Type />}
        title={word}
        wrap
        subtitle={
          hint && (
            <span className={s.hint}>
              <Lightbulb size={16} />
              <span className="lines" dir="auto">
                {hint}
              </span>
            </span>
          )
        }
        end={
          <>
            <IconButton label={loc.editAction} onClick={onEdit}>
              <Pencil size={20} />
            </IconButton>
            <MenuButton
              entries={[{ icon: <Trash />, label: loc.delete, color: 'var(--warning)', action: askAndDelete }]}
            />
          </>
        }
        onClick={onEdit}
      />
    </SwipeRow>
  );
}

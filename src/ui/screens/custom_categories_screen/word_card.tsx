/*
 * Shows one word of a category as a list card that can be edited and deleted. A tap on the card or
 * the pencil opens WordDialog, whose changes go to the service's updateWord. Swipe and menu share
 * one confirmation and one removal, so both routes ask the same question and hide the card in the
 * same way.
 */
import { useAtomValue } from 'jotai';
import { Lightbulb, Pencil, Trash, Type } from 'lucide-react';
import { memo } from 'react';
import type { CustomWord } from '../../../logic/database/schema';
import { customCategoryServiceProvider } from '../../../logic/services/custom_category_service';
import { useLoc } from '../../localizations';
import { openOverlay } from '../../routes';
import { confirmDelete } from '../../widgets/confirm_dialog';
import { mustChange, useRemoval } from '../../widgets/database_write';
import { IconButton } from '../../widgets/icon_button';
import { ListCard } from '../../widgets/list_card';
import { MenuButton } from '../../widgets/popup_menu';
import { SwipeRow } from '../../widgets/swipe_row';
import s from './word_card.module.css';
import { WordDialog } from './word_dialog';

/**
 * Plain values instead of the whole row, because memo compares props shallowly: a reloaded list
 * may bring new row objects, but equal ids and texts still count as unchanged.
 */
type Props = Pick<CustomWord, 'id' | 'word' | 'hint'>;

/**
 * A word with its hint; a swipe deletes it, as its menu does.
 * It is drawn again only when it has changed itself: there may be thousands.
 */
export const WordCard = memo(function WordCard({ id, word, hint }: Props) {
  const loc = useLoc();
  const service = useAtomValue(customCategoryServiceProvider);
  const { remove, isThere } = useRemoval();

  const edit = () =>
    openOverlay(
      <WordDialog
        initial={{ word, hint }}
        onSubmit={({ word, hint }) => mustChange(service.updateWord(id, word, hint))}
      />,
    );
  const confirm = () => confirmDelete({ title: loc.deleteWord, text: loc.deleteWordConfirmation(word) });
  // The delete starts as soon as this is called, and remove is handed the running promise together
  // with the id. Confirmation therefore has to come first.
  const removeWord = () => remove(id, service.deleteWord(id));
  async function askAndRemove() {
    if (await confirm()) await removeWord();
  }

  // Each card checks its own removal here, since the list around it does not filter. The check
  // stands below the hooks, as React needs them called in the same order on each draw.
  if (!isThere({ id })) return null;

  return (
    <SwipeRow icon={<Trash />} confirm={confirm} onRemove={removeWord} testId={`word_${id}`}>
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
            <IconButton label={loc.editAction} onClick={edit}>
              <Pencil size={20} />
            </IconButton>
            <MenuButton
              entries={[{ icon: <Trash />, label: loc.delete, color: 'var(--warning)', action: askAndRemove }]}
            />
          </>
        }
        onClick={edit}
      />
    </SwipeRow>
  );
});

/*
 * Shows one word category with its counts, a few of its words and a menu. It keeps no state and
 * changes nothing itself; each action goes back to the screen through a callback.
 */
import { Lightbulb, List, Pencil, Shapes, Trash } from 'lucide-react';
import type { CustomWordCategory } from '../../../logic/models/custom_category';
import { useLoc } from '../../localizations';
import { ListCard } from '../../widgets/list_card';
import { MenuButton } from '../../widgets/popup_menu';
import s from './custom_category_card.module.css';

/**
 * How many words a card shows before it sums up the rest: nine words appear as six and "+3",
 * exactly six without any addition.
 */
const previewed = 6;

interface Props {
  category: CustomWordCategory;
  onEdit(): unknown;
  onDelete(): unknown;
  onManageWords(): unknown;
}

/** A word category with its first words. */
export function CustomCategoryCard({ category, onEdit, onDelete, onManageWords }: Props) {
  const loc = useLoc();
  const words = category.customWords;
  // A hint that is null or empty doesn't count; at 0 the bulb and its number are left out.
  const hintCount = words.filter(({ hint }) => hint).length;
  // Managing the words is also what a tap on the card itself does, through the same callback.
  const menu = [
    { icon: <Pencil />, label: loc.editAction, action: onEdit },
    { icon: <List />, label: loc.manageWords, color: 'var(--second-accent)', action: onManageWords },
    { icon: <Trash />, label: loc.delete, color: 'var(--warning)', action: onDelete },
  ];
  // The bare number beside the bulb is hidden from screen readers, which get the full phrase in
  // the `spoken` element instead.
  return (
    <ListCard
      icon={<Shapes />}
      title={category.name}
      wrap
      subtitle={
        <span className={s.counts}>
          {loc.wordCount(words.length)}
          {hintCount > 0 && (
            <>
              {' •'}
              <span className={s.hints}>
                <Lightbulb size={16} />
                <span aria-hidden>{hintCount}</span>
                <span className="spoken">{loc.bulkAddWithHints(hintCount)}</span>
              </span>
            </>
          )}
        </span>
      }
      end={<MenuButton entries={menu} />}
      onClick={onManageWords}
    >
      {words.length > 0 && (
        <ul className={s.words}>
          {words.slice(0, previewed).map(({ id, word }) => (
            <li key={id} className="line" dir="auto">
              {word}
            </li>
          ))}
          {words.length > previewed && <li dir="ltr">+{words.length - previewed}</li>}
        </ul>
      )}
    </ListCard>
  );
}

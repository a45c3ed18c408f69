/*
 * Adds a menu for renaming, managing and deleting to the tile of a category that the user made.
 * One component serves both games: whether the category has a wordCategory decides which service
 * is written to and which dialog and screen are opened. Renaming and managing leave the game
 * config alone, while deleting also takes the category out of the game.
 */
import { useAtomValue, useStore } from 'jotai';
import { List, Pencil, Trash2 } from 'lucide-react';
import { gameControllerProvider } from '../../../logic/controllers/game_controller';
import { CustomWordCategory } from '../../../logic/models/custom_category';
import { customCategoryServiceProvider } from '../../../logic/services/custom_category_service';
import { customQuestionServiceProvider } from '../../../logic/services/custom_question_service';
import { useLoc } from '../../localizations';
import { type CategoryDisplayData, getLocalizedName } from '../../models/category_display_data';
import { mustChange } from '../../must_change';
import { push } from '../../navigator';
import { CategoryNameDialog, confirmDeleteCategory } from '../../widgets/category_dialogs';
import { openDialog } from '../../widgets/dialog';
import { lazyScreen } from '../../widgets/lazy_screen';
import { reportFailure } from '../../widgets/message_bar';
import { MenuButton } from '../../widgets/popup_menu';
import { QuestionCategoryDialog } from '../custom_questions_screen/question_category_dialog';
import { CategoryTile } from './category_tile';
import s from './custom_category_tile.module.css';

const WordManagementScreen = lazyScreen(
  async () => (await import('../custom_categories_screen/word_management_screen')).WordManagementScreen,
);
const GroupManagementScreen = lazyScreen(
  async () => (await import('../custom_questions_screen/group_management_screen')).GroupManagementScreen,
);

/** A category of the user's own, with the menu to change it. */
export function CustomCategoryTile({ category }: { category: CategoryDisplayData }) {
  const loc = useLoc();
  const container = useStore();
  const game = useAtomValue(gameControllerProvider);
  // Each later choice between words and questions rests on this flag, so service, dialog and
  // screen have to keep following it together. An id sent to the wrong service would mean a
  // different category.
  const isWords = category.wordCategory !== undefined;
  const service = isWords ? container.get(customCategoryServiceProvider) : container.get(customQuestionServiceProvider);
  // The services count by number, the game by key: 'custom_12' becomes 12 here, while remove()
  // hands the whole key to the game.
  const id = Number(category.key.replace('custom_', ''));
  const name = getLocalizedName(loc, category);

  function rename() {
    const NameDialog = isWords ? CategoryNameDialog : QuestionCategoryDialog;
    // The promise is returned to the dialog, which therefore can wait for the write and learn of
    // its failure.
    const write = (changed: string) => mustChange(service.updateCategory(id, changed));
    openDialog(<NameDialog initialName={name} onSubmit={write} />);
  }
  function manage() {
    // Only the id and the name are known here, so the word category is passed with an empty word
    // list. This is also what the tile runs as its onEmpty.
    return push(
      isWords ? (
        <WordManagementScreen category={new CustomWordCategory(id, name, [])} />
      ) : (
        <GroupManagementScreen category={{ id, name }} />
      ),
    );
  }
  // The stored category goes first and the game's selection second. If the deletion fails, the
  // catch skips removeCategory, so the game does not drop a category that still exists.
  async function remove() {
    if (!(await confirmDeleteCategory(loc, name))) return;
    try {
      await mustChange(service.deleteCategory(id));
      game.removeCategory(category.key);
    } catch (failure) {
      reportFailure(loc, failure);
    }
  }

  return (
    <CategoryTile category={category} onEmpty={manage}>
      <MenuButton
        className={s.menu}
        entries={[
          { icon: <Pencil />, label: loc.editAction, action: rename, iconColor: '#ba68c8' },
          { icon: <List />, label: loc.manageWords, action: manage, iconColor: '#00bfff' },
          { icon: <Trash2 />, label: loc.delete, action: remove, color: 'var(--warning)' },
        ]}
      />
    </CategoryTile>
  );
}

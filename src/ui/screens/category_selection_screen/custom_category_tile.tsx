/*
 * Wraps the ordinary category tile and puts a menu in its corner for renaming, managing and
 * deleting. Selecting stays with the wrapped tile; this one adds what needs the database. Word and
 * question categories share the code, and the kind of the category picks the service, the dialog
 * and the management screen.
 */
import { useStore } from 'jotai';
import { List, Pencil, Trash2 } from 'lucide-react';
import { memo } from 'react';
import { customIdOf } from '../../../logic/models/custom_category';
import { customCategoryServiceProvider } from '../../../logic/services/custom_category_service';
import { customQuestionServiceProvider } from '../../../logic/services/custom_question_service';
import { useLoc } from '../../localizations';
import { type CategoryDisplayData, getLocalizedName } from '../../models/category_display_data';
import { push } from '../../routes';
import {
  confirmDeleteCategory,
  QuestionCategoryDialog,
  renameCategory,
  WordCategoryDialog,
} from '../../widgets/category_dialogs';
import { useRemoval } from '../../widgets/database_write';
import { lazyScreen } from '../../widgets/lazy_screen';
import { MenuButton } from '../../widgets/popup_menu';
import { CategoryTile } from './category_tile';
import s from './custom_category_tile.module.css';

const WordManagementScreen = lazyScreen(
  async () => (await import('../custom_categories_screen/word_management_screen')).WordManagementScreen,
);
const GroupManagementScreen = lazyScreen(
  async () => (await import('../custom_questions_screen/group_management_screen')).GroupManagementScreen,
);

interface Props {
  category: CategoryDisplayData;
  selected: boolean;
}

/** A category of the user's own, with the menu to change it. */
export const CustomCategoryTile = memo(function CustomCategoryTile({ category, selected }: Props) {
  const loc = useLoc();
  const container = useStore();
  // The presence of `wordCategory` tells the two kinds apart. Service, dialog and screen must all
  // follow this one flag, because the id is handed to whichever of them is chosen.
  const isWords = category.wordCategory !== undefined;
  // Read straight from the store, so the tile doesn't subscribe to the service and fetches only
  // the one that it needs.
  const service = isWords ? container.get(customCategoryServiceProvider) : container.get(customQuestionServiceProvider);
  const { remove, isThere } = useRemoval();
  // The tile knows its category by a text key, while the services and the management screens are
  // given a number.
  const id = Number(customIdOf(category.key));
  const name = getLocalizedName(loc, category);

  const rename = () => renameCategory(isWords ? WordCategoryDialog : QuestionCategoryDialog, service, { id, name });

  // Serves the menu and also a tap on an empty category, which can't be selected and opens here to
  // be filled instead. The promise is returned so that the caller can wait until the screen is
  // closed.
  function manage() {
    const ManagementScreen = isWords ? WordManagementScreen : GroupManagementScreen;
    return push(<ManagementScreen category={{ id, name }} />);
  }
  /** The game drops it from the selection once it is gone. */
  async function askAndRemove() {
    // The deletion starts only after a yes; `remove` then receives its id together with the
    // operation already under way.
    if (await confirmDeleteCategory(loc, name)) await remove(id, service.deleteCategory(id));
  }

  // Has to stay below the hooks: React needs the same hooks in the same order at every draw, even
  // when the tile shows nothing.
  if (!isThere({ id })) return null;
  return (
    <CategoryTile category={category} selected={selected} onEmpty={manage}>
      <MenuButton
        className={s.menu}
        entries={[
          { icon: <Pencil />, label: loc.editAction, action: rename, iconColor: '#ba68c8' },
          { icon: <List />, label: loc.manageWords, action: manage, iconColor: '#00bfff' },
          { icon: <Trash2 />, label: loc.delete, action: askAndRemove, color: 'var(--warning)' },
        ]}
      />
    </CategoryTile>
  );
});

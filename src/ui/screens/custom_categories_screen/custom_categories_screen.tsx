/*
 * Lists the user's word categories as cards and ties each card's actions to the dialogs, the
 * service and the word screen. The cards only report what was tapped; the changes start here. The
 * list comes from a cached provider, and `Loaded` is given the texts and views for the cases in
 * which there is nothing to list.
 */
import { useAtomValue } from 'jotai';
import { Folder, Heart, Pencil, UsersRound } from 'lucide-react';
import {
  customCategoriesProvider,
  customCategoryServiceProvider,
} from '../../../logic/services/custom_category_service';
import { useLoc } from '../../localizations';
import { push } from '../../routes';
import { useCached } from '../../use_cached';
import { AddButton } from '../../widgets/add_button';
import {
  confirmDeleteCategory,
  createCategory,
  type NamedCategory,
  renameCategory,
  WordCategoryDialog,
} from '../../widgets/category_dialogs';
import { useRemoval } from '../../widgets/database_write';
import { AddTile, EmptyState } from '../../widgets/empty_state';
import { Loaded } from '../../widgets/loaded';
import { Page } from '../../widgets/page';
import { CustomCategoryCard } from './custom_category_card';
import { WordManagementScreen } from './word_management_screen';

/** The user's own word categories. */
export function CustomCategoriesScreen() {
  const loc = useLoc();
  const service = useAtomValue(customCategoryServiceProvider);
  const categories = useCached(customCategoriesProvider);
  // The cards are filtered through `isThere`, so a category can vanish from the screen while the
  // loaded list still contains it.
  const { remove, isThere } = useRemoval();

  // Used for a tap on a card, for its menu entry and as the callback of `createCategory`, so that
  // a new category can lead straight to its words. It returns the promise of `push`, which lasts
  // until that screen is closed.
  const open = (category: NamedCategory) => push(<WordManagementScreen category={category} />);
  // Shared by the button in the page's head and the tile of the empty state, so both ways of
  // creating a category behave alike.
  const add = () => createCategory(WordCategoryDialog, service, open);
  async function askAndRemove({ id, name }: NamedCategory) {
    // Nothing is deleted unless the question is answered with yes. `remove` gets the id as well as
    // the running deletion, since the promise alone doesn't say which category it concerns.
    if (await confirmDeleteCategory(loc, name)) await remove(id, service.deleteCategory(id));
  }

  return (
    <Page title={loc.customCategories} action={<AddButton label={loc.addCategoryTitle} onClick={add} />}>
      <Loaded from={categories} failed={loc.errorLoadingCategories} empty={<NoCategories onAdd={add} />}>
        {(categories) =>
          categories
            .filter(isThere)
            .map((category) => (
              <CustomCategoryCard
                key={category.id}
                category={category}
                onManageWords={() => open(category)}
                onEdit={() => renameCategory(WordCategoryDialog, service, category)}
                onDelete={() => askAndRemove(category)}
              />
            ))
        }
      </Loaded>
    </Page>
  );
}

/**
 * Stands in for the list while there are no categories: it explains what they are good for and
 * offers the first step. It has no logic of its own and leaves the creating to `onAdd`.
 */
function NoCategories({ onAdd }: { onAdd(): unknown }) {
  const loc = useLoc();
  return (
    <EmptyState
      icon={<Folder />}
      title={loc.noCustomCategoriesYet}
      text={loc.customCategoriesEmptyDescription}
      features={[
        { icon: <UsersRound />, title: loc.personalizedContent, description: loc.personalizedContentDescription },
        { icon: <Pencil />, title: loc.easyManagement, description: loc.easyManagementDescription },
        { icon: <Heart />, title: loc.moreFun, description: loc.moreFunDescription },
      ]}
    >
      <AddTile label={loc.createYourFirstCategory} onClick={onAdd} />
    </EmptyState>
  );
}

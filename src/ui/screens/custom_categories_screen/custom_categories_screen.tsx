import { useAtomValue } from 'jotai';
import { Folder, Heart, Pencil, Plus, UsersRound } from 'lucide-react';
import { CustomWordCategory } from '../../../logic/models/custom_category';
import {
  customCategoriesProvider,
  customCategoryServiceProvider,
} from '../../../logic/services/custom_category_service';
import { useLoc } from '../../localizations';
import { mustChange } from '../../must_change';
import { push, useRoute } from '../../navigator';
import { useCached } from '../../use_cached';
import { CategoryNameDialog, confirmDeleteCategory } from '../../widgets/category_dialogs';
import { openDialog } from '../../widgets/dialog';
import { AddTile, EmptyState } from '../../widgets/empty_state';
import { IconButton } from '../../widgets/icon_button';
import { Loaded } from '../../widgets/loaded';
import { reportFailure } from '../../widgets/message_bar';
import { Page } from '../../widgets/page';
import { CustomCategoryCard } from './custom_category_card';
import { WordManagementScreen } from './word_management_screen';

/** The user's own word categories. */
export function CustomCategoriesScreen() {
  const loc = useLoc();
  const route = useRoute();
  const service = useAtomValue(customCategoryServiceProvider);
  const categories = useCached(customCategoriesProvider);

  const manageWords = (category: CustomWordCategory) => push(<WordManagementScreen category={category} />);

  async function add() {
    let created: CustomWordCategory | undefined;
    const create = async (name: string) => {
      created = new CustomWordCategory(await service.createCategory(name), name, []);
    };
    await openDialog(<CategoryNameDialog onSubmit={create} />);
    if (created && route.isOpen()) await manageWords(created);
  }

  const rename = ({ id, name }: CustomWordCategory) =>
    openDialog(
      <CategoryNameDialog initialName={name} onSubmit={(name) => mustChange(service.updateCategory(id, name))} />,
    );

  async function remove({ id, name }: CustomWordCategory) {
    if (!(await confirmDeleteCategory(loc, name))) return;
    await mustChange(service.deleteCategory(id)).catch((failure) => reportFailure(loc, failure));
  }

  return (
    <Page
      title={loc.customCategories}
      action={
        <IconButton label={loc.addCategoryTitle} onClick={add}>
          <Plus />
        </IconButton>
      }
    >
      <Loaded from={categories} failed={loc.errorLoadingCategories}>
        {(categories) =>
          categories.length > 0 ? (
            categories.map((category) => (
              <CustomCategoryCard
                key={category.id}
                category={category}
                onEdit={() => rename(category)}
                onDelete={() => remove(category)}
                onManageWords={() => manageWords(category)}
              />
            ))
          ) : (
            <NoCategories onAdd={add} />
          )
        }
      </Loaded>
    </Page>
  );
}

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

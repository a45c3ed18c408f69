/*
 * Lists the user's question categories and is the way into their groups. A tap pushes
 * GroupManagementScreen; adding and renaming go through shared helpers that are given the dialog
 * and the service. Deleting asks first, then hands the running delete to remove, and isThere
 * filters the cards by what was removed.
 */
import { useAtomValue } from 'jotai';
import { FileQuestionMark, Shapes } from 'lucide-react';
import {
  customQuestionCategoriesProvider,
  customQuestionServiceProvider,
} from '../../../logic/services/custom_question_service';
import { useLoc } from '../../localizations';
import { push } from '../../routes';
import { useCached } from '../../use_cached';
import { AddButton } from '../../widgets/add_button';
import {
  createCategory,
  type NamedCategory,
  QuestionCategoryDialog,
  renameCategory,
} from '../../widgets/category_dialogs';
import { confirmDelete } from '../../widgets/confirm_dialog';
import { useRemoval } from '../../widgets/database_write';
import { AddTile, EmptyState } from '../../widgets/empty_state';
import { Loaded } from '../../widgets/loaded';
import { Page } from '../../widgets/page';
import { CustomQuestionCategoryCard } from './custom_question_category_card';
import { GroupManagementScreen } from './group_management_screen';

/** The user's own question categories. */
export function CustomQuestionsScreen() {
  const loc = useLoc();
  const service = useAtomValue(customQuestionServiceProvider);
  const categories = useCached(customQuestionCategoriesProvider);
  // One removal state serves the whole list, so it is asked about each category by way of filter.
  // Loaded gets the unfiltered list: after the last category is removed, the empty state has to
  // wait until the provider reports an empty list.
  const { remove, isThere } = useRemoval();

  const open = (category: NamedCategory) => push(<GroupManagementScreen category={category} />);
  // The function that opens a category on a tap is passed along here too, so a new category and a
  // tapped one lead to the same screen.
  const add = () => createCategory(QuestionCategoryDialog, service, open);
  const warning = { title: loc.deleteCategoryTitle, text: loc.deleteCategoryConfirmationQuestion };
  // The delete is called only after a yes; building its promise any earlier would delete before
  // the answer.
  async function askAndRemove({ id }: NamedCategory) {
    if (await confirmDelete(warning)) await remove(id, service.deleteCategory(id));
  }

  return (
    <Page title={loc.addQuestionCategory} action={<AddButton label={loc.addQuestionCategory} onClick={add} />}>
      <Loaded from={categories} failed={loc.errorLoadingCategories} empty={<NoCategories onAdd={add} />}>
        {(categories) =>
          categories
            .filter(isThere)
            .map((category) => (
              <CustomQuestionCategoryCard
                key={category.id}
                category={category}
                onTap={() => open(category)}
                onEdit={() => renameCategory(QuestionCategoryDialog, service, category)}
                onDelete={() => askAndRemove(category)}
              />
            ))
        }
      </Loaded>
    </Page>
  );
}

/**
 * Shown in place of the list when there are no categories. Its tile runs the same add as the
 * button in the header.
 */
function NoCategories({ onAdd }: { onAdd(): unknown }) {
  const loc = useLoc();
  return (
    <EmptyState
      icon={<FileQuestionMark />}
      title={loc.noCustomQuestionCategories}
      text={loc.createFirstCategoryDescription}
      features={[
        { icon: <FileQuestionMark />, title: loc.customQuestionsFeature, description: loc.customQuestionsFeatureDesc },
        { icon: <Shapes />, title: loc.organizedCategoriesFeature, description: loc.organizedCategoriesFeatureDesc },
      ]}
    >
      <AddTile label={loc.createFirstCategory} onClick={onAdd} />
    </EmptyState>
  );
}

import { useAtomValue } from 'jotai';
import { FileQuestionMark, Plus, Shapes } from 'lucide-react';
import {
  customQuestionCategoriesProvider,
  customQuestionServiceProvider,
} from '../../../logic/services/custom_question_service';
import { useLoc } from '../../localizations';
import { mustChange } from '../../must_change';
import { push, useRoute } from '../../navigator';
import { useCached } from '../../use_cached';
import { confirmDelete } from '../../widgets/confirm_dialog';
import { openDialog } from '../../widgets/dialog';
import { AddTile, EmptyState } from '../../widgets/empty_state';
import { IconButton } from '../../widgets/icon_button';
import { Loaded } from '../../widgets/loaded';
import { reportFailure } from '../../widgets/message_bar';
import { Page } from '../../widgets/page';
import { CustomQuestionCategoryCard } from './custom_question_category_card';
import { GroupManagementScreen, type NamedCategory } from './group_management_screen';
import { QuestionCategoryDialog } from './question_category_dialog';

/** The user's own question categories. */
export function CustomQuestionsScreen() {
  const loc = useLoc();
  const route = useRoute();
  const service = useAtomValue(customQuestionServiceProvider);
  const categories = useCached(customQuestionCategoriesProvider);

  const open = (category: NamedCategory) => push(<GroupManagementScreen category={category} />);

  async function add() {
    let created: NamedCategory | undefined;
    const create = async (name: string) => {
      created = { id: await service.createCategory(name), name };
    };
    await openDialog(<QuestionCategoryDialog onSubmit={create} />);
    if (created && route.isOpen()) await open(created);
  }

  const rename = ({ id, name }: NamedCategory) =>
    openDialog(
      <QuestionCategoryDialog initialName={name} onSubmit={(name) => mustChange(service.updateCategory(id, name))} />,
    );

  async function remove({ id }: NamedCategory) {
    const question = { title: loc.deleteCategoryTitle, text: loc.deleteCategoryConfirmationQuestion };
    if (!(await confirmDelete(question))) return;
    await mustChange(service.deleteCategory(id)).catch((failure) => reportFailure(loc, failure));
  }

  return (
    <Page
      title={loc.addQuestionCategory}
      action={
        <IconButton label={loc.create} onClick={add}>
          <Plus />
        </IconButton>
      }
    >
      <Loaded from={categories} failed={loc.errorLoadingCategories}>
        {(categories) =>
          categories.length > 0 ? (
            categories.map((category) => (
              <CustomQuestionCategoryCard
                key={category.id}
                category={category}
                onTap={() => open(category)}
                onEdit={() => rename(category)}
                onDelete={() => remove(category)}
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

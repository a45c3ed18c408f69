/*
 * Manages the groups of one question category: create, rename, delete, and open one to see its
 * questions. The list passes through two filters on its way to the cards: a cap on its length,
 * which hides a group that is still being set up, and isThere, which leaves out removed ones.
 * Creating takes several writes in a row, so the cap has to be set before the first and lifted
 * after the last.
 */
import { useAtomValue } from 'jotai';
import { Folder, Info, Lightbulb, Pencil } from 'lucide-react';
import { useState } from 'react';
import type { CustomQuestionGroupsV2Data } from '../../../logic/database/schema';
import {
  customQuestionCategoriesProvider,
  customQuestionServiceProvider,
  groupsForCategoryProvider,
} from '../../../logic/services/custom_question_service';
import { useLoc } from '../../localizations';
import { openOverlay, push } from '../../routes';
import { useCached } from '../../use_cached';
import { useCategoryName } from '../../use_category_name';
import { useOnce } from '../../use_once';
import { AddButton } from '../../widgets/add_button';
import { DarkGradientButton } from '../../widgets/app_buttons';
import type { NamedCategory } from '../../widgets/category_dialogs';
import { confirmDelete } from '../../widgets/confirm_dialog';
import { mustChange, useRemoval } from '../../widgets/database_write';
import { EmptyState } from '../../widgets/empty_state';
import { InfoBanner, Note } from '../../widgets/info_banner';
import { Loaded } from '../../widgets/loaded';
import { errorText, showWarning } from '../../widgets/message_bar';
import { NameDialog } from '../../widgets/name_dialog';
import { Page } from '../../widgets/page';
import { TitleField } from '../../widgets/title_field';
import { GroupCard } from './group_card';
import { QuestionManagementScreen } from './question_management_screen';

/** The question groups of one of the user's own categories. */
export function GroupManagementScreen({ category }: { category: NamedCategory }) {
  const loc = useLoc();
  const service = useAtomValue(customQuestionServiceProvider);
  const { id } = category;
  const { name, rename } = useCategoryName(customQuestionCategoriesProvider, service, category);
  const groups = useCached(groupsForCategoryProvider(id));
  const { remove, isThere } = useRemoval();
  const [explained, setExplained] = useState(false);
  // How many groups may be shown from the start of the list. Infinity means no limit, as slice
  // then takes everything.
  const [finishedCount, setFinishedCount] = useState(Number.POSITIVE_INFINITY);
  // Cuts off the group being created, which relies on new groups coming last. With three groups
  // the cap is 3, so a fourth stays hidden until its questions are written. Loading and failed
  // results have no value to cut and go on unchanged.
  const finished = groups?.value ? { value: groups.value.slice(0, finishedCount) } : groups;

  /** A new group starts with two questions to fill in; it shows up once it has them. */
  async function createNewGroup() {
    // Asks the service rather than the cached list, which may still be loading, as both the cap
    // and the number in the name depend on this length.
    const { length } = await service.getGroupsForCategory(id);
    // Must come before createGroup, or the list could show the group while it has no questions.
    setFinishedCount(length);
    const groupId = await service.createGroup(id, `${loc.group} #${length + 1}`);
    await service.createQuestion(id, groupId, '');
    await service.createQuestion(id, groupId, '');
  }
  // The failure is caught inside, so the cap is lifted after an error as well; otherwise groups
  // added later would stay hidden. A group whose questions failed to be written shows up then too.
  const add = useOnce(async () => {
    await createNewGroup().catch((failure) => showWarning(errorText(loc, failure)));
    setFinishedCount(Number.POSITIVE_INFINITY);
  });

  function editGroupName(group: CustomQuestionGroupsV2Data) {
    // An unchanged name closes the matter without a write. The answer type is passed back as it
    // was, since updateGroup takes it together with the name.
    const save = async (name: string) => {
      if (name !== group.name) await mustChange(service.updateGroup(group.id, name, group.answerType));
    };
    return openOverlay(
      <NameDialog
        title={loc.editGroupName}
        icon={<Pencil />}
        label={loc.groupName}
        placeholder={loc.groupNameHint}
        helper={loc.groupNameHelper}
        initialName={group.name}
        limit={70}
        submitLabel={loc.save}
        onSubmit={save}
      />,
    );
  }

  // This id is the group's and hides the category's id of the same name from the screen around it.
  async function askAndRemove({ id }: CustomQuestionGroupsV2Data) {
    const isMeant = await confirmDelete({ title: loc.deleteGroup, text: loc.deleteGroupConfirmation });
    if (isMeant) await remove(id, service.deleteGroup(id));
  }

  return (
    <Page
      title={<TitleField name={name} onRename={rename} action={<AddButton label={loc.createGroup} onClick={add} />} />}
    >
      <Loaded from={finished} empty={<NoGroups onAdd={add} />}>
        {(groups) => (
          <>
            {!explained && (
              <InfoBanner
                icon={<Info />}
                title={loc.howGroupsWork}
                text={loc.groupSelectionExplanation}
                onClose={() => setExplained(true)}
              />
            )}
            {groups.filter(isThere).map((group) => (
              <GroupCard
                key={group.id}
                group={group}
                onTap={() => push(<QuestionManagementScreen categoryId={id} group={group} />)}
                onEdit={() => editGroupName(group)}
                onDelete={() => askAndRemove(group)}
              />
            ))}
          </>
        )}
      </Loaded>
    </Page>
  );
}

/**
 * The empty state for a category without groups; its button starts the same guarded add as the one
 * in the title.
 */
function NoGroups({ onAdd }: { onAdd(): unknown }) {
  const loc = useLoc();
  return (
    <EmptyState icon={<Folder />} title={loc.noGroups} text={loc.groupsExplanation}>
      <Note icon={<Lightbulb />}>{loc.groupsTip}</Note>
      <DarkGradientButton onClick={onAdd}>{loc.createGroup}</DarkGradientButton>
    </EmptyState>
  );
}

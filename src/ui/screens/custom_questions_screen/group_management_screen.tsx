import { useAtomValue } from 'jotai';
import { Folder, Info, Lightbulb, Pencil, Plus } from 'lucide-react';
import { useState } from 'react';
import { groupsForCategoryProvider } from '../../../logic/database/providers';
import type { CustomQuestionGroupsV2Data } from '../../../logic/database/schema';
import { customQuestionServiceProvider } from '../../../logic/services/custom_question_service';
import { useLoc } from '../../localizations';
import { mustChange } from '../../must_change';
import { push } from '../../navigator';
import { useCached } from '../../use_cached';
import { useOnce } from '../../use_once';
import { DarkGradientButton } from '../../widgets/app_buttons';
import { confirmDelete } from '../../widgets/confirm_dialog';
import { openDialog } from '../../widgets/dialog';
import { EmptyState } from '../../widgets/empty_state';
import { IconButton } from '../../widgets/icon_button';
import { InfoBanner, Note } from '../../widgets/info_banner';
import { Loaded } from '../../widgets/loaded';
import { failureText, reportFailure } from '../../widgets/message_bar';
import { NameDialog } from '../../widgets/name_dialog';
import { Page } from '../../widgets/page';
import { TitleField } from '../../widgets/title_field';
import { GroupCard } from './group_card';
import { QuestionManagementScreen } from './question_management_screen';

/** As much of a question category as its screens need. */
export interface NamedCategory {
  readonly id: number;
  readonly name: string;
}

/** The question groups of one of the user's own categories. */
export function GroupManagementScreen({ category: { id, name: initialName } }: { category: NamedCategory }) {
  const loc = useLoc();
  const service = useAtomValue(customQuestionServiceProvider);
  const groups = useCached(groupsForCategoryProvider(id));
  const [name, setName] = useState(initialName);
  const [explained, setExplained] = useState(false);
  const report = (failure: unknown) => reportFailure(loc, failure);

  async function rename(name: string) {
    await mustChange(service.updateCategory(id, name));
    setName(name);
  }

  /** A new group starts with two questions to fill in. */
  async function createNewGroup() {
    const { length } = await service.getGroupsForCategory(id);
    const groupId = await service.createGroup(id, `${loc.group} #${length + 1}`);
    await service.createQuestion(id, groupId, '');
    await service.createQuestion(id, groupId, '');
  }
  const add = useOnce(() => createNewGroup().catch(report));

  function editGroupName(group: CustomQuestionGroupsV2Data) {
    const save = async (name: string) => {
      if (name !== group.name) mustChange(service.updateGroup(group.id, name, group.answerType)).catch(report);
    };
    return openDialog(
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
        onFailure={report}
      />,
    );
  }

  async function deleteGroup(group: CustomQuestionGroupsV2Data) {
    if (!(await confirmDelete({ title: loc.deleteGroup, text: loc.deleteGroupConfirmation }))) return;
    await mustChange(service.deleteGroup(group.id)).catch(report);
  }

  const plus = (
    <IconButton label={loc.createGroup} onClick={add}>
      <Plus />
    </IconButton>
  );
  return (
    <Page title={<TitleField name={name} onRename={rename} action={plus} />}>
      <Loaded from={groups} failed={(failure) => <p>{`${loc.error}: ${failureText(failure)}`}</p>}>
        {(groups) =>
          groups.length > 0 ? (
            <>
              {!explained && (
                <InfoBanner
                  icon={<Info />}
                  title={loc.howGroupsWork}
                  text={loc.groupSelectionExplanation}
                  onClose={() => setExplained(true)}
                />
              )}
              {groups.map((group) => (
                <GroupCard
                  key={group.id}
                  group={group}
                  onTap={() => push(<QuestionManagementScreen categoryId={id} group={group} />)}
                  onEdit={() => editGroupName(group)}
                  onDelete={() => deleteGroup(group)}
                />
              ))}
            </>
          ) : (
            <EmptyState icon={<Folder />} title={loc.noGroups} text={loc.groupsExplanation}>
              <Note icon={<Lightbulb />}>{loc.groupsTip}</Note>
              <DarkGradientButton onClick={add}>{loc.createGroup}</DarkGradientButton>
            </EmptyState>
          )
        }
      </Loaded>
    </Page>
  );
}

import { useAtomValue } from 'jotai';
import { FileQuestionMark, Lightbulb, Pencil, Plus, TriangleAlert } from 'lucide-react';
import { useState } from 'react';
import { questionsForGroupProvider } from '../../../logic/database/providers';
import type { CustomQuestionGroupsV2Data, CustomQuestionsV2Data } from '../../../logic/database/schema';
import { customQuestionServiceProvider } from '../../../logic/services/custom_question_service';
import { useLoc } from '../../localizations';
import { mustChange } from '../../must_change';
import { useCached } from '../../use_cached';
import { DarkGradientButton } from '../../widgets/app_buttons';
import { confirmDelete } from '../../widgets/confirm_dialog';
import { openDialog } from '../../widgets/dialog';
import { EmptyState } from '../../widgets/empty_state';
import { IconButton } from '../../widgets/icon_button';
import { InfoBanner, Note } from '../../widgets/info_banner';
import { ListCard } from '../../widgets/list_card';
import { Loaded } from '../../widgets/loaded';
import { failureText, reportFailure } from '../../widgets/message_bar';
import { Page } from '../../widgets/page';
import { EditMenu } from './edit_menu';
import { QuestionDialog } from './question_dialog';

interface Props {
  categoryId: number;
  group: CustomQuestionGroupsV2Data;
}

/** The questions of one group. */
export function QuestionManagementScreen({ categoryId, group }: Props) {
  const loc = useLoc();
  const service = useAtomValue(customQuestionServiceProvider);
  const questions = useCached(questionsForGroupProvider(group.id));
  const [explained, setExplained] = useState(false);

  const add = () =>
    openDialog(<QuestionDialog onSubmit={(question) => service.createQuestion(categoryId, group.id, question)} />);

  const edit = ({ id, question }: CustomQuestionsV2Data) =>
    openDialog(
      <QuestionDialog initial={question} onSubmit={(question) => mustChange(service.updateQuestion(id, question))} />,
    );

  async function remove({ id }: CustomQuestionsV2Data) {
    if (!(await confirmDelete({ title: loc.deleteQuestion, text: loc.deleteQuestionConfirmation }))) return;
    await mustChange(service.deleteQuestion(id)).catch((failure) => reportFailure(loc, failure));
  }

  return (
    <Page
      title={group.name}
      action={
        <IconButton label={loc.addQuestion} onClick={add}>
          <Plus />
        </IconButton>
      }
    >
      {!explained && (
        <InfoBanner
          icon={<Lightbulb />}
          title={loc.howQuestionsWork}
          text={loc.questionsExplanation}
          onClose={() => setExplained(true)}
        />
      )}
      <Loaded from={questions} failed={(failure) => <p>{`${loc.error}: ${failureText(failure)}`}</p>}>
        {(questions) =>
          questions.length > 0 ? (
            questions.map((row) => (
              <ListCard
                key={row.id}
                icon={row.question === '' && <Pencil />}
                title={row.question || loc.tapToAddQuestion}
                wrap
                end={<EditMenu onEdit={() => edit(row)} onDelete={() => remove(row)} />}
                onClick={row.question === '' ? () => edit(row) : undefined}
              />
            ))
          ) : (
            <EmptyState icon={<FileQuestionMark />} title={loc.noQuestionsYet} text={loc.addFirstQuestion}>
              <Note icon={<TriangleAlert />} warning>
                {loc.minimumTwoQuestionsRequired}
              </Note>
              <DarkGradientButton onClick={add}>{loc.addQuestion}</DarkGradientButton>
            </EmptyState>
          )
        }
      </Loaded>
    </Page>
  );
}

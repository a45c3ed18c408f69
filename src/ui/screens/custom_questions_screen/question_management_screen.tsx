/*
 * Lists the questions of one group and lets the user add, change and delete them. Adding and
 * changing share QuestionDialog, which tells the two apart by whether it gets an initial text.
 * Results are not put into the list by hand: the rows come from the provider for this group, less
 * those that isThere rules out.
 */
import { useAtomValue } from 'jotai';
import { FileQuestionMark, Lightbulb, Pencil, TriangleAlert } from 'lucide-react';
import { useState } from 'react';
import type { CustomQuestionGroupsV2Data, CustomQuestionsV2Data } from '../../../logic/database/schema';
import {
  customQuestionServiceProvider,
  questionsForGroupProvider,
} from '../../../logic/services/custom_question_service';
import { useLoc } from '../../localizations';
import { openOverlay } from '../../routes';
import { useCached } from '../../use_cached';
import { AddButton } from '../../widgets/add_button';
import { DarkGradientButton } from '../../widgets/app_buttons';
import { confirmDelete } from '../../widgets/confirm_dialog';
import { mustChange, useRemoval } from '../../widgets/database_write';
import { EmptyState } from '../../widgets/empty_state';
import { InfoBanner, Note } from '../../widgets/info_banner';
import { ListCard } from '../../widgets/list_card';
import { Loaded } from '../../widgets/loaded';
import { Page } from '../../widgets/page';
import { EditMenu } from './edit_menu';
import { QuestionDialog } from './question_dialog';
import s from './status.module.css';

/**
 * The category is needed only for adding, because createQuestion takes both ids; changing and
 * deleting go by the question's own id.
 */
interface Props {
  categoryId: number;
  group: CustomQuestionGroupsV2Data;
}

/** The questions of one group. */
export function QuestionManagementScreen({ categoryId, group }: Props) {
  const loc = useLoc();
  const service = useAtomValue(customQuestionServiceProvider);
  const questions = useCached(questionsForGroupProvider(group.id));
  const { remove, isThere } = useRemoval();
  // Kept in this component alone, so the explanation is back when the screen is opened anew.
  const [explained, setExplained] = useState(false);

  const add = () =>
    openOverlay(<QuestionDialog onSubmit={(question) => service.createQuestion(categoryId, group.id, question)} />);

  // A blank question is passed on as an empty string, not as undefined, so the dialog still treats
  // it as a change to an existing row. The question in the callback is the new text and hides the
  // old one.
  const edit = ({ id, question }: CustomQuestionsV2Data) =>
    openOverlay(
      <QuestionDialog initial={question} onSubmit={(question) => mustChange(service.updateQuestion(id, question))} />,
    );

  // Waits for the answer before calling deleteQuestion, since that call starts the delete.
  async function askAndRemove({ id }: CustomQuestionsV2Data) {
    const isMeant = await confirmDelete({ title: loc.deleteQuestion, text: loc.deleteQuestionConfirmation });
    if (isMeant) await remove(id, service.deleteQuestion(id));
  }

  return (
    <Page title={group.name} action={<AddButton label={loc.addQuestion} onClick={add} />}>
      {!explained && (
        <InfoBanner
          icon={<Lightbulb />}
          title={loc.howQuestionsWork}
          text={loc.questionsExplanation}
          onClose={() => setExplained(true)}
        />
      )}
      <Loaded from={questions} empty={<NoQuestions onAdd={add} />}>
        {(questions) =>
          questions.filter(isThere).map((row) => {
            // New groups are created with two questions of empty text, which appear here as
            // prompts to fill in. A tap on such a row opens the dialog; a row with text has no tap
            // action and is changed through its menu.
            const isBlank = row.question === '';
            return (
              <ListCard
                key={row.id}
                icon={isBlank && <Pencil />}
                title={isBlank ? <span className={s.dimmed}>{loc.tapToAddQuestion}</span> : row.question}
                wrap
                end={<EditMenu onEdit={() => edit(row)} onDelete={() => askAndRemove(row)} />}
                onClick={isBlank ? () => edit(row) : undefined}
              />
            );
          })
        }
      </Loaded>
    </Page>
  );
}

/**
 * Shown when the group has no question rows at all. Blank rows count as rows, so a freshly created
 * group shows its prompts instead.
 */
function NoQuestions({ onAdd }: { onAdd(): unknown }) {
  const loc = useLoc();
  return (
    <EmptyState icon={<FileQuestionMark />} title={loc.noQuestionsYet} text={loc.addFirstQuestion}>
      <Note icon={<TriangleAlert />} warning>
        {loc.minimumTwoQuestionsRequired}
      </Note>
      <DarkGradientButton onClick={onAdd}>{loc.addQuestion}</DarkGradientButton>
    </EmptyState>
  );
}

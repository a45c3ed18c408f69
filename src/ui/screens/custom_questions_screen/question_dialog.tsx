import { FileQuestionMark, Pencil } from 'lucide-react';
import { useLoc } from '../../localizations';
import { failureText, showMessage } from '../../widgets/message_bar';
import { NameDialog } from '../../widgets/name_dialog';

interface Props {
  /** The question to change, which may still be empty; without it a new one is added. */
  initial?: string;
  /** Writes the trimmed question. */
  onSubmit(question: string): Promise<unknown>;
}

const maxLength = 250;

/** Asks for the text of a question. */
export function QuestionDialog({ initial, onSubmit }: Props) {
  const loc = useLoc();
  const isEditing = initial !== undefined;
  async function submit(question: string) {
    if (question.length > maxLength) return loc.textTooLong(maxLength);
    await onSubmit(question);
  }
  return (
    <NameDialog
      title={isEditing ? loc.editQuestion : loc.addQuestion}
      icon={isEditing ? <Pencil /> : <FileQuestionMark />}
      label={loc.question}
      placeholder={loc.questionHint}
      initialName={initial}
      limit={maxLength}
      lines={[1, 3]}
      submitLabel={isEditing ? loc.save : loc.add}
      onSubmit={submit}
      onFailure={(failure) => showMessage(`${loc.error}: ${failureText(failure)}`, 'var(--warning)', 4000)}
      holdsCancel
    />
  );
}

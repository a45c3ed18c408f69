import { FileQuestionMark, Pencil } from 'lucide-react';
import { useLoc } from '../../localizations';
import { NameDialog } from '../../widgets/name_dialog';

interface Props {
  /** The question to change, which may still be empty; without it a new one is added. */
  initial?: string;
  /** Writes the trimmed question. */
  onSubmit(question: string): Promise<unknown>;
}

/** In UTF-16 code units; the field itself counts characters, which may be longer. */
const maxLength = 250;

/** Asks for the text of a question. */
export function QuestionDialog({ initial, onSubmit }: Props) {
  const loc = useLoc();
  const isEditing = initial !== undefined;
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
      validate={({ length }) => (length > maxLength ? loc.textTooLong(maxLength) : undefined)}
      onSubmit={onSubmit}
      holdsCancel
    />
  );
}

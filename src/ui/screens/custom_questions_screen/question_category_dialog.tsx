/*
 * Asks for the name of a question category, either a new one or one to change. Whether a name was
 * passed in decides title, icon and button; the input and its handling are left to NameDialog.
 */
import { Pencil, Shapes } from 'lucide-react';
import { useLoc } from '../../localizations';
import { failureText, showMessage } from '../../widgets/message_bar';
import { NameDialog } from '../../widgets/name_dialog';

interface Props {
  /** The name to change; without it a new category is named. */
  initialName?: string;
  /** Writes the trimmed name. */
  onSubmit(name: string): Promise<void>;
}

/**
 * Also checked on submit in UTF-16 code units, where many emoji count as two: 40 of them have a
 * length of 80 and are refused with a message instead of being written.
 */
const maxLength = 70;

/** Names a question category. */
export function QuestionCategoryDialog({ initialName, onSubmit }: Props) {
  const loc = useLoc();
  const isEditing = initialName !== undefined;
  return (
    <NameDialog
      title={isEditing ? loc.editQuestionCategory : loc.addQuestionCategory}
      icon={isEditing ? <Pencil /> : <Shapes />}
      label={loc.categoryName}
      placeholder={loc.categoryNamePlaceholder}
      initialName={initialName}
      limit={maxLength}
      submitLabel={isEditing ? loc.update : loc.create}
      onSubmit={async (name) => (name.length > maxLength ? loc.textTooLong(maxLength) : onSubmit(name))}
      onFailure={(failure) => showMessage(`${loc.error}: ${failureText(failure)}`, 'var(--warning)', 4000)}
    />
  );
}

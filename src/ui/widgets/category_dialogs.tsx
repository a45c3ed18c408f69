import { Pencil, Plus } from 'lucide-react';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { useLoc } from '../localizations';
import { confirmDelete } from './confirm_dialog';
import { showMessage } from './message_bar';
import { NameDialog } from './name_dialog';

interface Props {
  /** The name to change; without it a new category is named. */
  initialName?: string;
  /** Writes the trimmed name. */
  onSubmit(name: string): Promise<void>;
}

/** Names a word category. */
export function CategoryNameDialog({ initialName, onSubmit }: Props) {
  const loc = useLoc();
  const isEditing = initialName !== undefined;
  return (
    <NameDialog
      title={isEditing ? loc.editCategoryTitle : loc.addCategoryTitle}
      icon={isEditing ? <Pencil /> : <Plus />}
      label={loc.categoryNameLabel}
      placeholder={loc.categoryNameHint}
      initialName={initialName}
      limit={70}
      submitLabel={isEditing ? loc.saveAction : loc.addAction}
      onSubmit={onSubmit}
      onFailure={() => showMessage(loc.addCategoryError, 'var(--warning)', 4000, { queued: true })}
    />
  );
}

/** Asks before a category and all it holds are deleted. */
export const confirmDeleteCategory = (loc: AppLocalizations, name: string) =>
  confirmDelete({ title: loc.deleteCategory, text: loc.deleteCategoryConfirmation(name) });

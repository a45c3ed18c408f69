import { Pencil, Plus, Shapes } from 'lucide-react';
import type { ComponentType } from 'react';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { useLoc } from '../localizations';
import { openOverlay } from '../routes';
import { confirmDelete } from './confirm_dialog';
import { mustChange } from './database_write';
import { showWarning } from './message_bar';
import { NameDialog } from './name_dialog';

/** As much of a category of the user's own as its editors need. */
export interface NamedCategory {
  readonly id: number;
  readonly name: string;
}

interface Props {
  /** The name to change; without it a new category is named. */
  initialName?: string;
  /** Writes the trimmed name. */
  onSubmit(name: string): Promise<void>;
}

/** In UTF-16 code units; the field itself counts characters, which may be longer. */
const maxLength = 70;

export function WordCategoryDialog({ initialName, onSubmit }: Props) {
  const loc = useLoc();
  const isEditing = initialName !== undefined;
  return (
    <NameDialog
      title={isEditing ? loc.editCategoryTitle : loc.addCategoryTitle}
      icon={isEditing ? <Pencil /> : <Plus />}
      label={loc.categoryNameLabel}
      placeholder={loc.categoryNameHint}
      initialName={initialName}
      limit={maxLength}
      submitLabel={isEditing ? loc.saveAction : loc.addAction}
      onSubmit={onSubmit}
      onFailure={() => showWarning(loc.addCategoryError)}
    />
  );
}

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
      validate={({ length }) => (length > maxLength ? loc.textTooLong(maxLength) : undefined)}
      onSubmit={onSubmit}
    />
  );
}

export interface NamingService {
  createCategory(name: string): Promise<number>;
  updateCategory(id: number, name: string): Promise<boolean>;
}

/** Asks for a name, makes a category of it and opens that, unless the user left before it was there. */
export async function createCategory(
  Dialog: ComponentType<Props>,
  service: NamingService,
  open: (category: NamedCategory) => unknown,
) {
  let created: NamedCategory | undefined;
  const create = async (name: string) => {
    created = { id: await service.createCategory(name), name };
  };
  await openOverlay(<Dialog onSubmit={create} />);
  if (created) await open(created);
}

export function renameCategory(Dialog: ComponentType<Props>, service: NamingService, { id, name }: NamedCategory) {
  const rename = (changed: string) => mustChange(service.updateCategory(id, changed));
  return openOverlay(<Dialog initialName={name} onSubmit={rename} />);
}

/** Asks before a category and all it holds are deleted. */
export const confirmDeleteCategory = (loc: AppLocalizations, name: string) =>
  confirmDelete({ title: loc.deleteCategory, text: loc.deleteCategoryConfirmation(name) });

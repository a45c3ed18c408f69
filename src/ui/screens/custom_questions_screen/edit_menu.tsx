import { Pencil, Trash } from 'lucide-react';
import { useLoc } from '../../localizations';
import { MenuButton } from '../../widgets/popup_menu';

/** The menu of a category, a group or a question. */
export function EditMenu({ onEdit, onDelete }: { onEdit(): unknown; onDelete(): unknown }) {
  const loc = useLoc();
  return (
    <MenuButton
      entries={[
        { icon: <Pencil />, label: loc.edit, action: onEdit },
        { icon: <Trash />, label: loc.delete, action: onDelete, color: 'var(--warning)' },
      ]}
    />
  );
}

import { Plus } from 'lucide-react';
import { IconButton } from './icon_button';

/** The plus in the top bar of a list. */
export const AddButton = ({ label, onClick }: { label: string; onClick(): unknown }) => (
  <IconButton label={label} onClick={onClick}>
    <Plus />
  </IconButton>
);

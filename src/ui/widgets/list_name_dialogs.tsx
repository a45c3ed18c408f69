/*
 * Both dialogs hand their texts and their way of writing to one shared form, which is built on
 * NameDialog. On submit the trimmed name goes through the blank check, then the search for a list
 * of the same name, then the write. A text answered on the way appears under the field, and so
 * does the text for a failure.
 */
import { useAtomValue } from 'jotai';
import { gameControllerProvider } from '../../logic/controllers/game_controller';
import type { SavedPlayerList } from '../../logic/database/schema';
import { logFailure } from '../../platform/debug_log';
import { useLoc } from '../localizations';
import { mustChange } from './database_write';
import { NameDialog } from './name_dialog';

/** Saves the current players under a name. */
export function SaveListDialog() {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  return (
    <ListNameDialog
      title={loc.saveAsNewList}
      placeholder={loc.enterListName}
      write={(name) => game.createSavedPlayerList(name)}
      failed={loc.failedToSaveList}
      logged="Failed to save player list"
    />
  );
}

export function RenameListDialog({ list }: { list: SavedPlayerList }) {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  return (
    <ListNameDialog
      title={loc.renameList}
      list={list}
      write={(name) => mustChange(game.renameSavedPlayerList(list.id, name))}
      failed={loc.failedToRenameList}
      logged="Failed to rename player list"
    />
  );
}

interface Props {
  title: string;
  placeholder?: string;
  /** The one that has the name already. */
  list?: SavedPlayerList;
  /**
   * Tells of failure only by rejecting: what it resolves with is dropped.
   */
  write(name: string): Promise<unknown>;
  failed: string;
  logged: string;
}

function ListNameDialog({ title, placeholder, list, write, failed, logged }: Props) {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);

  // A name already in use is answered as a text, so it reaches the field without being logged, and
  // the write is not started. When renaming, the list's own id goes along with the question.
  async function submit(name: string) {
    try {
      if (await game.savedPlayerListNameExists(name, list?.id)) return loc.listNameExists;
      await write(name);
    } catch (failure) {
      logFailure(logged, failure);
      // Without this the promise would resolve with undefined, which NameDialog counts as a name
      // that was taken.
      throw failure;
    }
  }

  return (
    <NameDialog
      title={title}
      label={loc.listName}
      placeholder={placeholder}
      initialName={list?.name}
      limit={50}
      counter={false}
      submitLabel={loc.save}
      validate={(name) => (name ? undefined : loc.listNameRequired)}
      onSubmit={submit}
      onFailure={() => failed}
      holdsCancel
    />
  );
}

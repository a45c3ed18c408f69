/*
 * Shows which saved list the game uses and opens the sheet for choosing another. The label depends
 * on two sources that load separately, the active id and the lists, so it shows a placeholder
 * until both suffice. A choice made in the sheet comes back here, and this card carries it out: it
 * loads a list, switches to an unsaved game, or opens the next dialog or screen.
 */
import { useAtomValue } from 'jotai';
import { ChevronsUpDown, Folder, Gamepad2 } from 'lucide-react';
import { useEffect } from 'react';
import { gameControllerProvider } from '../../../logic/controllers/game_controller';
import type { SavedPlayerList } from '../../../logic/database/schema';
import {
  activeListIdProvider,
  activePlayerListProvider,
  isActiveListKnownProvider,
} from '../../../logic/services/active_player_list';
import { savedPlayerListsProvider } from '../../../logic/services/database_service';
import { logFailure } from '../../../platform/debug_log';
import { useLoc } from '../../localizations';
import { useRoute } from '../../navigator';
import { openOverlay, push } from '../../routes';
import { useCached } from '../../use_cached';
import { useOnce } from '../../use_once';
import { SaveListDialog } from '../../widgets/list_name_dialogs';
import { reportFailure, showMessage } from '../../widgets/message_bar';
import { ManageSavedListsScreen } from '../manage_saved_lists_screen/manage_saved_lists_screen';
import s from './saved_list_card.module.css';
import { type Choice, SavedListSheet } from './saved_list_sheet';

/** Names the saved list in use; a tap offers the others. */
export function SavedListCard() {
  const loc = useLoc();
  const route = useRoute();
  const game = useAtomValue(gameControllerProvider);
  const activeId = useAtomValue(activeListIdProvider);
  const lists = useCached(savedPlayerListsProvider);
  if (lists && 'failure' in lists) logFailure('Failed to load saved player lists', lists.failure);
  // Undefined in three cases: no list is in use, the lists have not loaded, or the id matches none
  // of them. The next line tells the second from the others.
  const active = lists?.value?.find((list) => list.id === activeId);
  // With no active id the lists are not needed to know the answer; with one, its name can be shown
  // only after they have loaded.
  const isKnown = useAtomValue(isActiveListKnownProvider) && (activeId === undefined || lists?.value);
  const placeholder = lists && 'failure' in lists ? loc.error : loc.loading;
  const activeList = useAtomValue(activePlayerListProvider);
  useEffect(() => {
    activeList.restore(); // tries again what had failed
  }, [activeList]);

  async function load(list: SavedPlayerList) {
    try {
      const adjusted = await game.loadSavedPlayerList(list);
      // Undefined means there is no adjustment to report. Loading takes time, so the message is
      // also dropped if this screen has been closed meanwhile.
      if (adjusted !== undefined && route.isOpen()) showMessage(loc.fibsterCountAdjusted(adjusted), '#3a3a5c', 4000);
    } catch (failure) {
      reportFailure(loc, failure);
    }
  }

  // Waits for the sheet to close. The three words are tested first, so what remains is a list to
  // load; a sheet closed without a choice gives undefined and changes nothing.
  const choose = useOnce(async () => {
    const choice = await openOverlay<Choice>(<SavedListSheet />);
    if (choice === 'unsaved') game.switchToUnsavedGame();
    else if (choice === 'save') openOverlay(<SaveListDialog />);
    else if (choice === 'manage') push(<ManageSavedListsScreen />);
    else if (choice) await load(choice);
  });

  // A known state without a matching list gets the game icon and the unsaved label; while still
  // loading or after a failure the folder stays.
  return (
    <button type="button" className={`ink ${s.card}`} data-active={activeId !== undefined} onClick={() => choose()}>
      {isKnown && !active ? <Gamepad2 /> : <Folder />}
      <span className="line" dir="auto">
        {isKnown ? (active?.name ?? loc.unsavedGame) : placeholder}
      </span>
      <ChevronsUpDown size={20} />
    </button>
  );
}

/*
 * Shows the saved player lists as cards that open their details, and lets each be renamed or
 * deleted. The lists come from the database provider through a cache and pass a filter that leaves
 * out those being removed. Deleting has two ways in, a swipe and a menu entry, and both end in the
 * same removal after the same question. Details and renaming open as overlays above the page.
 */
import { useAtomValue } from 'jotai';
import { Folder, FolderX, Info, ListX, Pencil, Trash, Users } from 'lucide-react';
import { gameControllerProvider } from '../../../logic/controllers/game_controller';
import type { SavedPlayerList } from '../../../logic/database/schema';
import { namesOf } from '../../../logic/models/saved_list';
import { activeListIdProvider } from '../../../logic/services/active_player_list';
import { savedPlayerListsProvider } from '../../../logic/services/database_service';
import { useLoc } from '../../localizations';
import { openOverlay } from '../../routes';
import { useCached } from '../../use_cached';
import { confirmDelete } from '../../widgets/confirm_dialog';
import { useRemoval } from '../../widgets/database_write';
import { EmptyState } from '../../widgets/empty_state';
import { ListCard } from '../../widgets/list_card';
import { RenameListDialog } from '../../widgets/list_name_dialogs';
import { Loaded } from '../../widgets/loaded';
import { Page } from '../../widgets/page';
import { MenuButton } from '../../widgets/popup_menu';
import { SwipeRow } from '../../widgets/swipe_row';
import s from './manage_saved_lists_screen.module.css';
import { SavedListDetails } from './saved_list_details';

/** Every saved list, to look at, rename and delete. */
export function ManageSavedListsScreen() {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  const lists = useCached(savedPlayerListsProvider);
  // One removal helper serves the whole page: what goes through its remove is what isThere later
  // judges, so both have to come from the same call.
  const { remove, isThere } = useRemoval();

  // Only asks and deletes nothing; the swipe and the menu share it, so the wording stays the same.
  const confirm = ({ name }: SavedPlayerList) =>
    confirmDelete({ title: loc.deleteList, text: loc.deleteListConfirmation(name) });

  // The deletion has already begun when remove is called: it receives the running operation
  // together with the id, not a function to call later.
  const removeList = ({ id }: SavedPlayerList) => remove(id, game.deleteSavedPlayerList(id));

  // The menu's way to delete. The swipe does not use it, because SwipeRow takes the question and
  // the removal as two separate props.
  async function askAndRemove(list: SavedPlayerList) {
    if (await confirm(list)) await removeList(list);
  }

  return (
    <Page title={loc.manageLists}>
      <Loaded from={lists} failed={() => <p className={s.failed}>{loc.error}</p>}>
        {(lists) => {
          // Filtering comes before the test for emptiness, so once the last remaining list is
          // filtered out the empty state appears, even if the loaded data still holds it.
          const shown = lists.filter(isThere);
          if (shown.length === 0)
            return <EmptyState icon={<FolderX />} title={loc.noSavedLists} text={loc.noSavedListsHint} />;
          return (
            <ul className={s.lists}>
              {shown.map((list) => (
                <li key={list.id}>
                  <SwipeRow
                    icon={<ListX />}
                    confirm={() => confirm(list)}
                    onRemove={() => removeList(list)}
                    testId={`saved_list_${list.id}`}
                  >
                    <SavedListRow list={list} onDelete={() => askAndRemove(list)} />
                  </SwipeRow>
                </li>
              ))}
            </ul>
          );
        }}
      </Loaded>
    </Page>
  );
}

function SavedListRow({ list, onDelete }: { list: SavedPlayerList; onDelete(): unknown }) {
  const loc = useLoc();
  // When no list is in use the active id is undefined, which equals no list's id, so every card is
  // drawn muted and without the badge.
  const active = useAtomValue(activeListIdProvider) === list.id;
  const showDetails = () => openOverlay(<SavedListDetails list={list} />);
  return (
    <ListCard
      icon={<Folder />}
      title={list.name}
      badge={active && <span className={s.badge}>{loc.activeLabel}</span>}
      subtitle={
        <span className={s.players}>
          <Users size={16} />
          {loc.playersCount(namesOf(list).length)}
        </span>
      }
      selected={active}
      color={active ? undefined : 'var(--muted)'}
      onClick={showDetails}
      end={
        <MenuButton
          entries={[
            { icon: <Info />, label: loc.details, action: showDetails },
            {
              icon: <Pencil />,
              label: loc.renameList,
              // The dialog gets the list as it was when this row was last drawn.
              action: () => openOverlay(<RenameListDialog list={list} />),
            },
            { icon: <Trash />, label: loc.delete, color: 'var(--warning)', apart: true, action: onDelete },
          ]}
        />
      }
    />
  );
}

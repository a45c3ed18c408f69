/*
 * Offers the unsaved game, the saved lists, and buttons to save a new list or manage them all. It
 * changes nothing itself: each tap closes the sheet with a Choice, which whoever opened the
 * overlay receives and acts on. The lists and the active id are read only to draw the cards and
 * mark the one in use.
 */
import { useAtomValue } from 'jotai';
import { CircleCheck, Folder, FolderOpen, Gamepad2, Plus } from 'lucide-react';
import type { ReactNode } from 'react';
import type { SavedPlayerList } from '../../../logic/database/schema';
import { namesOf } from '../../../logic/models/saved_list';
import { activeListIdProvider, isActiveListKnownProvider } from '../../../logic/services/active_player_list';
import { savedPlayerListsProvider } from '../../../logic/services/database_service';
import { useLoc } from '../../localizations';
import { useRoute } from '../../navigator';
import { useCached } from '../../use_cached';
import { ButtonPair, FramedButton } from '../../widgets/button_pair';
import { ListCard } from '../../widgets/list_card';
import { Loaded } from '../../widgets/loaded';
import { Sheet } from '../../widgets/sheet';
import s from './saved_list_sheet.module.css';

/** A list to load, or what else to do. */
export type Choice = SavedPlayerList | 'unsaved' | 'save' | 'manage';

/**
 * Passed to the sheet as its style. The logical corner names follow the writing direction, and
 * '--side' is a custom property for the style sheets to read.
 */
const measures = { borderStartStartRadius: 20, borderStartEndRadius: 20, '--side': 0 };

/** The saved lists to choose from; it closes with the choice. */
export function SavedListSheet() {
  const loc = useLoc();
  const { close } = useRoute();
  const activeId = useAtomValue(activeListIdProvider);
  // An undefined id alone is not enough, as it may not have been read yet; without the first test
  // the unsaved card could be marked for a moment while a list is in use.
  const isUnsaved = useAtomValue(isActiveListKnownProvider) && activeId === undefined;
  const lists = useCached(savedPlayerListsProvider);

  // Builds the cards for the unsaved game and for the lists alike, so both look and close the same
  // way. The choice is the very value that the opener gets: for a list, the whole record and not
  // just its id.
  const card = (choice: Choice, icon: ReactNode, title: string, subtitle: string, selected: boolean) => (
    <ListCard
      icon={icon}
      title={title}
      subtitle={subtitle}
      selected={selected}
      color={selected ? undefined : 'var(--muted)'}
      end={selected && <CircleCheck color="var(--accent)" />}
      onClick={() => close(choice)}
    />
  );

  // The unsaved card stands outside Loaded, so it can be chosen while the lists are still loading
  // or have failed. The same holds for the two buttons below.
  return (
    <Sheet title={loc.savedLists} style={measures}>
      <ul className={s.lists}>
        <li>{card('unsaved', <Gamepad2 />, loc.unsavedGame, loc.quickGameSubtitle, isUnsaved)}</li>
        <Loaded from={lists} failed={() => <li className={s.failed}>{loc.error}</li>}>
          {(lists) =>
            lists.map((list) => (
              <li key={list.id}>
                {card(list, <Folder />, list.name, loc.playersCount(namesOf(list).length), list.id === activeId)}
              </li>
            ))
          }
        </Loaded>
      </ul>
      <div className={s.actions}>
        <ButtonPair>
          <FramedButton
            label={loc.saveAsNewList}
            icon={<Plus size={18} />}
            color="var(--accent)"
            onClick={() => close('save')}
          />
          <FramedButton
            label={loc.manageLists}
            icon={<FolderOpen size={18} />}
            color="var(--second-accent)"
            onClick={() => close('manage')}
          />
        </ButtonPair>
      </div>
    </Sheet>
  );
}

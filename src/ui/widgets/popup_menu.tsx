/*
 * A button opens a menu as an overlay route and waits for the route's result. Choosing an item
 * closes the route with that entry, and the button then runs the entry's action. So the menu
 * itself never runs an action, and closing it without an entry does nothing more.
 */
import { Menu } from '@base-ui/react/menu';
import { EllipsisVertical } from 'lucide-react';
import { Fragment, type KeyboardEvent, type ReactNode } from 'react';
import { useLoc } from '../localizations';
import { useOverlay, useRoute } from '../navigator';
import { openOverlay } from '../routes';
import { IconButton } from './icon_button';
import s from './popup_menu.module.css';

/**
 * The label is also the React key of its item, so labels within one menu have to differ.
 */
export interface MenuEntry {
  icon: ReactNode;
  label: string;
  action(): unknown;
  iconColor?: string;
  color?: string;
  /** A line stands before it. */
  apart?: boolean;
}

function PopupMenu({ anchor, entries }: { anchor: Element; entries: readonly MenuEntry[] }) {
  const loc = useLoc();
  const { root, portal, popup } = useOverlay();
  const route = useRoute();
  // Tab closes the menu without an entry, so no action runs; preventDefault keeps the browser from
  // moving the focus as well.
  function leaveByTab(event: KeyboardEvent) {
    if (event.key !== 'Tab') return;
    event.preventDefault();
    route.close();
  }
  return (
    <Menu.Root {...root}>
      <Menu.Portal {...portal}>
        <Menu.Positioner anchor={anchor} align="end" collisionPadding={8}>
          <Menu.Popup {...popup} aria-label={loc.options} className={s.menu} onKeyDown={leaveByTab}>
            {entries.map((entry) => (
              <Fragment key={entry.label}>
                {entry.apart && <Menu.Separator className={s.divider} />}
                <Menu.Item
                  className={`ink ${s.item}`}
                  style={{ color: entry.color }}
                  onClick={() => route.close(entry)}
                >
                  <span style={{ color: entry.iconColor, display: 'contents' }}>{entry.icon}</span>
                  <span>{entry.label}</span>
                </Menu.Item>
              </Fragment>
            ))}
          </Menu.Popup>
        </Menu.Positioner>
      </Menu.Portal>
    </Menu.Root>
  );
}

/** The three dots that open a menu; what is chosen runs once the menu has closed. */
export function MenuButton({ entries, className }: { entries: readonly MenuEntry[]; className?: string }) {
  const loc = useLoc();
  const open = async (anchor: Element) => {
    // The menu gets the entries as they are at this moment: a later render of the button does not
    // change a menu that is already open.
    const entry = await openOverlay<MenuEntry>(<PopupMenu anchor={anchor} entries={entries} />);
    entry?.action();
  };
  return (
    <IconButton
      label={loc.options}
      className={className}
      aria-haspopup="menu"
      onClick={(event) => {
        event.stopPropagation(); // the card around it has a tap of its own
        // currentTarget is set only while the event is being handled, so it is read here and
        // passed on before anything is awaited.
        return open(event.currentTarget);
      }}
    >
      <EllipsisVertical />
    </IconButton>
  );
}

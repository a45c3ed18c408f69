import { Drawer } from '@base-ui/react/drawer';
import type { CSSProperties, ReactNode } from 'react';
import { useLoc } from '../localizations';
import { useOverlay, useRoute } from '../navigator';
import s from './sheet.module.css';

interface Props {
  /** Without one, its content holds a `Drawer.Title`. */
  title?: string;
  icon?: ReactNode;
  children: ReactNode;
  /** Of the sheet itself, for one with measures of its own. */
  style?: CSSProperties;
  /** As shares of the screen: the least height, the one it opens with and the greatest. Without them it fits its content. */
  heights?: readonly [number, number, number];
}

/** A sheet from below that can be dragged away; the title stays while the rest scrolls. */
export function Sheet({ title, icon, children, style, heights }: Props) {
  const loc = useLoc();
  const { close } = useRoute();
  const { root, portal, popup } = useOverlay();
  return (
    <Drawer.Root {...root} snapPoints={heights && [...heights]} defaultSnapPoint={heights?.[1]}>
      <Drawer.Portal {...portal}>
        <Drawer.Backdrop className={`${s.backdrop} ${heights ? s.steady : ''}`} />
        <Drawer.Viewport className={s.viewport}>
          <Drawer.Popup
            {...popup}
            className={`${s.sheet} ${heights ? s.draggable : ''}`}
            style={heights ? { ...style, blockSize: `${heights[2] * 100}dvh` } : style}
          >
            <div className={s.handle} />
            {/* What a tap beside the sheet does, for those who can't see where that is. */}
            <button type="button" className="spoken" tabIndex={-1} onClick={() => close()}>
              {loc.dismiss}
            </button>
            {title && (
              <Drawer.Title className={s.title}>
                {icon}
                <span>{title}</span>
              </Drawer.Title>
            )}
            {/* A sheet of several heights holds something to read: the arrow keys scroll it. */}
            <Drawer.Content className={s.content} tabIndex={heights && 0}>
              {children}
            </Drawer.Content>
          </Drawer.Popup>
        </Drawer.Viewport>
      </Drawer.Portal>
    </Drawer.Root>
  );
}

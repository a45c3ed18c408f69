import { Drawer } from '@base-ui/react/drawer';
import type { CSSProperties, ReactNode } from 'react';
import { push, useOverlay } from '../navigator';
import s from './sheet.module.css';

interface Props {
  /** Without one, its content holds a `Drawer.Title`. */
  title?: string;
  icon?: ReactNode;
  children: ReactNode;
  /** Of the sheet itself, for one with measures of its own. */
  style?: CSSProperties;
  /** The heights at which it can rest, as shares of the screen, the largest last; without them it is as high as its content. */
  heights?: readonly number[];
  /** The one of them with which it opens. */
  initialHeight?: number;
}

/** A sheet from below that can be dragged away; the title stays while the rest scrolls. Opened with `openSheet`. */
export function Sheet({ title, icon, children, style, heights, initialHeight }: Props) {
  const { root, portal } = useOverlay();
  return (
    <Drawer.Root {...root} snapPoints={heights as number[]} defaultSnapPoint={initialHeight}>
      <Drawer.Portal {...portal}>
        <Drawer.Backdrop className={s.backdrop} />
        <Drawer.Viewport className={s.viewport}>
          <Drawer.Popup
            className={`${s.sheet} ${heights ? s.draggable : ''}`}
            style={heights ? { ...style, blockSize: `${heights.at(-1)! * 100}dvh` } : style}
          >
            <div className={s.handle} />
            {title && (
              <Drawer.Title className={s.title}>
                {icon}
                <span>{title}</span>
              </Drawer.Title>
            )}
            <Drawer.Content className={s.content}>{children}</Drawer.Content>
          </Drawer.Popup>
        </Drawer.Viewport>
      </Drawer.Portal>
    </Drawer.Root>
  );
}

export const openSheet = <T,>(sheet: ReactNode) => push<T>(sheet, { motion: 'overlay' });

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
  /** As shares of the screen: the least height, the one it opens with and the greatest. Without them it fits its content. */
  heights?: readonly [number, number, number];
}

/** A sheet from below that can be dragged away; the title stays while the rest scrolls. Opened with `openSheet`. */
export function Sheet({ title, icon, children, style, heights }: Props) {
  const { root, portal } = useOverlay();
  return (
    <Drawer.Root {...root} snapPoints={heights && [...heights]} defaultSnapPoint={heights?.[1]}>
      <Drawer.Portal {...portal}>
        <Drawer.Backdrop className={`${s.backdrop} ${heights ? s.steady : ''}`} />
        <Drawer.Viewport className={s.viewport}>
          <Drawer.Popup
            className={`${s.sheet} ${heights ? s.draggable : ''}`}
            style={heights ? { ...style, blockSize: `${heights[2] * 100}dvh` } : style}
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

/*
 * The pager's scroll position decides which tab is current. A tap on a tab only scrolls the pager;
 * the scroll events, from a tap or a swipe alike, then set the nearest page, and with it the
 * selected tab and the one panel that is not inert.
 */
import { Tabs } from '@base-ui/react/tabs';
import { type ReactNode, useDeferredValue, useLayoutEffect, useRef, useState } from 'react';
import s from './tab_pages.module.css';

interface Props {
  tabs: readonly { readonly label: string; readonly badge?: ReactNode; readonly page: ReactNode }[];
  /** The page on view at first. */
  initial?: number;
}

/** Pages side by side under their tabs; a swipe does what a tap on the tab does. */
export function TabPages({ tabs, initial = 0 }: Props) {
  const pager = useRef<HTMLDivElement>(null);
  const [nearest, setNearest] = useState(initial);
  const areAllDrawn = useDeferredValue(true, false); // those out of sight come a moment later

  // With a pager 400 wide, page 2 lies at 800, or at -800 in a right-to-left document, where
  // scrollLeft runs from 0 downwards.
  const show = (page: number, behavior: ScrollBehavior) => {
    const { clientWidth } = pager.current!;
    pager.current!.scrollTo({ left: page * clientWidth * (document.dir === 'rtl' ? -1 : 1), behavior });
  };
  // A layout effect scrolls before the first paint, so the first page does not flash up when
  // another is initial. Later changes of initial move nothing.
  useLayoutEffect(() => show(initial, 'instant'), []);

  // An offset of -620 at width 400 gives 1.55 and so page 2: the tab changes halfway between two
  // pages.
  function follow() {
    const { scrollLeft, clientWidth } = pager.current!;
    setNearest(Math.round(Math.abs(scrollLeft) / clientWidth));
  }

  return (
    <Tabs.Root className={s.tabs} value={nearest} onValueChange={(page) => show(page, 'auto')}>
      <div className="column">
        <Tabs.List className={s.list}>
          {tabs.map(({ label, badge }, i) => (
            <Tabs.Tab key={label} value={i} className={`ink ${s.tab}`}>
              <span>{label}</span>
              {badge}
            </Tabs.Tab>
          ))}
          <Tabs.Indicator className={s.indicator} />
        </Tabs.List>
      </div>
      <div ref={pager} className={s.pager} onScroll={follow}>
        {tabs.map(({ label, page }, i) => (
          <Tabs.Panel key={label} value={i} keepMounted className={`column scroller ${s.page}`} inert={i !== nearest}>
            {(areAllDrawn || i === initial) && page}
          </Tabs.Panel>
        ))}
      </div>
    </Tabs.Root>
  );
}

import { atom, getDefaultStore, useAtomValue } from 'jotai';
import { createContext, type ReactNode, use, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { useKeptFocus } from './keep_focus';
import s from './navigator.module.css';

// Everything that covers something else (a screen, a sheet, a dialog, a menu) is one route on one stack,
// and the browser's history follows that stack, so that the phone's back action closes the topmost.

type Motion = 'page' | 'sideways' | 'upward' | 'overlay';

interface Route {
  readonly id: number;
  readonly node: ReactNode;
  readonly name?: string;
  readonly motion: Motion;
  readonly open: boolean; // false while it moves out
  readonly onClose: Set<() => void>;
  resolve(result: unknown): void;
}

const routesAtom = atom<readonly Route[]>([]);
const store = getDefaultStore(); // the stack belongs to the window, like its history
const routes = () => store.get(routesAtom);
const setRoutes = (next: readonly Route[]) => store.set(routesAtom, next);
const openRoutes = () => routes().filter((route) => route.open);
const isLeaving = (route: Route) => !route.open && route.motion !== 'overlay';
let lastId = 0;

/** Shows a screen above the others; answers what it was closed with. */
export function push<T>(
  node: ReactNode,
  { name, motion = 'page' as Motion } = {} as { name?: string; motion?: Motion },
) {
  return new Promise<T | undefined>((resolve) => {
    const route = { id: ++lastId, node, name, motion, open: true, onClose: new Set<() => void>() };
    // Drawn at once: the next tap may already wait, and would open it once more.
    flushSync(() => {
      setRoutes([...routes(), { ...route, resolve: resolve as Route['resolve'] }]);
      syncHistory();
    });
  });
}

export const setupRouteName = '/game-setup';

/** Back to the set-up screen, from wherever a round has led. */
export const popUntilRouteName = () =>
  closeFrom(openRoutes().findLastIndex((route) => route.name === setupRouteName) + 1);

function closeFrom(depth: number, result?: unknown) {
  if (depth < 0) return;
  const closing = openRoutes().slice(depth);
  // The uppermost screen is seen leaving, with what lies on it; what it covers is gone at once.
  const uppermost = closing.findLastIndex((route) => route.motion !== 'overlay');
  const unseen = closing.slice(0, Math.max(uppermost, 0));
  const rest = routes().filter((route) => !unseen.includes(route));
  setRoutes(rest.map((route) => (closing.includes(route) ? { ...route, open: false } : route)));
  closing.forEach((route, i) => {
    for (const act of route.onClose) act();
    route.resolve(i === 0 ? result : undefined);
  });
  syncHistory();
}

function drop({ id }: Route) {
  setRoutes(routes().filter((route) => route.id !== id));
  syncHistory();
}

// The history holds an entry for every open route, for the back action to take. More of them do no harm until the last
// one has left: then the next back action is to leave the app.
let entry: number = history.state ?? 0;
let lastEntry = entry;
let lookAgain: ReturnType<typeof setTimeout> | undefined;

function syncHistory() {
  clearTimeout(lookAgain);
  const wanted = openRoutes().length;
  // Where entries lie ahead they are used again: the back action passes over what was added without a touch,
  // such as the next stage of a round after the back action itself, and would leave the app.
  const reached = Math.min(wanted, lastEntry);
  if (entry < reached) {
    history.go(reached - entry);
    // Pressed meanwhile, the back action calls the way forward off, and nobody is told.
    lookAgain = setTimeout(() => (history.state ?? 0) < reached && syncHistory(), 1000);
    return;
  }
  while (entry < wanted) history.pushState(++entry, '');
  lastEntry = Math.max(lastEntry, entry);
  if (routes().length > 0 || entry === 0) return;
  history.go(-entry);
  entry = 0; // at once: to arrive there, however late, is no back action
}

// Another page that is opened in this one's place takes the place of the entries ahead.
addEventListener('pagehide', () => {
  lastEntry = entry;
});

addEventListener('popstate', ({ state }) => {
  const isBack = (state ?? 0) < entry;
  entry = state ?? 0;
  // Pressed twice, the back action closes one screen; the entry that it has left is taken again.
  if (isBack && !routes().some(isLeaving)) closeFrom(openRoutes().length - 1);
  else syncHistory();
});
syncHistory();

const RouteContext = createContext<Route | undefined>(undefined);
const LayerContext = createContext<{ element: HTMLElement; covered: boolean; entering: boolean }>(null!);

/**
 * The route that the calling component stands in. After a wait ask `isOpen` before you show or open anything;
 * `close` closes this very route and what lies above it, never one below.
 */
export function useRoute() {
  const id = use(RouteContext)?.id;
  const depth = () => openRoutes().findIndex((route) => route.id === id);
  return {
    isOpen: () => id === undefined || depth() >= 0,
    isOnTop: () => openRoutes().at(-1)?.id === id,
    close: (result?: unknown) => closeFrom(depth(), result),
  };
}

/** Runs at the moment the route is closed, by whatever means, before anybody who waits for it goes on. */
export function useOnClose(act: () => void) {
  const route = use(RouteContext);
  const latest = useRef(act);
  latest.current = act;
  useEffect(() => {
    const run = () => latest.current();
    route?.onClose.add(run);
    return () => void route?.onClose.delete(run);
  }, [route]);
}

/**
 * What ties a dialog, drawer or menu to its route: the props of its `Root`, its `Portal` and its `Popup`.
 * While a whole screen covers it, it stays open beneath and neither holds the focus nor closes.
 */
export function useOverlay() {
  const route = use(RouteContext)!;
  const { element, covered, entering } = use(LayerContext);
  const { close } = useRoute();
  const root = {
    open: route.open,
    modal: !covered,
    onOpenChange: (open: boolean, { reason }: { reason: string }) =>
      void (open || covered || (entering && reason !== 'escape-key') || close()),
    onOpenChangeComplete: (open: boolean) => void (open || drop(route)),
  };
  const popup = { finalFocus: false as const }; // the layer beneath brings back its own
  return { root, portal: { container: element }, popup };
}

/** How long the second of two quick taps may take, in milliseconds. */
const quick = 300;

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Takes that long also where nothing moves, and a second at most, should a motion stand still. */
const settled = (element: HTMLElement) =>
  Promise.race([
    Promise.allSettled([...element.getAnimations().map((animation) => animation.finished), wait(quick)]),
    wait(1000),
  ]);

/** Lets no touch through. The focus stays where it is, and with it the on-screen keyboard. */
// biome-ignore lint/a11y/noStaticElementInteractions: it is there to take a tap that is meant for nothing
const Shield = () => <div className={s.shield} onMouseDown={(event) => event.preventDefault()} />;

interface LayerProps {
  route: Route;
  covered: boolean;
  onTop: boolean;
}

/** Takes no touch while it comes or goes, nor while another screen covers it. */
function Screen({ route, covered, onTop }: LayerProps) {
  const element = useKeptFocus(onTop);
  const [entered, setEntered] = useState(false);
  useEffect(() => {
    settled(element.current!).then(() => setEntered(true));
  }, []);
  useEffect(() => {
    if (!route.open) settled(element.current!).then(() => drop(route));
  }, [route]);
  return (
    <div
      ref={element}
      tabIndex={-1}
      className={s.screen}
      data-motion={route.motion}
      data-leaving={!route.open || undefined}
      data-covered={(route.open && covered) || undefined}
      inert={covered || !entered || !route.open}
    >
      {route.node}
    </div>
  );
}

/** The second of two quick taps neither closes what the first has opened nor presses a button in it. */
function Overlay({ route, covered, onTop }: LayerProps) {
  const layer = useKeptFocus(onTop);
  const [element, setElement] = useState<HTMLElement | null>(null);
  useLayoutEffect(() => setElement(layer.current), [layer]);
  const [entering, setEntering] = useState(true);
  useEffect(() => {
    const timer = setTimeout(setEntering, quick, false);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    if (route.open) return;
    const timer = setTimeout(drop, 1000, route); // closed before its content was there, it never tells that it has left
    return () => clearTimeout(timer);
  }, [route]);
  return (
    <>
      <div ref={layer} inert={covered}>
        {element && <LayerContext value={{ element, covered, entering }}>{route.node}</LayerContext>}
      </div>
      {entering && <Shield />}
    </>
  );
}

/** The first screen and everything that was pushed above it. */
export function Navigator({ children }: { children: ReactNode }) {
  const stack = useAtomValue(routesAtom, { store });
  const top = stack.findLastIndex((route) => route.open && route.motion !== 'overlay');
  const front = stack.findLastIndex((route) => route.open);
  const start = useKeptFocus(front < 0);
  return (
    <>
      <div ref={start} className={s.root} data-covered={top >= 0 || undefined} inert={top >= 0}>
        {children}
      </div>
      {stack.map((route, i) => {
        const Layer = route.motion === 'overlay' ? Overlay : Screen;
        return (
          <RouteContext key={route.id} value={route}>
            <Layer route={route} covered={route.motion === 'overlay' ? i < top : i !== top} onTop={i === front} />
          </RouteContext>
        );
      })}
      {/* A touch on a page that slides away would fall through to the one beneath. */}
      {stack.some(isLeaving) && <Shield />}
    </>
  );
}

import {
  createContext,
  type ReactNode,
  use,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import './browser_history';
import { useKeptFocus } from './keep_focus';
import s from './navigator.module.css';
import { closeFrom, drop, followRoutes, isScreenLeaving, openRoutes, type Route, routes } from './routes';

// Draws the stack of routes; the hooks tell a component about the route that it stands in.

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
    return () => {
      route?.onClose.delete(run);
    };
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
    onOpenChange(open: boolean, { reason }: { reason: string }) {
      const isSecondTap = entering && reason !== 'escape-key';
      if (!open && !covered && !isSecondTap) close();
    },
    onOpenChangeComplete(open: boolean) {
      if (!open) drop(route);
    },
  };
  const popup = { finalFocus: false as const }; // the layer beneath brings back its own
  return { root, portal: { container: element }, popup };
}

/** How long the second of two quick taps may take, in milliseconds. */
const quick = 300;

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Completes once the element has come to rest: after a quick second tap at the earliest, after a second at the latest. */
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
  // Drawn before the next tap, which may already wait: it would open the same thing once more.
  const stack = useSyncExternalStore(followRoutes, routes);
  const screen = stack.findLastIndex((route) => route.open && route.motion !== 'overlay');
  const top = stack.findLastIndex((route) => route.open);
  const start = useKeptFocus(top < 0);
  return (
    <>
      <div ref={start} className={s.root} data-covered={screen >= 0 || undefined} inert={screen >= 0}>
        {children}
      </div>
      {stack.map((route, i) => {
        const Layer = route.motion === 'overlay' ? Overlay : Screen;
        return (
          <RouteContext key={route.id} value={route}>
            <Layer route={route} covered={i < screen} onTop={i === top} />
          </RouteContext>
        );
      })}
      {/* A touch on a page that slides away would fall through to the one beneath. */}
      {isScreenLeaving() && <Shield />}
    </>
  );
}

// Everything that covers something else (a screen, a sheet, a dialog, a menu) is one route on one stack.
import { atom, getDefaultStore } from 'jotai/vanilla';
import type { ReactNode } from 'react';

/** How it comes and goes. An overlay moves by itself, and leaves what it covers in sight. */
export type Motion = 'page' | 'sideways' | 'upward' | 'overlay';

export interface Route {
  readonly id: number;
  readonly node: ReactNode;
  readonly name?: string;
  readonly motion: Motion;
  readonly open: boolean; // false while it moves out
  readonly onClose: Set<() => void>;
  resolve(result: unknown): void;
}

const stack = atom<readonly Route[]>([]);
const store = getDefaultStore(); // the stack belongs to the window, like its history
let lastId = 0;

/** All that can be seen, the uppermost last. */
export const routes = () => store.get(stack);
/** Those that are not on their way out. */
export const openRoutes = () => routes().filter((route) => route.open);
/** Whether a whole screen is on its way out. */
export const isScreenLeaving = () => routes().some((route) => !route.open && route.motion !== 'overlay');

/** Acts after every change; answers how to end that. */
export const followRoutes = (act: () => void) => store.sub(stack, act);

/** Shows a screen above the others; answers what it was closed with. */
export function push<T>(node: ReactNode, { name, motion = 'page' }: { name?: string; motion?: Motion } = {}) {
  return new Promise<T | undefined>((done) => {
    const resolve = done as Route['resolve'];
    store.set(stack, [
      ...routes(),
      { id: ++lastId, node, name, motion, open: true, onClose: new Set<() => void>(), resolve },
    ]);
  });
}

/** Shows a sheet, dialog or menu. */
export const openOverlay = <T>(node: ReactNode) => push<T>(node, { motion: 'overlay' });

export const setupRouteName = '/game-setup';

/** Back to the set-up screen, from wherever a round has led. */
export const popUntilRouteName = () =>
  closeFrom(openRoutes().findLastIndex((route) => route.name === setupRouteName) + 1);

/** Closes the open route at this place, and all above it; the first of them answers with the result. */
export function closeFrom(depth: number, result?: unknown) {
  if (depth < 0) return;
  const closing = openRoutes().slice(depth);
  // The uppermost screen is seen leaving, with what lies on it; what it covers is gone at once.
  const uppermost = closing.findLastIndex((route) => route.motion !== 'overlay');
  const unseen = closing.slice(0, Math.max(uppermost, 0));
  const rest = routes().filter((route) => !unseen.includes(route));
  store.set(
    stack,
    rest.map((route) => (closing.includes(route) ? { ...route, open: false } : route)),
  );
  closing.forEach((route, i) => {
    for (const act of route.onClose) act();
    route.resolve(i === 0 ? result : undefined);
  });
}

/** Takes away a route that has moved out. */
export function drop({ id }: Route) {
  store.set(
    stack,
    routes().filter((route) => route.id !== id),
  );
}

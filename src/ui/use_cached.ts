import { useStore } from 'jotai';
import { useEffect, useReducer, useRef } from 'react';
import { type Cached, type Outcome, outcomeOf, read } from '../logic/container';

/**
 * Follows a cached value. Nothing while it is computed for the first time;
 * while it is computed again the old one stays.
 */
export function useCached<T>(provider: Cached<T>): Outcome<T> | undefined {
  const container = useStore();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const shown = useRef<{ provider: Cached<T>; outcome?: Outcome<T> }>({ provider });
  const value = container.get(provider);
  const outcome = outcomeOf(value);

  useEffect(() => {
    const unfollow = container.sub(provider, redraw);
    read(container, provider).catch(() => {}); // a screen that opens tries again what had failed
    return unfollow;
  }, [container, provider]);
  useEffect(() => {
    if (!outcome) value.then(redraw, redraw);
  }, [value, outcome]);

  const before = shown.current.provider === provider ? shown.current.outcome : undefined;
  shown.current = { provider, outcome: outcome ?? before };
  return shown.current.outcome;
}

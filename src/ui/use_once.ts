import { useRef } from 'react';

/** An action that runs once at a time: what is tapped while it waits is ignored. */
export function useOnce<Values extends unknown[]>(action: (...values: Values) => unknown) {
  const running = useRef(false);
  return async (...values: Values) => {
    if (running.current) return;
    running.current = true;
    try {
      await action(...values);
    } finally {
      running.current = false;
    }
  };
}

import type { AppDatabase } from './database';

/** A query of the app with its values. */
export type Call = {
  [Query in keyof AppDatabase]: { readonly query: Query; readonly values: Parameters<AppDatabase[Query]> };
}[keyof AppDatabase];

interface Waiting {
  readonly resolve: (result: unknown) => void;
  readonly reject: (failure: Error) => void;
}

/** The database, which lives in a worker of its own; that starts with the first query and answers in order. */
export function connect(): AppDatabase {
  const waiting: Waiting[] = [];
  let worker: Worker | undefined;

  function start(): Worker {
    const started = new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' });
    started.onmessage = ({ data }: MessageEvent<unknown>) => {
      const { resolve, reject } = waiting.shift() as Waiting;
      if (data instanceof Error) reject(data);
      else resolve(data);
    };
    // Without a network its script may be missing; the next query tries again.
    started.onerror = ({ message = 'The database did not start' }) => {
      started.terminate();
      worker = undefined;
      for (const { reject } of waiting.splice(0)) reject(new Error(message));
    };
    return started;
  }

  const ask = (call: Call) =>
    new Promise((resolve, reject) => {
      worker ??= start();
      worker.postMessage(call); // fails when a value cannot be sent: then no answer comes
      waiting.push({ resolve, reject });
    });

  return new Proxy({} as AppDatabase, {
    get: (_, query) => {
      if (query === 'then') return undefined; // else it would pass for a promise
      return (...values: unknown[]) => ask({ query, values } as Call);
    },
  });
}

import type { SqlValue } from '@sqlite.org/sqlite-wasm';
import type { Answer } from './worker';

export interface Statement {
  readonly sql: string;
  readonly params: SqlValue[];
}

/** Runs the statements in order, all of them or none; answers the rows of each. */
export type Execute = (statements: readonly Statement[]) => Promise<SqlValue[][][]>;

interface Waiting {
  readonly resolve: (rows: SqlValue[][][]) => void;
  readonly reject: (failure: Error) => void;
}

/** Gives the database file a worker, which answers in the order in which it was asked. */
export function startWorker(): Execute {
  const waiting: Waiting[] = [];
  let worker: Worker | undefined;

  function start(): Worker {
    const started = new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' });
    started.onmessage = ({ data }: MessageEvent<Answer>) => {
      const { resolve, reject } = waiting.shift() as Waiting;
      if (data instanceof Error) reject(data);
      else resolve(data);
    };
    // Without a network its script may be missing; the next statement tries again.
    started.onerror = ({ message = 'The database did not start' }) => {
      started.terminate();
      worker = undefined;
      for (const { reject } of waiting.splice(0)) reject(new Error(message));
    };
    return started;
  }

  return (statements) =>
    new Promise((resolve, reject) => {
      worker ??= start();
      waiting.push({ resolve, reject });
      worker.postMessage(statements);
    });
}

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

/** Starts the worker that has the database file. It answers in the order in which it was asked. */
export function startWorker(): Execute {
  const worker = new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' });
  const waiting: Waiting[] = [];
  let failure: Error | undefined;

  worker.onmessage = ({ data }: MessageEvent<Answer>) => {
    const { resolve, reject } = waiting.shift() as Waiting;
    if (data instanceof Error) reject(data);
    else resolve(data);
  };
  worker.onerror = ({ message }) => {
    failure = new Error(`The database worker did not start: ${message}`);
    for (const { reject } of waiting.splice(0)) reject(failure);
  };

  return (statements) =>
    new Promise((resolve, reject) => {
      if (failure) return reject(failure);
      waiting.push({ resolve, reject });
      worker.postMessage(statements);
    });
}

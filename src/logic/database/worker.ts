import type { SqlValue } from '@sqlite.org/sqlite-wasm';
import type { Statement } from './connection';
import { execute } from './engine';
import { type OpenFile, openFile } from './file';

/** The rows of each statement, or the failure that undid them all. */
export type Answer = SqlValue[][][] | Error;

/** How long the file stays open after a statement, in milliseconds: another tab waits for it. */
const idleTime = 250;

let file: OpenFile | undefined;
let closing: ReturnType<typeof setTimeout>;
let queue = Promise.resolve();

self.onmessage = ({ data }: MessageEvent<readonly Statement[]>) => {
  queue = queue.then(async () => postMessage(await answer(data)));
};

async function answer(statements: readonly Statement[]): Promise<Answer> {
  clearTimeout(closing);
  try {
    file ??= await openFile();
    return execute(file.db, statements);
  } catch (failure) {
    return failure as Error;
  } finally {
    closing = setTimeout(closeFile, idleTime);
  }
}

function closeFile() {
  if (!file?.close) return;
  const { close } = file;
  file = undefined;
  close();
}

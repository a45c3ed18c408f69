import type { Call } from './connection';
import { AppDatabase } from './database';
import { execute } from './engine';
import { type OpenFile, openFile } from './file';

/** How long the file stays open after a query, in milliseconds: another tab waits for it. */
const idleTime = 250;

let file: OpenFile | undefined;
let closing: ReturnType<typeof setTimeout>;
let queue = Promise.resolve();

const database = new AppDatabase(async (statements) => {
  file ??= await openFile();
  return execute(file.db, statements);
});

self.onmessage = ({ data }: MessageEvent<Call>) => {
  queue = queue.then(async () => postMessage(await answer(data)));
};

/** What the query gives, or why it failed. */
async function answer({ query, values }: Call): Promise<unknown> {
  clearTimeout(closing);
  try {
    return await (database[query] as (...values: unknown[]) => unknown)(...values);
  } catch (failure) {
    return failure;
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

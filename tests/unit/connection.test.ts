import { expect, test, vi } from 'vitest';
import { startWorker } from '../../src/logic/database/connection';

test('a worker that did not start, as without a network, is replaced at the next statement', async () => {
  const workers: Worker[] = [];
  vi.stubGlobal(
    'Worker',
    class {
      constructor() {
        workers.push(this as never);
      }
      postMessage = vi.fn();
      terminate = vi.fn();
    },
  );
  const execute = startWorker();
  const statement = { sql: 'SELECT 1', params: [] };
  const early = [execute([statement]), execute([statement])];
  workers[0].onerror?.(new Event('error') as ErrorEvent);
  for (const answer of early) await expect(answer).rejects.toThrow('did not start');

  const later = execute([statement]);
  workers[1].onmessage?.(new MessageEvent('message', { data: [[[1]]] }));
  expect(await later).toEqual([[[1]]]);
  expect(workers).toHaveLength(2);
  expect(workers[0].terminate).toHaveBeenCalled();
});

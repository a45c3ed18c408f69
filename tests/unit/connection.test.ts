/*
 * Puts a fake `Worker` in place of the real one and checks how `connect` matches answers to
 * queries and recovers from a worker that failed.
 */
import { expect, test, vi } from 'vitest';
import { connect } from '../../src/logic/database/connection';

test('a worker that did not start, as without a network, is replaced at the next query', async () => {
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
  const database = connect();
  const early = [database.getAllCustomCategories(), database.getWordsForCategory(1)];
  // One error rejects both waiting queries; the new worker comes only with the next query.
  workers[0].onerror?.(new Event('error') as ErrorEvent);
  for (const answer of early) await expect(answer).rejects.toThrow('did not start');

  const later = database.insertCustomCategory('Pets');
  expect(workers[1].postMessage).toHaveBeenCalledWith({ query: 'insertCustomCategory', values: ['Pets'] });
  workers[1].onmessage?.(new MessageEvent('message', { data: 7 }));
  expect(await later).toBe(7);

  vi.mocked(workers[1].postMessage).mockImplementationOnce(() => {
    throw new Error('cannot be sent');
  });
  // Messages carry no id, so answers go by order. A query that was never sent must not stay in
  // line, or it would take the 8 meant for `next`.
  await expect(database.insertCustomCategory(Symbol() as never)).rejects.toThrow('cannot be sent');
  const next = database.insertCustomCategory('Toys');
  workers[1].onmessage?.(new MessageEvent('message', { data: 8 }));
  expect(await next).toBe(8);
  expect(workers).toHaveLength(2);
  expect(workers[0].terminate).toHaveBeenCalled();
});

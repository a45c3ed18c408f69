import { beforeEach, expect, test, vi } from 'vitest';

const page = { reload: vi.fn() };
const stop = vi.fn();
const load = vi.fn(() => Promise.reject(new Error('did not come once')));
beforeEach(() => {
  vi.clearAllMocks();
  vi.resetModules();
  vi.stubGlobal('document', { querySelectorAll: () => [] });
  vi.stubGlobal('location', page);
  vi.stubGlobal('stop', stop);
  vi.stubGlobal('fetch', async () => ({ ok: true }));
});

/** What a page does that was opened in this way. */
async function open(type: NavigationTimingType) {
  vi.spyOn(performance, 'getEntriesByType').mockReturnValue([{ type } as PerformanceNavigationTiming]);
  return (await import('../../src/platform/load_part')).loadPart;
}

test('the page is not loaded anew once nobody waits any more', async () => {
  const loadPart = await open('navigate');
  await expect(loadPart(load, () => false)).rejects.toThrow('did not come once');
  expect(page.reload).not.toHaveBeenCalled();

  let isWaitedFor = true;
  const part = loadPart(load, () => isWaitedFor);
  await expect.poll(() => page.reload).toHaveBeenCalledOnce();
  expect(stop).not.toHaveBeenCalled();
  isWaitedFor = false; // before the new page is there
  await expect(part).rejects.toThrow('did not come once');
  expect(stop).toHaveBeenCalledOnce();
});

test('a page that was loaded anew first tells what still fails, then whoever tries again is let', async () => {
  const loadPart = await open('reload');
  await expect(loadPart(load, () => true)).rejects.toThrow('did not come once');
  expect(page.reload).not.toHaveBeenCalled();
  let isWaitedFor = true;
  const part = loadPart(load, () => isWaitedFor);
  await expect.poll(() => page.reload).toHaveBeenCalledOnce();
  isWaitedFor = false;
  await expect(part).rejects.toThrow('did not come once');
});

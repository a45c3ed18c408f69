/**
 * Loads a part of the app that somebody waits for. Some browsers never ask again for a script that once did not come:
 * when the server answers and the script fails all the same, the page is loaded anew, once.
 */
export async function loadPart<T>(load: () => Promise<T>): Promise<T> {
  try {
    return await load();
  } catch (failure) {
    if (!(await serverAnswers())) throw failure;
    return load().catch((failure) => {
      if (wasReloaded()) throw failure;
      location.reload();
      return new Promise(() => {});
    });
  }
}

/** Asks for the one file that is never kept on the phone. */
const serverAnswers = () =>
  fetch('sw.js', { method: 'HEAD', cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  );

const wasReloaded = () =>
  performance.getEntriesByType('navigation').some((entry) => (entry as PerformanceNavigationTiming).type === 'reload');

/**
 * Loads a part of the app that somebody waits for. Some browsers never ask again for a script that once did not come:
 * when the server answers and the script fails all the same, the page is loaded anew, unless that has just been done.
 */
export async function loadPart<T>(load: () => Promise<T>): Promise<T> {
  try {
    return await load();
  } catch (failure) {
    if (!(await serverAnswers())) throw failure;
    return load().catch((failure) => {
      if (wasJustReloaded()) throw failure;
      reloadPage();
      return new Promise(() => {});
    });
  }
}

/** Safari takes a script that once did not come for missing also after that, until it is fetched by other means. */
export async function reloadPage() {
  const scripts = document.querySelectorAll<HTMLLinkElement>('link[rel="modulepreload"]');
  const signal = AbortSignal.timeout(5000);
  await Promise.allSettled(Array.from(scripts, ({ href }) => fetch(href, { cache: 'reload', signal })));
  location.reload();
}

/** Asks for the one file that is never kept on the phone. */
const serverAnswers = () =>
  fetch('sw.js', { method: 'HEAD', cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  );

const wasJustReloaded = () =>
  performance.now() < 10_000 &&
  performance.getEntriesByType('navigation').some((entry) => (entry as PerformanceNavigationTiming).type === 'reload');

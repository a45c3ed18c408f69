/**
 * Whether a part that does not come may have the page loaded anew. Not if that has just happened: else a part that never
 * comes would have it loaded anew for ever. Then the failure is told first, and only another try does it once more.
 */
let mayReload = performance
  .getEntriesByType('navigation')
  .some((start) => (start as PerformanceNavigationTiming).type !== 'reload');

/**
 * Loads a part of the app. Some browsers never ask again for a script that once did not come: when the server answers
 * and the script fails all the same, the page is loaded anew, but only for somebody who still waits for the part.
 */
export async function loadPart<T>(load: () => Promise<T>, isWaitedFor: () => boolean): Promise<T> {
  try {
    return await load();
  } catch (failure) {
    if (!(await serverAnswers())) throw failure;
  }
  try {
    return await load();
  } catch (failure) {
    if (mayReload) await reloadWhile(isWaitedFor);
    else mayReload = isWaitedFor();
    throw failure;
  }
}

export async function reloadPage() {
  await fetchScripts();
  location.reload();
}

/** Loads the page anew. Until the new one comes this one stays in use: the reload is called off once nobody waits. */
async function reloadWhile(isWaitedFor: () => boolean) {
  if (isWaitedFor()) await fetchScripts();
  if (!isWaitedFor()) return;
  location.reload();
  while (isWaitedFor()) await new Promise((resolve) => setTimeout(resolve, 100));
  stop();
}

/** Safari takes a script that once did not come for missing also after a reload, until it is fetched by other means. */
function fetchScripts() {
  const scripts = document.querySelectorAll<HTMLLinkElement>('link[rel="modulepreload"]');
  const signal = AbortSignal.timeout(5000);
  return Promise.allSettled(Array.from(scripts, ({ href }) => fetch(href, { cache: 'reload', signal })));
}

/** Asks for the one file that is never kept on the phone. */
const serverAnswers = () =>
  fetch('sw.js', { method: 'HEAD', cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  );

// A new version is fetched in the background and waits. It takes over when the app is opened the next time,
// and only if no other tab runs: a round in play is never interrupted.

const tabs = 'running app';

/** Starts the app in its newest version; completes when this page may go on. */
export async function takeUpdate(): Promise<void> {
  // a browser that keeps nothing refuses both
  const registration = await navigator.serviceWorker?.getRegistration().catch(() => undefined);
  const { held = [] } = registration?.waiting ? await navigator.locks.query() : {};
  navigator.locks?.request(tabs, { mode: 'shared' }, () => new Promise(() => {})).catch(() => {});
  if (!registration?.waiting || held.some(({ name }) => name === tabs)) return;
  const taken = new Promise((resolve) => {
    navigator.serviceWorker.addEventListener('controllerchange', resolve, { once: true });
  });
  registration.waiting.postMessage({ type: 'SKIP_WAITING' });
  await taken;
  location.reload();
  await new Promise(() => {});
}

/** Keeps the app for use without a network, and looks for a new version. */
export async function register(): Promise<void> {
  if (import.meta.env.PROD) await navigator.serviceWorker?.register('sw.js');
}

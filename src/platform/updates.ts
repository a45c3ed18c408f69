// A new version is fetched in the background and waits. It takes over when the app is opened the next time,
// and only if no other tab runs: a round in play is never interrupted.

const tabs = 'running app';

/** What the service worker is told: to take over, or to keep everything, this language first. */
export type Message = { readonly takeOver?: true; readonly language?: string };

/** Starts the app in its newest version; completes when this page may go on. */
export async function takeUpdate(): Promise<void> {
  // a browser that keeps nothing refuses both
  const registration = await navigator.serviceWorker?.getRegistration().catch(() => undefined);
  if (registration?.waiting) {
    const signal = AbortSignal.timeout(500); // the page that this one replaces may still be leaving
    await navigator.locks.request(tabs, { signal }, () => restart(registration)).catch(() => {});
  }
  navigator.locks?.request(tabs, { mode: 'shared' }, () => new Promise(() => {})).catch(() => {});
}

async function restart({ active, waiting }: ServiceWorkerRegistration) {
  if (!waiting) return;
  const taken = new Promise((resolve) => {
    navigator.serviceWorker.addEventListener('controllerchange', resolve, { once: true });
  });
  for (const worker of [active, waiting]) tell(worker, { takeOver: true });
  await taken;
  location.reload();
  await new Promise(() => {});
}

const tell = (worker: ServiceWorker | null, message: Message) => worker?.postMessage(message);

/** Keeps the whole game for use without a network, this language first, and looks for new versions. */
export async function keepGame(language: string): Promise<void> {
  if (!import.meta.env.PROD || !navigator.serviceWorker) return;
  const registration = await navigator.serviceWorker.register('sw.js');
  tell(registration.active ?? registration.installing, { language });
  // An app on the home screen is seldom closed, only left and returned to.
  document.addEventListener('visibilitychange', () => document.hidden || registration.update().catch(() => {}));
}

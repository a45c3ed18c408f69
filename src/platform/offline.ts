/** What the service worker is told once the app runs: its main script and the language in use. */
export interface Opened {
  readonly app: string;
  readonly language: string;
}

/** Keeps the whole game for use without a network, this language first, and looks for new versions. */
export async function keepGame(language: string): Promise<void> {
  if (!import.meta.env.PROD || !navigator.serviceWorker) return;
  const registration = await navigator.serviceWorker.register('sw.js');
  // An app on the home screen is seldom closed, only left and returned to.
  document.addEventListener('visibilitychange', () => {
    if (!document.hidden) registration.update().catch(() => {});
  });
  const { active, waiting } = await navigator.serviceWorker.ready;
  const opened: Opened = { app: import.meta.url, language };
  // A new version that waits has all its files, and takes over once the old one rests: nobody needs to be told.
  if (!waiting) active?.postMessage(opened);
}

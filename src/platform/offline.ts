// The service worker keeps the app itself. What it does not need at once (the texts of the other languages, the
// pictures) follows here, so that the whole game is there without a network after the first visit.

/** Fetches what is missing, the language in use first, and drops what an earlier version left. */
export async function keepContent(language: string): Promise<void> {
  const files: string[] = await (await fetch('content.json')).json();
  const wanted = files.map((file) => new URL(file, document.baseURI).href);
  const cache = await caches.open('content');
  const present = new Set((await cache.keys()).map(({ url }) => url));

  const missing = wanted.filter((url) => !present.has(url));
  const rank = (url: string) => (url.includes(`/texts/${language}-`) ? 0 : url.endsWith('.svg') ? 1 : 2);
  missing.sort((a, b) => rank(a) - rank(b));
  const fetchNext = async () => {
    for (let url = missing.shift(); url; url = missing.shift()) await cache.add(url);
  };
  await Promise.all(Array.from({ length: 6 }, fetchNext));

  const current = new Set(wanted);
  await Promise.all([...present].filter((url) => !current.has(url)).map((url) => cache.delete(url)));
}

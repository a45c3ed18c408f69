// Keeps the whole game on the phone, so that it needs no network after the first visit. Built apart, as sw.js.
// A new version is fetched in the background and shows when the app is opened the next time. Whoever plays meanwhile
// goes on with the old one, whose files stay for as long. The two share one cache, and either may be told things.
import { resolveLocale } from '../l10n/supported_locales';
import { markOf } from './file_mark';
import type { Opened } from './offline';

interface WorkerEvent {
  readonly data: Opened;
  readonly request: Request;
  respondWith(response: Promise<Response>): void;
  waitUntil(end: Promise<void>): void;
}

declare const self: {
  readonly registration: ServiceWorkerRegistration;
  readonly clients: { claim(): Promise<void>; matchAll(options: object): Promise<unknown[]> };
  skipWaiting(): void;
  addEventListener(type: string, act: (event: WorkerEvent) => void): void;
};

/** Every file of this version with a mark of its content; the build puts them in. */
declare const __FILES__: Record<string, string>;

/** The address of each file, and the key that it is kept under: the files of two versions lie side by side. */
const keys = new Map(
  Object.entries(__FILES__).map(([file, mark]) => {
    const { href } = new URL(file, location.href);
    return [addressOf(href), `${href}?${mark}`];
  }),
);

function addressOf(url: string): string {
  const { origin, pathname } = new URL(url);
  return origin + pathname.replace(/\/index\.html$/, '/');
}

const all = [...keys.keys()];
const isContent = (address: string) => /\/(texts|assets)\//.test(address);
const isIn = (language: string, address: string) => address.includes(`/texts/${language}-`);
const openCache = () => caches.open(self.registration.scope);

/**
 * Whether the server has sent the file of this version. It may have sent its start page in place of a missing file, a
 * file of the last version, or half of one that is still being copied. What a server may do: add something to a page,
 * which therefore holds its mark itself, change the ends of lines, compress pictures anew.
 */
async function bears(mark: string, response: Response): Promise<boolean> {
  const type = response.headers.get('content-type') ?? '';
  if (!response.ok) return false;
  if (type.includes('html')) return (await response.text()).includes(mark);
  if (/^image\/(?!svg)/.test(type)) return true;
  return mark === (await markOf(new Uint8Array(await response.arrayBuffer())));
}

/** Fetches what is missing, several files at a time, in this order. */
async function keep(addresses: string[]) {
  const cache = await openCache();
  const present = new Set((await cache.keys()).map(({ url }) => url));
  const missing = addresses.filter((address) => !present.has(keys.get(address)!));
  const fetchNext = async () => {
    for (let address = missing.shift(); address; address = missing.shift()) {
      const response = await fetch(address, { cache: 'no-cache' });
      const key = keys.get(address)!;
      const [, mark] = key.split('?');
      if (!(await bears(mark, response.clone()))) throw new Error(`${address} is not of this version`);
      await cache.put(key, response);
    }
  };
  await Promise.all(Array.from({ length: 6 }, fetchNext));
}

/** First the app and the language in use, then the pictures, then the other languages. */
function keepAll(language: string) {
  const isFirst = (address: string) => !isContent(address) || isIn(language, address);
  const isPicture = (address: string) => address.includes('/assets/');
  const rank = (address: string) => (isFirst(address) ? 0 : isPicture(address) ? 1 : 2);
  return keep(all.toSorted((a, b) => rank(a) - rank(b)));
}

/** All files of this version, as one text that no other version has. */
const version = [...keys.values()].join();

/**
 * The cache holds a note here of the version that began to come last. Only that version may drop files that are not its
 * own: an older one would take the new files for old ones.
 */
const newest = `${self.registration.scope}newest`;

/** No version begins to come while another one drops files. */
const takeTurns = (act: () => Promise<void>) => navigator.locks.request(newest, act);

async function becomeNewest() {
  const cache = await openCache();
  await cache.put(newest, new Response(version));
}

/** The files of older versions go, unless a newer version is coming or another page is open that may ask for them. */
async function dropOldFiles() {
  const cache = await openCache();
  const last = await cache.match(newest);
  if ((await last?.text()) !== version) return;
  if ((await self.clients.matchAll({ includeUncontrolled: true })).length > 1) return;
  const current = new Set([newest, ...keys.values()]);
  for (const file of await cache.keys()) if (!current.has(file.url)) await cache.delete(file);
}

async function find(request: Request) {
  const address = addressOf(request.url);
  const key = keys.get(address);
  const cache = await openCache();
  return key ? cache.match(key) : cache.match(address, { ignoreSearch: true }); // of an old version
}

self.addEventListener('install', (event) => {
  // The first version is ready once the app can start, the rest follows.
  // Another one brings everything along: its first start may be one without a network.
  const language = resolveLocale(navigator.languages);
  const first = all.filter((address) => !isContent(address) || isIn(language, address));
  event.waitUntil(takeTurns(becomeNewest).then(() => keep(self.registration.active ? all : first)));
  self.skipWaiting();
});

self.addEventListener('activate', (event) => event.waitUntil(self.clients.claim()));

self.addEventListener('message', (event) => {
  const { app, language } = event.data;
  event.waitUntil(keepAll(language));
  if (keys.has(app)) event.waitUntil(takeTurns(dropOldFiles));
});

self.addEventListener('fetch', (event) => {
  const { request } = event;
  const kept = find(request).catch(() => undefined); // storage that has failed stops nobody who is online
  event.respondWith(kept.then((file) => file ?? fetch(request)));
});

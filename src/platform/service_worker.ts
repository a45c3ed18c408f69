// Keeps the whole game on the phone, so that it needs no network after the first visit. Built apart, as sw.js.
import type { Message } from './updates';

interface WorkerEvent {
  readonly data: Message;
  readonly request: Request;
  respondWith(response: Promise<Response>): void;
  waitUntil(end: Promise<void>): void;
}

declare const self: {
  readonly registration: ServiceWorkerRegistration;
  readonly clients: { claim(): Promise<void> };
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

const openCache = () => caches.open(self.registration.scope);

/** Fetches what is missing, several files at a time, in this order. */
async function keep(addresses: string[], signal?: AbortSignal) {
  const cache = await openCache();
  const present = new Set((await cache.keys()).map(({ url }) => url));
  const missing = addresses.filter((address) => !present.has(keys.get(address)!));
  const fetchNext = async () => {
    for (let address = missing.shift(); address; address = missing.shift()) {
      const response = await fetch(address, { cache: 'no-cache', signal });
      if (!response.ok) throw new Error(`${address}: ${response.status}`);
      await cache.put(keys.get(address)!, response);
    }
  };
  await Promise.all(Array.from({ length: 6 }, fetchNext));
}

const all = [...keys.keys()];
const isContent = (address: string) => /\/(texts|assets)\//.test(address);

// The first version is ready once the app itself is here, its content follows. A new version brings everything
// along before it takes over: its first start may be one without a network.
self.addEventListener('install', (event) => {
  const isUpdate = self.registration.active;
  event.waitUntil(keep(isUpdate ? all : all.filter((address) => !isContent(address))));
});

let keeping = new AbortController();

self.addEventListener('message', (event) => {
  const { language, takeOver } = event.data;
  keeping.abort(); // a new version can only take over from one that has nothing left to do
  if (takeOver) return void self.skipWaiting();
  keeping = new AbortController();
  const rank = (address: string) =>
    address.includes(`/texts/${language}-`) ? 0 : address.includes('/assets/') ? 1 : 2;
  const content = all.filter(isContent).sort((a, b) => rank(a) - rank(b));
  event.waitUntil(keep(content, keeping.signal));
});

self.addEventListener('activate', (event) => event.waitUntil(dropOldFiles().then(() => self.clients.claim())));

async function dropOldFiles() {
  const cache = await openCache();
  const current = new Set(keys.values());
  for (const file of await cache.keys()) if (!current.has(file.url)) await cache.delete(file);
}

self.addEventListener('fetch', (event) => {
  const key = keys.get(addressOf(event.request.url));
  if (key) event.respondWith(caches.match(key).then((kept) => kept ?? fetch(event.request)));
});

// The game may be open twice: whoever installs it keeps the tab that it was installed from. What one page stores, the
// other reads before it stores something itself, and shows as soon as somebody looks at it.
import { note, readStored, remove, store } from './settings_store';

/** A stored text that every page may change. */
export class SharedText {
  /** As this page has read or stored it last; nothing while the browser has not let it be read. */
  private known: string | undefined;

  constructor(private readonly key: string) {}

  get isRead(): boolean {
    return this.known !== undefined;
  }

  /** The text, "" for none, if it is another than this page knows. */
  readNew(): string | undefined {
    try {
      const text = readStored(this.key) ?? '';
      if (text === this.known) return undefined;
      this.known = text;
      return text;
    } catch {
      return undefined;
    }
  }

  /** Of "" nothing is kept. */
  store(text: string): void {
    if (text === '' ? remove(this.key) : store(this.key, text)) this.known = text;
  }
}

const databaseKey = 'database_changed';

/** Called after every change of what the user has made. */
export const tellOfDatabase = (): void => note(databaseKey, Math.random());

interface Actions {
  onSettings(): void;
  onDatabase(): void;
}

/** Acts on what other pages have stored: at once, or when this page is looked at again. */
export function followOtherPages({ onSettings, onDatabase }: Actions): void {
  const waiting = new Set<() => void>();
  const look = () => {
    if (document.hidden) return;
    for (const act of waiting) act();
    waiting.clear();
  };
  addEventListener('storage', ({ key }) => {
    waiting.add(key === databaseKey ? onDatabase : onSettings);
    look();
  });
  addEventListener('visibilitychange', look);
}

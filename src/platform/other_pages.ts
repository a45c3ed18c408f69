// The game may be open twice: whoever installs it keeps the tab that it was installed from. What one page stores, the
// other reads before it stores something itself, and shows as soon as somebody looks at it.
import { note, readStored, remove, store } from './settings_store';

/** A stored text that every page may change. */
export class SharedText {
  /** As this page has read or stored it last; undefined while the browser has not let it be read. */
  private known: string | undefined;

  constructor(private readonly key: string) {}

  /** Whether the browser has let it be read. */
  get isRead(): boolean {
    return this.known !== undefined;
  }

  /** Whether another text can be read than the one that this page knows. */
  get isNew(): boolean {
    const text = this.look();
    return text !== undefined && text !== this.known;
  }

  /** Answers "" for none, and undefined while the browser refuses. */
  read(): string | undefined {
    const text = this.look();
    this.known = text ?? this.known;
    return text;
  }

  /** "" removes it. Answers whether the browser took it. */
  store(text: string): boolean {
    const isTaken = text === '' ? remove(this.key) : store(this.key, text);
    if (isTaken) this.known = text;
    return isTaken;
  }

  private look(): string | undefined {
    try {
      return readStored(this.key) ?? '';
    } catch {
      return undefined;
    }
  }
}

/** Has the other pages act on a change that is not in the settings store. */
export const tellOtherPages = (key: string): void => note(key, Math.random());

/** Acts on each key under which another page has stored something: at once, or when this page is looked at again. */
export function followOtherPages(act: (key: string) => void): void {
  const waiting = new Set<string>();
  const look = () => {
    if (document.hidden) return;
    for (const key of waiting) act(key);
    waiting.clear();
  };
  addEventListener('storage', ({ key }) => {
    waiting.add(key ?? '');
    look();
  });
  addEventListener('visibilitychange', look);
}

// Small values that outlive the app, kept by the browser as text. A browser may refuse to keep anything:
// what cannot be read counts as not stored, what cannot be written is reported once, and the game goes on.

type Value = string | number | boolean;

let reportFailure = (_failure: unknown) => {};
let reported = false;

/** Who shows the first failed write of this run. */
export function onUnsaved(report: (failure: unknown) => void): void {
  reportFailure = report;
}

/** Reads a stored text; throws when the browser refuses. */
export function readStored(key: string): string | undefined {
  return localStorage.getItem(key) ?? undefined;
}

export function getText(key: string): string | undefined {
  try {
    return readStored(key);
  } catch {
    return undefined;
  }
}

export const getFlag = (key: string): boolean => getText(key) === 'true';

export const store = (key: string, value: Value) => write(() => localStorage.setItem(key, String(value)));

/** Stores what the user has not asked for and will not miss: nothing is reported. */
export function note(key: string, value: Value): void {
  try {
    localStorage.setItem(key, String(value));
  } catch {}
}

export const remove = (key: string) => write(() => localStorage.removeItem(key));

/** Answers whether the browser took it. */
function write(action: () => void): boolean {
  try {
    action();
    return true;
  } catch (failure) {
    if (!reported) reportFailure(failure);
    reported = true;
    return false;
  }
}

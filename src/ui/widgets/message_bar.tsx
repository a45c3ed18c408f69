import { atom, getDefaultStore, useAtomValue } from 'jotai';
import { useEffect } from 'react';
import type { AppLocalizations } from '../../l10n/app_localizations';
import s from './message_bar.module.css';

interface Message {
  readonly text: string;
  readonly color: string;
  readonly duration: number;
}

const waiting = atom<readonly Message[]>([]); // the first one is on view
const store = getDefaultStore(); // bars belong to the window: they outlive screens and dialogs

/** Shows a bar at the bottom: at once, in place of every other, or after those that already wait. */
export function showMessage(text: string, color: string, duration: number, { queued = false } = {}) {
  store.set(waiting, (messages) => [...(queued ? messages : []), { text, color, duration }]);
}

export const showInfo = (text: string) => showMessage(text, '#1e88e5', 2000);
export const showError = (text: string) => showMessage(text, '#d32f2f', 3000);
/** What went wrong in a dialog or an editor that stays open. */
export const showWarning = (text: string) => showMessage(text, 'var(--warning)', 4000, { queued: true });

/** Tells of a failure that has no words of its own on its screen. */
export const reportFailure = (loc: AppLocalizations, failure?: unknown) => showError(errorText(loc, failure));

/** "Error", and what the failure itself has to say. */
export function errorText(loc: AppLocalizations, failure?: unknown) {
  const text = failure === undefined ? '' : failureText(failure);
  return text ? `${loc.error}: ${text}` : loc.error;
}

export const failureText = (failure: unknown) => (failure instanceof Error ? failure.message : String(failure));

/** Where the bars appear. */
export function MessageHost() {
  const message = useAtomValue(waiting, { store })[0];
  useEffect(() => {
    if (!message) return;
    const timer = setTimeout(() => store.set(waiting, (all) => all.filter((one) => one !== message)), message.duration);
    return () => clearTimeout(timer);
  }, [message]);
  return (
    // An open dialog keeps everything else from screen readers, except what carries `aria-live` itself.
    <div className={s.host} role="status" aria-live="polite">
      {message && (
        <p key={`${message.text}${message.color}`} className={s.bar} style={{ background: message.color }}>
          {message.text}
        </p>
      )}
    </div>
  );
}

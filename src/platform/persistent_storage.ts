let asked = false;

/** Asks the browser, once per run, not to clear the game's data when the phone runs short of room. */
export function keepData(): void {
  if (asked) return;
  asked = true;
  navigator.storage?.persist?.().catch(() => {});
}

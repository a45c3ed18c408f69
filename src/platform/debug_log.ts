/** Writes a line in the development server only: the lines name the fibsters. */
export function debugLog(line: () => string): void {
  if (import.meta.env.DEV && import.meta.env.MODE !== 'test') console.debug(line());
}

export const logFailure = (what: string, failure: unknown): void =>
  debugLog(() => `${what}: ${failure}\n${failure instanceof Error ? failure.stack : ''}`);

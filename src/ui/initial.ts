import { graphemes } from './graphemes';

/** What stands for a name in its badge. */
export const initial = (name: string): string => (graphemes(name.trim())[0] ?? '').toUpperCase();

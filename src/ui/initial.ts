import { graphemes } from './graphemes';

const isVisible = (character: string) => /[^\s\p{Default_Ignorable_Code_Point}]/u.test(character);

/** What stands for a name in its badge: its first character that can be seen. */
export const initial = (name: string): string => (graphemes(name).find(isVisible) ?? '').toUpperCase();

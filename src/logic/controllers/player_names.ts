import type { AppLocalizations } from '../../l10n/app_localizations';

/** What a player is called: without a name of their own, by their number. */
export const localizedPlayerName = (name: string, index: number, localizations: AppLocalizations): string =>
  name.trim() === '' ? localizations.playerDefaultName(index + 1) : name;

/** Tells players of one name apart: a later one gets the next free number. */
export function distinctNames(names: readonly string[]): string[] {
  const taken = new Set(names.map((name) => name.trim()));
  const met = new Set<string>();
  return names.map((name) => {
    const plain = name.trim();
    if (!met.has(plain)) {
      met.add(plain);
      return name;
    }
    let number = 2;
    while (taken.has(`${plain} ${number}`)) number++;
    taken.add(`${plain} ${number}`);
    return `${plain} ${number}`;
  });
}

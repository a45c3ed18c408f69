import type { AppLocalizations } from '../../../l10n/app_localizations';
import type { GameController } from '../../../logic/controllers/game_controller';

/** What the end of the round in play tells: who the fibsters were, and the word. */
export function resultOf(game: GameController, loc: AppLocalizations) {
  const { players, roundConfig, secretWord, secretWordSvgPath } = game.state;
  const names = game.fibsters().map(({ name }) => name);
  if (names.length > 0 && names.length === players.length) return { fibsters: loc.everyone, word: '???' };
  return {
    fibsters: names.length > 0 ? formatFibsterNames(loc.and, names) : loc.noOne,
    word: secretWord.toUpperCase(),
    picture: roundConfig.showFamilyImages ? secretWordSvgPath : undefined,
  };
}

const formatFibsterNames = (and: string, names: readonly string[]) =>
  names.length > 1 ? `${names.slice(0, -1).join(', ')} ${and} ${names.at(-1)}` : names[0];

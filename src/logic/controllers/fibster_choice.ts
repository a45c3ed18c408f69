import type { AppLocalizations } from '../../l10n/app_localizations';
import { debugLog } from '../../platform/debug_log';
import { pick, pickWeighted, shuffled } from '../helpers/random';
import { clamp, type GameConfig } from '../models/game_config';
import type { Player } from '../models/game_state';
import { distinctNames, localizedPlayerName } from './player_names';

/** How often each name has been a fibster. Players of one name share an entry. */
export type FibsterHistory = Map<string, number>;

type Candidate = { readonly name: string; readonly historyName: string };

/** How likely a fibster in front is moved, for 3, 4, … and for 8 or more players. */
const chancesToMove = [0.15, 0.31, 0.37, 0.45, 0.55, 0.6];

/** Puts the players into round order and makes some of them fibsters. */
export function generatePlayers(
  config: GameConfig,
  localizations: AppLocalizations,
  history: FibsterHistory,
): Player[] {
  const historyNames = config.playerNames.map((name, i) => localizedPlayerName(name, i, localizations));
  const candidates = distinctNames(historyNames).map((name, i) => ({ name, historyName: historyNames[i] }));
  const order = shuffled(candidates);
  const fibsters = chooseFibsters(order, config.fibsterCount, history);
  const players = order.map((candidate) => ({
    name: candidate.name,
    isFibster: fibsters.includes(candidate),
    hasSeenWord: false,
  }));
  moveFibsterFromFront(players, config.preventFibsterGoingFirst);
  return players;
}

/** Rather chooses those who seldom were a fibster, and notes the choice in the history. */
function chooseFibsters(order: readonly Candidate[], fibsterCount: number, history: FibsterHistory): Candidate[] {
  for (const { historyName } of order) history.set(historyName, history.get(historyName) ?? 0);
  const timesBefore = new Map(history);
  const weightOf = ({ historyName }: Candidate) => 1 / ((timesBefore.get(historyName) ?? 0) + 1);
  debugLog(() => describe(order, weightOf));

  const chosen = new Set<Candidate>();
  while (chosen.size < Math.min(fibsterCount, order.length)) {
    const available = order.filter((candidate) => !chosen.has(candidate));
    chosen.add(pickWeighted(available, weightOf));
  }
  debugLog(() => `Selected Fibsters: ${[...chosen].map(({ name }) => name).join(', ')}`);

  for (const { historyName } of chosen) history.set(historyName, (history.get(historyName) ?? 0) + 1);
  const least = Math.min(...history.values());
  if (history.size === order.length) for (const [name, times] of history) history.set(name, times - least);
  return [...chosen];
}

function moveFibsterFromFront(players: Player[], isNeverFirst: boolean): void {
  const others = players.flatMap((player, i) => (player.isFibster ? [] : [i]));
  if (!players[0].isFibster || others.length === 0) return;
  const chance = isNeverFirst ? 1 : chancesToMove[clamp(players.length - 3, 0, 5)];
  const isMoved = Math.random() < chance;
  debugLog(() => `  Fibster at position 0 (${chance * 100}% prob): ${isMoved ? 'swapping' : 'keeping'}`);
  if (!isMoved) return;
  const i = pick(others);
  [players[0], players[i]] = [players[i], players[0]];
}

function describe(order: readonly Candidate[], weightOf: (candidate: Candidate) => number): string {
  const total = order.reduce((sum, candidate) => sum + weightOf(candidate), 0);
  const lines = order.map((candidate) => {
    const weight = weightOf(candidate);
    const share = ((weight / total) * 100).toFixed(1);
    return `  ${candidate.name}: history=${1 / weight - 1}, weight=${weight.toFixed(3)}, probability=${share}%`;
  });
  return ['=== Fibster Selection Debug ===', 'Fibster History & Weights:', ...lines, '='.repeat(30)].join('\n');
}

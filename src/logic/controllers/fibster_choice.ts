import type { AppLocalizations } from '../../l10n/app_localizations';
import { debugLog } from '../../platform/debug_log';
import { clamp } from '../helpers/clamp';
import { itemAt, pick, shuffled, sumOf } from '../helpers/random';
import type { GameConfig } from '../models/game_config';
import type { Player } from '../models/game_state';
import { describeDraw, describeWeights } from './fibster_choice_log';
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
  const timesOf = ({ historyName }: Candidate) => history.get(historyName) ?? 0;
  const weightOf = (candidate: Candidate) => 1 / (timesOf(candidate) + 1);
  debugLog(() => describeWeights(order, timesOf, weightOf));

  const chosen: Candidate[] = [];
  while (chosen.length < Math.min(fibsterCount, order.length)) {
    const available = order.filter((candidate) => !chosen.includes(candidate));
    const value = Math.random() * sumOf(available, weightOf);
    const fibster = itemAt(value, available, weightOf);
    chosen.push(fibster);
    debugLog(() => describeDraw(chosen.length, value, available, weightOf, fibster));
  }
  noteChoice(chosen, order.length, history);
  debugLog(() => `Selected Fibsters: ${chosen.map(({ name }) => name).join(', ')}`);
  return chosen;
}

/** Notes who is a fibster now. As often as everybody has been one, it is taken off for all. */
function noteChoice(chosen: readonly Candidate[], playerCount: number, history: FibsterHistory): void {
  for (const { historyName } of chosen) history.set(historyName, (history.get(historyName) ?? 0) + 1);
  const least = Math.min(...history.values());
  if (history.size !== playerCount || least === 0) return;
  debugLog(() => `  Everyone has been fibster at least ${least} times, reducing all by ${least}`);
  for (const [name, times] of history) history.set(name, times - least);
}

function moveFibsterFromFront(players: Player[], isNeverFirst: boolean): void {
  if (!players[0].isFibster) return;
  const chance = chancesToMove[clamp(players.length - 3, 0, 5)];
  const isMoved = isNeverFirst || Math.random() < chance;
  debugLog(() =>
    isNeverFirst
      ? '  preventFibsterGoingFirst enabled: will swap fibster from position 0'
      : `  Default behavior (${players.length} players, ${(chance * 100).toFixed(0)}% prob): ${isMoved ? 'swapping' : 'keeping'} fibster at position 0`,
  );
  if (!isMoved) return;
  const others = players.flatMap((player, i) => (player.isFibster ? [] : [i]));
  if (others.length === 0) {
    debugLog(() => '  WARNING: All players are fibsters, cannot swap position 0');
    return;
  }
  const i = pick(others);
  debugLog(() => `  Swapping position 0 (${players[0].name}) with position ${i} (${players[i].name})`);
  [players[0], players[i]] = [players[i], players[0]];
  debugLog(() => `  After swap: Position 0 is now ${players[0].name} (non-fibster)`);
}

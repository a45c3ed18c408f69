import type { GameConfig } from './game_config';

/** A player of a round. No two of them have the same name. */
export type Player = {
  readonly name: string;
  readonly isFibster: boolean;
  /** Whether the player has opened their card. */
  readonly hasSeenWord: boolean;
};

export type PlayerAnswer = {
  readonly playerName: string;
  readonly answer: string;
  readonly isFromFibster: boolean;
  readonly questionReceived: string;
};

/** The set-up and the round in play. */
export type GameState = {
  /** For the next round; it may change at any time, also by another page of the game. */
  readonly config: GameConfig;
  /** What the round in play was drawn with: its screens go by this one. */
  readonly roundConfig: GameConfig;
  /** In round order. */
  readonly players: readonly Player[];
  readonly allRolesRevealed: boolean;
  readonly gameInProgress: boolean;
  readonly finalCategory: string | undefined;
  /** What the user called it when the round began; none for a built-in one. */
  readonly finalCategoryName: string | undefined;
  /** Empty in the question game. */
  readonly secretWord: string;
  /** Empty when the fibsters get no hint. */
  readonly hintWord: string;
  readonly secretWordSvgPath: string | undefined;
  readonly currentQuestion: string | undefined;
  /** The questions of the fibsters. */
  readonly fakeQuestions: readonly string[];
  /** The question of each player, by the player's name. */
  readonly playerQuestions: ReadonlyMap<string, string>;
  /** The answer given last comes last. */
  readonly playerAnswers: readonly PlayerAnswer[];
  readonly allAnswersSubmitted: boolean;
};

/** No round in play. */
export const idleState = (config: GameConfig): GameState => ({
  config,
  roundConfig: config,
  players: [],
  allRolesRevealed: false,
  gameInProgress: false,
  finalCategory: undefined,
  finalCategoryName: undefined,
  secretWord: '',
  hintWord: '',
  secretWordSvgPath: undefined,
  currentQuestion: undefined,
  fakeQuestions: [],
  playerQuestions: new Map(),
  playerAnswers: [],
  allAnswersSubmitted: false,
});

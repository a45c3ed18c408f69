import { atom } from 'jotai/vanilla';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { debugLog } from '../../platform/debug_log';
import { containerProvider, stateOf } from '../container';
import { idleState, type Player } from '../models/game_state';
import type { StartedGame } from '../services/database_service';
import { markGameAsFinished, shouldShowReviewPromptProvider } from '../services/review_prompt_service';
import { generatePlayers } from './fibster_choice';
import { calculateRandomFibsterCount } from './fibster_count';
import { GameSetupController } from './game_setup_controller';
import { localeProvider } from './language_controller';
import { buildQuestionRound } from './question_round';
import { buildWordRound } from './word_round';

/** The game: its set-up, and the round in play, which lives in memory only. */
export class GameController extends GameSetupController {
  private readonly usedWordKeys = new Set<string>();
  private readonly usedQuestionGroupKeys = new Set<string>();
  /** The row of the round in the log; none when it could not be written. */
  private sessionId: Promise<number | undefined> = Promise.resolve(undefined);
  /** The word of a round that "Play Again" built, until somebody opens a card. */
  private unseenWordKey: string | undefined;
  /** Counts the rounds that were begun: only the latest comes into play. */
  private builds = 0;

  /** Draws a round and puts it in the place of the one before. */
  async startGame(localizations: AppLocalizations): Promise<void> {
    await this.buildRound(localizations);
  }

  /** Draws the next round right away. */
  async restartGame(localizations: AppLocalizations): Promise<void> {
    this.resetGame();
    this.unseenWordKey = await this.buildRound(localizations);
    this.container.set(shouldShowReviewPromptProvider);
  }

  resetGame(): void {
    this.state = idleState(this.state.config);
  }

  revealWord({ name }: Player): void {
    if (!this.state.gameInProgress) return;
    this.unseenWordKey = undefined;
    const players = this.state.players.map((player) =>
      player.name === name ? { ...player, hasSeenWord: true } : player,
    );
    this.state = { ...this.state, players, allRolesRevealed: players.every((player) => player.hasSeenWord) };
  }

  markPlayerAsSeenQuestion(player: Player): void {
    this.revealWord(player);
  }

  getQuestionForPlayer({ name }: Player): string {
    return this.state.playerQuestions.get(name) ?? '';
  }

  /** An answer given before is replaced. */
  submitAnswer(playerName: string, answer: string): void {
    const { gameInProgress, players, playerQuestions } = this.state;
    const questionReceived = playerQuestions.get(playerName);
    if (!gameInProgress || questionReceived === undefined) return;
    const isFromFibster = this.fibsters().some(({ name }) => name === playerName);
    const others = this.state.playerAnswers.filter((given) => given.playerName !== playerName);
    const playerAnswers = [...others, { playerName, answer, isFromFibster, questionReceived }];
    this.state = { ...this.state, playerAnswers, allAnswersSubmitted: playerAnswers.length === players.length };
  }

  fibsters(): Player[] {
    return this.state.players.filter((player) => player.isFibster);
  }

  /** The result can be shown whatever becomes of the log. */
  async endGame(): Promise<void> {
    this.state = { ...this.state, gameInProgress: false };
    try {
      const id = await this.sessionId;
      if (id === undefined) return;
      await this.database.finishGame(id);
      markGameAsFinished();
    } catch (failure) {
      debugLog(() => `Failed to finish the round in the log: ${failure}`);
    }
  }

  /** Answers the key of the word or question. */
  private async buildRound(localizations: AppLocalizations): Promise<string | undefined> {
    const build = ++this.builds;
    await localizations.loadContent();
    const setup = this.catchUp();
    if (setup.playerNames.length === 0) return undefined;
    const isRandom = setup.randomPreset !== 'off';
    const config = isRandom ? { ...setup, fibsterCount: calculateRandomFibsterCount(setup) } : setup;
    const players = generatePlayers(config, localizations, this.fibsterHistory);
    if (this.unseenWordKey) this.usedWordKeys.delete(this.unseenWordKey);
    this.unseenWordKey = undefined;

    const { state, categoryKeys, secretKey } =
      config.gameMode === 'questions'
        ? await buildQuestionRound(this.container, config, players, localizations, this.usedQuestionGroupKeys)
        : await buildWordRound(this.container, config, localizations, this.usedWordKeys);
    if (build !== this.builds) return undefined; // one begun later may be in play already
    const latest = this.catchUp();
    if (latest.gameMode !== config.gameMode) return this.buildRound(localizations); // this one is of the other game
    // What was changed in the meantime stays, such as a number chosen in place of the draw.
    const next = latest === setup ? config : latest;
    this.state = { ...idleState(next), roundConfig: config, ...state, players, gameInProgress: true };
    this.save();
    this.sessionId = this.logRound({
      categoryKeys,
      finalCategoryKey: state.finalCategory,
      fibsterCount: config.fibsterCount,
      languageCode: this.container.get(localeProvider) ?? 'en',
      playerNames: players.map(({ name }) => name),
      secretWordKey: secretKey,
      showCategoryHint: config.showCategoryHint,
    });
    return secretKey;
  }

  private async logRound(round: StartedGame): Promise<number | undefined> {
    try {
      return await this.database.startGame(round);
    } catch (failure) {
      debugLog(() => `Failed to log the round: ${failure}`);
      return undefined;
    }
  }
}

export const gameControllerProvider = atom((get) => new GameController(get(containerProvider)));

export const gameStateProvider = stateOf(gameControllerProvider);

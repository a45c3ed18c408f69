import { beforeEach, expect, test, vi } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import { categories as questionCategories } from '../../src/logic/config/question_categories_v2';
import { categories as wordCategories } from '../../src/logic/config/word_categories';
import type { Container } from '../../src/logic/container';
import { type GameController, gameControllerProvider } from '../../src/logic/controllers/game_controller';
import { languageProvider } from '../../src/logic/controllers/language_controller';
import { dbProvider } from '../../src/logic/database/providers';
import { customCategoryServiceProvider } from '../../src/logic/services/custom_category_service';
import { customQuestionServiceProvider } from '../../src/logic/services/custom_question_service';
import { databaseServiceProvider } from '../../src/logic/services/database_service';
import { createTestContainer } from '../support/test_container';

const en = await lookupAppLocalizations('en');

let container: Container;
let game: GameController;
beforeEach(() => {
  container = createTestContainer();
  game = container.get(gameControllerProvider);
});

const logged = () => vi.spyOn(container.get(dbProvider), 'insertGameSession');
const finishedRounds = () => container.get(databaseServiceProvider).getSessionCount();

/** A number of fibsters that no setter would accept is what a draw may give. */
function setUp(players: number, fibsters: number) {
  while (game.state.config.playerNames.length < players) game.addPlayerName();
  game.setFibsterCount(fibsters);
}

const sizes = [3, 100].flatMap((players) => [0, 1, players - 1, players].map((fibsters) => [players, fibsters]));

test.each(sizes)('a word round of %i players with %i fibsters', async (players, fibsters) => {
  const log = logged();
  setUp(players, fibsters);
  game.setShowFibsterHint(true);
  game.addCategory('food');
  await game.startGame(en);
  const { state } = game;
  expect(state).toMatchObject({ gameInProgress: true, allRolesRevealed: false, finalCategory: 'food' });
  expect([state.players.length, game.fibsters().length]).toEqual([players, fibsters]);
  const entry = log.mock.calls[0][0];
  expect(state.secretWord).toBe(en[entry.secretWordKey as 'word_food_0']);
  expect(state.hintWord).toBe(en[`${entry.secretWordKey}_hint` as 'word_food_0_hint']);
  expect(JSON.parse(entry.playerNames)).toEqual(state.players.map(({ name }) => name));

  for (const player of state.players) {
    expect(game.state.allRolesRevealed).toBe(false);
    game.revealWord(player);
  }
  expect(game.state.allRolesRevealed).toBe(true);
  await game.endGame();
  expect(game.state).toMatchObject({ gameInProgress: false, secretWord: state.secretWord });
  expect(await finishedRounds()).toBe(1);
  expect(localStorage.getItem('justFinishedGame')).toBe('true');
});

test.each(sizes)('a question round of %i players with %i fibsters', async (players, fibsters) => {
  setUp(players, fibsters);
  game.setGameMode('questions');
  await game.startGame(en);
  const { currentQuestion, fakeQuestions } = game.state;
  const category = questionCategories.find(({ key }) => key === game.state.finalCategory);
  const pair = category?.groups.map(({ questions }) => questions.map((key) => en[key as 'qg_christmas_g0_q0']));
  expect(pair).toContainEqual(expect.arrayContaining([currentQuestion, ...fakeQuestions]));

  for (const player of game.state.players) {
    const question = game.getQuestionForPlayer(player);
    expect(question === currentQuestion).toBe(!player.isFibster);
    game.markPlayerAsSeenQuestion(player);
    game.submitAnswer(player.name, 'first');
    expect(game.state.allAnswersSubmitted).toBe(game.state.playerAnswers.length === players);
    game.submitAnswer(player.name, `<b>${player.name}`);
    expect(game.state.playerAnswers.at(-1)).toEqual({
      playerName: player.name,
      answer: `<b>${player.name}`,
      isFromFibster: player.isFibster,
      questionReceived: question,
    });
  }
  expect(game.state).toMatchObject({ allRolesRevealed: true, allAnswersSubmitted: true });
  await game.endGame();
  game.submitAnswer(game.state.players[0].name, 'too late');
  expect(game.state.playerAnswers.map(({ answer }) => answer)).not.toContain('too late');
  expect(await finishedRounds()).toBe(1);
  game.resetGame();
  expect(game.state).toMatchObject({ players: [], playerAnswers: [], currentQuestion: undefined });
});

test('a drawn number of fibsters is played, logged and kept', async () => {
  container.get(languageProvider).setLocale('de');
  const log = logged();
  game.setRandomPreset('custom');
  game.setCustomRange(3, 3);
  await game.startGame(en);
  expect(game.fibsters()).toHaveLength(3);
  expect(log.mock.calls[0][0]).toMatchObject({ fibsterCount: 3, languageCode: 'de', showCategoryHint: true });
  expect(createTestContainer(container).get(gameControllerProvider).state.config.fibsterCount).toBe(3);
});

test('no word comes twice before all of its category were played', async () => {
  const service = container.get(customCategoryServiceProvider);
  const pets = await service.createCategory('Pets');
  await service.addWordsToCategory(
    pets,
    ['Rex', 'Tom', 'Kit'].map((word) => ({ word, hint: null })),
  );
  game.setShowFibsterHint(true);
  game.addCategory(`custom_${pets}`);
  const play = async () => {
    await game.startGame(en);
    game.revealWord(game.state.players[0]);
    expect(game.state).toMatchObject({ hintWord: '', finalCategoryName: 'Pets' });
    return game.state.secretWord;
  };
  const all = ['Kit', 'Rex', 'Tom'];
  for (let evening = 0; evening < 5; evening++) {
    expect([await play(), await play(), await play()].sort()).toEqual(all);
    // a round that "Play Again" built costs a word only when somebody has looked at it
    const first = await play();
    await game.restartGame(en);
    expect([first, await play(), await play()].sort()).toEqual(all);
    const before = await play();
    await game.restartGame(en);
    game.revealWord(game.state.players[0]);
    expect([before, game.state.secretWord, await play()].sort()).toEqual(all);
  }
});

test('a group of questions is played once, and never a question without text', async () => {
  const service = container.get(customQuestionServiceProvider);
  const trip = await service.createCategory('Trip');
  const questions = [
    ['Where?', 'When?'],
    ['Who?', 'What?', ' '],
    ['Alone?', ''],
  ];
  for (const texts of questions) {
    const group = await service.createGroup(trip, 'Group');
    for (const text of texts) await service.createQuestion(trip, group, text);
  }
  game.setGameMode('questions');
  game.addCategory(`custom_${trip}`);
  for (let evening = 0; evening < 5; evening++) {
    const played: (string | undefined)[] = [];
    for (const _ of ['first', 'second']) {
      await game.startGame(en);
      expect(game.state.finalCategoryName).toBe('Trip');
      played.push(game.state.currentQuestion, ...game.state.fakeQuestions);
    }
    expect(played.sort()).toEqual(['What?', 'When?', 'Where?', 'Who?']);
  }

  const poor = await service.createCategory('Poor');
  const group = await service.createGroup(poor, 'Group');
  for (const text of ['Alone?', '']) await service.createQuestion(poor, group, text);
  game.removeCategory(`custom_${trip}`);
  game.addCategory(`custom_${poor}`);
  const { players } = game.state;
  await expect(game.startGame(en)).rejects.toThrow('from selected categories for 1 fibsters');
  expect(game.state.players).toBe(players);
});

test.each([
  ['words', ['food', 'family_world', 'animals']],
  ['questions', ['deep_dark', 'christmas']],
] as const)('a round of %s is drawn from the selection, and the log keeps both', async (mode, selection) => {
  const log = logged();
  game.setGameMode(mode);
  for (const key of selection) game.addCategory(key);
  await game.startGame(en);
  const { categoryKeys, finalCategoryKey } = log.mock.calls[0][0];
  expect(JSON.parse(categoryKeys)).toEqual(selection);
  expect(selection).toContain(finalCategoryKey);
  expect(game.state.finalCategory).toBe(finalCategoryKey);
});

test('nothing selected means every category but those for families', async () => {
  const log = logged();
  await game.startGame(en);
  expect(JSON.parse(log.mock.calls[0][0].categoryKeys)).toEqual(wordCategories.map(({ key }) => key));
  expect(game.state.hintWord).toBe(''); // nobody has asked for hints
  game.addCategory('family_world');
  await game.startGame(en);
  expect(game.state).toMatchObject({ finalCategory: 'family_world' });
  expect(game.state.secretWordSvgPath).toMatch(/^assets\/family\/.*\.svg$/);
});

test.each(['words', 'questions'] as const)('a database that fails stops only what needs it: %s', async (mode) => {
  container = createTestContainer();
  const db = container.get(dbProvider);
  const failure = new Error('broken');
  const broken = [
    vi.spyOn(db, 'getAllCustomCategories').mockRejectedValue(failure),
    vi.spyOn(db, 'getAllCustomQuestionCategories').mockRejectedValue(failure),
    vi.spyOn(db, 'insertGameSession').mockRejectedValue(failure),
  ];
  game = container.get(gameControllerProvider);
  game.setGameMode(mode);
  await game.startGame(en);
  expect(game.state.gameInProgress).toBe(true);
  await game.endGame();
  expect(game.state.gameInProgress).toBe(false);
  expect(localStorage.getItem('justFinishedGame')).toBeNull();

  game.addCategory('christmas');
  await game.startGame(en);
  game.addCategory('custom_1');
  await expect(game.startGame(en)).rejects.toThrow('broken');
  for (const spy of broken) spy.mockRestore();
  await game.startGame(en);
  expect(game.state).toMatchObject({ gameInProgress: true, finalCategory: 'christmas' });
  vi.spyOn(db, 'finishGameSession').mockRejectedValue(failure);
  await game.endGame();
  expect(game.state.gameInProgress).toBe(false);
});

test('a database that never answers keeps nobody from playing', async () => {
  container = createTestContainer();
  let answer = (_: []) => {};
  const reading = new Promise<[]>((resolve) => {
    answer = resolve;
  });
  vi.spyOn(container.get(dbProvider), 'getAllCustomCategories').mockReturnValue(reading);
  game = container.get(gameControllerProvider);
  await game.startGame(en); // nothing selected: the built-in ones
  expect(game.state.gameInProgress).toBe(true);

  game.addCategory('custom_1');
  const waiting = game.startGame(en);
  await new Promise((resolve) => setTimeout(resolve)); // it asks for the own categories
  game.removeCategory('custom_1');
  game.addCategory('food');
  await game.startGame(en);
  const { state } = game;
  expect(state.finalCategory).toBe('food');
  answer([]);
  await waiting;
  expect(game.state.players).toBe(state.players); // the round in play has not been replaced
});

test('a round waits for the words of its language', async () => {
  const log = logged();
  const fr = await lookupAppLocalizations('fr');
  await game.startGame(fr);
  expect(game.state.secretWord).toBe(fr[log.mock.calls[0][0].secretWordKey as 'word_food_0']);
});

test.each(['words', 'questions'] as const)(
  'what is changed while a round is being built stays, the game of %s too',
  async (mode) => {
    container = createTestContainer();
    let finishLoading = () => {};
    const loading = new Promise<[]>((resolve) => {
      finishLoading = () => resolve([]);
    });
    vi.spyOn(container.get(dbProvider), 'getAllCustomCategories').mockReturnValue(loading);
    game = container.get(gameControllerProvider);
    game.setRandomPreset('custom');
    game.setCustomRange(3, 3);
    const started = game.startGame(en);
    await new Promise((resolve) => setTimeout(resolve));
    game.updatePlayerName(0, 'Zoé');
    game.setRandomPreset('off');
    game.setFibsterCount(2);
    game.setGameMode(mode);
    finishLoading();
    await started;
    expect([!!game.state.secretWord, !!game.state.currentQuestion]).toEqual([mode === 'words', mode === 'questions']);
    expect(game.state.config).toMatchObject({ playerNames: ['Zoé', '', ''], fibsterCount: 2 });
  },
);

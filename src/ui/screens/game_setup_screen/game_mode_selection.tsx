/*
 * Draws one button for each game, words and questions, and marks the one in the game config as
 * pressed. A tap sends the mode to the game controller, and the new config moves the mark.
 */
import { useAtomValue } from 'jotai';
import { gameControllerProvider, gameStateProvider } from '../../../logic/controllers/game_controller';
import { useLoc } from '../../localizations';
import s from './game_mode_selection.module.css';

export function GameModeSelection() {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  const { gameMode } = useAtomValue(gameStateProvider).config;
  // Built inside the component because the texts depend on the language. "as const" keeps each
  // mode a literal, 'words' or 'questions', instead of a plain string, so a misspelt mode fails to
  // compile where it is compared or set.
  const options = [
    { mode: 'words', title: loc.wordGame, description: loc.wordGameDescription, testId: 'word_game_mode_btn' },
    {
      mode: 'questions',
      title: loc.questionGame,
      description: loc.questionGameDescription,
      testId: 'question_game_mode_btn',
    },
  ] as const;
  return (
    <section className={s.modes}>
      <h2>{loc.gameMode}</h2>
      {options.map(({ mode, title, description, testId }) => (
        <button
          key={mode}
          type="button"
          className={`ink ${s.mode}`}
          aria-pressed={mode === gameMode}
          data-testid={testId}
          onClick={() => game.setGameMode(mode)}
        >
          <b>{title}</b>
          <span>{description}</span>
        </button>
      ))}
    </section>
  );
}

/*
 * Leads from the category tiles to the screen where the user's own content is made. The game mode
 * decides on the target and on the small text together: word categories in a game of words,
 * questions otherwise.
 */
import { useAtomValue } from 'jotai';
import { NotebookPen } from 'lucide-react';
import { gameStateProvider } from '../../../logic/controllers/game_controller';
import { useLoc } from '../../localizations';
import { push } from '../../routes';
import { useOnce } from '../../use_once';
import { lazyScreen } from '../../widgets/lazy_screen';
import s from './create_custom_tile.module.css';

/**
 * Created once for the module, not inside the component: a new component type at every draw would
 * make React throw away the screen and its state.
 */
const CustomCategoriesScreen = lazyScreen(
  async () => (await import('../custom_categories_screen/custom_categories_screen')).CustomCategoriesScreen,
);
const CustomQuestionsScreen = lazyScreen(
  async () => (await import('../custom_questions_screen/custom_questions_screen')).CustomQuestionsScreen,
);

/** The way to categories of one's own. */
export function CreateCustomTile() {
  const loc = useLoc();
  const isWords = useAtomValue(gameStateProvider).config.gameMode === 'words';
  // Returns the promise of `push`, which settles only when the opened screen is closed, so
  // `useOnce` can tell how long the visit lasts.
  const open = useOnce(() => push(isWords ? <CustomCategoriesScreen /> : <CustomQuestionsScreen />));
  return (
    <li className={s.tile}>
      <button type="button" className="ink" onClick={() => open()}>
        <NotebookPen />
        <b>{loc.createCustom}</b>
        <small>{isWords ? loc.yourCategories : loc.yourQuestions}</small>
      </button>
    </li>
  );
}

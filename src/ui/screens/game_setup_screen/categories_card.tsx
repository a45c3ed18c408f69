/*
 * Shows which categories are selected, opens the screen to change them, and holds the switches for
 * what fibsters get to see. The switches write to the game controller and are drawn from its
 * config, and the one for the fibster hint exists only in the word game. SelectedCategories turns
 * the selected keys into a short text through selectionLabel, with the best list of categories it
 * has at that moment.
 */
import { useAtomValue } from 'jotai';
import { ChevronRight } from 'lucide-react';
import { gameControllerProvider, gameStateProvider } from '../../../logic/controllers/game_controller';
import { isCustomKey } from '../../../logic/models/custom_category';
import { currentCategoryKeys } from '../../../logic/models/game_config';
import { useLoc } from '../../localizations';
import { allCategoryDisplayProvider, builtInCategoryDisplayProvider } from '../../models/category_display_data';
import { push } from '../../routes';
import { useCached } from '../../use_cached';
import { useOnce } from '../../use_once';
import { lazyScreen } from '../../widgets/lazy_screen';
import { SwitchRow } from '../../widgets/switch_row';
import s from './categories_card.module.css';
import { selectionLabel } from './selection_label';

/**
 * Exported so that the set-up screen can preload it before the user taps the card.
 */
export const CategorySelectionScreen = lazyScreen(
  async () => (await import('../category_selection_screen/category_selection_screen')).CategorySelectionScreen,
);

/** The categories of the round, and what the fibsters learn. */
export function CategoriesCard() {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  const { config } = useAtomValue(gameStateProvider);
  const open = useOnce(() => push(<CategorySelectionScreen />));
  return (
    <section className={s.categories}>
      <h2>{loc.categories}</h2>
      <div className={s.card}>
        <button type="button" className={`ink ${s.selection}`} onClick={() => open()}>
          <SelectedCategories key={config.gameMode} />
          <ChevronRight className="flip" />
        </button>
        <SwitchRow
          label={loc.showCategoryHint}
          checked={config.showCategoryHint}
          onChange={(shown) => game.setShowCategoryHint(shown)}
        />
        {config.gameMode === 'words' && (
          <SwitchRow
            label={loc.showFibsterHint}
            checked={config.showFibsterHint}
            onChange={(shown) => game.setShowFibsterHint(shown)}
          />
        )}
        <SwitchRow
          label={loc.showOtherFibsters}
          checked={config.showOtherFibsters}
          onChange={(shown) => game.setShowOtherFibsters(shown)}
        />
      </div>
    </section>
  );
}

/** Made anew for each game, so that it never names a selection from the other game's list. */
function SelectedCategories() {
  // Keyed by the game mode in the card above, so a change of mode mounts a new one and drops what
  // its hooks held.
  const loc = useLoc();
  const selection = currentCategoryKeys(useAtomValue(gameStateProvider).config);
  const builtIn = useAtomValue(builtInCategoryDisplayProvider);
  const all = useCached(allCategoryDisplayProvider);
  // The built-in categories are enough to name a selection without custom keys, so the text need
  // not wait for the full list. With even one custom key selected, this stays undefined and the
  // label reads "..." until the full list arrives. The built-in list is wrapped as { value } to
  // have the same shape as a finished outcome.
  const known = all ?? (selection.some(isCustomKey) ? undefined : { value: builtIn });
  return <b className="lines">{selectionLabel(loc, selection, known)}</b>;
}

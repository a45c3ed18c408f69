/*
 * Draws the categories as tiles and shows which of them are selected. The selection isn't kept
 * here: the screen and both lists read the config from the game state and take the selected keys
 * from it, so the badges and the tiles go by the same data. A tap is handled in the tile, which
 * calls the game controller directly. In a game of words the classic and the family list stand on
 * two tabs; in any other mode the classic list stands alone. The user's own categories load
 * separately, and the built-in ones are shown meanwhile.
 */
import { useAtomValue } from 'jotai';
import { Baby } from 'lucide-react';
import { useDeferredValue } from 'react';
import { gameControllerProvider, gameStateProvider } from '../../../logic/controllers/game_controller';
import { currentCategoryKeys } from '../../../logic/models/game_config';
import { useLoc } from '../../localizations';
import {
  builtInCategoryDisplayProvider,
  familyCategoryDisplayProvider,
  ownCategoryDisplayProvider,
} from '../../models/category_display_data';
import { useCached } from '../../use_cached';
import { Page } from '../../widgets/page';
import { ProgressRing } from '../../widgets/progress_ring';
import { SwitchRow } from '../../widgets/switch_row';
import { TabPages } from '../../widgets/tab_pages';
import s from './category_selection_screen.module.css';
import { CategoryTile } from './category_tile';
import { CreateCustomTile } from './create_custom_tile';
import { CustomCategoryTile } from './custom_category_tile';

/** The categories that the next round may draw from. Every tap counts at once. */
export function CategorySelectionScreen() {
  const loc = useLoc();
  const { config } = useAtomValue(gameStateProvider);
  const isWords = config.gameMode === 'words';
  const selection = currentCategoryKeys(config);
  // A family category is known by the prefix of its key alone, and whatever lacks it counts as
  // classic, the user's own ones included. With seven keys selected, two of them starting with
  // `family_`, the badges show 5 and 2.
  const familyCount = selection.filter((key) => key.startsWith('family_')).length;
  const tabs = [
    {
      label: loc.classicModeTitle,
      badge: <CountBadge count={selection.length - familyCount} color="#00bfff" />,
      page: <ClassicCategories />,
    },
    {
      label: loc.familyModeTitle,
      badge: <CountBadge count={familyCount} color="#e91e63" />,
      page: <FamilyCategories />,
    },
  ];
  return (
    <Page head={<h1 className={s.heading}>{loc.categorySelection}</h1>} fill={isWords}>
      {isWords ? <TabPages tabs={tabs} /> : <ClassicCategories />}
    </Page>
  );
}

/**
 * The comparison matters: for a count of 0 it gives `false`, which React leaves out, whereas
 * `count && …` would print a 0 on the tab.
 */
const CountBadge = ({ count, color }: { count: number; color: string }) =>
  count > 0 && (
    <b className={s.badge} style={{ color }}>
      {count}
    </b>
  );

/** All categories of the game in play, the user's own ones first; the others don't wait for them. */
function ClassicCategories() {
  const loc = useLoc();
  const selection = currentCategoryKeys(useAtomValue(gameStateProvider).config);
  // Undefined until there is an outcome, which shows the ring. After a failure the message takes
  // the ring's place, and the built-in tiles stay usable in both cases.
  const own = useCached(ownCategoryDisplayProvider);
  const builtIn = useAtomValue(builtInCategoryDisplayProvider);
  const all = [...(own?.value ?? []), ...builtIn];
  // The first draw gets 9, and React then draws again in the background with the full length: of
  // 40 categories 9 tiles come first, then all 40. A list shorter than 9 is complete at once,
  // since `slice` stops at its end. When the user's own ones arrive, the count lags behind for a
  // moment in the same way.
  const drawn = useDeferredValue(all.length, 9); // there may be many: those out of sight come a moment later
  return (
    <ul className={s.grid}>
      <CreateCustomTile />
      {!own && (
        <li className={s.place}>
          <ProgressRing />
        </li>
      )}
      {own && 'failure' in own && <li className={s.place}>{loc.errorLoadingCategories}</li>}
      {all.slice(0, drawn).map((category) => {
        const Tile = category.isCustom ? CustomCategoryTile : CategoryTile;
        // Passes a plain boolean rather than the selection itself. Both kinds of tile are
        // memoized, so a changed selection redraws only those whose own answer has changed, as
        // long as their category object stays the same.
        return <Tile key={category.key} category={category} selected={selection.includes(category.key)} />;
      })}
    </ul>
  );
}

function FamilyCategories() {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  // The selection holds classic keys too; that does no harm, as each tile asks only for its own
  // key.
  const { config } = useAtomValue(gameStateProvider);
  const selection = currentCategoryKeys(config);
  const categories = useAtomValue(familyCategoryDisplayProvider);
  return (
    <>
      <section className={s.family}>
        <p>
          <Baby />
          {loc.familyModeDescription}
        </p>
        <SwitchRow
          label={<b>{loc.familyModeShowImages}</b>}
          explanation={loc.familyModeShowImagesDescription}
          checked={config.showFamilyImages}
          onChange={(shown) => game.setShowFamilyImages(shown)}
        />
      </section>
      <ul className={s.grid}>
        {categories.map((category) => (
          <CategoryTile key={category.key} category={category} selected={selection.includes(category.key)} />
        ))}
      </ul>
    </>
  );
}

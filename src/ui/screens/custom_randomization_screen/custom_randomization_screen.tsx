/*
 * Lets the user set how likely each number of fibsters is, by a range or by a weight for each
 * count. There is no local copy of the settings: choiceOf derives range and weights from the
 * game's config on each draw, and the setters write straight to the game controller. Both modes
 * end up as weights, so one call to shares feeds the weight list and the preview below the tabs.
 */
import { useAtomValue } from 'jotai';
import { gameControllerProvider, gameStateProvider } from '../../../logic/controllers/game_controller';
import { type GameConfig, getEffectiveRange } from '../../../logic/models/game_config';
import { useLoc } from '../../localizations';
import { Page } from '../../widgets/page';
import { Slider } from '../../widgets/slider';
import { TabPages } from '../../widgets/tab_pages';
import s from './custom_randomization_screen.module.css';
import { DistributionPreview } from './distribution_preview';
import { equalSplit, rangeOf, shares, type Weights } from './randomization';
import { WeightList } from './weight_list';

interface Choice {
  min: number;
  max: number;
  weights: Weights;
  /** Weights of one's own, rather than a range. */
  advanced: boolean;
}

function choiceOf(config: GameConfig): Choice {
  const players = config.playerNames.length;
  // The preset is overridden for this call only, so that the custom range is read even while
  // another preset is active.
  const range = getEffectiveRange({ ...config, randomPreset: 'custom' }, players);
  const weights = config.customWeights ?? {};
  // Any stored entry counts, even if its weight is 0. Without entries, the range is turned into
  // equal weights: 1 to 3 with five players gives 33 to each of these counts and 0 to the others,
  // thus a share of 33/99 each.
  const advanced = Object.keys(weights).length > 0;
  if (!advanced) return { ...range, advanced, weights: equalSplit(range.min, range.max, players) };
  // The span of the weights replaces the configured range. If no weight is above 0, rangeOf gives
  // undefined, which spreads to nothing, and the configured range stays.
  return { ...range, ...rangeOf(weights, players), advanced, weights };
}

/** How likely each number of fibsters is. Every change counts at once. */
export function CustomRandomizationScreen() {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  const { config } = useAtomValue(gameStateProvider);
  const players = config.playerNames.length;
  const { min, max, weights, advanced } = choiceOf(config);

  function setRange(min: number, max: number) {
    game.setCustomRange(min, max);
    game.setRandomPreset('custom');
  }

  function setWeight(count: number, weight: number) {
    // Starts from the weights on display, so the first change made in range mode stores the equal
    // split along with the new value.
    const changed = { ...weights, [count]: weight };
    // Keeps the range in step with the weights: if only 1 and 3 have weight and 3 is set to 0, the
    // range becomes 1 to 1. With all weights at 0, the former range is kept.
    const range = rangeOf(changed, players) ?? { min, max };
    game.setCustomWeights(changed);
    game.setCustomMinFibsters(range.min);
    game.setCustomMaxFibsters(range.max);
    game.setRandomPreset('custom');
  }

  const parts = shares(weights, players);
  // Each slider pushes the other along, so the minimum never exceeds the maximum: in a range of 2
  // to 3, raising the minimum to 4 gives 4 to 4, and lowering the maximum to 1 gives 1 to 1.
  const rangePage = (
    <>
      <RangeSlider
        label={loc.minimumFibsters}
        value={min}
        players={players}
        onChange={(value) => setRange(value, Math.max(value, max))}
      />
      <RangeSlider
        label={loc.maximumFibsters}
        value={max}
        players={players}
        onChange={(value) => setRange(Math.min(min, value), value)}
      />
    </>
  );
  const advancedPage = (
    <>
      <p className={s.explanation}>{loc.advancedModeExplanation}</p>
      <WeightList weights={weights} shares={parts} onChange={setWeight} />
    </>
  );

  return (
    <Page title={loc.customRandomization} fill footer={<DistributionPreview shares={parts} />}>
      <TabPages
        initial={advanced ? 1 : 0}
        tabs={[
          { label: loc.rangeMode, page: rangePage },
          { label: loc.advancedMode, page: advancedPage },
        ]}
      />
    </Page>
  );
}

interface RangeProps {
  label: string;
  value: number;
  players: number;
  onChange(value: number): void;
}

/**
 * Runs up to the number of players, so everybody can be a fibster. The end labels are hidden from
 * screen readers.
 */
const RangeSlider = ({ label, value, players, onChange }: RangeProps) => (
  <section className={s.range}>
    <h2>{label}</h2>
    <b className={s.badge}>{value}</b>
    <Slider label={label} value={value} max={players} onChange={onChange} />
    <div className={s.ends} aria-hidden>
      <span>0</span>
      <span>{players}</span>
    </div>
  </section>
);

/*
 * Offers the presets for drawing the number of fibsters, shows the range that results, and has the
 * switch for revealing the count. The chips write the preset to the game controller, and the range
 * and the pressed chip follow from the config at the next drawing. Choosing 'custom' also opens a
 * screen of its own, loaded on demand.
 */
import { useAtomValue } from 'jotai';
import { ChevronRight, Eye, Shuffle } from 'lucide-react';
import { gameControllerProvider, gameStateProvider } from '../../../logic/controllers/game_controller';
import { getEffectiveRange, type RandomPreset } from '../../../logic/models/game_config';
import { useLoc } from '../../localizations';
import { push } from '../../routes';
import { lazyScreen } from '../../widgets/lazy_screen';
import { SwitchRow } from '../../widgets/switch_row';
import s from './random_count.module.css';

const CustomRandomizationScreen = lazyScreen(
  async () => (await import('../custom_randomization_screen/custom_randomization_screen')).CustomRandomizationScreen,
);

/** The ways to draw the number of fibsters. */
export function RandomCount() {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  const { config } = useAtomValue(gameStateProvider);
  // The range depends on the number of players as well as on the preset, so it is worked out anew
  // at each drawing and not stored here.
  const { min, max } = getEffectiveRange(config, config.playerNames.length);
  const isChaos = config.randomPreset === 'chaos';

  // Chaos also lifts the ban on a fibster going first. The switch for that ban is disabled in
  // FibsterCountSheet while chaos is on, so it could not be turned off there afterwards.
  function chooseChaos() {
    game.setRandomPreset('chaos');
    game.setPreventFibsterGoingFirst(false);
  }
  // The preset is set before the screen opens, so 'custom' stays chosen even if the user comes
  // back without changing a weight.
  function chooseCustom() {
    game.setRandomPreset('custom');
    push(<CustomRandomizationScreen />);
  }
  const chip = (preset: RandomPreset, label: string, onClick: () => void) => (
    <button
      type="button"
      className={`ink ${s.chip}`}
      aria-pressed={config.randomPreset === preset}
      data-preset={preset}
      onClick={onClick}
    >
      {label}
      {preset === 'custom' && <ChevronRight size={16} className="flip" />}
    </button>
  );

  return (
    <>
      <div className={s.chips}>
        {chip('balanced', loc.presetBalanced, () => game.setRandomPreset('balanced'))}
        {chip('chaos', loc.presetChaos, chooseChaos)}
        {chip('custom', loc.presetCustom, chooseCustom)}
      </div>
      <p className={s.range} data-preset={config.randomPreset}>
        <Shuffle size={18} />
        {loc.randomRange(min, max)}
      </p>
      <SwitchRow
        icon={<Eye />}
        label={loc.showFibsterCount}
        checked={config.showFibsterCount}
        onChange={(shown) => game.setShowFibsterCount(shown)}
        disabled={isChaos}
        explanation={isChaos && loc.chaosHidesCount}
      />
    </>
  );
}

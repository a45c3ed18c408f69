/*
 * Lets the user switch between a fixed number of fibsters and a drawn one, shown as two cards of
 * which one is selected at a time. The sheet keeps no state: the selection comes from randomPreset
 * in the game config, where 'off' means fixed, and each tap goes to the game controller, whose new
 * config then redraws the cards. The selected card mounts FixedCount or RandomCount, and these
 * read and write the same config on their own.
 */
import { useAtomValue } from 'jotai';
import { Ban, Pin, Shuffle, UserSearch } from 'lucide-react';
import type { ReactNode } from 'react';
import { gameControllerProvider, gameStateProvider } from '../../../logic/controllers/game_controller';
import { useLoc } from '../../localizations';
import { Sheet } from '../../widgets/sheet';
import { SwitchRow } from '../../widgets/switch_row';
import s from './fibster_count_sheet.module.css';
import { FixedCount } from './fixed_count';
import { RandomCount } from './random_count';

/** How many fibsters a round has: always the same number, or one drawn at every start. */
export function FibsterCountSheet() {
  const loc = useLoc();
  const game = useAtomValue(gameControllerProvider);
  const { randomPreset, preventFibsterGoingFirst } = useAtomValue(gameStateProvider).config;
  const isRandom = randomPreset !== 'off';
  // Under 'chaos' the switch at the bottom is disabled and gives the reason; otherwise its
  // explanation is false.
  const isChaos = randomPreset === 'chaos';
  const chooseRandom = () => {
    // A tap on the random card while it is already selected must not replace 'chaos' or 'custom',
    // so 'balanced' is set only when coming from 'off'.
    if (!isRandom) game.setRandomPreset('balanced');
  };
  return (
    <Sheet title={loc.selectFibsters} icon={<UserSearch />}>
      <ModeCard
        icon={<Pin />}
        title={loc.fixedCount}
        description={loc.fixedCountDesc}
        selected={!isRandom}
        onSelect={() => game.setRandomPreset('off')}
      >
        <FixedCount />
      </ModeCard>
      <ModeCard
        icon={<Shuffle />}
        title={loc.randomMode}
        description={loc.randomModeDesc}
        selected={isRandom}
        onSelect={chooseRandom}
      >
        <RandomCount />
      </ModeCard>
      <div className={s.option}>
        <SwitchRow
          icon={<Ban />}
          label={loc.preventFibsterGoingFirst}
          checked={preventFibsterGoingFirst}
          onChange={(prevented) => game.setPreventFibsterGoingFirst(prevented)}
          disabled={isChaos}
          explanation={isChaos && loc.chaosAllowsAll}
        />
      </div>
    </Sheet>
  );
}

interface ModeCardProps {
  icon: ReactNode;
  title: string;
  description: string;
  selected: boolean;
  onSelect(): void;
  /** Shown only while the card is selected. */
  children: ReactNode;
}

/**
 * The body sits beside the button, not in it, because it holds buttons of its own and these may
 * not be nested. It is unmounted when the other card is chosen, so nothing that must last may be
 * kept in its local state.
 */
const ModeCard = ({ icon, title, description, selected, onSelect, children }: ModeCardProps) => (
  <section className={s.card} data-selected={selected || undefined}>
    <button type="button" className={`ink ${s.choice}`} aria-pressed={selected} onClick={onSelect}>
      {icon}
      <span className={s.text}>
        <b>{title}</b>
        <small>{description}</small>
      </span>
      <span className={s.dot} />
    </button>
    {selected && <div className={s.body}>{children}</div>}
  </section>
);

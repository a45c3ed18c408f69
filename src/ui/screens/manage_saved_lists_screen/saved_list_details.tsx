/*
 * Shows one saved list in a sheet that only displays: the players' names, then the game settings
 * stored with the list. The list comes in as a prop, and its names and random preset are parsed
 * from it at each drawing. Setting draws one labelled value, and Switch builds on it for the
 * settings that are on or off.
 */
import { Drawer } from '@base-ui/react/drawer';
import { Eye, Folder, Info, Shuffle, SlidersHorizontal, User, Users } from 'lucide-react';
import type { ReactNode } from 'react';
import { localizedPlayerName } from '../../../logic/controllers/player_names';
import type { SavedPlayerList } from '../../../logic/database/schema';
import { namesOf, parseRandomPreset } from '../../../logic/models/saved_list';
import { useLoc } from '../../localizations';
import { InitialBadge } from '../../widgets/initial_badge';
import { Sheet } from '../../widgets/sheet';
import s from './saved_list_details.module.css';

/** Who is in a saved list, and how many fibsters it plays with. */
export function SavedListDetails({ list }: { list: SavedPlayerList }) {
  const loc = useLoc();
  // The position goes along with each name, since localizedPlayerName works from both. Mapping
  // keeps the order, so index 0 here is the player whose badge gets slot 1 below.
  const names = namesOf(list).map((name, i) => localizedPlayerName(name, i, loc));
  // Decides what the fibster row shows: with 'off' it is the list's fixed count, otherwise the
  // preset's own name with its first letter in upper case.
  const preset = parseRandomPreset(list.randomPreset);
  return (
    <Sheet heights={[0.4, 0.6, 0.9]}>
      <header className={s.header}>
        <Folder size={32} />
        <div>
          <Drawer.Title>
            <bdi>{list.name}</bdi>
          </Drawer.Title>
          <p>{loc.playersCount(names.length)}</p>
        </div>
      </header>

      <Heading icon={<Users size={20} />}>{loc.playerNames}</Heading>
      <ul className={`${s.box} ${s.names}`}>
        {names.map((name, i) => (
          <li key={i}>
            <InitialBadge name={name} slot={i + 1} />
            <bdi>{name}</bdi>
          </li>
        ))}
      </ul>

      <Heading icon={<SlidersHorizontal size={20} />}>{loc.gameSettings}</Heading>
      <dl className={s.box}>
        <Setting icon={<User />} label={loc.howManyFibsters}>
          {preset === 'off' ? list.fibsterCount : preset[0].toUpperCase() + preset.slice(1)}
        </Setting>
        <Switch icon={<Eye />} label={loc.showFibsterCount} on={list.showFibsterCount} />
        <Switch icon={<Shuffle />} label={loc.preventFibsterGoingFirst} on={list.preventFibsterGoingFirst} />
      </dl>

      <p className={s.note}>
        <Info size={20} />
        {loc.autoSaveHint}
      </p>
    </Sheet>
  );
}

const Heading = ({ icon, children }: { icon: ReactNode; children: string }) => (
  <h3 className={s.heading}>
    {icon}
    {children}
  </h3>
);

interface SettingProps {
  icon: ReactNode;
  label: string;
  /**
   * Colour of the value alone; left out, the value takes the colour its surroundings give it.
   */
  color?: string;
  children: ReactNode;
}

const Setting = ({ icon, label, color, children }: SettingProps) => (
  <div className={s.setting}>
    {icon}
    <dt>{label}</dt>
    <dd style={{ color }}>{children}</dd>
  </div>
);

/**
 * Takes out the on flag and hands the rest to Setting unchanged. The flag picks both the word and
 * the colour, so the state can be read without seeing the colour.
 */
function Switch({ on, ...props }: { icon: ReactNode; label: string; on: boolean }) {
  const loc = useLoc();
  return (
    <Setting {...props} color={on ? '#d9b3ff' : undefined}>
      {on ? loc.toggleOn : loc.toggleOff}
    </Setting>
  );
}

/*
 * Gathers the settings of a round on one page and starts it. The tiles and cards open other
 * screens that change the shared game config, and this page is drawn again from that config. On
 * start it loads the code and the content, lets the game controller begin the round, and only then
 * opens the players screen. The only state of its own is whether a start is under way.
 */
import { useAtomValue } from 'jotai';
import { Settings, Shuffle, UserSearch, Users } from 'lucide-react';
import { useEffect, useState } from 'react';
import { gameControllerProvider, gameStateProvider } from '../../../logic/controllers/game_controller';
import { getEffectiveRange } from '../../../logic/models/game_config';
import { loadPart } from '../../../platform/load_part';
import { useLoc } from '../../localizations';
import { useRoute } from '../../navigator';
import { openOverlay, push } from '../../routes';
import { DarkGradientButton } from '../../widgets/app_buttons';
import { IconButton } from '../../widgets/icon_button';
import { lazyScreen } from '../../widgets/lazy_screen';
import { reportFailure } from '../../widgets/message_bar';
import { Page } from '../../widgets/page';
import { CategoriesCard, CategorySelectionScreen } from './categories_card';
import { ConfigTile } from './config_tile';
import { GameModeSelection } from './game_mode_selection';
import s from './game_setup_screen.module.css';
import { useReviewRequest } from './use_review_request';

/**
 * The lazy screens stand outside the component so that each keeps one identity; made anew at each
 * drawing, they would be mounted afresh every time.
 */
const FibsterCountSheet = lazyScreen(
  async () => (await import('../fibster_count_sheet/fibster_count_sheet')).FibsterCountSheet,
);
const PlayerNameScreen = lazyScreen(
  async () => (await import('../player_name_screen/player_name_screen')).PlayerNameScreen,
);
const PlayersScreen = lazyScreen(async () => (await import('../player_screen/players_screen')).PlayersScreen);
const GeneralSettingsScreen = lazyScreen(
  async () => (await import('../general_settings_screen/general_settings_screen')).GeneralSettingsScreen,
);

/** Where every round starts: who plays, with how many fibsters, which game and which categories. */
export function GameSetupScreen() {
  const loc = useLoc();
  const route = useRoute();
  const game = useAtomValue(gameControllerProvider);
  const { config } = useAtomValue(gameStateProvider);
  // Keeps the page and the start button busy from the tap until the start has succeeded or failed.
  const [starting, setStarting] = useState(false);
  useReviewRequest();
  useEffect(() => {
    // Each preload begins when the one before it has resolved. The players screen comes first
    // because start() has to wait for it.
    PlayersScreen.preload().then(FibsterCountSheet.preload).then(CategorySelectionScreen.preload);
  }, []);

  async function start() {
    setStarting(true);
    try {
      // What the round needs comes before the database, which its start asks for.
      await Promise.all([PlayersScreen.preload(), loadPart(loc.loadContent, route.isOnTop)]);
      // The round must be in place before PlayersScreen opens, so this is awaited before the push.
      await game.startGame(loc);
      // The user may have left this page during the waits. Then no screen is opened on top of
      // wherever they are now, and in the catch below no message is shown either.
      if (route.isOpen()) push(<PlayersScreen />);
    } catch (failure) {
      if (route.isOpen()) reportFailure(loc, failure);
    }
    // Reached after success and failure alike, since the catch swallows the error. Without it the
    // button would still be busy when the user comes back for the next round.
    setStarting(false);
  }

  const players = config.playerNames.length;
  // Shown in the tile only when the number is drawn: a min of 1 and a max of 3 give "1-3". With
  // fewer than two players the tile shows a fixed "0-1" instead.
  const range = getEffectiveRange(config, players);
  return (
    <Page
      className={s.screen}
      busy={starting}
      action={
        <IconButton label={loc.settings} onClick={() => push(<GeneralSettingsScreen />)}>
          <Settings />
        </IconButton>
      }
      footer={
        <DarkGradientButton height={60} testId="gamesetup_start_game" busy={starting} onClick={start}>
          {loc.startGame}
        </DarkGradientButton>
      }
    >
      <h1>{loc.gameSettings}</h1>
      <div className={s.tiles}>
        <ConfigTile icon={<Users />} label={loc.howManyPlayers} onClick={() => push(<PlayerNameScreen />)}>
          {players}
        </ConfigTile>
        <ConfigTile
          icon={<UserSearch />}
          label={loc.howManyFibsters}
          onClick={() => openOverlay(<FibsterCountSheet />)}
        >
          {config.randomPreset === 'off' ? (
            config.fibsterCount
          ) : (
            <>
              <Shuffle size={20} />
              {players > 1 ? `${range.min}-${range.max}` : '0-1'}
            </>
          )}
        </ConfigTile>
      </div>
      <GameModeSelection />
      <CategoriesCard />
    </Page>
  );
}

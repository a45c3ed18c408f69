/*
 * Draws the start screen with its two ways on, to the game setup and to the instructions. Both
 * screens are loaded lazily but fetched ahead once this one is mounted. Mounting also starts the
 * check for a version's news, which may push a screen of its own.
 */
import { useEffect } from 'react';
import { useLoc } from '../../localizations';
import { push, setupRouteName } from '../../routes';
import { DarkGradientButton, DarkGradientButtonSecondary } from '../../widgets/app_buttons';
import { lazyScreen } from '../../widgets/lazy_screen';
import { checkWhatsNew } from './check_whats_new';
import logo from './logo.svg';
import s from './onboarding_screen.module.css';

/**
 * The module exports its screen by name, so the loader picks it out of the imported module.
 */
const GameSetupScreen = lazyScreen(
  async () => (await import('../game_setup_screen/game_setup_screen')).GameSetupScreen,
);
const InstructionsScreen = lazyScreen(
  async () => (await import('../instructions_screen/instructions_screen')).InstructionsScreen,
);

/** The start screen: the bottom of the stack for as long as the app runs. */
export function OnboardingScreen() {
  const loc = useLoc();
  useEffect(() => {
    // One after the other: the instructions are fetched only once the setup screen has loaded, so
    // they do not compete with it for the network.
    GameSetupScreen.preload().then(InstructionsScreen.preload);
    const gone = new AbortController();
    checkWhatsNew(gone.signal);
    // checkWhatsNew looks at this signal after its waiting, so news that finish loading after an
    // unmount are not pushed.
    return () => gone.abort();
  }, []);
  return (
    <main className={`halves ${s.start}`}>
      <div className={s.logo}>
        <img src={logo} alt="" />
      </div>
      <div className={s.text}>
        <h1 className={s.title}>{loc.fibster}</h1>
        <p className={s.game}>{loc.wordGame}</p>
        <p className={s.tagline}>{loc.wordGameSubtitle}</p>
        <div className={s.actions}>
          <DarkGradientButton
            testId="onboarding_get_started"
            onClick={() => push(<GameSetupScreen />, { name: setupRouteName })}
          >
            {loc.getStarted}
          </DarkGradientButton>
          <DarkGradientButtonSecondary onClick={() => push(<InstructionsScreen />)}>
            {loc.howToPlayTitle}
          </DarkGradientButtonSecondary>
        </div>
      </div>
    </main>
  );
}

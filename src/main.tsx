import './ui/theme.css'; // first: the styles of the components add to it
import { createRoot } from 'react-dom/client';
import { createContainer } from './logic/container';
import { keepGame } from './platform/offline';
import { onUnsaved } from './platform/settings_store';
import { App } from './ui/app';
import { FailureScreen } from './ui/widgets/failure_screen';
import './ui/ink';
import { showFirstLanguage } from './ui/language';
import { localizationsProvider } from './ui/localizations';
import { reportFailure } from './ui/widgets/message_bar';

const container = createContainer();
const root = createRoot(document.getElementById('root')!);
const localizations = () => container.get(localizationsProvider)!;

/** What the first screen does without, in the order in which a round needs it; the database comes last. */
async function prepareRest(setupScreen: Promise<unknown>) {
  await setupScreen;
  const playersScreen = import('./ui/screens/player_screen/players_screen');
  await Promise.allSettled([playersScreen, localizations().loadContent()]);
  import('./logic/services/own_content').then((own) => own.findForgottenContent(container)).catch(console.warn);
  await keepGame(localizations().localeName);
}

async function start() {
  onUnsaved((failure) => reportFailure(localizations(), failure));
  const texts = showFirstLanguage(container);
  const setupScreen = import('./ui/screens/game_setup_screen/game_setup_screen').catch(console.warn);
  await texts;
  root.render(<App container={container} />);
  requestAnimationFrame(() => setTimeout(() => prepareRest(setupScreen).catch(console.warn))); // once it is painted
}

start().catch((failure) => root.render(<FailureScreen failure={failure} />));

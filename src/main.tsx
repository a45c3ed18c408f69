import { createRoot } from 'react-dom/client';
import { createContainer } from './logic/container';
import { keepContent } from './platform/offline';
import { onUnsaved } from './platform/settings_store';
import { register, takeUpdate } from './platform/updates';
import { App } from './ui/app';
import { FailureScreen } from './ui/failure_screen';
import './ui/ink';
import { followLanguage } from './ui/language';
import { localizationsProvider } from './ui/localizations';
import './ui/theme.css';
import { reportFailure } from './ui/widgets/message_bar';

const container = createContainer();
const root = createRoot(document.getElementById('root')!);
const localizations = () => container.get(localizationsProvider)!;

/** What can wait until the first screen has been painted. */
async function prepareRest() {
  await localizations().loadContent();
  await register();
  if (import.meta.env.PROD && 'caches' in window) await keepContent(localizations().localeName);
}

async function start() {
  onUnsaved((failure) => reportFailure(localizations(), failure));
  await Promise.all([takeUpdate(), followLanguage(container)]);
  root.render(<App container={container} />);
  setTimeout(() => prepareRest().catch(console.warn), 1000);
}

start().catch((failure) => root.render(<FailureScreen failure={failure} />));

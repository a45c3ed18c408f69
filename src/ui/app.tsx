/*
 * Hands the container to everything below as its jotai store, from which Screens reads its texts.
 * That happens outside the failure boundary, so the texts must be set before the first render.
 */
import { DirectionProvider } from '@base-ui/react/direction-provider';
import { Provider } from 'jotai';
import { useEffect } from 'react';
import type { Container } from '../logic/container';
import { useLoc } from './localizations';
import { Navigator } from './navigator';
import { AppStartupScreen } from './screens/app_startup_screen';
import { FailureBoundary, FailureScreen } from './widgets/failure_screen';
import { MessageHost } from './widgets/message_bar';

/** The root of everything on show. */
export const App = ({ container }: { container: Container }) => (
  <Provider store={container}>
    <Screens />
  </Provider>
);

function Screens() {
  // A change of language renders this again; show has set the page's dir before the texts, so the
  // direction read below is already the new one.
  const loc = useLoc();
  useEffect(() => {
    document.title = loc.fibster;
  }, [loc]);
  return (
    <FailureBoundary show={(failure) => <FailureScreen failure={failure} error={loc.error} reload={loc.reload} />}>
      <DirectionProvider direction={document.documentElement.dir as 'ltr' | 'rtl'}>
        <Navigator>
          <AppStartupScreen />
        </Navigator>
      </DirectionProvider>
      <MessageHost />
    </FailureBoundary>
  );
}

import { markVersionAsSeen, shouldShowWhatsNew } from '../../../logic/services/version_tracking_service';
import { push } from '../../routes';

const loadScreen = () => import('../whats_new_screen/whats_new_screen');

const pause = (time: number) => new Promise<undefined>((resolve) => setTimeout(resolve, time));

/**
 * Shows the news of a version at every start until they have been closed once. Over a weak network they may have to
 * wait for the next start: later they would come in the middle of a round.
 */
export async function checkWhatsNew(gone: AbortSignal) {
  if (!shouldShowWhatsNew()) return;
  const screen = Promise.race([loadScreen().catch(() => undefined), pause(3000)]);
  const [found] = await Promise.all([screen, pause(500)]);
  if (!found || gone.aborted) return;
  await push(<found.WhatsNewScreen />);
  markVersionAsSeen();
}

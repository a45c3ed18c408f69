import { markVersionAsSeen, shouldShowWhatsNew } from '../../../logic/services/version_tracking_service';
import { push } from '../../navigator';

const loadScreen = () => import('../whats_new_screen/whats_new_screen');

/** Shows the news of a version at every start until they have been closed once. */
export async function checkWhatsNew(gone: AbortSignal) {
  if (!shouldShowWhatsNew()) return;
  const pause = new Promise((resolve) => setTimeout(resolve, 500));
  const [found] = await Promise.all([loadScreen().catch(() => undefined), pause]);
  if (!found || gone.aborted) return;
  await push(<found.WhatsNewScreen />);
  markVersionAsSeen();
}

import { type ComponentType, useEffect, useState } from 'react';
import { loadPart } from '../../platform/load_part';
import { useLoc } from '../localizations';
import { useOnClose, useRoute } from '../navigator';
import { FailureScreen } from './failure_screen';
import s from './lazy_screen.module.css';
import { reportFailure } from './message_bar';
import { ProgressRing } from './progress_ring';

/** A screen whose code is loaded apart from the start; once `preload` is through it opens without a wait. */
export function lazyScreen<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let loaded: ComponentType<Props> | undefined;
  const loadOnce = async () => {
    loaded ??= await load();
  };

  function LazyScreen(props: Props) {
    const loc = useLoc();
    const route = useRoute();
    const [Screen, setScreen] = useState(() => loaded);
    const [failure, setFailure] = useState<unknown>();
    const [isLeft, setLeft] = useState(false);
    useOnClose(() => setLeft(!Screen));
    useEffect(() => {
      loadPart(loadOnce, route.isOnTop).then(show, giveUp);
    }, []);

    function show() {
      if (route.isOpen()) setScreen(() => loaded);
    }

    function giveUp(reason: unknown) {
      const isOnTop = route.isOnTop();
      if (isOnTop) route.close();
      // The first screen stays, and so does one that is covered.
      if (route.isOpen()) setFailure(reason);
      else if (isOnTop) reportFailure(loc, reason);
    }

    if (Screen) return <Screen {...props} />;
    if (isLeft) return null; // the ring goes at once, the route when it has moved out
    if (failure) return <FailureScreen failure={failure} error={loc.error} reload={loc.reload} />;
    return (
      <div className={s.loading}>
        <ProgressRing />
      </div>
    );
  }

  // What fails here is tried again when the screen opens.
  const preload = () => loadOnce().catch(() => {});
  return Object.assign(LazyScreen, { preload });
}

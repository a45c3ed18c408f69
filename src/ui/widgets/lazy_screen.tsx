import { type ComponentType, useEffect, useState } from 'react';
import { loadPart } from '../../platform/load_part';
import { useLoc } from '../localizations';
import { useRoute } from '../navigator';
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
    useEffect(() => {
      loadPart(loadOnce).then(() => setScreen(() => loaded), giveUp);
    }, []);

    function giveUp(reason: unknown) {
      route.close();
      if (!route.isOpen()) reportFailure(loc, reason);
      setFailure(reason);
    }

    if (Screen) return <Screen {...props} />;
    if (failure && route.isOpen()) throw failure; // the first screen: nothing lies beneath it that could go on
    if (failure) return null;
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

import { type ComponentType, useEffect, useState } from 'react';
import s from './lazy_screen.module.css';
import { ProgressRing } from './progress_ring';

/** A screen whose code is loaded apart from the start; once `preload` is through it opens without a wait. */
export function lazyScreen<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let loaded: ComponentType<Props> | undefined;
  const loadOnce = async () => {
    loaded ??= await load();
  };

  function LazyScreen(props: Props) {
    const [Screen, setScreen] = useState(() => loaded);
    const [failure, setFailure] = useState<unknown>();
    useEffect(() => {
      loadOnce().then(() => setScreen(() => loaded), setFailure);
    }, []);
    if (failure) throw failure;
    if (Screen) return <Screen {...props} />;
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

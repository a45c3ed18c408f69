import type { ReactNode } from 'react';

/** Keeps its place from the start; takes no touch and is not told before it is shown. */
export const FadeIn = ({ shown, duration, children }: { shown: boolean; duration: number; children: ReactNode }) => (
  <div inert={!shown} style={{ opacity: shown ? 1 : 0, transition: `opacity ${duration}ms linear` }}>
    {children}
  </div>
);

import { CircleAlert } from 'lucide-react';
import type { ReactNode } from 'react';
import type { Outcome } from '../../logic/container';
import s from './loaded.module.css';
import { failureText } from './message_bar';
import { ProgressRing } from './progress_ring';

interface Props<T> {
  /** What `useCached` gave. */
  from: Outcome<T> | undefined;
  children(value: T): ReactNode;
  /** The heading over a failure's own text, or a view of its own. */
  failed: string | ((failure: unknown) => ReactNode);
}

/** Shows a cached value: a ring before it is there for the first time, a failure in its place. */
export function Loaded<T>({ from, children, failed }: Props<T>) {
  if (!from) return <ProgressRing />;
  if (!('failure' in from)) return children(from.value);
  if (typeof failed === 'function') return failed(from.failure);
  return (
    <div className={s.failed}>
      <CircleAlert size={64} />
      <h2>{failed}</h2>
      <p>{failureText(from.failure)}</p>
    </div>
  );
}

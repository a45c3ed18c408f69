import { CircleAlert } from 'lucide-react';
import type { ReactNode } from 'react';
import type { Outcome } from '../../logic/container';
import { useLoc } from '../localizations';
import s from './loaded.module.css';
import { errorText, failureText } from './message_bar';
import { ProgressRing } from './progress_ring';

interface Props<T> {
  /** What `useCached` gave. */
  from: Outcome<T> | undefined;
  children(value: T): ReactNode;
  /** Takes the place of a list without entries. */
  empty?: ReactNode;
  /** The heading over a failure's own text, or a view of its own; without it one line tells of the failure. */
  failed?: string | ((failure: unknown) => ReactNode);
}

/** Shows a cached value: a ring before it is there for the first time, a failure in its place. */
export function Loaded<T>({ from, children, empty, failed }: Props<T>) {
  if (!from) return <ProgressRing />;
  if (!('failure' in from)) {
    const isEmpty = Array.isArray(from.value) && from.value.length === 0;
    return (isEmpty && empty) || children(from.value);
  }
  if (typeof failed === 'function') return failed(from.failure);
  return <Failure heading={failed} failure={from.failure} />;
}

function Failure({ heading, failure }: { heading?: string; failure: unknown }) {
  const loc = useLoc();
  return (
    <div className={s.failed}>
      {heading && (
        <>
          <CircleAlert size={64} />
          <h2>{heading}</h2>
        </>
      )}
      <p>{heading ? failureText(failure) : errorText(loc, failure)}</p>
    </div>
  );
}

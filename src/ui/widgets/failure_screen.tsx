import { Component, type ReactNode } from 'react';
import { reloadPage } from '../../platform/load_part';
import s from './failure_screen.module.css';
import { failureText } from './message_bar';

/** Stands in for the app after a failure that nobody caught. The texts may be what is missing. */
export const FailureScreen = ({
  failure,
  error = 'Error',
  reload = 'Reload',
}: {
  failure: unknown;
  error?: string;
  reload?: string;
}) => (
  <main className={s.failure} role="alert">
    <h1>{error}</h1>
    <p>{failureText(failure)}</p>
    <button type="button" className={s.reload} onClick={reloadPage}>
      {reload}
    </button>
  </main>
);

interface Props {
  children: ReactNode;
  show(failure: unknown): ReactNode;
}

export class FailureBoundary extends Component<Props, { failure?: unknown }> {
  state: { failure?: unknown } = {};
  static getDerivedStateFromError = (failure: unknown) => ({ failure: failure ?? new Error() });
  render() {
    return this.state.failure === undefined ? this.props.children : this.props.show(this.state.failure);
  }
}

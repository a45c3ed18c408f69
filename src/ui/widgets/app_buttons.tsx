// The buttons of the main actions, as wide as their place allows.
import type { ReactNode } from 'react';
import { useOnce } from '../use_once';
import s from './app_buttons.module.css';
import { ProgressRing } from './progress_ring';

interface Props {
  children: ReactNode;
  onClick(): unknown;
  testId?: string;
  height?: number;
  /** Dimmed, and dead to touch. */
  disabled?: boolean;
  /** A ring tells so as soon as it takes longer than a moment. */
  busy?: boolean;
}

const button =
  (look: string) =>
  ({ children, onClick, testId, height, disabled, busy }: Props) => {
    const act = useOnce(onClick);
    return (
      <button
        type="button"
        className={`ink ${s.button} ${look}`}
        style={{ minBlockSize: height, opacity: disabled ? 0.5 : undefined }}
        data-testid={testId}
        disabled={disabled}
        aria-disabled={busy} // it keeps the focus
        aria-busy={busy}
        onClick={() => act()}
      >
        {children}
        {busy && (
          <span className={s.ring}>
            <ProgressRing size={24} stroke={3} />
          </span>
        )}
      </button>
    );
  };

export const DarkGradientButton = button(s.dark);
export const DarkRedGradientButton = button(s.darkRed);
export const DarkGradientButtonSecondary = button(s.secondary);

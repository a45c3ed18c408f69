import type { CSSProperties, ReactNode } from 'react';
import { useOnce } from '../use_once';
import s from './button_pair.module.css';
import { ProgressRing } from './progress_ring';

interface Props {
  label: string;
  onClick(): unknown;
  icon?: ReactNode;
  color?: string;
  disabled?: boolean;
  /** A ring takes the label's place. */
  busy?: boolean;
}

/** One of two framed buttons that share a row. */
export function FramedButton({ label, onClick, icon, color, disabled, busy }: Props) {
  const act = useOnce(onClick);
  return (
    <button
      type="button"
      className={`ink ${s.button}`}
      style={color && !disabled ? ({ '--color': color } as CSSProperties) : undefined}
      aria-disabled={disabled || busy} // it keeps the focus
      aria-busy={busy}
      onClick={() => {
        if (!disabled) act();
      }}
    >
      {busy ? (
        <ProgressRing size={20} stroke={2} />
      ) : (
        <span>
          {icon}
          {label}
        </span>
      )}
    </button>
  );
}

/** Two buttons side by side, where there is room for both. */
export const ButtonPair = ({ children }: { children: ReactNode }) => <div className={s.pair}>{children}</div>;

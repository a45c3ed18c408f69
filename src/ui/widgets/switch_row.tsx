import { Switch } from '@base-ui/react/switch';
import type { ReactNode } from 'react';
import s from './switch_row.module.css';

interface Props {
  label: ReactNode;
  checked: boolean;
  onChange(checked: boolean): void;
  icon?: ReactNode;
  /** Dimmed and shown as off, with the reason under the label. */
  disabled?: boolean;
  explanation?: ReactNode;
}

/** A label with a switch at its end; the whole row is the target. */
export const SwitchRow = ({ label, checked, onChange, icon, disabled, explanation }: Props) => (
  // biome-ignore lint/a11y/noLabelWithoutControl: the switch inside is the control
  <label className={s.row} data-disabled={disabled || undefined}>
    {icon}
    <span className={s.text}>
      {label}
      {explanation && <small>{explanation}</small>}
    </span>
    <Switch.Root className={s.switch} checked={checked && !disabled} disabled={disabled} onCheckedChange={onChange}>
      <Switch.Thumb className={s.knob} />
    </Switch.Root>
  </label>
);

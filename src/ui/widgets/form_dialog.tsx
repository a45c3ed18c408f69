import { type CSSProperties, type ReactNode, useState } from 'react';
import { useLoc } from '../localizations';
import { useRoute } from '../navigator';
import { ButtonPair, FramedButton } from './button_pair';
import { Dialog } from './dialog';
import s from './form_dialog.module.css';
import { reportFailure } from './message_bar';

interface Props {
  title: string;
  icon?: ReactNode;
  style?: CSSProperties;
  children: ReactNode;
  submitLabel: string;
  disabled?: boolean;
  /** Writes what was entered; the dialog then closes, unless the answer is `false`. */
  onSubmit(): Promise<unknown>;
  /** Tells of a failure while the dialog is open. */
  onFailure(failure: unknown): void;
  /** Cancel is dead while something is being written. */
  holdsCancel?: boolean;
}

/** Asks for something and closes once it is written; a failure leaves it open, with all that was entered. */
export function FormDialog(props: Props) {
  const loc = useLoc();
  const route = useRoute();
  const [saving, setSaving] = useState(false);

  async function submit() {
    setSaving(true);
    try {
      if ((await props.onSubmit()) !== false) return route.close();
    } catch (failure) {
      if (route.isOpen()) props.onFailure(failure);
      else reportFailure(loc, failure);
    }
    setSaving(false);
  }

  return (
    <Dialog title={props.title} icon={props.icon} style={props.style}>
      <fieldset role="presentation" className={s.fields} disabled={saving}>
        {props.children}
      </fieldset>
      <ButtonPair>
        <FramedButton label={loc.cancel} disabled={saving && props.holdsCancel} onClick={() => route.close()} />
        <FramedButton
          label={props.submitLabel}
          color="var(--second-accent)"
          disabled={props.disabled}
          busy={saving}
          onClick={submit}
        />
      </ButtonPair>
    </Dialog>
  );
}

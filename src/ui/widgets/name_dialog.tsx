import { type ReactNode, useState } from 'react';
import { useLoc } from '../localizations';
import { useRoute } from '../navigator';
import { ButtonPair, FramedButton } from './button_pair';
import { Dialog } from './dialog';
import { reportFailure } from './message_bar';
import { TextField } from './text_field';

interface Props {
  title: string;
  icon?: ReactNode;
  label: string;
  placeholder?: string;
  helper?: string;
  initialName?: string;
  limit: number;
  counter?: boolean;
  /** The least and the most lines on view; without it the field has one line. */
  lines?: readonly [number, number];
  submitLabel: string;
  /** Why the trimmed name can't be taken; without it a blank name can't be sent at all. */
  validate?(name: string): string | undefined;
  /** Writes the trimmed name; answers a text if that is an error to show under the field. */
  onSubmit(name: string): Promise<unknown>;
  /** Tells of a failure while the dialog is open, or answers the text for under the field. */
  onFailure(failure: unknown): unknown;
  /** Cancel is dead while the name is being written. */
  holdsCancel?: boolean;
}

/** Asks for a name or another short text; closes once it is written. */
export function NameDialog(props: Props) {
  const { title, icon, label, placeholder, helper, initialName = '', limit, counter, lines, submitLabel } = props;
  const loc = useLoc();
  const route = useRoute();
  const [text, setText] = useState(initialName);
  const [error, setError] = useState<string>();
  const [saving, setSaving] = useState(false);
  const name = text.trim();

  async function submit() {
    const invalid = props.validate?.(name);
    setError(invalid);
    if (invalid) return;
    setSaving(true);
    try {
      const refused = await props.onSubmit(name);
      if (typeof refused !== 'string') return route.close();
      setError(refused);
    } catch (failure) {
      if (!route.isOpen()) return reportFailure(loc, failure);
      const words = props.onFailure(failure);
      if (typeof words === 'string') setError(words);
    }
    setSaving(false);
  }

  return (
    <Dialog title={title} icon={icon}>
      <TextField
        label={label}
        placeholder={placeholder}
        helper={helper}
        value={text}
        limit={limit}
        counter={counter}
        lines={lines}
        error={error}
        disabled={saving}
        autoCapitalize={lines ? 'sentences' : 'words'}
        autoFocus
        onChange={(text) => {
          setText(text);
          setError(undefined);
        }}
      />
      <ButtonPair>
        <FramedButton label={loc.cancel} disabled={saving && props.holdsCancel} onClick={() => route.close()} />
        <FramedButton
          label={submitLabel}
          color="var(--second-accent)"
          disabled={!name && !props.validate}
          busy={saving}
          onClick={submit}
        />
      </ButtonPair>
    </Dialog>
  );
}

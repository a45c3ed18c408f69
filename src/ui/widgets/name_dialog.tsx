import { type ReactNode, useState } from 'react';
import { useLoc } from '../localizations';
import { FormDialog } from './form_dialog';
import { errorText, showWarning } from './message_bar';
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
  /** Why the trimmed name can't be taken. A blank name can be sent only if there are words for it here. */
  validate?(name: string): string | undefined;
  /** Writes the trimmed name; answers a text if that is an error to show under the field. */
  onSubmit(name: string): Promise<unknown>;
  /** Tells of a failure in words of its own, or answers the text for under the field. */
  onFailure?(failure: unknown): unknown;
  /** Cancel is dead while the name is being written. */
  holdsCancel?: boolean;
}

/** Asks for a name or another short text. */
export function NameDialog(props: Props) {
  const { title, icon, label, placeholder, helper, limit, counter, lines, submitLabel, validate, holdsCancel } = props;
  const loc = useLoc();
  const [text, setText] = useState(props.initialName ?? '');
  const [error, setError] = useState<string>();
  const name = text.trim();

  /** Shows why the name was refused, if it was; answers whether it was taken. */
  function take(answer: unknown) {
    if (typeof answer === 'string') setError(answer);
    return typeof answer !== 'string';
  }
  const tell = props.onFailure ?? ((failure) => showWarning(errorText(loc, failure)));

  return (
    <FormDialog
      title={title}
      icon={icon}
      submitLabel={submitLabel}
      disabled={!name && !validate?.('')}
      onSubmit={async () => take(validate?.(name) ?? (await props.onSubmit(name)))}
      onFailure={(failure) => take(tell(failure))}
      holdsCancel={holdsCancel}
    >
      <TextField
        label={label}
        placeholder={placeholder}
        helper={helper}
        value={text}
        limit={limit}
        counter={counter}
        lines={lines}
        error={error}
        autoCapitalize={lines ? 'sentences' : 'words'}
        autoFocus
        onChange={(text) => {
          setText(text);
          setError(undefined);
        }}
      />
    </FormDialog>
  );
}

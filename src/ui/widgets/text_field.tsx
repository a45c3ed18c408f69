import { type ComponentProps, type CSSProperties, type SyntheticEvent, useId } from 'react';
import { countGraphemes, graphemes } from '../graphemes';
import { useLoc } from '../localizations';
import s from './text_field.module.css';

interface Props extends Omit<ComponentProps<'input'>, 'value' | 'onChange' | 'type'> {
  label: string;
  /** Only spoken. */
  hideLabel?: boolean;
  value: string;
  onChange(value: string): void;
  /** The most user-perceived characters; what goes beyond is not taken. */
  limit?: number;
  /** The count against the limit stands under the field. */
  counter?: boolean;
  helper?: string;
  error?: string;
  /** The least and the most lines on view; without it the field has one line. */
  lines?: readonly [number, number];
}

/** A labelled text field. */
export function TextField({
  label,
  hideLabel,
  value,
  onChange,
  limit,
  counter = limit !== undefined,
  helper,
  error,
  lines,
  ...props
}: Props) {
  const loc = useLoc();
  const id = useId();
  const take = (event: SyntheticEvent<HTMLInputElement | HTMLTextAreaElement>) =>
    onChange(limited(event, value, limit));
  const field = {
    ...props,
    id,
    value,
    onChange: take,
    onCompositionEnd: take, // the last change of a composition comes before its end
    'aria-invalid': !!error,
    'aria-describedby': `${id}-notes`,
  };
  return (
    <div className={s.field}>
      <label className={hideLabel ? 'spoken' : s.label} htmlFor={id}>
        {label}
      </label>
      {lines ? (
        <div
          className={s.box}
          data-invalid={!!error || undefined}
          data-lines
          data-value={value.slice(0, 200 * lines[1]) /* more never shows */}
          style={{ '--least': lines[0], '--most': lines[1] } as CSSProperties}
        >
          <textarea {...(field as ComponentProps<'textarea'>)} rows={lines[0]} />
        </div>
      ) : (
        <div className={s.box} data-invalid={!!error || undefined}>
          <input autoComplete="off" {...field} />
        </div>
      )}
      <div id={`${id}-notes`} className={s.notes}>
        {error ? (
          <span className={s.error} role="alert">
            {error}
          </span>
        ) : (
          helper && <span>{helper}</span>
        )}
        {counter && limit && (
          <span className={s.count}>
            <span aria-hidden>
              {countGraphemes(value)}/{limit}
            </span>
            <span className="spoken">{loc.characterCount(countGraphemes(value), limit)}</span>
          </span>
        )}
      </div>
    </div>
  );
}

/** What a field takes of a change: typing into a full field changes nothing, a long paste is cut. */
export function limited(
  { currentTarget: target, nativeEvent }: SyntheticEvent<HTMLInputElement | HTMLTextAreaElement>,
  before: string,
  limit = Number.POSITIVE_INFINITY,
): string {
  const text = target.value;
  const composing = (nativeEvent as InputEvent).isComposing; // a character in the making is not cut apart
  if (text.length <= limit || composing || countGraphemes(text) <= limit) return text;
  const caret = Math.max(0, (target.selectionStart ?? text.length) - (text.length - before.length));
  const taken = countGraphemes(before) === limit ? before : graphemes(text).slice(0, limit).join('');
  target.value = taken;
  target.setSelectionRange(caret, caret);
  return taken;
}

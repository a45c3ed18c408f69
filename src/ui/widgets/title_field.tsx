import { Check, Pencil } from 'lucide-react';
import { type ReactNode, useState } from 'react';
import { useLoc } from '../localizations';
import { useOnce } from '../use_once';
import { IconButton } from './icon_button';
import { reportFailure } from './message_bar';
import s from './title_field.module.css';

interface Props {
  name: string;
  /** What the top bar shows while the name is not being changed: a text with the name in it. */
  title?: string;
  /** Writes the trimmed name. */
  onRename(name: string): Promise<void>;
  /** The button at the end, whose place the check mark takes. */
  action: ReactNode;
}

/** The title of a `Page` that a tap turns into a field for the name in it. */
export function TitleField({ name, title = name, onRename, action }: Props) {
  const loc = useLoc();
  const [text, setText] = useState<string>();

  const save = useOnce(async () => {
    const changed = text?.trim();
    try {
      if (changed && changed !== name) await onRename(changed);
      setText(undefined);
    } catch (failure) {
      reportFailure(loc, failure);
    }
  });

  if (text === undefined) {
    const start = title.indexOf(name);
    return (
      <>
        <h1 className={s.title}>
          <button type="button" onClick={() => setText(name)}>
            <span>
              {title.slice(0, start)}
              <bdi>{name}</bdi>
              {title.slice(start + name.length)}
            </span>
            <Pencil size={18} role="img" aria-label={loc.editAction} />
          </button>
        </h1>
        {action}
      </>
    );
  }
  return (
    <form
      className={s.form}
      onSubmit={(event) => {
        event.preventDefault();
        save();
      }}
      onKeyDown={({ key, nativeEvent }) => {
        if (key === 'Escape' && !nativeEvent.isComposing) setText(undefined);
      }}
    >
      <div className={s.title}>
        <input
          value={text}
          onChange={({ target }) => setText(target.value)}
          placeholder={loc.categoryName}
          aria-label={loc.categoryName}
          autoComplete="off"
          enterKeyHint="done"
          // biome-ignore lint/a11y/noAutofocus: the tap on the title asked for the field
          autoFocus
        />
      </div>
      <IconButton label={loc.saveAction} onClick={save}>
        <Check />
      </IconButton>
    </form>
  );
}

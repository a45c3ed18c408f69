/*
 * Lets the user edit a word and its hint in one form, and hands on the difference from the initial
 * values rather than the whole entry. The saving itself and its errors belong to the caller's
 * onSubmit and to the form.
 */
import { Pencil } from 'lucide-react';
import { useState } from 'react';
import type { WordEntry } from '../../../logic/database/schema';
import { useLoc } from '../../localizations';
import { FormDialog } from '../../widgets/form_dialog';
import { showWarning } from '../../widgets/message_bar';
import { TextField } from '../../widgets/text_field';
import { maxLength } from './bulk_word_parser';

interface Props {
  initial: WordEntry;
  /** Writes those of the trimmed texts that were changed. */
  onSubmit(changes: Partial<WordEntry>): Promise<void>;
}

/** Changes a word and its hint. */
export function WordDialog({ initial, onSubmit }: Props) {
  const loc = useLoc();
  const [word, setWord] = useState(initial.word);
  // A text field needs a string, so a missing hint is edited as empty text; submit turns empty
  // text back into null.
  const [hint, setHint] = useState(initial.hint ?? '');

  function submit() {
    // For the hint, null means that there is none and undefined below means that it was not
    // touched. Clearing the hint "pet" of an unchanged "Cat" gives { word: undefined, hint: null
    // }. Merging the two would lose the difference between removing and keeping a hint.
    const entry = { word: word.trim(), hint: hint.trim() || null };
    return onSubmit({
      word: entry.word === initial.word ? undefined : entry.word,
      hint: entry.hint === initial.hint ? undefined : entry.hint,
    });
  }

  return (
    <FormDialog
      title={loc.editWordTitle}
      icon={<Pencil />}
      submitLabel={loc.saveAction}
      disabled={!word.trim()}
      onSubmit={submit}
      onFailure={() => showWarning(loc.addWordError)}
    >
      <TextField
        label={loc.wordLabel}
        placeholder={loc.wordHint}
        value={word}
        onChange={setWord}
        limit={maxLength}
        autoCapitalize="words"
        autoFocus
      />
      <TextField
        label={loc.hintLabel}
        placeholder={loc.hintInputHint}
        helper={loc.hintHelperText}
        value={hint}
        onChange={setHint}
        limit={maxLength}
        autoCapitalize="sentences"
      />
    </FormDialog>
  );
}

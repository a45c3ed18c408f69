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
  /** Writes the trimmed texts. */
  onSubmit(entry: WordEntry): Promise<void>;
}

/** Changes a word and its hint. */
export function WordDialog({ initial, onSubmit }: Props) {
  const loc = useLoc();
  const [word, setWord] = useState(initial.word);
  const [hint, setHint] = useState(initial.hint ?? '');
  return (
    <FormDialog
      title={loc.editWordTitle}
      icon={<Pencil />}
      submitLabel={loc.saveAction}
      disabled={!word.trim()}
      onSubmit={() => onSubmit({ word: word.trim(), hint: hint.trim() || null })}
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

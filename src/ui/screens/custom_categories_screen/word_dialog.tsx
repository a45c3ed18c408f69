import { Pencil } from 'lucide-react';
import { useState } from 'react';
import type { WordEntry } from '../../../logic/database/schema';
import { useLoc } from '../../localizations';
import { useRoute } from '../../navigator';
import { ButtonPair, FramedButton } from '../../widgets/button_pair';
import { Dialog } from '../../widgets/dialog';
import { reportFailure, showMessage } from '../../widgets/message_bar';
import { TextField } from '../../widgets/text_field';
import { maxLength } from './bulk_word_parser';

interface Props {
  initial: WordEntry;
  /** Writes the trimmed texts. */
  onSubmit(entry: WordEntry): Promise<void>;
}

/** Changes a word and its hint; closes once they are written. */
export function WordDialog({ initial, onSubmit }: Props) {
  const loc = useLoc();
  const route = useRoute();
  const [word, setWord] = useState(initial.word);
  const [hint, setHint] = useState(initial.hint ?? '');
  const [saving, setSaving] = useState(false);

  async function save() {
    setSaving(true);
    try {
      await onSubmit({ word: word.trim(), hint: hint.trim() || null });
      route.close();
    } catch (failure) {
      setSaving(false);
      if (route.isOpen()) showMessage(loc.addWordError, 'var(--warning)', 4000, { queued: true });
      else reportFailure(loc, failure);
    }
  }

  return (
    <Dialog title={loc.editWordTitle} icon={<Pencil />}>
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
      <ButtonPair>
        <FramedButton label={loc.cancel} onClick={() => route.close()} />
        <FramedButton
          label={loc.saveAction}
          color="var(--second-accent)"
          disabled={!word.trim()}
          busy={saving}
          onClick={save}
        />
      </ButtonPair>
    </Dialog>
  );
}

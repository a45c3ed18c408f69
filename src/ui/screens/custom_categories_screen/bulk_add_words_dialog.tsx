/*
 * Lets the user type or paste a whole list and hands the parsed words to `onAdd`. The text is the
 * only state; the status, the submit button and the adding all use the result parsed from it, so
 * what is announced is what gets added.
 */
import { ListPlus } from 'lucide-react';
import { useState } from 'react';
import type { WordEntry } from '../../../logic/database/schema';
import { useLoc } from '../../localizations';
import { useRoute } from '../../navigator';
import { FormDialog } from '../../widgets/form_dialog';
import { showError, showInfo } from '../../widgets/message_bar';
import { TextField } from '../../widgets/text_field';
import { BulkAddHelp } from './bulk_add_help';
import { BulkAddStatus } from './bulk_add_status';
import { parse } from './bulk_word_parser';

/** Takes many words at once, typed or pasted. */
export function BulkAddWordsDialog({ onAdd }: { onAdd(words: readonly WordEntry[]): Promise<void> }) {
  const loc = useLoc();
  const route = useRoute();
  const [text, setText] = useState('');
  const result = parse(text);

  async function add() {
    // If this rejects, the success message below is skipped and the error passes on to the form.
    await onAdd(result.words);
    // The dialog may have been closed during the wait, and then no message appears. The count
    // still belongs to the words handed over, even if the text has changed since.
    if (route.isOpen()) showInfo(loc.bulkAddSuccess(result.words.length));
  }

  return (
    <FormDialog
      title={loc.bulkAddWordsTitle}
      icon={<ListPlus />}
      style={{ inlineSize: '90%' }}
      submitLabel={loc.addAllWords}
      disabled={result.words.length === 0}
      onSubmit={add}
      onFailure={() => showError(loc.bulkAddError)}
      holdsCancel
    >
      <BulkAddHelp />
      <TextField
        label={loc.bulkAddInputLabel}
        placeholder={loc.bulkAddInputHint}
        value={text}
        onChange={setText}
        lines={[6, 8]}
        autoCapitalize="none"
      />
      <BulkAddStatus result={result} isBlank={!text.trim()} />
    </FormDialog>
  );
}

import { ListPlus } from 'lucide-react';
import { useState } from 'react';
import type { WordEntry } from '../../../logic/database/schema';
import { useLoc } from '../../localizations';
import { useRoute } from '../../navigator';
import { ButtonPair, FramedButton } from '../../widgets/button_pair';
import { Dialog } from '../../widgets/dialog';
import { reportFailure, showError, showInfo } from '../../widgets/message_bar';
import { TextField } from '../../widgets/text_field';
import { BulkAddHelp } from './bulk_add_help';
import { BulkAddStatus } from './bulk_add_status';
import { parse } from './bulk_word_parser';

/** Takes many words at once, typed or pasted; closes once they are stored. */
export function BulkAddWordsDialog({ onAdd }: { onAdd(words: readonly WordEntry[]): Promise<void> }) {
  const loc = useLoc();
  const route = useRoute();
  const [text, setText] = useState('');
  const [adding, setAdding] = useState(false);
  const result = parse(text);

  async function add() {
    setAdding(true);
    try {
      await onAdd(result.words);
      if (!route.isOpen()) return;
      route.close();
      showInfo(loc.bulkAddSuccess(result.words.length));
    } catch (failure) {
      setAdding(false);
      if (route.isOpen()) showError(loc.bulkAddError);
      else reportFailure(loc, failure);
    }
  }

  return (
    <Dialog title={loc.bulkAddWordsTitle} icon={<ListPlus />} style={{ inlineSize: '90%' }}>
      <BulkAddHelp />
      <TextField
        label={loc.bulkAddInputLabel}
        placeholder={loc.bulkAddInputHint}
        value={text}
        onChange={setText}
        lines={[6, 8]}
        autoCapitalize="none"
        disabled={adding}
      />
      <BulkAddStatus result={result} isBlank={!text.trim()} />
      <ButtonPair>
        <FramedButton label={loc.cancel} disabled={adding} onClick={() => route.close()} />
        <FramedButton
          label={loc.addAllWords}
          wrap
          color="var(--second-accent)"
          disabled={result.words.length === 0}
          busy={adding}
          onClick={add}
        />
      </ButtonPair>
    </Dialog>
  );
}

import { Check, CircleAlert, Info, TriangleAlert } from 'lucide-react';
import { useLoc } from '../../localizations';
import s from './bulk_add_status.module.css';
import { type BulkWordParseResult, maxLength } from './bulk_word_parser';

interface Props {
  result: BulkWordParseResult;
  isBlank: boolean;
}

/** What will be added of the text, and what will not. */
export function BulkAddStatus({ result, isBlank }: Props) {
  const loc = useLoc();
  const { words, hintCount, tooLongCount, duplicateCount } = result;
  return (
    <ul className={s.status} role="status">
      {words.length > 0 && (
        <li className={s.ready}>
          <Check />
          <span>
            <b>{loc.bulkAddWordsReady(words.length)}</b>
            {hintCount > 0 && <span className={s.dimmed}> {loc.bulkAddWithHints(hintCount)}</span>}
          </span>
        </li>
      )}
      {tooLongCount > 0 && (
        <li className={s.tooLong}>
          <TriangleAlert />
          <span>{loc.bulkAddTooLong(tooLongCount, maxLength)}</span>
        </li>
      )}
      {duplicateCount > 0 && (
        <li className={s.dimmed}>
          <Info />
          <span>{loc.bulkAddDuplicates(duplicateCount)}</span>
        </li>
      )}
      {words.length === 0 && !isBlank && (
        <li className={s.nothing}>
          <CircleAlert />
          <span>{loc.bulkAddWordsReady(0)}</span>
        </li>
      )}
    </ul>
  );
}

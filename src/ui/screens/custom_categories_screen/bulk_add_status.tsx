/*
 * Reports on the parsed text line by line, leaving out each line that has nothing to tell. It
 * counts nothing itself: all numbers come from the parser.
 */
import { Check, CircleAlert, Info, TriangleAlert } from 'lucide-react';
import { useLoc } from '../../localizations';
import s from './bulk_add_status.module.css';
import { type BulkWordParseResult, maxLength } from './bulk_word_parser';

interface Props {
  result: BulkWordParseResult;
  /**
   * Needed because no words can mean two things. An untouched field stays without a message, while
   * a lone comma also yields no words but isn't blank, and so gets the line for 0 words.
   */
  isBlank: boolean;
}

/** What will be added of the text, and what will not. */
export function BulkAddStatus({ result, isBlank }: Props) {
  const loc = useLoc();
  // Hints are counted among the accepted words only: "Cat - pet, cat, Dog" gives two words, one
  // hint and one duplicate.
  const { words, hintCount, tooLongCount, duplicateCount } = result;
  return (
    <div className={s.status} role="status">
      {words.length > 0 && (
        <div className={s.ready}>
          <Check />
          <span>
            <b>{loc.bulkAddWordsReady(words.length)}</b>
            {hintCount > 0 && <span className={s.dimmed}> {loc.bulkAddWithHints(hintCount)}</span>}
          </span>
        </div>
      )}
      {tooLongCount > 0 && (
        <div className={s.tooLong}>
          <TriangleAlert />
          <span>{loc.bulkAddTooLong(tooLongCount, maxLength)}</span>
        </div>
      )}
      {duplicateCount > 0 && (
        <div className={s.dimmed}>
          <Info />
          <span>{loc.bulkAddDuplicates(duplicateCount)}</span>
        </div>
      )}
      {words.length === 0 && !isBlank && (
        <div className={s.nothing}>
          <CircleAlert />
          <span>{loc.bulkAddWordsReady(0)}</span>
        </div>
      )}
    </div>
  );
}

import { clamp } from '../../../logic/helpers/clamp';
import { graphemes } from '../../graphemes';

/** How much of the result stands: lengths of its two texts. */
export interface Typed {
  readonly fibsters: number;
  readonly word: number;
  readonly complete: boolean;
}

/** What is typed so many milliseconds after the results have appeared: first the fibsters, then the word. */
export function typedAfter(time: number, fibsters: string, word: string): Typed {
  const wordStart = 50 + duration(fibsters) + 150;
  return {
    fibsters: typedLength(fibsters, time - 50),
    word: typedLength(word, time - wordStart),
    complete: time >= wordStart + duration(word) + 200,
  };
}

// One step for each unit of the text's length, after a first one that shows nothing.
const stepTime = ({ length }: string) => Math.trunc(clamp(length && 1500 / length, 15, 100));
const duration = (text: string) => (text.length + 1) * stepTime(text);

/** Whole characters only: one that takes several units appears with its last. */
function typedLength(text: string, time: number): number {
  const units = Math.floor(time / stepTime(text)) - 1;
  let length = 0;
  for (const character of graphemes(text)) {
    if (length + character.length > units) break;
    length += character.length;
  }
  return length;
}

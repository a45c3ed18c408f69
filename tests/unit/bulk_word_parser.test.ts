/*
 * Feeds one text after another to `parse` and compares the words, hints and counts that it
 * answers. A row gives its words in short form and only those counts that are not zero, and the
 * test body spreads both into the full result.
 */
import { expect, test } from 'vitest';
import { parse } from '../../src/ui/screens/custom_categories_screen/bulk_word_parser';

/**
 * 250 is the most that a word or a hint may have; with one `x` more the whole entry is dropped.
 */
const long = 'x'.repeat(250);

// A word stands alone, or with its hint in a pair.
test.each<
  [name: string, text: string, words: (string | [string, string])[], dropped?: { long?: number; repeats?: number }]
>([
  ['one a line', 'Pizza\nSushi\nTacos', ['Pizza', 'Sushi', 'Tacos']],
  ['lines of Windows, blank ones too', ' Pizza \r\n\r\n\tSushi - Fish\r\n', ['Pizza', ['Sushi', 'Fish']]],
  ['commas', 'Pizza, Sushi - Fish,, Tacos,', ['Pizza', ['Sushi', 'Fish'], 'Tacos']],
  ['Arabic commas, also mixed', 'بيتزا، سوشي - سمك, تاكو،', ['بيتزا', ['سوشي', 'سمك'], 'تاكو']],
  ['commas between lines belong to the word', 'Salt, pepper\nملح، فلفل', ['Salt, pepper', 'ملح، فلفل']],
  ['the first separator counts', 'Rock - Paper - Scissors', [['Rock', 'Paper - Scissors']]],
  [
    'a hyphen alone separates nothing',
    'Jo-Jo\nPizza -Fish\n- Sushi\nTacos - ',
    ['Jo-Jo', 'Pizza -Fish', '- Sushi', 'Tacos -'],
  ],
  ['repeats in any letter case', 'pizza\nPizza\nPIZZA - Italian\nÉclair\néclair', ['pizza', 'Éclair'], { repeats: 3 }],
  ['the longest word and hint', `${long} - ${long}`, [[long, long]]],
  [
    'too long, and no repeat of what was dropped',
    `${long}x\nPizza - ${long}x\nPizza\n${long}x`,
    ['Pizza'],
    { long: 3 },
  ],
  ['emoji', '👨‍👩‍👧 - 🏠\n🍕\n🍕', [['👨‍👩‍👧', '🏠'], '🍕'], { repeats: 1 }],
  ['an emoji counts its code units', `${'🍕'.repeat(125)}\n${'🍕'.repeat(126)}`, ['🍕'.repeat(125)], { long: 1 }],
  ['nothing but separators', ' ,،, \u0085', []],
  ['nothing but white space', ' \r\n\t\ufeff\n', []],
])('%s', (_, text, words, { long = 0, repeats = 0 } = {}) => {
  // A count missing from a row is expected to be 0. In the row with three long entries, `Pizza` is
  // first dropped for its hint, so the second `Pizza` is new and no repeat is counted.
  expect(parse(text)).toEqual({
    words: words.map((entry) =>
      typeof entry === 'string' ? { word: entry, hint: null } : { word: entry[0], hint: entry[1] },
    ),
    hintCount: words.filter((entry) => typeof entry !== 'string').length,
    tooLongCount: long,
    duplicateCount: repeats,
  });
});

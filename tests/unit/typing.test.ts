import { expect, test } from 'vitest';
import { typedAfter } from '../../src/ui/screens/reveal_screen/typing';

const family = '👨‍👩‍👧'; // one character, eight units long

test.each([
  [5, 6, 100],
  [16, 17, 93],
  [30, 31, 50],
  [200, 201, 15],
  [0, 1, 15],
])('%i units are typed in %i steps of %i ms', (units, steps, step) => {
  const text = 'x'.repeat(units);
  const end = 50 + steps * step;
  const length = (time: number) => typedAfter(time, text, '').fibsters;
  expect([length(50 + step), length(end - step - 1)]).toEqual([0, Math.max(0, text.length - 2)]);
  expect([length(end - 1), length(end)]).toEqual([Math.max(0, text.length - 1), text.length]);
  // the word follows after 150 ms, the end 200 ms after the word
  const shown = (time: number) => typedAfter(end + 150 + time, text, 'Lion');
  expect([shown(199).word, shown(200).word, shown(499).word, shown(500).word]).toEqual([0, 1, 3, 4]);
  expect([shown(699).complete, shown(700).complete]).toEqual([false, true]);
});

test('a character appears as a whole, at the time of its last unit', () => {
  const lengths = Array.from(
    { length: 12 },
    (_, i) => typedAfter(50 + 100 * (i + 1), `A${family}e\u0301`, '').fibsters,
  );
  expect(lengths).toEqual([0, 1, 1, 1, 1, 1, 1, 1, 1, 9, 9, 11]);
});

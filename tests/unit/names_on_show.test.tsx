// @vitest-environment jsdom
import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { initial } from '../../src/ui/initial';
import { TypedText } from '../../src/ui/screens/reveal_screen/typed_text';

test.each([
  [' ann', 'A'],
  ['\u200f\u2068\u200bאנה', 'א'],
  ['e\u0301va', 'E\u0301'],
  ['1️⃣ Ann', '1️⃣'],
  ['\u200b', ''],
])('the badge of %j shows %j', (name, shown) => expect(initial(name)).toBe(shown));

test.each([
  ['Ann 1️⃣ and 👩🏽‍🚀🇫🇷, 2', ['1️⃣', '👩🏽‍🚀🇫🇷']],
  ['🏴󠁧󠁢󠁳󠁣󠁴󠁿#1 ❤️', ['🏴󠁧󠁢󠁳󠁣󠁴󠁿', '❤️']],
])('the pictures in %j keep their own colours', (text, pictures) => {
  const { container } = render(<TypedText text={text} length={text.length} className="" />);
  expect(container.textContent).toBe(text);
  expect(Array.from(container.querySelectorAll('span'), (span) => span.textContent)).toEqual(pictures);
});

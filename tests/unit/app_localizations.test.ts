/*
 * Checks the texts that `lookupAppLocalizations` yields in several languages, and how a device's
 * list of languages becomes one supported code.
 */
import { expect, test } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import { isSupported, resolveLocale } from '../../src/l10n/supported_locales';

test('texts, counts and content of a language', async () => {
  const en = await lookupAppLocalizations('en');
  expect([0, 1, 2, 21].map((count) => en.wordCount(count))).toEqual(['no words', '1 word', '2 words', '21 words']);
  expect(en.questionCount(0)).toBe('0 questions');
  expect(en.playersCount(1234)).toBe('1234 players');
  // A replacement that reads `$&` as a pattern, or fills `{name}` a second time, would garble this
  // name.
  expect(en.deleteListConfirmation("<b>{name} $& 'x'</b>")).toBe(
    'Are you sure you want to delete "<b>{name} $& \'x\'</b>"?',
  );
  expect(en.bulkAddTooLong(2, 250)).toBe('2 words too long (max 250 characters)');
  await en.loadContent();
  expect([en.word_christmas_0, en.word_christmas_0_hint]).toEqual(['Christmas Tree', 'Green']);
  expect(en.qg_daily_life_social_g0_q1).toBe('How many minutes late are you on average?');
  const ru = await lookupAppLocalizations('ru');
  expect(ru.wordCount(21)).toMatch(/^21 /);
});

test('between Arabic words a range reads from left to right, and a name keeps its own direction', async () => {
  const ar = await lookupAppLocalizations('ar');
  // U+2066 to U+2069 holds the range left to right; U+2068 lets the name follow its own first
  // strong letter.
  expect(ar.randomRange(0, 3)).toMatch(/\(\u20660-3\u2069\)$/);
  expect(ar.categoryWordsTitle('Pets')).toMatch(/^\u2068Pets\u2069 - /);
});

test('the language of the device', () => {
  expect(resolveLocale(['de-AT', 'en'])).toBe('de');
  // Unknown languages are passed over and other codes for a language are mapped, `nb` to `no` and
  // `iw` to `he`. With no match at all the answer is `ar`.
  expect(resolveLocale(['xx', 'nb-NO'])).toBe('no');
  expect(resolveLocale(['iw'])).toBe('he');
  expect(resolveLocale(['xx'])).toBe('ar');
  expect([isSupported('pt_BR'), isSupported('nb'), isSupported('mo')]).toEqual([true, false, true]);
});

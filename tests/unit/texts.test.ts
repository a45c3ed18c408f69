import { readFileSync } from 'node:fs';
import { describe, expect, test } from 'vitest';
import { lookupAppLocalizations, parameters } from '../../src/l10n/app_localizations';
import { supportedLocales } from '../../src/l10n/supported_locales';

const file = (locale: string, kind: string) => JSON.parse(readFileSync(`src/l10n/${locale}/${kind}.json`, 'utf8'));
const sizes = (pairs: Record<string, string[][]>) => Object.entries(pairs).map(([key, list]) => [key, list.length]);

/** What somebody who edits a text can break. */
describe.each(supportedLocales)('texts in %s', (locale) => {
  test('has every text, and none is empty', () => {
    const texts: Record<string, string> = file(locale, 'interface');
    expect(Object.keys(texts)).toEqual(Object.keys(file('en', 'interface')));
    expect(Object.entries(texts).filter(([, text]) => !text.trim())).toEqual([]);
    for (const kind of ['words', 'questions']) {
      const pairs: Record<string, string[][]> = file(locale, kind);
      expect(sizes(pairs)).toEqual(sizes(file('en', kind)));
      const broken = Object.values(pairs)
        .flat()
        .filter((pair) => pair.length !== 2 || pair.some((text) => !text.trim()));
      expect(broken).toEqual([]);
    }
  });

  test('puts every value into its text', async () => {
    const localizations = (await lookupAppLocalizations(locale)) as unknown as Record<string, unknown>;
    for (const [key, names] of Object.entries(parameters)) {
      const values = names.map((_, i) => 17 + i);
      const text = (localizations[key] as (...values: number[]) => string)(...values);
      for (const value of values) expect(text, key).toContain(String(value));
    }
    const constant = Object.entries(localizations).filter(([, text]) => typeof text === 'string' && /[{}]/.test(text));
    expect(constant).toEqual([]);
  });
});

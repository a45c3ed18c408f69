import { expect, test } from 'vitest';
import { languageNames, sortedLocales } from '../../src/ui/screens/general_settings_screen/languages';

test('the languages stand where people look for them', () => {
  expect(sortedLocales.map((locale) => languageNames[locale]).join(', ')).toBe(
    'Bahasa Indonesia, Bahasa Melayu, Bosanski, Català, Čeština, Dansk, Deutsch, Ελληνικά, English, Español, Français, Hrvatski, Italiano, Kiswahili, Magyar, Nederlands, Norsk, Polski, Português, Română, Русский, Slovenčina, Српски, Suomi, Svenska, Tiếng Việt, Türkçe, Українська, Български, עברית, العربية, हिन्दी, ไทย, 中文, 日本語, 한국어',
  );
});

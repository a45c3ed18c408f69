import { type Locale, supportedLocales } from '../../../l10n/supported_locales';

/** What each language calls itself. */
export const languageNames: Record<Locale, string> = {
  ar: 'العربية',
  bg: 'Български',
  bs: 'Bosanski',
  ca: 'Català',
  cs: 'Čeština',
  da: 'Dansk',
  de: 'Deutsch',
  el: 'Ελληνικά',
  en: 'English',
  es: 'Español',
  fi: 'Suomi',
  fr: 'Français',
  he: 'עברית',
  hi: 'हिन्दी',
  hr: 'Hrvatski',
  hu: 'Magyar',
  id: 'Bahasa Indonesia',
  it: 'Italiano',
  ja: '日本語',
  ko: '한국어',
  ms: 'Bahasa Melayu',
  nl: 'Nederlands',
  no: 'Norsk',
  pl: 'Polski',
  pt: 'Português',
  ro: 'Română',
  ru: 'Русский',
  sk: 'Slovenčina',
  sr: 'Српски',
  sv: 'Svenska',
  sw: 'Kiswahili',
  th: 'ไทย',
  tr: 'Türkçe',
  uk: 'Українська',
  vi: 'Tiếng Việt',
  zh: '中文',
};

// Names that stand among the Latin ones, as they sound.
const latinNames: Record<string, string> = {
  ελληνικά: 'ellinika',
  русский: 'russkiy',
  српски: 'srpski',
  українська: 'ukrainska',
};

export function normalizeForSorting(name: string): string {
  const lower = name.toLowerCase();
  return latinNames[lower] ?? lower.replace(/\p{Script=Latin}\p{M}*/gu, (letter) => letter.normalize('NFD')[0]);
}

/** Latin letters first, then the other scripts, each in the order of its characters. */
export const sortedLocales = [...supportedLocales].sort((a, b) => {
  const [first, second] = [a, b].map((locale) => normalizeForSorting(languageNames[locale]));
  return first < second ? -1 : first > second ? 1 : 0;
});

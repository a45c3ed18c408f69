/** The languages of the game. A device that speaks none of them gets the first. */
export const supportedLocales = [
  'ar',
  'bg',
  'bs',
  'ca',
  'cs',
  'da',
  'de',
  'el',
  'en',
  'es',
  'fi',
  'fr',
  'he',
  'hi',
  'hr',
  'hu',
  'id',
  'it',
  'ja',
  'ko',
  'ms',
  'nl',
  'no',
  'pl',
  'pt',
  'ro',
  'ru',
  'sk',
  'sr',
  'sv',
  'sw',
  'th',
  'tr',
  'uk',
  'vi',
  'zh',
] as const;

export type Locale = (typeof supportedLocales)[number];

export const isRightToLeft = (locale: Locale): boolean => locale === 'ar' || locale === 'he';

const renamedCodes: Record<string, string> = { in: 'id', iw: 'he', mo: 'ro' };

/** The code of the language alone, in its current spelling: "pt_BR" is "pt", "iw" is "he". */
function languageCode(locale: string): string {
  const code = locale.split(/[-_]/)[0].toLowerCase();
  return renamedCodes[code] ?? code;
}

export function isSupported(locale: string): boolean {
  return (supportedLocales as readonly string[]).includes(languageCode(locale));
}

/** The first language of the device that the game speaks; the first supported one when it speaks none of them. */
export function resolveLocale(preferred: readonly string[]): Locale {
  const codes = preferred.map(languageCode).map((code) => (code === 'nb' || code === 'nn' ? 'no' : code));
  return (codes.find(isSupported) as Locale | undefined) ?? supportedLocales[0];
}

import { IntlMessageFormat } from 'intl-messageformat';
import type interfaceTexts from './en/interface.json';
import type questions from './en/questions.json';
import type words from './en/words.json';
import { isRightToLeft, isSupported, type Locale } from './supported_locales';

/** The values that a text takes, in the order of its method's arguments. Every other text is constant. */
export const parameters = {
  addWordsToCategory: ['name'],
  answersSubmittedProgress: ['submitted', 'total'],
  bulkAddDuplicates: ['count'],
  bulkAddSuccess: ['count'],
  bulkAddTooLong: ['count', 'max'],
  bulkAddWithHints: ['count'],
  bulkAddWordsReady: ['count'],
  categoryWithName: ['name'],
  categoryWordsTitle: ['name'],
  characterCount: ['count', 'limit'],
  couldNotLaunchUrl: ['url'],
  deleteCategoryConfirmation: ['name'],
  deleteListConfirmation: ['name'],
  deleteWordConfirmation: ['word'],
  fibsterCount: ['count'],
  fibsterCountAdjusted: ['count'],
  groupCount: ['count'],
  playerCount: ['count'],
  playerDefaultName: ['number'],
  playersCount: ['count'],
  questionCount: ['count'],
  questionForPlayer: ['name'],
  randomRange: ['min', 'max'],
  range: ['min', 'max'],
  slidePosition: ['current', 'total'],
  textTooLong: ['max'],
  unableToOpenAppReview: ['error'],
  unableToOpenFeedbackForm: ['error'],
  versionLabel: ['version'],
  votingStep1: ['name'],
  wordCount: ['count'],
} as const;

type Values = Record<'count' | 'current' | 'limit' | 'number' | 'submitted' | 'total', number> &
  Record<'error' | 'name' | 'url' | 'version' | 'word', string> &
  Record<'max' | 'min', number | string>;

type Arguments<Names> = { -readonly [I in keyof Names]: Names[I] extends keyof Values ? Values[Names[I]] : never };

type Methods = { [Key in keyof typeof parameters]: (...values: Arguments<(typeof parameters)[Key]>) => string };
type Constants = Record<Exclude<keyof typeof interfaceTexts, keyof Methods>, string>;
type Content = {
  [Key in
    | `word_${keyof typeof words}_${number}${'' | '_hint'}`
    | `qg_${keyof typeof questions}_g${number}_q${0 | 1}`]: string;
};

/** Every text of one language. Words, hints and questions are there once `loadContent` has completed. */
export type AppLocalizations = Readonly<Methods & Constants & Content> & {
  readonly localeName: Locale;
  loadContent(): Promise<void>;
};

type Texts = Record<string, string>;
type Pairs = Record<string, [string, string][]>;
const interfaceFiles = import.meta.glob<Texts>('./*/interface.json', { import: 'default' });
const contentFiles = import.meta.glob<Pairs>(['./*/words.json', './*/questions.json'], { import: 'default' });

/** Loads the interface texts of a language. */
export async function lookupAppLocalizations(locale: Locale): Promise<AppLocalizations> {
  if (!isSupported(locale)) throw new Error(`There are no texts in the language "${locale}"`);
  const file = await interfaceFiles[`./${locale}/interface.json`]();
  const texts = Object.entries(file).map(([key, text]) => [
    key,
    key in parameters ? method(text, parameters[key as keyof Methods], locale) : text,
  ]);
  let content: Promise<void> | undefined;
  const localizations = Object.assign(Object.fromEntries(texts), {
    localeName: locale,
    loadContent: () => {
      content ??= contentTexts(locale).then(
        (found) => {
          Object.assign(localizations, found);
        },
        (failure) => {
          content = undefined; // a later call tries again
          throw failure;
        },
      );
      return content;
    },
  });
  return localizations;
}

// Values with nothing but signs between them, such as "{min}-{max}".
const range = /\{\w+\}([^\p{L}{}]+\{\w+\})+/gu;

/** A value is put in as it is: only the text itself is read as a message. */
function method(text: string, names: readonly string[], locale: Locale) {
  let message: IntlMessageFormat | undefined;
  const isRtl = isRightToLeft(locale);
  // A name in Latin letters keeps its quotation marks in their places (first strong isolate … pop).
  const apart = (value: unknown) => (isRtl && typeof value === 'string' ? `\u2068${value}\u2069` : value);
  return (...values: unknown[]) => {
    // A range of numbers reads from left to right everywhere (left-to-right isolate … pop).
    const pattern = isRtl ? text.replace(range, '\u2066$&\u2069') : text;
    message ??= new IntlMessageFormat(pattern, locale, undefined, { ignoreTag: true });
    return message.format(Object.fromEntries(names.map((name, i) => [name, apart(values[i])]))) as string;
  };
}

async function contentTexts(locale: Locale): Promise<Texts> {
  const [words, questions] = await Promise.all(
    ['words', 'questions'].map((kind) => contentFiles[`./${locale}/${kind}.json`]()),
  );
  const texts: Texts = {};
  for (const [category, pairs] of Object.entries(words)) {
    for (const [i, [word, hint]] of pairs.entries()) {
      texts[`word_${category}_${i}`] = word;
      texts[`word_${category}_${i}_hint`] = hint;
    }
  }
  for (const [category, pairs] of Object.entries(questions)) {
    for (const [i, pair] of pairs.entries()) {
      for (const [q, question] of pair.entries()) texts[`qg_${category}_g${i}_q${q}`] = question;
    }
  }
  return texts;
}

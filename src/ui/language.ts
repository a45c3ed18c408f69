import { lookupAppLocalizations } from '../l10n/app_localizations';
import { isRightToLeft, type Locale, resolveLocale } from '../l10n/supported_locales';
import type { Container } from '../logic/container';
import { languageProvider, localeProvider } from '../logic/controllers/language_controller';
import { loadPart } from '../platform/load_part';
import { localizationsProvider } from './localizations';
import { reportFailure } from './widgets/message_bar';

/** Shows the first of the languages that the game speaks; the one before stays until the texts are there. */
async function showLanguage(container: Container, languages: readonly string[]) {
  const chosen = container.get(localeProvider);
  const localizations = await lookupAppLocalizations(resolveLocale(languages));
  if (container.get(localeProvider) !== chosen) return; // another choice was made meanwhile
  const { localeName } = localizations;
  Object.assign(document.documentElement, { lang: localeName, dir: isRightToLeft(localeName) ? 'rtl' : 'ltr' });
  container.set(localizationsProvider, localizations);
}

/** Shows the first texts: in the language that was chosen in an earlier run, else in the device's. */
export async function showFirstLanguage(container: Container) {
  const chosen = container.get(localeProvider);
  // Without a network the texts of the chosen language may be missing, but those of the device's are kept first.
  await showLanguage(container, chosen ? [chosen] : navigator.languages).catch(() =>
    showLanguage(container, navigator.languages),
  );
}

/** The choice holds from the next start on even if the texts do not come now; choosing again asks for them again. */
export async function chooseLanguage(container: Container, locale: Locale) {
  container.get(languageProvider).setLocale(locale);
  try {
    await loadPart(() => showLanguage(container, [locale]));
  } catch (failure) {
    reportFailure(container.get(localizationsProvider)!, failure);
  }
}

import { type AppLocalizations, lookupAppLocalizations } from '../l10n/app_localizations';
import { isRightToLeft, type Locale, resolveLocale } from '../l10n/supported_locales';
import type { Container } from '../logic/container';
import { languageProvider, localeProvider } from '../logic/controllers/language_controller';
import { loadPart } from '../platform/load_part';
import { localizationsProvider } from './localizations';
import type { useRoute } from './navigator';
import { reportFailure } from './widgets/message_bar';

function show(container: Container, localizations: AppLocalizations) {
  const { localeName } = localizations;
  Object.assign(document.documentElement, { lang: localeName, dir: isRightToLeft(localeName) ? 'rtl' : 'ltr' });
  container.set(localizationsProvider, localizations);
}

/** Shows the first texts: in the language that was chosen in an earlier run, else in the device's. */
export async function showFirstLanguage(container: Container) {
  const chosen = container.get(localeProvider);
  const device = resolveLocale(navigator.languages);
  // Without a network the texts of the chosen language may be missing, but those of the device's are kept first.
  show(container, await lookupAppLocalizations(chosen ?? device).catch(() => lookupAppLocalizations(device)));
}

/**
 * The language before stays until the texts are there. The choice holds from the next start on even if they do not come
 * now; choosing again asks for them again.
 */
export async function chooseLanguage(container: Container, locale: Locale, route: ReturnType<typeof useRoute>) {
  container.get(languageProvider).setLocale(locale);
  const isLatest = () => container.get(localeProvider) === locale;
  try {
    const localizations = await loadPart(
      () => lookupAppLocalizations(locale),
      () => isLatest() && route.isOnTop(),
    );
    if (isLatest()) show(container, localizations);
  } catch (failure) {
    if (isLatest() && route.isOpen()) reportFailure(container.get(localizationsProvider)!, failure);
  }
}

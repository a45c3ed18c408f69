import { lookupAppLocalizations } from '../l10n/app_localizations';
import { isRightToLeft, resolveLocale } from '../l10n/supported_locales';
import type { Container } from '../logic/container';
import { localeProvider } from '../logic/controllers/language_controller';
import { localizationsProvider } from './localizations';
import { reportFailure } from './widgets/message_bar';

/** Shows the chosen language, or else the device's; the one before stays until the texts are there. */
async function showLanguage(container: Container) {
  const chosen = () => container.get(localeProvider);
  const locale = chosen();
  const localizations = await lookupAppLocalizations(resolveLocale(locale ? [locale] : navigator.languages));
  if (chosen() !== locale) return; // another choice was made meanwhile
  const { localeName } = localizations;
  Object.assign(document.documentElement, { lang: localeName, dir: isRightToLeft(localeName) ? 'rtl' : 'ltr' });
  container.set(localizationsProvider, localizations);
}

/** Completes when the first texts are there; from then on every choice of a language is followed. */
export async function followLanguage(container: Container) {
  await showLanguage(container);
  container.sub(localeProvider, () =>
    showLanguage(container).catch((failure) => reportFailure(container.get(localizationsProvider)!, failure)),
  );
}

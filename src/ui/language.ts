import { lookupAppLocalizations } from '../l10n/app_localizations';
import { isRightToLeft, resolveLocale } from '../l10n/supported_locales';
import type { Container } from '../logic/container';
import { localeProvider } from '../logic/controllers/language_controller';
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

/** Completes when the first texts are there; from then on every choice of a language is followed. */
export async function followLanguage(container: Container) {
  const wanted = () => [container.get(localeProvider) ?? navigator.languages].flat();
  // Without a network the texts of the chosen language may be missing, but those of the device's are kept first.
  await showLanguage(container, wanted()).catch(() => showLanguage(container, navigator.languages));
  container.sub(localeProvider, () =>
    loadPart(() => showLanguage(container, wanted())).catch((failure) =>
      reportFailure(container.get(localizationsProvider)!, failure),
    ),
  );
}

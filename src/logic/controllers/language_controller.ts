import { atom } from 'jotai/vanilla';
import { type Locale, resolveLocale } from '../../l10n/supported_locales';
import { getText, store } from '../../platform/settings_store';
import { type Container, containerProvider, StateHolder, stateOf } from '../container';

const key = 'locale_v2';

/** The language that the user has chosen; undefined while the device decides. */
export class LanguageController extends StateHolder<Locale | undefined> {
  constructor(container: Container) {
    const stored = getText(key);
    super(container, stored === undefined ? undefined : resolveLocale([stored]));
  }

  setLocale(locale: Locale): void {
    store(key, locale);
    this.state = locale;
  }
}

export const languageProvider = atom((get) => new LanguageController(get(containerProvider)));

export const localeProvider = stateOf(languageProvider);

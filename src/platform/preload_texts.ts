// Stands in the page itself and runs before the app is there.
import { resolveLocale } from '../l10n/supported_locales';

/** The files with the first texts of every language; the build puts them in. */
declare const __TEXTS__: readonly string[];

const inUse = `texts/${resolveLocale(navigator.languages)}-`;
const href = __TEXTS__.find((file) => file.startsWith(inUse));
document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', href }));

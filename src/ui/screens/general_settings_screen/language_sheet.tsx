/*
 * Offers every supported language as a button and closes itself with the one tapped. It does not
 * change the language: the locale goes back to whoever opened the overlay, here the settings
 * screen, which applies it.
 */
import { useAtomValue } from 'jotai';
import { CircleCheck, Globe } from 'lucide-react';
import { localeProvider } from '../../../logic/controllers/language_controller';
import { useLoc } from '../../localizations';
import { useRoute } from '../../navigator';
import { Sheet } from '../../widgets/sheet';
import s from './language_sheet.module.css';
import { languageNames, sortedLocales } from './languages';

/** The languages by their own names; the chosen one is marked. Answers the one that is tapped. */
export function LanguageSheet() {
  const loc = useLoc();
  const route = useRoute();
  // When no language has been chosen, no row is marked, since there is no fallback to the language
  // of the current texts here.
  const chosen = useAtomValue(localeProvider);
  return (
    <Sheet title={loc.language} icon={<Globe />}>
      {sortedLocales.map((locale) => (
        <button
          key={locale}
          type="button"
          lang={locale}
          className={`ink ${s.language}`}
          aria-current={locale === chosen || undefined}
          onClick={() => route.close(locale)}
        >
          <span>{languageNames[locale]}</span>
          {locale === chosen && <CircleCheck />}
        </button>
      ))}
    </Sheet>
  );
}

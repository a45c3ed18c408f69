/*
 * Lists the settings: language, instructions, rating, feedback and the app's version. Rows that
 * lead somewhere get a handler and become buttons, the version row is plain text. The language
 * comes back as the answer of an overlay, while the rating and feedback rows run through one
 * wrapper that turns a failure into a message.
 */
import { useAtomValue, useStore } from 'jotai';
import { ChevronRight, CircleQuestionMark, Globe, Info, MessageSquareWarning, Star } from 'lucide-react';
import { type ReactNode, useEffect, useState } from 'react';
import type { Locale } from '../../../l10n/supported_locales';
import { localeProvider } from '../../../logic/controllers/language_controller';
import { getAppVersion } from '../../../platform/app_version';
import { openStoreListing } from '../../../platform/store_review';
import { canOpen, openPage } from '../../../platform/web_page';
import { chooseLanguage } from '../../language';
import { useLoc } from '../../localizations';
import { useRoute } from '../../navigator';
import { openOverlay, push } from '../../routes';
import { useOnce } from '../../use_once';
import { lazyScreen } from '../../widgets/lazy_screen';
import { failureText, showMessage } from '../../widgets/message_bar';
import { Page } from '../../widgets/page';
import s from './general_settings_screen.module.css';
import { LanguageSheet } from './language_sheet';
import { languageNames } from './languages';

const InstructionsScreen = lazyScreen(
  async () => (await import('../instructions_screen/instructions_screen')).InstructionsScreen,
);
/**
 * Vite puts this value in at build time, so changing the variable needs a new build.
 */
const contactPage = import.meta.env.VITE_CONTACT_PAGE ?? '';

export function GeneralSettingsScreen() {
  const loc = useLoc();
  const route = useRoute();
  const container = useStore();
  // May be unset; the language row then names the language of the current texts, loc.localeName.
  const locale = useAtomValue(localeProvider);
  const [version, setVersion] = useState<string>();
  useEffect(() => {
    // Gives for example "2.1.0 (34)". Until it arrives the version is undefined and the row shows
    // the loading text.
    getAppVersion().then(({ version, buildNumber }) => setVersion(`${version} (${buildNumber})`));
  }, []);

  async function openLanguages() {
    // Resolves with the locale that LanguageSheet passes to route.close. Without an answer the
    // language stays as it is.
    const chosen = await openOverlay<Locale>(<LanguageSheet />);
    if (chosen) chooseLanguage(container, chosen, route);
  }

  /** Opens a page outside the app; a failure is told in the action's own words. */
  const open = (page: () => Promise<void>, words: (failure: string) => string) => async () => {
    // The outer call only binds the page and the words, and the function it returns is the click
    // handler. So open(...) can be written in the markup without opening anything while drawing.
    try {
      await page();
    } catch (failure) {
      // The page may take a while to fail; if this screen has been closed by then, the message is
      // dropped.
      if (route.isOpen()) showMessage(words(failureText(failure)), 'var(--warning)', 4000);
    }
  };
  async function openFeedbackForm() {
    // Thrown so that the wrapper above catches it and shows it like any other failure, inside the
    // feedback row's own sentence.
    if (!(await canOpen(contactPage))) throw new Error(`Exception: ${loc.couldNotLaunchUrl(contactPage)}`);
    await openPage(contactPage);
  }

  return (
    <Page title={loc.settings}>
      <ul className={s.group}>
        <Row
          icon={<Globe />}
          label={loc.language}
          value={languageNames[locale ?? loc.localeName]}
          onClick={openLanguages}
        />
        <Row icon={<CircleQuestionMark />} label={loc.howToPlayTitle} onClick={() => push(<InstructionsScreen />)} />
      </ul>
      <ul className={s.group}>
        <Row icon={<Star />} label={loc.rateApp} onClick={open(openStoreListing, loc.unableToOpenAppReview)} />
        <Row
          icon={<MessageSquareWarning />}
          label={loc.sendFeedback}
          onClick={open(openFeedbackForm, loc.unableToOpenFeedbackForm)}
        />
      </ul>
      <h2 className={s.heading}>{loc.appInformation}</h2>
      <ul className={s.group}>
        <Row icon={<Info />} label={loc.appVersion} value={version ?? loc.loading} />
      </ul>
    </Page>
  );
}

/**
 * Without onClick the row is not interactive, and without a value it shows only icon and label.
 */
interface RowProps {
  icon: ReactNode;
  label: string;
  value?: string;
  onClick?(): unknown;
}

function Row({ icon, label, value, onClick }: RowProps) {
  // Called for plain rows too, since React needs the same hooks in the same order at each drawing;
  // the "?." covers a missing handler.
  const act = useOnce(() => onClick?.());
  const content = (
    <>
      <span className={s.icon}>{icon}</span>
      <span className={s.label}>{label}</span>
      {value && <span className={s.value}>{value}</span>}
    </>
  );
  // A row without a handler is a div, so it takes no keyboard focus and shows no arrow.
  return (
    <li>
      {onClick ? (
        <button type="button" className={`ink ${s.row}`} onClick={() => act()}>
          {content}
          <ChevronRight className="flip" />
        </button>
      ) : (
        <div className={s.row}>{content}</div>
      )}
    </li>
  );
}

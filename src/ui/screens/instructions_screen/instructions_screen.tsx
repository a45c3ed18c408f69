/*
 * Renders the how-to-play page: four steps in an ordered list, then a tip set apart from them. The
 * texts come from the localizations and the layout from the CSS module; it holds no state.
 */
import { Eye, Lightbulb, type LucideIcon, MessageCircle, Search, Settings } from 'lucide-react';
import { useLoc } from '../../localizations';
import { Page } from '../../widgets/page';
import s from './instructions_screen.module.css';

/** How the word game is played. */
export function InstructionsScreen() {
  const loc = useLoc();
  return (
    <Page title={loc.howToPlayTitle}>
      <ol className={s.steps}>
        <Step icon={Settings} title={loc.instructionSetupTitle} description={loc.instructionSetupDescription} />
        <Step icon={Eye} title={loc.instructionRevealTitle} description={loc.instructionRevealDescription} />
        <Step icon={MessageCircle} title={loc.instructionCluesTitle} description={loc.instructionCluesDescription} />
        <Step icon={Search} title={loc.instructionFindTitle} description={loc.instructionFindDescription} />
      </ol>
      <section className={s.tip}>
        <Lightbulb size={32} />
        <h2>{loc.instructionProTip}</h2>
        <p>{loc.instructionProTipDescription}</p>
      </section>
    </Page>
  );
}

/**
 * The icon arrives as a component, not as an element, so that its size is set in one place. It is
 * renamed to Icon because JSX takes a lower-case tag for an HTML element.
 */
const Step = ({ icon: Icon, title, description }: { icon: LucideIcon; title: string; description: string }) => (
  <li className={s.step}>
    <span className={s.icon}>
      <Icon size={24} />
    </span>
    <div>
      <h2>{title}</h2>
      <p>{description}</p>
    </div>
  </li>
);

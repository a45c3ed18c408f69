import { type LucideIcon, Users, UsersRound, X } from 'lucide-react';
import { useEffect } from 'react';
import { useLoc } from '../../localizations';
import { useRoute } from '../../navigator';
import { DarkGradientButton } from '../../widgets/app_buttons';
import { IconButton } from '../../widgets/icon_button';
import s from './whats_new_screen.module.css';

/** The news of the current version. */
export function WhatsNewScreen() {
  const loc = useLoc();
  const route = useRoute();
  useBackAction(() => route.close());
  return (
    <main className={s.screen}>
      <IconButton className={s.close} label={loc.close} onClick={() => route.close()}>
        <X />
      </IconButton>
      <div className={`halves ${s.news}`}>
        <div>
          <p className={s.version}>{loc.versionLabel('4.2.1')}</p>
          <h1 className={s.title}>{loc.whatsNew}</h1>
          <p className={s.subtitle}>{loc.whatsNewSubtitle}</p>
        </div>
        <ul className={s.features}>
          <Feature
            icon={Users}
            color="#ff5252"
            title={loc.fibsterTeamModeFeatureTitle}
            description={loc.fibsterTeamModeFeatureDescription}
          />
          <Feature
            icon={UsersRound}
            color="#1de9b6"
            title={loc.playerGroupsFeatureTitle}
            description={loc.playerGroupsFeatureDescription}
          />
        </ul>
      </div>
      <DarkGradientButton onClick={() => route.close()}>{loc.gotIt}</DarkGradientButton>
    </main>
  );
}

/**
 * News open by themselves, and as long as nothing has been touched, browsers pass over the entries of the history.
 * A phone whose back action asks the page first closes them all the same.
 */
function useBackAction(act: () => void) {
  useEffect(() => {
    if (!('CloseWatcher' in window)) return;
    const watcher = new CloseWatcher();
    watcher.onclose = act;
    return () => watcher.destroy();
  }, []);
}

interface Props {
  icon: LucideIcon;
  color: string;
  title: string;
  description: string;
}

const Feature = ({ icon: Icon, color, title, description }: Props) => (
  <li className={s.feature}>
    <span className={s.icon} style={{ color }}>
      <Icon size={28} />
    </span>
    <div>
      <h2>{title}</h2>
      <p>{description}</p>
    </div>
  </li>
);

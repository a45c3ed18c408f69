import { ArrowLeft } from 'lucide-react';
import type { ReactNode } from 'react';
import { useLoc } from '../localizations';
import { useRoute } from '../navigator';
import { IconButton } from './icon_button';
import s from './page.module.css';

interface Props {
  title?: ReactNode;
  /** What stands at the end of the top bar. */
  action?: ReactNode;
  children: ReactNode;
  /** Stays in place below what scrolls. */
  footer?: ReactNode;
  className?: string;
  /** What is inside scrolls by itself and reaches the edges. */
  fill?: boolean;
  /** While something is on its way that will leave the screen: only the footer and the way back take a touch. */
  busy?: boolean;
}

/** A screen with a top bar whose arrow leads back. */
export function Page({ title, action, children, footer, className = '', fill, busy }: Props) {
  const loc = useLoc();
  const route = useRoute();
  return (
    <>
      <header className={s.bar}>
        <IconButton label={loc.back} onClick={() => route.close()}>
          <ArrowLeft className="flip" />
        </IconButton>
        {typeof title === 'string' ? <h1 className={s.title}>{title}</h1> : (title ?? <span className={s.title} />)}
        {action && (
          <div className={s.action} inert={busy}>
            {action}
          </div>
        )}
      </header>
      <main tabIndex={-1} className={`${fill ? s.fill : s.body} ${className}`} inert={busy}>
        {children}
      </main>
      {footer && <footer className={s.footer}>{footer}</footer>}
    </>
  );
}

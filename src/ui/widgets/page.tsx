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
  /** Stays in place above what scrolls. */
  head?: ReactNode;
  children: ReactNode;
  /** Stays in place below what scrolls. */
  footer?: ReactNode;
  className?: string;
  /** The children reach the edges and scroll by themselves. */
  fill?: boolean;
  /** While something is on its way that will leave the screen: only the footer and the way back take a touch. */
  busy?: boolean;
}

/** A screen with a top bar whose arrow leads back. */
export function Page({ title, action, head, children, footer, className = '', fill, busy }: Props) {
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
      <main
        tabIndex={-1}
        className={`${fill || head ? s.fill : `column scroller ${s.body}`} ${className}`}
        inert={busy}
      >
        {head && <div className={`column ${s.head}`}>{head}</div>}
        {head && !fill ? <div className={`column scroller ${s.list}`}>{children}</div> : children}
      </main>
      {footer && <footer className={`column ${s.footer}`}>{footer}</footer>}
    </>
  );
}

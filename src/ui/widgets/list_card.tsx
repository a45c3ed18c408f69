import type { CSSProperties, ReactNode } from 'react';
import { useOnce } from '../use_once';
import s from './list_card.module.css';

interface Props {
  icon?: ReactNode;
  title: ReactNode;
  /** The title takes as many lines as it needs; without it, one with an ellipsis. */
  wrap?: boolean;
  /** Follows the title on its line. */
  badge?: ReactNode;
  subtitle?: ReactNode;
  /** What stands at the end; buttons there have taps of their own. */
  end?: ReactNode;
  /** Below the line of the title. */
  children?: ReactNode;
  onClick?(): unknown;
  /** Tints the icon. */
  color?: string;
  border?: string;
  /** Of a list in which one can be the current one. */
  selected?: boolean;
  testId?: string;
}

/** One entry of a list: an icon, a name on one line and what belongs to it. */
export function ListCard({
  icon,
  title,
  wrap,
  badge,
  subtitle,
  end,
  children,
  onClick,
  color,
  border,
  selected,
  testId,
}: Props) {
  const act = useOnce(() => onClick?.());
  const name = (
    <>
      <span className="line" dir="auto" data-wrap={wrap}>
        {title}
      </span>
      {badge}
    </>
  );
  return (
    <div
      className={`${onClick ? 'ink' : ''} ${s.card}`}
      style={{ '--color': color ?? 'var(--accent)', border } as CSSProperties}
      data-selected={selected}
      data-testid={testId}
    >
      <div className={s.head}>
        {icon && <span className={s.icon}>{icon}</span>}
        <div className={s.text}>
          {onClick ? (
            <button type="button" className={s.title} aria-current={selected || undefined} onClick={() => act()}>
              {name}
            </button>
          ) : (
            <div className={s.title}>{name}</div>
          )}
          {subtitle && <div className={s.subtitle}>{subtitle}</div>}
        </div>
        {end && <div className={s.end}>{end}</div>}
      </div>
      {children}
    </div>
  );
}

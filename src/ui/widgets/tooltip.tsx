import { Tooltip as BaseTooltip } from '@base-ui/react/tooltip';
import type { ComponentProps, ReactNode, RefObject } from 'react';
import s from './tooltip.module.css';

interface Props extends ComponentProps<'div'> {
  anchor: RefObject<Element | null>;
  onClose(): void;
}

/** A short text beside its anchor, for as long as it is mounted. Escape or a press elsewhere closes it. */
export const Tooltip = ({ anchor, onClose, ...props }: Props): ReactNode => (
  <BaseTooltip.Root open onOpenChange={onClose}>
    <BaseTooltip.Portal>
      <BaseTooltip.Positioner anchor={anchor} sideOffset={4}>
        <BaseTooltip.Popup className={s.tooltip} {...props} />
      </BaseTooltip.Positioner>
    </BaseTooltip.Portal>
  </BaseTooltip.Root>
);

import { Children, isValidElement, type ReactNode } from 'react';
import { priceDeltaTypes } from '../../core/settings/constants.ts';
import { selectHideBalancesMode, selectPriceDeltaType } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { VLText } from '../text/VLText.tsx';
import { Balance } from './Balance.tsx';
import { DeltaContext } from './DeltaContext.ts';
import { DeltaText, type DeltaTextProps } from './DeltaText.tsx';
import { Percentage } from './Percentage.tsx';

const insideChange = { disallowNegativeSign: true };

const isPercentage = (part: ReactNode) => isValidElement(part) && part.type === Percentage;

/** An amount without a number, or a hidden balance: both draw a dash, which has no direction. */
const drawsDash = (part: ReactNode, areBalancesHidden: boolean) => {
  if (!isValidElement<{ children?: unknown }>(part)) return false;
  if (part.type === Balance && areBalancesHidden) return true;
  const amount = part.props.children;
  return amount === undefined || amount === null || Number.isNaN(amount);
};

/** A change, given in both forms (a `Percentage` and a price): the user's choice is drawn, signed and coloured. */
export function Delta({ direction, color, children, ...rest }: DeltaTextProps) {
  const showsPercent = useAppSelector(selectPriceDeltaType) === priceDeltaTypes.PERCENT;
  const areBalancesHidden = Boolean(useAppSelector(selectHideBalancesMode));
  const all = Children.toArray(children);
  const parts = all.length > 1 ? all.filter((part) => isPercentage(part) === showsPercent) : all;

  if (parts.some((part) => drawsDash(part, areBalancesHidden))) {
    return (
      <VLText numberOfLines={1} {...rest} color={color}>
        {parts}
      </VLText>
    );
  }
  return (
    <DeltaContext value={insideChange}>
      <DeltaText numberOfLines={1} {...rest} direction={direction} color={color}>
        {parts}
      </DeltaText>
    </DeltaContext>
  );
}

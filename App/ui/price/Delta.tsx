import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';
import { priceDeltaTypes } from '../../core/settings/constants.ts';
import { selectHideBalancesMode, selectPriceDeltaType } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { isZeroPercent } from '../locale/numbers.ts';
import { VLText } from '../text/VLText.tsx';
import { Balance } from './Balance.tsx';
import { DeltaContext } from './DeltaContext.ts';
import { DeltaText, type DeltaTextProps } from './DeltaText.tsx';
import { DenominatedPrice } from './DenominatedPrice.tsx';
import { DenominatedQuantity } from './DenominatedQuantity.tsx';
import { Percentage } from './Percentage.tsx';
import { useInvestTabDenominatedCoin } from './useInvestTabDenominatedCoin.ts';

const insideChange = { disallowNegativeSign: true };

const isPercentage = (part: ReactNode) => isValidElement(part) && part.type === Percentage;
const isZero = (part: ReactNode) =>
  isPercentage(part) && isZeroPercent((part as ReactElement<{ children: number }>).props.children);

/** An amount without a number or without a rate, or a hidden balance: all draw a dash, which has no direction. */
function drawsDash(part: ReactNode, areBalancesHidden: boolean, hasRate: boolean): boolean {
  if (!isValidElement<{ children?: ReactNode }>(part)) return false;
  const content = part.props.children;
  if (part.type === Balance) return areBalancesHidden || drawsDash(content, areBalancesHidden, hasRate);
  const isDenominated = part.type === DenominatedPrice || part.type === DenominatedQuantity;
  return content === undefined || content === null || Number.isNaN(content) || (isDenominated && !hasRate);
}

/** A change, given in both forms (a `Percentage` and a price): the user's choice is drawn, signed and coloured. */
export function Delta({ direction, color, children, ...rest }: DeltaTextProps) {
  const showsPercent = useAppSelector(selectPriceDeltaType) === priceDeltaTypes.PERCENT;
  const areBalancesHidden = Boolean(useAppSelector(selectHideBalancesMode));
  const [, , perUSD] = useInvestTabDenominatedCoin();
  const all = Children.toArray(children);
  const parts = all.length > 1 ? all.filter((part) => isPercentage(part) === showsPercent) : all;

  if (parts.some((part) => drawsDash(part, areBalancesHidden, !Number.isNaN(perUSD)))) {
    return (
      <VLText numberOfLines={1} {...rest} color={color}>
        {parts}
      </VLText>
    );
  }
  return (
    <DeltaContext value={insideChange}>
      <DeltaText numberOfLines={1} {...rest} direction={parts.some(isZero) ? 0 : direction} color={color}>
        {parts}
      </DeltaText>
    </DeltaContext>
  );
}

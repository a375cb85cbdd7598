/*
 * Formats an amount as a quantity of a coin; unlike Price, it gives abbreviation no default and
 * leaves that to formatQuantity.
 */
import { useLocale } from '../locale/context.ts';
import { Amount, type AmountProps } from './Amount.tsx';

export interface QuantityProps extends AmountProps {
  useAbbreviation?: boolean;
}

export function Quantity({ useAbbreviation, ...rest }: QuantityProps) {
  const { formatQuantity } = useLocale();
  return <Amount {...rest} format={(amount) => formatQuantity(amount, { isFiat: rest.coin?.fiat, useAbbreviation })} />;
}

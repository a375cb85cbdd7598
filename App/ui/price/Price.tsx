/*
 * Draws an amount through formatPrice, abbreviated unless told otherwise. The minus depends on the
 * delta context alone: showNegativeSign and format follow the spread, so a caller's own are
 * overridden.
 */
import { useLocale } from '../locale/context.ts';
import { Amount, type AmountProps } from './Amount.tsx';
import { useDeltaContext } from './DeltaContext.ts';

export interface PriceProps extends AmountProps {
  noTrailingZeroes?: boolean;
  useAbbreviation?: boolean;
}

export function Price({ noTrailingZeroes = false, useAbbreviation = true, ...rest }: PriceProps) {
  const { formatPrice } = useLocale();
  const { disallowNegativeSign } = useDeltaContext();
  return (
    <Amount
      {...rest}
      showNegativeSign={!disallowNegativeSign}
      format={(amount) => formatPrice(amount, { isFiat: rest.coin?.fiat, noTrailingZeroes, useAbbreviation })}
    />
  );
}

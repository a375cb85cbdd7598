import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import { type CurrencyProps, CurrencyText } from './CurrencyText.tsx';
import { PRICE_FALLBACK_SYMBOL } from './currencySign.ts';
import { useDeltaContext } from './DeltaContext.ts';

export interface PriceProps extends CurrencyProps {
  noTrailingZeroes?: boolean;
  useAbbreviation?: boolean;
  autoScaleText?: boolean;
  children?: number | null;
}

export function Price({
  coin,
  allowCryptoCurrencySigns,
  alwaysPreferSymbol,
  noTrailingZeroes = false,
  useAbbreviation = true,
  autoScaleText,
  children: amount,
  ...rest
}: PriceProps) {
  const { formatPrice } = useLocale();
  const { disallowNegativeSign } = useDeltaContext();
  if (typeof amount !== 'number' || Number.isNaN(amount)) {
    return (
      <VLText numberOfLines={1} {...rest}>
        {PRICE_FALLBACK_SYMBOL}
      </VLText>
    );
  }
  return (
    <CurrencyText
      numberOfLines={1}
      {...rest}
      {...{ coin, allowCryptoCurrencySigns, alwaysPreferSymbol, autoScaleText }}
      negative={amount < 0 && !disallowNegativeSign}
    >
      {formatPrice(Math.abs(amount), { isFiat: coin?.fiat, noTrailingZeroes, useAbbreviation })}
    </CurrencyText>
  );
}

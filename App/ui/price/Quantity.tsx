import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import { type CurrencyProps, CurrencyText } from './CurrencyText.tsx';
import { PRICE_FALLBACK_SYMBOL } from './currencySign.ts';

export interface QuantityProps extends CurrencyProps {
  autoScaleText?: boolean;
  children?: number | null;
}

export function Quantity({
  coin,
  allowCryptoCurrencySigns,
  alwaysPreferSymbol,
  autoScaleText,
  children: amount,
  ...rest
}: QuantityProps) {
  const { formatQuantity } = useLocale();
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
      negative={amount < 0}
    >
      {formatQuantity(Math.abs(amount), { isFiat: coin?.fiat })}
    </CurrencyText>
  );
}

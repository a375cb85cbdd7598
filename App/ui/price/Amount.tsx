import { VLText } from '../text/VLText.tsx';
import { type CurrencyProps, CurrencyText } from './CurrencyText.tsx';
import { PRICE_FALLBACK_SYMBOL } from './currencySign.ts';

export interface AmountProps extends CurrencyProps {
  autoScaleText?: boolean;
  children?: number | null;
}

interface Props extends AmountProps {
  /** Of an amount without sign. */
  format: (amount: number) => string;
  showNegativeSign?: boolean;
}

/** An amount of a coin, or a dash for one that is not known. */
export function Amount({
  format,
  showNegativeSign = true,
  coin,
  allowCryptoCurrencySigns,
  alwaysPreferSymbol,
  autoScaleText,
  children: amount,
  ...rest
}: Props) {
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
      negative={amount < 0 && showNegativeSign}
    >
      {format(Math.abs(amount))}
    </CurrencyText>
  );
}

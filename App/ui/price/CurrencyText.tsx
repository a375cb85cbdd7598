import type { ReactNode } from 'react';
import { AutoScaleText } from '../text/AutoScaleText.tsx';
import { VLText, type VLTextProps } from '../text/VLText.tsx';
import type { DisplayCoin } from './currencySign.ts';
import { useCoinDisplayProps } from './useCoinDisplayProps.ts';

export interface CurrencyProps extends Omit<VLTextProps, 'children'> {
  coin?: DisplayCoin | null;
  /** Crypto coins get their sign ("₿"), too, where they have one. */
  allowCryptoCurrencySigns?: boolean;
  alwaysPreferSymbol?: boolean;
}

interface Props extends CurrencyProps {
  autoScaleText?: boolean;
  negative?: boolean;
  /** The formatted amount, without a sign. */
  children?: ReactNode;
}

/** "-$12.50", "1.5 BTC" */
export function CurrencyText({
  coin,
  allowCryptoCurrencySigns,
  alwaysPreferSymbol,
  autoScaleText = false,
  negative,
  children,
  ...rest
}: Props) {
  const { currencySign, displaySymbol } = useCoinDisplayProps(coin, allowCryptoCurrencySigns, alwaysPreferSymbol);
  const Text = autoScaleText ? AutoScaleText : VLText;
  return (
    <Text {...rest}>
      {negative ? '-' : ''}
      {currencySign}
      {children}
      {displaySymbol ? ` ${displaySymbol}` : ''}
    </Text>
  );
}

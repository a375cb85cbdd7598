import type { ReactNode } from 'react';
import { getCoinDisplaySymbol } from '../coins/getCoinDisplaySymbol.ts';
import { useLocale } from '../locale/context.ts';
import { isZeroPercent } from '../locale/numbers.ts';
import { VLText, type VLTextProps } from '../text/VLText.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { type DisplayCoin, PRICE_FALLBACK_SYMBOL, safelyGetCurrencySign } from './currencySign.ts';

export interface OldPriceProps extends Omit<VLTextProps, 'children'> {
  /** A number, or a text as typed in the user's region. */
  price?: number | string | null;
  displayCoin?: DisplayCoin | null;
  abbreviate?: boolean;
  appendedTextNode?: ReactNode;
  displayAsPercentage?: boolean;
  forceCoinSymbol?: boolean;
  forceFiat?: boolean;
  showCurrencySign?: boolean;
  showLeadingGrayZero?: boolean;
  showNegativeSign?: boolean;
  showPositiveSign?: boolean;
  /** A text of the older catalogue with the price in it. */
  translationKey?: string;
}

export function OldPrice({
  price,
  displayCoin,
  abbreviate = true,
  appendedTextNode,
  displayAsPercentage = false,
  forceCoinSymbol = false,
  forceFiat = false,
  showCurrencySign = true,
  showLeadingGrayZero = false,
  showNegativeSign = true,
  showPositiveSign = false,
  translationKey,
  ...rest
}: OldPriceProps) {
  const { formatPercentage, formatPrice, parseLocalizedNumber, tLegacy } = useLocale();
  const colors = useThemeColors();

  const value = price === undefined || price === null ? Number.NaN : parseLocalizedNumber(price);
  const sign = safelyGetCurrencySign(displayCoin);
  const symbol = getCoinDisplaySymbol(displayCoin);

  let text = price ? String(price) : '';
  let grayZero = '';
  if (!Number.isNaN(value)) {
    if (displayAsPercentage) {
      text = formatPercentage(value, { useAbbreviation: abbreviate });
    } else {
      text = formatPrice(value, { isFiat: forceFiat || displayCoin?.fiat, useAbbreviation: abbreviate });
      if (forceCoinSymbol && symbol) text = `${text} ${symbol}`;
      else if (showCurrencySign) text = sign ? sign + text : symbol ? `${text} ${symbol}` : text;
      else if (showLeadingGrayZero && !forceCoinSymbol && value > 0 && value < 1 && text.startsWith('0')) {
        grayZero = '0';
        text = text.slice(1);
      }
    }
    const direction = displayAsPercentage && isZeroPercent(value) ? 0 : value;
    if (showNegativeSign && direction < 0 && Number.isFinite(value)) text = `-${text}`;
    else if (showPositiveSign && direction > 0) text = `+${text}`;
  }
  const label = text || PRICE_FALLBACK_SYMBOL;

  return (
    <VLText color={colors.foreground} {...rest}>
      {grayZero ? <VLText color={colors.text3}>{grayZero}</VLText> : null}
      {translationKey ? tLegacy(translationKey, { price: label }) : label}
      {appendedTextNode}
    </VLText>
  );
}

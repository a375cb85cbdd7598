/*
 * Turns a quantity into text with sign, formatted amount and coin symbol, and falls back to a
 * placeholder when there is nothing to show. Text is first parsed by the rules of the user's
 * region; if that gives no number, it is shown untouched and without symbol.
 */
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { type DisplayCoin, PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { VLText, type VLTextProps } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props extends Omit<VLTextProps, 'children'> {
  /** A number, or a text as typed in the user's region; a text that is no number is shown as it is. */
  quantity?: number | string | null;
  /** Its symbol follows the number. */
  displayCoin?: DisplayCoin | null;
  isFiat?: boolean;
  abbreviate?: boolean;
  showSymbol?: boolean;
}

export function QuantityText({ quantity, displayCoin, isFiat, abbreviate = true, showSymbol = true, ...rest }: Props) {
  const { foreground } = useThemeColors();
  const { formatQuantity, parseLocalizedNumber } = useLocale();

  // Compared with undefined and null instead of tested for truth, so that 0 is shown as "0".
  let text = quantity === undefined || quantity === null ? '' : String(quantity);
  const value = quantity === undefined || quantity === null ? Number.NaN : parseLocalizedNumber(quantity);
  if (text && !Number.isNaN(value)) {
    const symbol = showSymbol ? getCoinDisplaySymbol(displayCoin) : '';
    // The amount is formatted without its sign, which is put in front afterwards: -2 with btc
    // gives "2", then "-2 BTC".
    text = formatQuantity(Math.abs(value), { useAbbreviation: abbreviate, isFiat });
    text = `${value < 0 ? '-' : ''}${text}${symbol && ` ${symbol}`}`;
  }
  return (
    <VLText color={foreground} {...rest}>
      {text || PRICE_FALLBACK_SYMBOL}
    </VLText>
  );
}

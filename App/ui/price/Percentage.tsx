/*
 * Draws a fraction on one line as a percentage. A zero is still formatted, while null, undefined
 * or an empty formatting result gives PRICE_FALLBACK_SYMBOL; a caller may override numberOfLines.
 */
import { useLocale } from '../locale/context.ts';
import { VLText, type VLTextProps } from '../text/VLText.tsx';
import { PRICE_FALLBACK_SYMBOL } from './currencySign.ts';

export interface PercentageProps extends Omit<VLTextProps, 'children'> {
  /** A fraction: 0.05 is five per cent. */
  children?: number | null;
}

export function Percentage({ children: fraction, ...rest }: PercentageProps) {
  const { formatPercentage } = useLocale();
  return (
    <VLText numberOfLines={1} {...rest}>
      {(typeof fraction === 'number' && formatPercentage(fraction)) || PRICE_FALLBACK_SYMBOL}
    </VLText>
  );
}

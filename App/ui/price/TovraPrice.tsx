/*
 * Draws an exchange price with the sign of a fiat currency in front or the id of another coin
 * behind, such as $25.00 or 2.5 BTC. Without a quote asset only the number stands.
 */
import { useLocale } from '../locale/context.ts';
import { VLText, type VLTextProps } from '../text/VLText.tsx';
import type { DisplayCoin } from './currencySign.ts';

interface Props {
  quoteAsset?: DisplayCoin | null;
  price: number;
  style?: VLTextProps['style'];
}

/** Quotes and fees of the exchange. */
export function TovraPrice({ quoteAsset, price, style }: Props) {
  const { formatPrice } = useLocale();
  return (
    <VLText style={style}>
      {quoteAsset?.fiat ? quoteAsset.currencySign : ''}
      {formatPrice(price, { isFiat: quoteAsset?.fiat })}
      {quoteAsset && !quoteAsset.fiat ? ` ${quoteAsset.id}` : ''}
    </VLText>
  );
}

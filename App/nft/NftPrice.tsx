import { useLocale } from '../ui/locale/context.ts';
import { CurrencyText } from '../ui/price/CurrencyText.tsx';
import { type DisplayCoin, PRICE_FALLBACK_SYMBOL } from '../ui/price/currencySign.ts';
import { useTovraCoinBySymbol } from '../ui/price/useTovraCoinBySymbol.ts';
import { VLText, type VLTextProps } from '../ui/text/VLText.tsx';
import { priceFormat } from './rules/amounts.ts';

/** Who comes by a link may see a price before the list of coins has come: it must not look like another currency. */
export function useQuoteCoin(currency: string): DisplayCoin & { id: string } {
  const coin = useTovraCoinBySymbol(currency);
  if (coin) return coin;
  const isDollar = currency === 'USD';
  return { id: currency, canDeposit: false, fiat: isDollar, currencySign: isDollar ? '$' : undefined };
}

/** For prices within a sentence. */
export function useWritePrice(currency: string) {
  const { formatNumber } = useLocale();
  const coin = useQuoteCoin(currency);
  return (price: number) => {
    const digits = formatNumber(price, priceFormat(coin.fiat));
    return coin.fiat && coin.currencySign ? `${coin.currencySign}${digits}` : `${digits} ${coin.id}`;
  };
}

interface Props extends Omit<VLTextProps, 'children'> {
  /** The symbol of a coin or a currency. */
  currency: string;
  autoScaleText?: boolean;
  /** A dash when it is not known. */
  children: number | null | undefined;
}

/** What an NFT costs, with all its digits. */
export function NftPrice({ currency, autoScaleText, children: price, ...text }: Props) {
  const { formatNumber } = useLocale();
  const coin = useQuoteCoin(currency);
  if (typeof price !== 'number' || Number.isNaN(price)) return <VLText {...text}>{PRICE_FALLBACK_SYMBOL}</VLText>;
  return (
    <CurrencyText numberOfLines={1} {...text} coin={coin} autoScaleText={autoScaleText}>
      {formatNumber(price, priceFormat(coin.fiat))}
    </CurrencyText>
  );
}

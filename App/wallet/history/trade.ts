import { SIDES } from '../../invest/enums.ts';
import { tovraConvertSide } from '../convertSide.ts';
import { TovraTransactionSide } from '../enums.ts';
import type { WalletTransactionData } from '../wallets/records.ts';

interface Side {
  coin: string;
  size: number;
}

/** A trade as the page of one of its coins tells it. */
export interface TradeLine {
  text: 'history.purchase' | 'history.sale' | 'history.purchaseOf' | 'history.saleOf';
  /** Named by the text. */
  asset?: string;
  /** What this page's coin gained, or lost: then it is negative. */
  main: Side;
  /** What was given or received for it. */
  other: Side;
  /** Joins the two, where the text has not named the other already. */
  preposition?: 'With' | 'For';
}

/**
 * Whoever looks at dollars and has bought BTC with them reads "Buy BTC", not "Sell": nobody thinks of it as selling
 * dollars.
 */
export function describeTrade(
  data: WalletTransactionData,
  assetSymbol: string,
  isFiat: (coin: string) => boolean,
): TradeLine {
  const { baseCurrency = '', quoteCurrency = '', size = Number.NaN, price = Number.NaN } = data;
  const base = { coin: baseCurrency, size };
  const worth = size * price;
  // The exchange rounds the price: written out, 84 USDC would read 84.00000001. Currencies end with the cents anyway.
  const quote = { coin: quoteCurrency, size: isFiat(quoteCurrency) ? worth : Number(worth.toPrecision(9)) };
  const [given, received] = data.side === TovraTransactionSide.SELL ? [base, quote] : [quote, base];

  if (tovraConvertSide({ data }, assetSymbol) === SIDES.SELL) {
    const main = { ...given, size: -given.size };
    return isFiat(given.coin) && !isFiat(received.coin)
      ? { text: 'history.purchaseOf', asset: received.coin, main, other: received }
      : { text: 'history.sale', main, other: received, preposition: 'For' };
  }
  return isFiat(received.coin) && !isFiat(given.coin)
    ? { text: 'history.saleOf', asset: given.coin, main: received, other: given }
    : { text: 'history.purchase', main: received, other: given, preposition: 'With' };
}

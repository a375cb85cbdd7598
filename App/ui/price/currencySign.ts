import { Platform } from 'react-native';

/** Stands for a missing or hidden amount. */
export const PRICE_FALLBACK_SYMBOL = '—';

/** A coin as the tracker or the exchange describes it; only the exchange's records carry `canDeposit`. */
export interface DisplayCoin {
  id?: string;
  symbol?: string;
  displaySymbol?: string;
  fiat?: boolean;
  currencySign?: string | null;
  canDeposit?: boolean;
}

// The fonts of Android 8 lack the Bitcoin sign.
const lacksBitcoinSign = Platform.OS === 'android' && Platform.Version < 28;

/** "" for a coin without a sign. */
export function safelyGetCurrencySign(coin?: DisplayCoin | null): string {
  if (!coin?.symbol || !coin.currencySign) return '';
  return lacksBitcoinSign && coin.symbol.toUpperCase() === 'BTC' ? '฿' : coin.currencySign;
}

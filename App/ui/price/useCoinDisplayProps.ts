import { type DisplayCoin, safelyGetCurrencySign } from './currencySign.ts';

/** At most one of the two: a sign before the number, or a symbol after it. */
export interface CoinDisplayProps {
  currencySign?: string;
  displaySymbol?: string;
}

export function useCoinDisplayProps(
  coin: DisplayCoin | null | undefined,
  allowCryptoCurrencySigns = false,
  alwaysPreferSymbol = false,
): CoinDisplayProps {
  if (!coin) return {};
  const isExchangeCoin = 'canDeposit' in coin;
  const sign = isExchangeCoin ? coin.currencySign : safelyGetCurrencySign(coin);
  const symbol = isExchangeCoin ? coin.id : coin.displaySymbol || coin.symbol;
  const wantsSign = (coin.fiat || allowCryptoCurrencySigns) && !(isExchangeCoin && alwaysPreferSymbol);
  return sign && wantsSign ? { currencySign: sign } : { displaySymbol: symbol };
}

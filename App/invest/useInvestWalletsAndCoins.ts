/*
 * Gathers what the Invest and Wallet tabs show, out of several store selectors. One hook narrows
 * the whitelisted markets to what this user may trade; the other builds the wallet list first and
 * then hands it, with that narrowed list, to the market listing. Both are hooks, so they follow
 * store changes and have to be called on each render.
 */
import { useCanTradeStonks } from '../core/region/gates.ts';
import { useAppSelector } from '../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../core/tovraUser/selectors.ts';
import { selectWireSupportedDepositFiats } from '../deposit/wire/selectors.ts';
import { useTovraUserFiatCoin } from '../ui/price/useTovraUserFiatCoin.ts';
import { selectWallets } from '../wallet/wallets/selectors.ts';
import { selectTovraCoinsMapBySymbol } from './coins/selectors.ts';
import { listMarkets, listWallets } from './lists.ts';
import { selectCryptoMarkets, selectFiatMarkets, selectWhitelistedMarkets } from './markets/selectors.ts';

/** What the app offers to this user; stocks only to those who may trade them. */
export function useWhitelistedMarkets() {
  const canTradeStocks = useCanTradeStonks();
  const markets = useAppSelector(selectWhitelistedMarkets);
  const coins = useAppSelector(selectTovraCoinsMapBySymbol);
  // A base currency without an entry in the coin map counts as no stock, so its market stays. Only
  // a truthy `tokenizedEquity` removes one.
  return canTradeStocks ? markets : markets.filter(({ baseCurrency }) => !coins[baseCurrency]?.tokenizedEquity);
}

/** What the Invest and the Wallet tab list. */
export function useInvestWalletsAndCoins() {
  const isSignedIn = useAppSelector(selectIsUserTovraAuthenticated);
  const [, ownCurrency] = useTovraUserFiatCoin();
  // The user's own currency counts only while signed in; otherwise the list is made without one.
  const wallets = listWallets(useAppSelector(selectWallets), isSignedIn ? ownCurrency : undefined);
  return {
    markets: listMarkets(useWhitelistedMarkets(), useAppSelector(selectWireSupportedDepositFiats), wallets),
    cryptoMarkets: useAppSelector(selectCryptoMarkets),
    fiatMarkets: useAppSelector(selectFiatMarkets),
    wallets,
  };
}

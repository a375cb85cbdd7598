import { createSelector } from 'reselect';
import { lookUp } from '../../core/data.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectIsTovraJp, selectTovraSupportedFiatCurrenciesGen } from '../../core/tovraUser/selectors.ts';
import { selectWireSupportedDepositFiats } from '../../deposit/wire/selectors.ts';
import type { TovraCoin } from './types.ts';

export const selectTovraCoinsMapBySymbol = (state: RootState) => state.tovraCoins.tovraCoinsMapBySymbol;
export const selectRecentSearches = (state: RootState) => state.tovraCoins.recentSearches;
export const selectSplMintSymbolMap = (state: RootState) => state.tovraCoins.splMintSymbolMap;

export const selectTovraCoinBySymbolThunk = createSelector(
  selectTovraCoinsMapBySymbol,
  (coins) =>
    (id: string): TovraCoin | undefined =>
      lookUp(coins, id),
);

/** Links write the symbols of coins in any case. */
export const selectTovraCoinInAnyCase = (state: RootState, symbol: string): TovraCoin | undefined => {
  const coins = selectTovraCoinsMapBySymbol(state);
  const wanted = symbol.toUpperCase();
  return lookUp(coins, symbol) ?? Object.values(coins).find(({ id }) => id.toUpperCase() === wanted);
};

/** The currencies that the user's exchange deals in. */
export const selectTovraSupportedFiatCurrencies = createSelector(
  selectTovraSupportedFiatCurrenciesGen,
  selectIsTovraJp,
  selectWireSupportedDepositFiats,
  (currencies, isJapanese, depositable): TovraCoin[] =>
    isJapanese ? currencies.filter(({ id }) => depositable.includes(id)) : currencies,
);

/** In the order of the list that the exchange gives; undefined for a currency whose record has not come yet. */
export const selectTovraWireDepositableFiatCurrencies = createSelector(
  selectWireSupportedDepositFiats,
  selectTovraCoinsMapBySymbol,
  (depositable, coins): (TovraCoin | undefined)[] => depositable.map((id) => coins[id]),
);

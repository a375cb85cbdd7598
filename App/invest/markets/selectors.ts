/*
 * Reads the market slice and derives from it what this user can trade. The full list goes through
 * `selectWhitelistedMarkets`, which applies the rules of coins and region, and the crypto and
 * currency lists are both cut from its result. Lookups by name or chart are selectors that return
 * a function, which stays the same one until the slice below it changes. Filtering makes a new
 * array before anything is sorted, so the order in the store is left alone.
 */
import { createSelector } from 'reselect';
import { lookUp } from '../../core/data.ts';
import { knownTimeFrame } from '../../core/settings/constants.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectIsTovraJp } from '../../core/tovraUser/selectors.ts';
import { selectWireSupportedDepositFiats } from '../../deposit/wire/selectors.ts';
import type { WalletBalance } from '../../wallet/wallets/records.ts';
import { zeroBalanceOf } from '../../wallet/wallets/zeroBalance.ts';
import { selectTovraCoinsMapBySymbol, selectTovraSupportedFiatCurrencies } from '../coins/selectors.ts';
import { defaultCandleLimit } from './actions.ts';
import {
  AllowedTovraMarketQuoteCurrency,
  type MarketCandle,
  TimeFrames,
  type TovraMarket,
  tovraJpAllowedCrypto,
} from './types.ts';

export const selectMarketsMap = (state: RootState) => state.tovraMarkets.marketsMap;
/**
 * A single market that joins the map does not make this true; only the answer with the whole list
 * does.
 */
export const selectAreMarketsKnown = (state: RootState) => state.tovraMarkets.areAllKnown;
/** Before that nobody can say of anything that it is not offered. */
export const selectIsOfferKnown = (state: RootState) =>
  selectAreMarketsKnown(state) && Object.keys(selectTovraCoinsMapBySymbol(state)).length > 0;
export const selectMarketDetails = (state: RootState) => state.tovraMarkets.marketDetails;
export const selectTimeFrame = (state: RootState) => knownTimeFrame(TimeFrames, state.tovraMarkets.timeFrame);

/** In the server's order. */
export const selectMarketsList = createSelector(selectMarketsMap, (markets) => Object.values(markets));

export const selectMarketByNameThunk = createSelector(
  selectMarketsMap,
  (markets) =>
    (name: string): TovraMarket | undefined =>
      lookUp(markets, name),
);

/**
 * One shared array: a new one at each call would look like a change to whoever compares by
 * reference.
 */
const noCandles: MarketCandle[] = [];

/** None while the last answer belongs to another chart. */
export const selectMarketCandlesThunk = createSelector(
  selectMarketDetails,
  (details) =>
    (name: string, resolution: number, limit = defaultCandleLimit): MarketCandle[] =>
      details?.name === name && details.resolution === resolution && details.limit === limit
        ? details.candles
        : noCandles,
);

/** What the app offers to this user. */
export const selectWhitelistedMarkets = createSelector(
  selectIsTovraJp,
  selectMarketsList,
  selectTovraCoinsMapBySymbol,
  selectWireSupportedDepositFiats,
  (isJapanese, markets, coins, depositable): TovraMarket[] =>
    markets.filter(({ baseCurrency }) => {
      const base = coins[baseCurrency];
      // This comes before both regional rules, so a hidden coin is gone even if it is on the
      // Japanese list.
      if (base?.hidden) return false;
      // A market without a coin record is not offered here, while the Japanese rule below needs no
      // record.
      if (!isJapanese) return !!base?.vellarinWhitelisted;
      return tovraJpAllowedCrypto.includes(baseCurrency) || depositable.includes(baseCurrency);
    }),
);

/** The most traded first. */
export const selectCryptoMarkets = createSelector(
  selectIsTovraJp,
  selectWhitelistedMarkets,
  selectTovraCoinsMapBySymbol,
  (isJapanese, markets, coins): TovraMarket[] =>
    markets
      .filter(({ baseCurrency }) => {
        const base = coins[baseCurrency];
        if (base?.fiat || base?.tokenizedEquity) return false;
        // Depositable currencies pass the Japanese whitelist too, so the list is asked again to
        // keep them out of crypto.
        return !isJapanese || tovraJpAllowedCrypto.includes(baseCurrency);
      })
      .sort((one, other) => other.quoteVolume24h - one.quoteVolume24h),
);

/** The markets of currencies, then an empty balance for each that has none and can be deposited. */
export const selectFiatMarkets = createSelector(
  selectWhitelistedMarkets,
  selectTovraCoinsMapBySymbol,
  selectWireSupportedDepositFiats,
  selectTovraSupportedFiatCurrencies,
  (whitelisted, coins, depositable, supported): (TovraMarket | WalletBalance)[] => {
    // The store also keeps markets with the dollar as base, such as USD/JPY; the check of the
    // quote leaves them out.
    const markets = whitelisted.filter(
      ({ baseCurrency, quoteCurrency }) =>
        coins[baseCurrency]?.fiat && quoteCurrency === AllowedTovraMarketQuoteCurrency,
    );
    // With EUR, GBP and BRL depositable and EUR/USD offered, GBP alone is left, provided that it
    // is among the supported currencies.
    const others = depositable.filter(
      (id) =>
        id !== 'BRL' &&
        !markets.some(({ baseCurrency }) => baseCurrency === id) &&
        supported.some((currency) => currency.id === id),
    );
    return [...markets, ...others.map(zeroBalanceOf)];
  },
);

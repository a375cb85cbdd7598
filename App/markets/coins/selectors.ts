import { createSelector } from 'reselect';
import { lookUp } from '../../core/data.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { BannerRecord, Coin, CoinProfile, CoinRelationship } from './types.ts';

const noBanner: BannerRecord = {};
const noProfile: CoinProfile = {};
const noRelationship: Partial<CoinRelationship> = {};

interface ById {
  coinId?: string | null;
}

export const selectCoinsMap = (state: RootState) => state.coins.coinsMap;
export const selectCoinIds = (state: RootState) => state.coins.coinIds;
export const selectCoinSymbolsToIdsMap = (state: RootState) => state.coins.coinSymbolsToIdsMap;
export const selectCoinBanners = (state: RootState) => state.coins.coinBanners;
export const selectCoinButtonBanners = (state: RootState) => state.coins.coinButtonBanners;
export const selectCoinProfiles = (state: RootState) => state.coins.coinProfiles;
export const selectCoinRelationships = (state: RootState) => state.coins.coinRelationships;
export const selectCoinRelationshipsCursor = (state: RootState) => state.coins.coinRelationshipsCursor;
export const selectSingleCoinRelationship = (state: RootState) => state.coins.singleCoinRelationship;

export const selectCoinByIdThunk = createSelector(
  [selectCoinsMap],
  (coins) =>
    ({ coinId }: ById): Coin | undefined =>
      lookUp(coins, coinId),
);

/** Of several coins with one symbol, the one that came first. */
export const selectCoinBySymbolThunk = createSelector([selectCoinsMap, selectCoinIds], (coins, ids) => {
  const first = new Map<string, Coin>();
  for (const id of ids) {
    const coin = coins[id];
    if (coin && !first.has(coin.symbol)) first.set(coin.symbol, coin);
  }
  return ({ symbol }: { symbol?: string | null }): Coin | undefined => first.get(symbol ?? '');
});
export const selectCoinBySymbolThunkDeprecated = selectCoinBySymbolThunk;

/** Of several coins with one symbol, the one that came last. */
export const selectCoinBySymbolUsingMapThunk = createSelector(
  [selectCoinsMap, selectCoinSymbolsToIdsMap],
  (coins, idsBySymbol) =>
    (symbol?: string | null): Coin | null =>
      lookUp(coins, lookUp(idsBySymbol, symbol)) ?? null,
);

export const selectCoinRelationshipsAsArray = createSelector([selectCoinRelationships], (relationships) =>
  Object.values(relationships),
);
export const selectCoinRelationshipByIdThunk = createSelector(
  [selectSingleCoinRelationship],
  (relationships) =>
    (coinId: string): Partial<CoinRelationship> =>
      relationships[coinId] ?? noRelationship,
);

export const selectCoinProfileBySymbolThunk = createSelector(
  [selectCoinProfiles],
  (profiles) =>
    ({ messariSymbol }: { messariSymbol: string }): CoinProfile =>
      profiles[messariSymbol] ?? noProfile,
);
export const selectCoinBannerByIdThunk = createSelector(
  [selectCoinBanners],
  (banners) =>
    ({ coinId }: ById): BannerRecord =>
      banners[coinId ?? ''] ?? noBanner,
);
export const selectCoinButtonBannerByIdThunk = createSelector(
  [selectCoinButtonBanners],
  (banners) =>
    ({ coinId }: ById): BannerRecord =>
      banners[coinId ?? ''] ?? noBanner,
);

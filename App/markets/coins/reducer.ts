import { types as auth } from '../../core/auth/types.ts';
import { createReducer } from '../../core/createReducer.ts';
import type { Action } from '../../core/requests/types.ts';
import { types as settings } from '../../core/settings/types.ts';
import { REHYDRATE } from '../../core/store/persistence.ts';
import { types as signals } from '../../news/signals/types.ts';
import { types as signalTeams } from '../../news/signalTeams/types.ts';
import { selectAllCoinWatchCoins } from '../../track/coinWatches/selectors.ts';
import { types as coinWatches } from '../../track/coinWatches/types.ts';
import { types as portfolios } from '../../track/portfolios/types.ts';
import { types as trading } from '../../track/trading/types.ts';
import { types as coinSearch } from '../coinSearch/types.ts';
import { types as exchanges } from '../exchanges/types.ts';
import {
  type BannerRecord,
  type Coin,
  type CoinMap,
  type CoinProfile,
  type CoinRelationship,
  type Cursor,
  types,
} from './types.ts';

export interface State {
  /** Every coin that any answer brought: the newest record, whole. */
  coinsMap: CoinMap;
  /** In the order of first arrival. */
  coinIds: string[];
  /** Of two coins with one symbol, the one that came last. */
  coinSymbolsToIdsMap: Record<string, string>;
  coinBanners: Record<string, BannerRecord | undefined>;
  coinButtonBanners: Record<string, BannerRecord | undefined>;
  /** By the symbol as it was asked for. */
  coinProfiles: Record<string, CoinProfile | undefined>;
  /** The paged list. */
  coinRelationships: Record<string, CoinRelationship>;
  coinRelationshipsCursor: Cursor;
  /** Single reads and toggles. */
  singleCoinRelationship: Record<string, CoinRelationship>;
}

export const initialState: State = {
  coinsMap: {},
  coinIds: [],
  coinSymbolsToIdsMap: {},
  coinBanners: {},
  coinButtonBanners: {},
  coinProfiles: {},
  coinRelationships: {},
  coinRelationshipsCursor: {},
  singleCoinRelationship: {},
};

function mergeCoins(state: State, coins: (Coin | undefined)[]): State {
  const news = coins.filter((coin): coin is Coin => Boolean(coin?.id));
  if (!news.length) return state;
  const coinsMap = { ...state.coinsMap };
  const coinSymbolsToIdsMap = { ...state.coinSymbolsToIdsMap };
  const added: string[] = [];
  for (const coin of news) {
    if (!(coin.id in coinsMap)) added.push(coin.id);
    coinsMap[coin.id] = coin;
    coinSymbolsToIdsMap[coin.symbol] = coin.id;
  }
  return {
    ...state,
    coinsMap,
    coinSymbolsToIdsMap,
    coinIds: added.length ? [...state.coinIds, ...added] : state.coinIds,
  };
}

const mergeNormalized = (state: State, { payload }: Action): State =>
  mergeCoins(state, Object.values<Coin>(payload?.normalized?.entities?.coins ?? {}));
const mergePriced = (state: State, { payload }: Action): State => mergeCoins(state, payload.coins ?? []);

function storeToggled(state: State, { payload }: Action): State {
  const id = payload?.coin?.id;
  if (!id) return state;
  return {
    ...state,
    singleCoinRelationship: { ...state.singleCoinRelationship, [id]: payload },
    coinRelationships:
      id in state.coinRelationships ? { ...state.coinRelationships, [id]: payload } : state.coinRelationships,
  };
}

export const reducer = createReducer<State>(initialState, {
  [REHYDRATE]: (state, { key, payload }) =>
    key === 'root' ? mergeCoins(state, Object.values(selectAllCoinWatchCoins(payload) ?? {})) : state,
  [settings.REFRESH_DEVICE]: () => initialState,
  // Which posts a user follows. Everything else here is everybody's.
  [auth.CLEAR_USER_DATA]: (state) => ({
    ...state,
    coinRelationships: {},
    coinRelationshipsCursor: {},
    singleCoinRelationship: {},
  }),

  [coinSearch.SEARCH_SUCCESS]: mergeNormalized,
  [coinSearch.LOAD_MORE_SUCCESS]: mergeNormalized,
  [coinWatches.DELETE_WATCH_SUCCESS]: mergeNormalized,
  [coinWatches.GET_WATCHES_SUCCESS]: mergeNormalized,
  [coinWatches.PUT_WATCH_SUCCESS]: mergeNormalized,
  [exchanges.FETCH_EXCHANGE_COIN_PAIRS_SUCCESS]: mergeNormalized,
  [portfolios.CREATE_PORTFOLIO_SUCCESS]: mergeNormalized,
  [portfolios.GET_PORTFOLIO_SUCCESS]: mergeNormalized,
  [portfolios.GET_PORTFOLIOS_SUCCESS]: mergeNormalized,
  [portfolios.GET_TRANSACTIONS_SUCCESS]: mergeNormalized,
  [portfolios.LOAD_MORE_TRANSACTIONS_SUCCESS]: mergeNormalized,
  [portfolios.PATCH_PORTFOLIO_SUCCESS]: mergeNormalized,
  [signals.GET_COIN_SIGNALS_SUCCESS]: mergeNormalized,
  [signals.GET_SIGNALS_SUCCESS]: mergeNormalized,
  [signalTeams.GET_SIGNAL_TEAM_SUCCESS]: mergeNormalized,
  [signalTeams.GET_SIGNAL_TEAMS_SUCCESS]: mergeNormalized,
  [signalTeams.GET_USER_SIGNAL_TEAMS_SUCCESS]: mergeNormalized,
  [trading.GET_ORDER_PREVIEW_SUCCESS]: mergeNormalized,
  [trading.GET_ORDERS_SUCCESS]: mergeNormalized,
  [trading.GET_PAIRS_SUCCESS]: mergeNormalized,

  [types.COIN_GET_BY_ID_SUCCESS]: (state, { payload }) => mergeCoins(state, [payload.coin]),
  [types.COIN_PRICES_GET_SUCCESS]: mergePriced,
  [types.COIN_PRICES_WITH_OFFSET_GET_SUCCESS]: mergePriced,
  [types.COINS_GET_SUCCESS]: (state, { payload }) => mergeCoins(state, payload.results ?? []),

  // A coin without a banner gets its key too: it tells that the answer has arrived.
  [types.COIN_BANNER_GET_SUCCESS]: (state, { payload }) => ({
    ...state,
    coinBanners: { ...state.coinBanners, [payload.requestParams.coinId]: payload.banner },
  }),
  [types.COIN_BUTTON_BANNER_GET_SUCCESS]: (state, { payload }) => ({
    ...state,
    coinButtonBanners: { ...state.coinButtonBanners, [payload.requestParams.coinId]: payload.banner },
  }),
  [types.MESSARI_GET_SUCCESS]: (state, { payload }) => ({
    ...state,
    coinProfiles: { ...state.coinProfiles, [payload.requestParams.messariSymbol]: payload.data },
  }),

  [types.COIN_RELATIONSHIPS_SUCCESS]: (state, { payload }) => {
    const page = ((payload.results ?? []) as Partial<CoinRelationship>[]).filter((one) => one.coin?.id);
    return {
      ...state,
      coinRelationships: {
        ...state.coinRelationships,
        ...(Object.fromEntries(page.map((one) => [one.coin?.id, one])) as Record<string, CoinRelationship>),
      },
      coinRelationshipsCursor: payload.cursor ?? {},
    };
  },
  [types.COIN_RELATIONSHIP_SUCCESS]: (state, { payload }) =>
    payload?.coin?.id ? { ...state, singleCoinRelationship: { [payload.coin.id]: payload } } : state,
  [types.SUBSCRIBE_SIGNAL_NOTIFICATIONS_SUCCESS]: storeToggled,
  [types.UNSUBSCRIBE_SIGNAL_NOTIFICATIONS_SUCCESS]: storeToggled,
});

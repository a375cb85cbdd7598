import { types as authTypes } from '../../core/auth/types.ts';
import { createReducer, type Handlers } from '../../core/createReducer.ts';
import { concatUniq } from '../../core/data.ts';
import { signIns } from '../../core/sessions/signIns.ts';
import { types as settingsTypes } from '../../core/settings/types.ts';
import { types as tovraUserTypes } from '../../core/tovraUser/types.ts';
import { getCoinSign } from './currencySign.ts';
import { type TovraCoin, types } from './types.ts';

/** The coins are only ever refreshed: one that the server no longer lists keeps its name and logo for old entries. */
export interface State {
  tovraCoinsMapBySymbol: Record<string, TovraCoin>;
  /** Of the user who is signed in: coins, the latest first. */
  recentSearches: string[];
  /** From the address of a token on Solana to its coin. */
  splMintSymbolMap: Record<string, string>;
}

export const initialState: State = { tovraCoinsMapBySymbol: {}, recentSearches: [], splMintSymbolMap: {} };

const longestRecentSearches = 10;

function withLooks(coin: TovraCoin, platformApiUrl: string): TovraCoin {
  const logo = `${platformApiUrl}/api/v1/coins/${encodeURIComponent(coin.vellarinTicker || coin.id)}/image`;
  const currencySign = getCoinSign(coin.id, coin.fiat);
  return {
    ...coin,
    logoDarkUrl: logo,
    logoLightUrl: `${logo}?dark=false`,
    name: coin.vellarinName || coin.name,
    // Of a coin that moves on no network the exchange may write null.
    methods: coin.methods ?? [],
    ...(currencySign && { currencySign }),
  };
}

const forgetSearches: Handlers<State>[string] = (state) => ({ ...state, recentSearches: [] });

export const reducer = createReducer<State>(initialState, {
  [types.GET_COINS_SUCCESS]: (state, { payload, meta }) => {
    const coins: TovraCoin[] = payload?.result ?? [];
    return {
      ...state,
      tovraCoinsMapBySymbol: {
        ...state.tovraCoinsMapBySymbol,
        ...Object.fromEntries(coins.map((coin) => [coin.id, withLooks(coin, meta.platformApiUrl)])),
      },
      splMintSymbolMap: {
        ...state.splMintSymbolMap,
        ...Object.fromEntries(coins.flatMap(({ id, splMint }) => (splMint ? [[splMint, id]] : []))),
      },
    };
  },
  [types.ADD_RECENT_SEARCH]: (state, { payload }) => ({
    ...state,
    recentSearches: concatUniq([payload.assetSymbol], state.recentSearches).slice(0, longestRecentSearches),
  }),
  ...Object.fromEntries([...signIns].map((type) => [type, forgetSearches])),
  [authTypes.AUTH_LOGOUT_SUCCESS]: forgetSearches,
  [tovraUserTypes.LOGOUT_TOVRA_SUCCESS]: forgetSearches,
  [settingsTypes.REFRESH_DEVICE]: () => initialState,
});

import { createReducer } from '../../core/createReducer.ts';
import { types as settingsTypes } from '../../core/settings/types.ts';
import { getCoinSign } from './currencySign.ts';
import { type TovraCoin, types } from './types.ts';

/** Only ever refreshed: a coin that the server no longer lists keeps its name and logo for old entries. */
export interface State {
  tovraCoinsMapBySymbol: Record<string, TovraCoin>;
  /** From the address of a token on Solana to its coin. */
  splMintSymbolMap: Record<string, string>;
}

export const initialState: State = { tovraCoinsMapBySymbol: {}, splMintSymbolMap: {} };

function withLooks(coin: TovraCoin, platformApiUrl: string): TovraCoin {
  const logo = `${platformApiUrl}/api/v1/coins/${encodeURIComponent(coin.vellarinTicker || coin.id)}/image`;
  const currencySign = getCoinSign(coin.id, coin.fiat);
  return {
    ...coin,
    logoDarkUrl: logo,
    logoLightUrl: `${logo}?dark=false`,
    name: coin.vellarinName || coin.name,
    ...(currencySign && { currencySign }),
  };
}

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
  [settingsTypes.REFRESH_DEVICE]: () => initialState,
});

import { types as authTypes } from '../../core/auth/types.ts';
import { createReducer } from '../../core/createReducer.ts';
import { keyBy } from '../../core/data.ts';
import { types as settingsTypes } from '../../core/settings/types.ts';
import { augmentTovraMarket } from './augment.ts';
import {
  AllowedTovraMarketQuoteCurrency,
  type MarketCandle,
  type TimeFrames,
  type TovraMarket,
  type TovraMarketSummary,
  types,
} from './types.ts';

export interface State {
  /** By name: "BTC/USD". */
  marketsMap: Record<string, TovraMarket>;
  /** Whether the whole list has come: then a coin that is not in it has no market. */
  areAllKnown: boolean;
  /** The candles that came last, with what was asked for. */
  marketDetails: { candles: MarketCandle[]; name: string; resolution: number; limit: number } | null;
  /** Of the market chart. */
  timeFrame: TimeFrames;
}

export const initialState: State = { marketsMap: {}, areAllKnown: false, marketDetails: null, timeFrame: '1D' };

/**
 * A stock has no candles at night and on weekends: as many as were asked for may reach back far beyond the time frame. That
 * ends with the last of them, or a Sunday would have no chart.
 */
function withinFrame(candles: readonly MarketCandle[], resolution: number, limit: number): MarketCandle[] {
  const start = (candles.at(-1)?.time ?? 0) - limit * resolution * 1000;
  return candles.filter(({ time }) => !(time <= start));
}

export const reducer = createReducer<State>(initialState, {
  [types.MARKET_SUMMARIES_SUCCESS]: (state, { payload }) => {
    const markets: TovraMarketSummary[] = payload?.result ?? [];
    const kept = markets.filter(({ baseCurrency, quoteCurrency }) =>
      [baseCurrency, quoteCurrency].includes(AllowedTovraMarketQuoteCurrency),
    );
    return { ...state, areAllKnown: true, marketsMap: keyBy(kept.map(augmentTovraMarket), 'name') };
  },
  [types.GET_MARKET_SUMMARY_SUCCESS]: (state, { payload }) => {
    const market: TovraMarketSummary | undefined = payload?.result;
    if (market?.quoteCurrency !== AllowedTovraMarketQuoteCurrency) return state;
    return { ...state, marketsMap: { ...state.marketsMap, [market.name]: augmentTovraMarket(market) } };
  },
  [types.MARKET_CANDLES_SUCCESS]: (state, { payload, meta: { name, resolution, limit } }) => ({
    ...state,
    marketDetails: { candles: withinFrame(payload?.result ?? [], resolution, limit), name, resolution, limit },
  }),
  [types.MARKET_SET_TIME_FRAME]: (state, { payload }) => ({ ...state, timeFrame: payload.timeFrame }),
  [authTypes.AUTH_LOGOUT_SUCCESS]: () => initialState,
  [settingsTypes.REFRESH_DEVICE]: () => initialState,
});

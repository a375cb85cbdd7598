import { requestTypes } from '../../core/requests/types.ts';
import type { Coin } from '../../markets/coins/types.ts';
import type { Exchange } from '../../markets/exchanges/types.ts';

export const STATE_KEY = 'coinWatches';

export const types = {
  ...requestTypes('coinWatches', 'CREATE_WATCH', 'DELETE_WATCH', 'GET_WATCHES', 'PUT_WATCH', 'PUT_WATCHES_SORT_ORDER'),
  SET_CUSTOM_SORT_ORDER: 'coinWatches/SET_CUSTOM_SORT_ORDER',
  UPDATE_PNL_SORT_DIRECTION: 'coinWatches/UPDATE_PNL_SORT_DIRECTION',
} as const;

export const pnlSortDirections = { ASCENDING: 0, DESCENDING: 1 } as const;
export type pnlSortDirections = (typeof pnlSortDirections)[keyof typeof pnlSortDirections];

/** What was traded against one base coin; the amounts are in that coin. The server may have struck it off its list. */
export interface ProfitAndLoss {
  coin: Coin;
  quantity: number;
  netCost: number;
  netProceeds: number;
  fees: number;
}

/** What the portfolio holds of a coin, as the server works it out from the transactions. */
export interface Position {
  /** May be 0 or negative. */
  quantity: number;
  netCostExchangeCurrency: number;
  netProceedsExchangeCurrency: number;
  profitsAndLosses: ProfitAndLoss[];
}

/** One line of a portfolio. */
export interface CoinWatch {
  id: string;
  coin: Coin;
  /** Set for a pair watch: it follows coin/base and shows no holdings. */
  base?: Coin | null;
  /** The coin through which a watch without a fixed base is priced. */
  preferredBase?: Coin | null;
  /** Absent: the global average. */
  exchange?: Exchange | null;
  order: number;
  position?: Position | null;
}

export interface CoinWatchData {
  /** In the user's own order. */
  coinWatchIds: string[];
  coinWatchMap: Record<string, CoinWatch>;
  /** By coin id. */
  positions: Record<string, Position>;
  /** The server has told what is in the portfolio. Until then nobody knows that it is empty. */
  isKnown?: boolean;
}

export const coinWatchDataInitialState: CoinWatchData = { coinWatchIds: [], coinWatchMap: {}, positions: {} };

/** A coin watch with what its row shows. Prices that cannot be worked out are 0. */
export interface CoinWatchWithPrice extends CoinWatch {
  /** What is held: 0 for a pair watch. */
  _quantity: number;
  /** The coin in which the display prices are. */
  _displayCoin?: Coin;
  _displayPriceCurrent: number;
  _displayPrice24h: number;
  _displayPriceDelta: number;
  /** A fraction: 0.05 for five per cent. */
  _displayPriceDeltaPercentage: number;
  _displayHoldingsCurrent: number;
  /** In the portfolio's display currency, whatever the row shows. */
  _forcedDisplayPriceCurrent: number;
  _forcedDisplayHoldingsCurrent: number;
}

import { createContext } from 'react';

/** What the coin watch in view says about its base coin. */
export const BASE_COIN_MODES = {
  /** It follows one pair. */
  FIXED: 'FIXED',
  /** It is priced through a coin of the user's choice. */
  PREFERRED: 'PREFERRED',
  /** Nothing, or the coin is not watched. */
  DEFAULT_FIAT: 'DEFAULT_FIAT',
} as const;
export type BaseCoinMode = (typeof BASE_COIN_MODES)[keyof typeof BASE_COIN_MODES];

/** The part of the coin view's state that its tabs may change. */
export interface CoinViewChoice {
  baseCoinId: string;
  /** Of the selected portfolio; empty while the coin is not watched there. */
  coinWatchId: string;
  /** Empty: the average over all exchanges. */
  exchangeId: string;
  /** Raised to refresh although nothing else has changed. */
  forceRefreshCounter: number;
}

export interface CoinViewContextValue extends CoinViewChoice {
  coinId: string;
  baseCoinMode: BaseCoinMode | '';
  /** Merges these fields into the choice. What the user did not choose `isByItself`, and is not saved on the watch. */
  update: (fields: Partial<CoinViewChoice>, isByItself?: boolean) => void;
}

export const CoinViewContext = createContext<CoinViewContextValue>({
  baseCoinId: '',
  baseCoinMode: '',
  coinId: '',
  coinWatchId: '',
  exchangeId: '',
  forceRefreshCounter: 0,
  update: () => {
    throw new Error('No valid CoinViewContext.Provider or update implementation');
  },
});

import { requestTypes } from '../../core/requests/types.ts';
import type { WalletMethod } from '../../wallet/enums.ts';

export const STATE_KEY = 'tovraCoins';

export const types = {
  ...requestTypes(STATE_KEY, 'GET_COINS'),
  ADD_RECENT_SEARCH: 'tovraCoins/ADD_RECENT_SEARCH',
} as const;

/** A coin, currency or tokenized stock of the exchange. */
export interface TovraCoin {
  /** The exchange's symbol: "BTC", "USD". */
  id: string;
  name: string;
  vellarinName?: string;
  /** The tracker's ticker of the same coin. */
  vellarinTicker?: string;
  vellarinWhitelisted?: boolean;
  fiat?: boolean;
  hidden?: boolean;
  tokenizedEquity?: boolean;
  /** On every exchange coin: it tells one from a coin of the tracker. */
  canDeposit: boolean;
  methods?: WalletMethod[];
  hasTag?: boolean;
  /** Address of the coin as a token on Solana. */
  splMint?: string;
  interestEligible?: boolean;
  /** Absent for a coin without a sign of its own. */
  currencySign?: string;
  logoDarkUrl: string;
  logoLightUrl: string;
}

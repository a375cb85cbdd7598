import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'coins';

export const types = requestTypes(
  'coins',
  'COIN_BANNER_GET',
  'COIN_BUTTON_BANNER_GET',
  'COIN_GET_BY_ID',
  'COIN_PRICES_GET',
  'COIN_PRICES_WITH_OFFSET_GET',
  'COINS_GET',
  'COIN_RELATIONSHIPS',
  'COIN_RELATIONSHIP',
  'MESSARI_GET',
  'SEND_TOKEN_TAX_MESSAGE',
  'UNSUBSCRIBE_SIGNAL_NOTIFICATIONS',
  'SUBSCRIBE_SIGNAL_NOTIFICATIONS',
);

export interface Logo {
  cdnUrl?: string;
}

/** A coin or a fiat currency as the server describes it. Answers differ in how many of the fields they carry. */
export interface Coin {
  id: string;
  symbol: string;
  name?: string;
  displaySymbol?: string;
  messariSymbol?: string;
  fiat?: boolean;
  currencySign?: string | null;
  /** False for a coin without prices; a coin without the field has some. */
  isPricingEnabled?: boolean;
  tovraId?: string | null;
  tovraUsId?: string | null;
  rank?: number;
  circulatingSupply?: number | null;
  /** In the exchange currency. */
  marketCapExc?: number | null;
  /** In the exchange currency. */
  volume24hr?: number | null;
  /** In percent. */
  percentChange24hr?: number;
  logoLight?: Logo | null;
  logoDark?: Logo | null;
}

export type CoinMap = Record<string, Coin>;

/** Whether the user gets signal notifications of a coin. */
export interface CoinRelationship {
  coin: Coin;
  pushEnabled: boolean;
}

/** The server's paging record: empty before the first page. */
export interface Cursor {
  next?: string | null;
  hasMore?: boolean;
}

/** Kept as the server sends them; the screens that show them say what they read. */
export type BannerRecord = Record<string, unknown>;
export type CoinProfile = Record<string, unknown>;

import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'tovraQuotes';

export const types = requestTypes(
  STATE_KEY,
  'ACCEPT_QUOTE',
  'GET_OTC_TRADE_TAG_COUNTS',
  'GET_QUOTE_STATUS',
  'REQUEST_QUOTE',
);

/** A firm price for changing one coin into another. */
export interface OtcQuote {
  id: number | string;
  /** Of one `baseCoin`, in `quoteCoin`. Missing or 0 until the exchange has named it. */
  price?: number | null;
  /** What is given, in the coin that was named first. */
  cost?: number;
  /** What is received. */
  proceeds?: number;
  baseCoin: string;
  quoteCoin: string;
  /** It can no longer be accepted. */
  expired?: boolean;
}

/** What some trades earn on top. */
export interface Prize {
  coin: string;
  size: number;
}

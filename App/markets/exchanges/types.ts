import { requestTypes } from '../../core/requests/types.ts';
import type { Coin, Cursor, Logo } from '../coins/types.ts';

export const STATE_KEY = 'exchanges';

export const types = requestTypes(
  'exchanges',
  'GET_EXCHANGES',
  'FETCH_COIN_EXCHANGES',
  'FETCH_EXCHANGE_COIN_PAIRS',
  'GET_EXCHANGE_INTEGRATION_DETAILS',
  'SEARCH_EXCHANGE_COIN_PAIRS',
);

export interface Exchange {
  id: string;
  name?: string;
  slug?: string;
  tradingEnabled?: boolean;
  volumeEnabled?: boolean;
  orderBookEnabled?: boolean;
  logoLight?: Logo | null;
  logoDark?: Logo | null;
  links?: { affiliateURL?: string | null } | null;
}

export interface CredentialParameter {
  key: string;
  name: string;
  description?: string;
  required?: boolean;
  qrEnabled?: boolean;
  qrCodeKey?: string | null;
}

/** An exchange that accepts connections, and what its connection form asks for. */
export interface ExchangeIntegration {
  exchange: Exchange;
  exchangeIntegration: {
    credentialParameters: CredentialParameter[];
    /** In days; -1 for no limit. */
    transactionPastDaysMax?: number;
    allowsTransferRetrievals?: boolean;
    howToURL?: string | null;
    /** Empty when the exchange offers no trading through a connection. */
    orderTypes?: string[];
  };
}

export interface ExchangeCoinPair {
  id: string;
  coin: Coin;
  baseCoin: Coin;
  exchange: Exchange;
  supportedOrderTypes?: string[];
}

/** What an exchange picker asked for. */
export interface ExchangesQuery {
  allExchanges?: boolean;
  baseCoinId?: string | null;
  cursor?: string;
  coinSymbols?: string[] | string;
  coinId?: string | null;
  includeDisabledSymbols?: boolean;
  includeEnabledSymbols?: boolean;
  limit?: number;
  searchTerm?: string;
}

export interface ExchangeSelectorState {
  cursor: Cursor;
  query: ExchangesQuery;
  results: Exchange[];
}

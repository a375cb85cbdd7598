import { environment } from '../../core/environment.ts';
import {
  augmentRSAAFailureType,
  augmentRSAARequestType,
  augmentRSAASuccessType,
  createSafeFetch,
} from '../../core/requests/augment.ts';
import { pathOf } from '../../core/requests/path.ts';
import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { mergeRSAASuccessType } from '../../core/requests/success.ts';
import { type RequestAction, type ResultAction, RSAA, type Thunk } from '../../core/requests/types.ts';
import type { PriceFields, PriceMap } from '../prices/types.ts';
import { selectCoinRelationshipsCursor } from './selectors.ts';
import { type BannerRecord, type Coin, type CoinProfile, type CoinRelationship, type Cursor, types } from './types.ts';

export const getCoinById = ({ coinId }: { coinId: string }) =>
  createPlatformRSAA<{ coin: Coin }>({
    endpoint: pathOf`/api/v1/coins/${coinId}`,
    types: [types.COIN_GET_BY_ID_REQUEST, types.COIN_GET_BY_ID_SUCCESS, types.COIN_GET_BY_ID_FAILURE],
  });

interface PriceMatrixQuery {
  /** Coin pair ids. */
  pairIds: string[];
  portfolioId?: string;
  date?: string;
  candleInterval?: string | number;
}

export const getCoinPriceMatrix = ({ pairIds, portfolioId, date, candleInterval }: PriceMatrixQuery) =>
  createPlatformRSAA<PriceFields & { coins: Coin[] }>({
    endpoint: '/api/v1/coins/price',
    query: { pairIds, portfolioId, date, candleInterval },
    types: [types.COIN_PRICES_GET_REQUEST, types.COIN_PRICES_GET_SUCCESS, types.COIN_PRICES_GET_FAILURE],
  });

interface PriceOffsetQuery extends Omit<PriceMatrixQuery, 'candleInterval'> {
  /** ISO duration, such as "P1D". */
  offset: string;
}

interface OffsetPrices {
  coins: Coin[];
  coinPriceMatrixNow: { prices: PriceMap };
  coinPriceMatrixThen: { prices: PriceMap };
}

export const getCoinPriceMatrixWithOffset = ({ date, offset, pairIds, portfolioId }: PriceOffsetQuery) =>
  createPlatformRSAA<OffsetPrices>({
    endpoint: '/api/v1/coins/price_offset',
    query: { date, offset, pairIds, portfolioId },
    types: [
      types.COIN_PRICES_WITH_OFFSET_GET_REQUEST,
      mergeRSAASuccessType(types.COIN_PRICES_WITH_OFFSET_GET_SUCCESS, { requestParams: { offset } }),
      types.COIN_PRICES_WITH_OFFSET_GET_FAILURE,
    ],
  });

export const wereAllFound = <Wanted, Found>(
  wanted: readonly Wanted[],
  found: readonly Found[],
  matches: (wanted: Wanted, found: Found) => boolean,
) => wanted.every((one) => found.some((other) => matches(one, other)));

/** The final action's `meta.found` tells whether every symbol has a coin. */
export const getCoinsBySymbols = ({ symbols }: { symbols: string | string[] }) =>
  createPlatformRSAA<{ results: Coin[] }>({
    endpoint: '/api/v1/coins',
    query: { symbols },
    types: [
      types.COINS_GET_REQUEST,
      mergeRSAASuccessType(types.COINS_GET_SUCCESS, { requestParams: { symbols } }, (json) => ({
        found: wereAllFound([symbols].flat(), (json.results ?? []) as Coin[], (symbol, coin) => coin.symbol === symbol),
      })),
      { type: types.COINS_GET_FAILURE, meta: { found: false } },
    ],
  });

interface RelationshipsPage {
  results: CoinRelationship[];
  cursor: Cursor;
}

export const getCoinRelationships = ({ cursor, limit }: { cursor?: string; limit?: number } = {}) =>
  createPlatformRSAA<RelationshipsPage>({
    endpoint: '/api/v1/coins/relationships',
    query: { cursor, limit },
    types: [types.COIN_RELATIONSHIPS_REQUEST, types.COIN_RELATIONSHIPS_SUCCESS, types.COIN_RELATIONSHIPS_FAILURE],
  });

/** Nothing is sent before the first page and after the last one. */
export const getNextCoinRelationships =
  (): Thunk<Promise<ResultAction<RelationshipsPage>> | undefined> => (dispatch, getState) => {
    const { hasMore, next } = selectCoinRelationshipsCursor(getState());
    return hasMore ? dispatch(getCoinRelationships({ cursor: next ?? '' })) : undefined;
  };

export const getCoinRelationship = ({ coinId }: { coinId: string }) =>
  createPlatformRSAA<CoinRelationship>({
    endpoint: pathOf`/api/v1/coins/${coinId}/notifications`,
    types: [types.COIN_RELATIONSHIP_REQUEST, types.COIN_RELATIONSHIP_SUCCESS, types.COIN_RELATIONSHIP_FAILURE],
  });

export const subscribeToNotifications = (coinId: string) =>
  createPlatformRSAA<CoinRelationship>({
    endpoint: pathOf`/api/v1/coins/${coinId}/notifications`,
    method: 'PUT',
    types: [
      types.SUBSCRIBE_SIGNAL_NOTIFICATIONS_REQUEST,
      types.SUBSCRIBE_SIGNAL_NOTIFICATIONS_SUCCESS,
      types.SUBSCRIBE_SIGNAL_NOTIFICATIONS_FAILURE,
    ],
  });

export const unsubscribeFromNotifications = (coinId: string) =>
  createPlatformRSAA<CoinRelationship>({
    endpoint: pathOf`/api/v1/coins/${coinId}/notifications`,
    method: 'DELETE',
    types: [
      types.UNSUBSCRIBE_SIGNAL_NOTIFICATIONS_REQUEST,
      types.UNSUBSCRIBE_SIGNAL_NOTIFICATIONS_SUCCESS,
      types.UNSUBSCRIBE_SIGNAL_NOTIFICATIONS_FAILURE,
    ],
  });

/** Goes to the research vendor, so it carries none of the app's own headers. */
export const getMessariCoinProfile = ({
  messariSymbol,
}: {
  messariSymbol: string;
}): RequestAction<{ data: CoinProfile }> => ({
  [RSAA]: {
    endpoint: `${environment.messariUrl}${pathOf`/api/v1/assets/${messariSymbol.toLowerCase()}/profile`}?as-plaintext`,
    method: 'GET',
    types: [
      augmentRSAARequestType(types.MESSARI_GET_REQUEST),
      augmentRSAASuccessType(mergeRSAASuccessType(types.MESSARI_GET_SUCCESS, { requestParams: { messariSymbol } })),
      augmentRSAAFailureType(types.MESSARI_GET_FAILURE),
    ],
    fetch: createSafeFetch(),
  },
});

interface BannerQuery {
  coinId: string;
  slot?: string;
}

export const getCoinBanner = ({ coinId, slot = 'coin_view' }: BannerQuery) =>
  createPlatformRSAA<{ banner?: BannerRecord }>({
    endpoint: '/api/v1/banners/random',
    query: { coinId, slot },
    types: [
      types.COIN_BANNER_GET_REQUEST,
      mergeRSAASuccessType(types.COIN_BANNER_GET_SUCCESS, { requestParams: { coinId } }),
      types.COIN_BANNER_GET_FAILURE,
    ],
  });

export const getCoinButtonBanner = ({ coinId, slot = 'coin_view_button' }: BannerQuery) =>
  createPlatformRSAA<{ banner?: BannerRecord }>({
    endpoint: '/api/v1/banners/random',
    query: { coinId, slot },
    types: [
      types.COIN_BUTTON_BANNER_GET_REQUEST,
      mergeRSAASuccessType(types.COIN_BUTTON_BANNER_GET_SUCCESS, { requestParams: { coinId } }),
      types.COIN_BUTTON_BANNER_GET_FAILURE,
    ],
  });

export const sendTokenTaxMessage = ({ email, message }: { email: string; message: string }) =>
  createPlatformRSAA({
    endpoint: '/api/v1/email/tokentax',
    method: 'POST',
    query: { email, message },
    types: [
      types.SEND_TOKEN_TAX_MESSAGE_REQUEST,
      types.SEND_TOKEN_TAX_MESSAGE_SUCCESS,
      types.SEND_TOKEN_TAX_MESSAGE_FAILURE,
    ],
  });

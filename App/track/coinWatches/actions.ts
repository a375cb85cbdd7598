import { pathOf } from '../../core/requests/path.ts';
import { createPlatformRSAA, type PlatformRequestOptions } from '../../core/requests/platform.ts';
import { normalizeRSAASuccessType } from '../../core/requests/success.ts';
import type { ResultAction, Thunk } from '../../core/requests/types.ts';
import type { PriceFields } from '../../markets/prices/types.ts';
import { getPortfolios, patchPortfolio } from '../portfolios/actions.ts';
import { selectSelectedPortfolioId } from '../portfolios/selectors.ts';
import { CUSTOM_SORT } from '../portfolios/sort.ts';
import { coinWatchList } from './schema.ts';
import { selectSortedCoinWatchesThunk, selectUnhiddenSortedCoinWatchesThunk } from './selectors.ts';
import { moveShownRow } from './sort.ts';
import { type CoinWatch, types } from './types.ts';

/** The complete list of the portfolio's watches, and their prices. */
interface WatchesAnswer extends PriceFields {
  coinWatches: CoinWatch[];
  portfolioId: string;
}
type WatchesThunk = Thunk<Promise<ResultAction<WatchesAnswer>>>;

/** Rises with every request. */
let turn = 0;

const success = (type: string, portfolioId: string) => {
  turn += 1;
  return normalizeRSAASuccessType(type, { coinWatches: coinWatchList }, { portfolioId }, { turn });
};
/** The portfolio's id tells which one is gone when the server does not find it. */
const failure = (type: string, portfolioId: string) => ({ type, meta: { portfolioId } });

/** Of each portfolio, the requests since none was under way. */
const overlaps = new Map<string, { sent: number; ended: number; hasChange: boolean; hasAnswer: boolean }>();

/**
 * Every answer holds the whole list. Of changes that overlap with other requests nobody can tell here which one the
 * server has carried out last, so the list is read once more after them.
 */
const ask =
  (portfolioId: string, request: PlatformRequestOptions): WatchesThunk =>
  async (dispatch, getState) => {
    const overlap = overlaps.get(portfolioId) ?? { sent: 0, ended: 0, hasChange: false, hasAnswer: false };
    overlaps.set(portfolioId, overlap);
    overlap.sent += 1;
    overlap.hasChange ||= request.method !== undefined;
    const result = await dispatch(createPlatformRSAA<WatchesAnswer>(request));
    overlap.ended += 1;
    overlap.hasAnswer ||= !result.error;
    if (overlap.ended < overlap.sent) return result;
    overlaps.delete(portfolioId);
    const isUnsure = overlap.sent > 1 && overlap.hasChange && overlap.hasAnswer;
    if (isUnsure && getState().coinWatches.byPortfolioId[portfolioId]) void dispatch(getCoinWatches({ portfolioId }));
    return result;
  };

interface WatchFields {
  /** Fixes the base: the watch follows the pair. Otherwise the base goes into `preferredBaseCoinId`. */
  baseCoinId?: string | null;
  preferredBaseCoinId?: string | null;
  /** Empty for the global average; absent leaves it as it is. */
  exchangeId?: string | null;
  customSymbol?: string | null;
}

const fieldsOf = ({ baseCoinId, customSymbol, exchangeId, preferredBaseCoinId }: WatchFields) => ({
  baseCoinId: baseCoinId ?? undefined,
  customSymbol: customSymbol ?? undefined,
  exchangeId: exchangeId ?? undefined,
  preferredBaseCoinId: preferredBaseCoinId ?? undefined,
});

/** Adds a coin, or a pair, to a portfolio: the selected one when none is named. */
export const createCoinWatch =
  ({
    coinId,
    portfolioId: askedId,
    skipAnalytics = false,
    ...fields
  }: WatchFields & { coinId: string; portfolioId?: string; skipAnalytics?: boolean }): WatchesThunk =>
  (dispatch, getState) => {
    const portfolioId = askedId ?? selectSelectedPortfolioId(getState());
    return dispatch(
      ask(portfolioId, {
        endpoint: pathOf`/api/v1/portfolios/${portfolioId}/watches`,
        method: 'PUT',
        query: { coinId, ...fieldsOf(fields) },
        types: [
          { type: types.CREATE_WATCH_REQUEST, payload: { skipAnalytics } },
          success(types.CREATE_WATCH_SUCCESS, portfolioId),
          failure(types.CREATE_WATCH_FAILURE, portfolioId),
        ],
      }),
    );
  };

export const updateCoinWatch =
  ({ coinWatchId, ...fields }: WatchFields & { coinWatchId: string }): WatchesThunk =>
  (dispatch, getState) => {
    const portfolioId = selectSelectedPortfolioId(getState());
    return dispatch(
      ask(portfolioId, {
        endpoint: pathOf`/api/v1/portfolios/${portfolioId}/watches/${coinWatchId}`,
        method: 'PUT',
        query: fieldsOf(fields),
        types: [
          types.PUT_WATCH_REQUEST,
          success(types.PUT_WATCH_SUCCESS, portfolioId),
          failure(types.PUT_WATCH_FAILURE, portfolioId),
        ],
      }),
    );
  };

export const deleteCoinWatch =
  ({ coinWatchId, skipAnalytics = false }: { coinWatchId: string; skipAnalytics?: boolean }): WatchesThunk =>
  (dispatch, getState) => {
    const portfolioId = selectSelectedPortfolioId(getState());
    return dispatch(
      ask(portfolioId, {
        endpoint: pathOf`/api/v1/portfolios/${portfolioId}/watches/${coinWatchId}`,
        method: 'DELETE',
        types: [
          { type: types.DELETE_WATCH_REQUEST, payload: { skipAnalytics } },
          success(types.DELETE_WATCH_SUCCESS, portfolioId),
          failure(types.DELETE_WATCH_FAILURE, portfolioId),
        ],
      }),
    );
  };

/** Of the selected portfolio when none is named. `isOneOfMany`: should it be gone, the selected one stays selected. */
export const getCoinWatches =
  ({ portfolioId: askedId, isOneOfMany }: { portfolioId?: string; isOneOfMany?: boolean } = {}): WatchesThunk =>
  (dispatch, getState) => {
    const portfolioId = askedId ?? selectSelectedPortfolioId(getState());
    return dispatch(
      ask(portfolioId, {
        endpoint: pathOf`/api/v1/portfolios/${portfolioId}/watches`,
        types: [
          types.GET_WATCHES_REQUEST,
          success(types.GET_WATCHES_SUCCESS, portfolioId),
          { type: types.GET_WATCHES_FAILURE, meta: { portfolioId, isOneOfMany } },
        ],
      }),
    );
  };

/** For whoever tells what many portfolios are worth. The list of them is read anew if one was deleted elsewhere. */
export const getManyCoinWatches =
  (portfolioIds: string[]): Thunk<Promise<void>> =>
  async (dispatch) => {
    const reads = await Promise.all(
      portfolioIds.map((portfolioId) => dispatch(getCoinWatches({ portfolioId, isOneOfMany: true }))),
    );
    const isOneGone = reads.some(({ error, payload }) => error && 'status' in payload && payload.status === 404);
    if (isOneGone) await dispatch(getPortfolios());
  };

/**
 * A row was dragged: the order on screen becomes the user's own. Positions are those of the list as it is shown, without
 * the hidden rows. The new order shows at once, and stays when the server refuses it.
 */
export const updateCoinWatchesSortOrder =
  ({
    portfolioId,
    fromIndex,
    toIndex,
  }: {
    portfolioId: string;
    fromIndex: number;
    toIndex: number;
  }): Thunk<Promise<unknown[]>> =>
  (dispatch, getState) => {
    const ids = selectSortedCoinWatchesThunk(getState())(portfolioId).map(({ id }) => id);
    const shownIds = selectUnhiddenSortedCoinWatchesThunk(getState())({ portfolioId }).map(({ id }) => id);
    const sortedCoinWatchIds = moveShownRow(ids, shownIds, fromIndex, toIndex);
    turn += 1;
    return Promise.all([
      dispatch({ type: types.SET_CUSTOM_SORT_ORDER, payload: { portfolioId, sortedCoinWatchIds }, meta: { turn } }),
      dispatch(
        ask(portfolioId, {
          endpoint: pathOf`/api/v1/portfolios/${portfolioId}/watches`,
          method: 'PUT',
          query: { ids: sortedCoinWatchIds.join(',') },
          types: [
            types.PUT_WATCHES_SORT_ORDER_REQUEST,
            success(types.PUT_WATCHES_SORT_ORDER_SUCCESS, portfolioId),
            failure(types.PUT_WATCHES_SORT_ORDER_FAILURE, portfolioId),
          ],
        }),
      ),
      dispatch(patchPortfolio({ portfolioId, sort: CUSTOM_SORT })),
    ]);
  };

export const updateProfitLossSortDirection = () => ({ type: types.UPDATE_PNL_SORT_DIRECTION });

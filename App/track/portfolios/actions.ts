/*
 * Builds the requests and actions for portfolios, their value history and their transactions. A
 * request builder only describes a call, with action types for its start, success and failure;
 * nothing is sent until the result is dispatched. Ids that were asked for are often added to the
 * success action, so that reducers know where an answer belongs. The thunks towards the end first
 * read the state, work out the next sort, currency or order from it, and then dispatch that.
 */
import { decisive } from '../../core/requests/outcome.ts';
import { pathOf } from '../../core/requests/path.ts';
import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { portfolio, portfolioList, transactionList } from '../../core/requests/schemas.ts';
import { mergeRSAASuccessType, normalizeRSAASuccessType } from '../../core/requests/success.ts';
import type { RequestAction, ResultAction, Thunk } from '../../core/requests/types.ts';
import { updatePortfolioDisplayCurrency } from '../../core/settings/actions.ts';
import type { CoinPairTimeFrame, PortfolioTimeFrame } from '../../core/settings/constants.ts';
import { selectDisplayCurrencyByPortfolio } from '../../core/settings/selectors.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { Cursor } from '../../markets/coins/types.ts';
import type { PriceFields } from '../../markets/prices/types.ts';
import type { ValueHistory } from './history.ts';
import {
  selectPortfolioDefaultBaseCoins,
  selectPortfolioIds,
  selectPortfolioSortByIdThunk,
  selectSelectedPortfolioId,
} from './selectors.ts';
import { getNextSort } from './sort.ts';
import { type Portfolio, type sortTypes, type Transaction, type TransactionSourceTypes, types } from './types.ts';

interface OnePortfolio {
  portfolio: Portfolio;
}

/** Seconds between two points of a value history. */
export const timeFrameToResolutionSeconds: Readonly<Record<CoinPairTimeFrame, number>> = Object.freeze({
  '1H': 60,
  '12H': 600,
  '1D': 900,
  '3D': 3600,
  '1W': 7200,
  '1M': 86400,
  '3M': 86400,
  '6M': 259200,
  '1Y': 604800,
  '2Y': 1209600,
  '3Y': 1814400,
});

/** How many points a value history has. */
export const timeFrameToLimit: Readonly<Record<CoinPairTimeFrame, number>> = Object.freeze({
  '1H': 60,
  '12H': 72,
  '1D': 96,
  '3D': 72,
  '1W': 84,
  '1M': 30,
  '3M': 90,
  '6M': 60,
  '1Y': 52,
  '2Y': 52,
  '3Y': 52,
});

/**
 * The profile id is lifted out of the first portfolio and put beside the results. It is undefined
 * when the list is empty.
 */
export const getPortfolios = () =>
  createPlatformRSAA<{ results: Portfolio[]; profileId?: string }>({
    endpoint: '/api/v1/portfolios',
    types: [
      types.GET_PORTFOLIOS_REQUEST,
      normalizeRSAASuccessType(types.GET_PORTFOLIOS_SUCCESS, { results: portfolioList }, (json) => ({
        ...json,
        profileId: json.results?.[0]?.profileId,
      })),
      types.GET_PORTFOLIOS_FAILURE,
    ],
    isForAsker: true,
  });

export const getPortfolio = ({ portfolioId }: { portfolioId: string }) =>
  createPlatformRSAA<OnePortfolio>({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}`,
    types: [
      types.GET_PORTFOLIO_REQUEST,
      normalizeRSAASuccessType(types.GET_PORTFOLIO_SUCCESS, { portfolio }),
      types.GET_PORTFOLIO_FAILURE,
    ],
  });

/**
 * A name is all that a new portfolio must have. The patch below builds on this type with each
 * field made optional, so a field added here can be patched as well.
 */
export interface NewPortfolio {
  defaultFiatCoinId?: string;
  name: string;
  colorArray?: string[];
}

/**
 * The failure is written as an object so that it can carry the decisive meta. The settings screen
 * does not dispatch this directly: it hands the same fields to addPortfolio together with its
 * record of attempts.
 */
export const createPortfolio = ({ defaultFiatCoinId, name, colorArray }: NewPortfolio) =>
  createPlatformRSAA<OnePortfolio>({
    endpoint: '/api/v1/portfolios',
    method: 'POST',
    query: { colorArray, defaultFiatCoinId, name },
    types: [
      types.CREATE_PORTFOLIO_REQUEST,
      normalizeRSAASuccessType(types.CREATE_PORTFOLIO_SUCCESS, { portfolio }),
      { type: types.CREATE_PORTFOLIO_FAILURE, meta: decisive },
    ],
  });

interface PortfolioPatch extends Partial<NewPortfolio> {
  /**
   * Goes into the path and is kept out of the query, unlike the other fields.
   */
  portfolioId: string;
  defaultBaseCoinIds?: string[];
  hideSmallBalances?: boolean;
  hideZeroBalances?: boolean;
  /**
   * Also travels in the action that starts the request, beside the portfolio id, which is how it
   * can show before the server answers. It is undefined there when a patch changes something else.
   */
  sort?: string;
}

/** Changes only what is given. A new sort shows at once, and stays when the server refuses it. */
export const patchPortfolio = ({ portfolioId, ...changes }: PortfolioPatch) =>
  createPlatformRSAA<OnePortfolio>({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}`,
    method: 'PATCH',
    query: changes,
    types: [
      { type: types.PATCH_PORTFOLIO_REQUEST, payload: { requestParams: { portfolioId, sort: changes.sort } } },
      normalizeRSAASuccessType(types.PATCH_PORTFOLIO_SUCCESS, { portfolio }),
      types.PATCH_PORTFOLIO_FAILURE,
    ],
  });

/**
 * The success type is passed bare, so the answer is not normalized as it is for getPortfolio, and
 * the action gets no added ids.
 */
export const duplicatePortfolio = ({ portfolioId }: { portfolioId: string }) =>
  createPlatformRSAA<OnePortfolio>({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}/duplicate`,
    method: 'POST',
    types: [types.DUPLICATE_PORTFOLIO_REQUEST, types.DUPLICATE_PORTFOLIO_SUCCESS, types.DUPLICATE_PORTFOLIO_FAILURE],
  });

/**
 * The id is added to both outcomes, merged into the success and as meta on the failure, so either
 * one tells which portfolio was meant.
 */
export const deletePortfolio = ({ id }: { id: string }) =>
  createPlatformRSAA<{ id: string }>({
    endpoint: pathOf`/api/v1/portfolios/${id}`,
    method: 'DELETE',
    types: [
      types.DELETE_PORTFOLIO_REQUEST,
      mergeRSAASuccessType(types.DELETE_PORTFOLIO_SUCCESS, () => ({ id })),
      { type: types.DELETE_PORTFOLIO_FAILURE, meta: { id } },
    ],
  });

interface ValuesQuery {
  portfolioId: string;
  timeFrame: PortfolioTimeFrame;
  /** For the time frame "ALL": the server chooses the spacing. */
  allTime?: boolean;
  cursor?: string;
  /**
   * Counts only for a time frame that the table of limits does not have. With '1D' a limit of 10
   * is ignored and 96 points are asked for.
   */
  limit?: number;
}

/**
 * Spacing and number of points come from the two tables and together span the time frame: '1D'
 * gives 96 points 900 seconds apart, which is 86400 seconds or one day. The tables lack some
 * portfolio time frames, such as "ALL", so the casts allow a look-up that finds nothing. The time
 * frame is added to the success with the portfolio id, so answers that arrive out of order can
 * still be told apart.
 */
export const getHistoricalPortfolioValues = ({ portfolioId, timeFrame, allTime, cursor, limit }: ValuesQuery) =>
  createPlatformRSAA<ValueHistory>({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}/value`,
    query: {
      allTime,
      cursor,
      resolutionSeconds: allTime ? undefined : (timeFrameToResolutionSeconds as Record<string, number>)[timeFrame],
      limit: (timeFrameToLimit as Record<string, number>)[timeFrame] ?? limit,
    },
    types: [
      types.PORTFOLIO_VALUES_REQUEST,
      mergeRSAASuccessType(types.PORTFOLIO_VALUES_SUCCESS, { requestParams: { portfolioId, timeFrame } }),
      types.PORTFOLIO_VALUES_FAILURE,
    ],
  });

interface TransactionsPage extends PriceFields {
  results: Transaction[];
  /**
   * Marks where the next page begins, for loadMoreTransactions.
   */
  cursor: Cursor;
}
interface TransactionsQuery {
  portfolioId: string;
  coinId: string;
  limit?: number;
}

/**
 * Asks for the first page, so it sends no cursor. The failure type is shared with loading more,
 * adding, updating and deleting, so the type alone does not tell which of them failed.
 */
export const getTransactions = ({ portfolioId, coinId, limit }: TransactionsQuery) =>
  createPlatformRSAA<TransactionsPage>({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}/transactions`,
    query: { coinId, limit },
    types: [
      types.GET_TRANSACTIONS_REQUEST,
      normalizeRSAASuccessType(types.GET_TRANSACTIONS_SUCCESS, { results: transactionList }, { coinId, portfolioId }),
      types.TRANSACTION_FAILURE,
    ],
  });

/**
 * Calls the same endpoint as getTransactions but has its own types for start and success, which
 * lets a reducer tell a further page from a first one.
 */
export const loadMoreTransactions = ({ portfolioId, coinId, cursor, limit }: TransactionsQuery & { cursor?: string }) =>
  createPlatformRSAA<TransactionsPage>({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}/transactions`,
    query: { coinId, cursor, limit },
    types: [
      types.LOAD_MORE_TRANSACTIONS_REQUEST,
      normalizeRSAASuccessType(
        types.LOAD_MORE_TRANSACTIONS_SUCCESS,
        { results: transactionList },
        { coinId, portfolioId },
      ),
      types.TRANSACTION_FAILURE,
    ],
  });

/**
 * What adding and updating have in common. Both send these fields on as the query, so a field
 * added here reaches both endpoints.
 */
export interface TransactionFields {
  coinId: string;
  /** Negative for a sale. */
  quantity: number;
  /** Where the trade happened, or where a transfer went. */
  exchangeId?: string | null;
  /** Where a transfer came from. */
  fromExchangeId?: string | null;
  customSymbol?: string;
  baseCoinId?: string | null;
  leverage?: number;
  price?: number;
  fee?: number;
  feeCoinId?: string | null;
  deductFromBase?: boolean;
  note?: string;
  /** UTC. */
  dateTransacted: string;
  transactionType: string;
  originWalletAddress?: string;
  destinationWalletAddress?: string;
  originSource?: TransactionSourceTypes;
  destinationSource?: TransactionSourceTypes;
}

/**
 * The typed answer holds only the transaction, so the coin and the portfolio it was added to are
 * merged into the success as requestParams.
 */
export const addTransaction = ({ portfolioId, ...fields }: TransactionFields & { portfolioId: string }) =>
  createPlatformRSAA<{ portfolioTransaction: Transaction }>({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}/transactions`,
    method: 'POST',
    query: fields,
    types: [
      types.ADD_TRANSACTION_REQUEST,
      mergeRSAASuccessType(types.ADD_TRANSACTION_SUCCESS, { requestParams: { coinId: fields.coinId, portfolioId } }),
      types.TRANSACTION_FAILURE,
    ],
  });

/**
 * Takes the same required fields as adding does, so a caller passes the whole transaction and not
 * just what changed. transactionId appears in the path alone, portfolioId in both the path and the
 * query.
 */
export const updateTransaction = ({
  transactionId,
  portfolioId,
  ...fields
}: TransactionFields & { portfolioId: string; transactionId: string }) =>
  createPlatformRSAA<{ portfolioTransaction: Transaction }>({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}/transactions/${transactionId}`,
    method: 'PUT',
    query: { portfolioId, ...fields },
    types: [
      types.UPDATE_TRANSACTION_REQUEST,
      mergeRSAASuccessType(types.UPDATE_TRANSACTION_SUCCESS, { requestParams: { coinId: fields.coinId, portfolioId } }),
      types.TRANSACTION_FAILURE,
    ],
  });

/**
 * No type is given for the answer, so the three ids in the success are what tells a reducer which
 * entry to drop. The failure's meta is a function because the status is known only after the
 * answer; without a response the comparison with 404 is false and the usual handling applies.
 */
export const deleteTransaction = ({
  coinId,
  portfolioId,
  transactionId,
}: {
  coinId: string;
  portfolioId: string;
  transactionId: string;
}) =>
  createPlatformRSAA({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}/transactions/${transactionId}`,
    method: 'DELETE',
    types: [
      types.DELETE_TRANSACTION_REQUEST,
      mergeRSAASuccessType(types.DELETE_TRANSACTION_SUCCESS, { requestParams: { coinId, portfolioId, transactionId } }),
      {
        type: types.TRANSACTION_FAILURE,
        // It is gone, which is what was asked for: no banner says that something went wrong.
        meta: (_action: RequestAction, _state: RootState, response?: Response) => ({
          requestSideEffectOptOutOfDefaultCases: response?.status === 404,
        }),
      },
    ],
  });

/** An empty id clears the selection. */
export const setSelectedPortfolioId = (selection: string | { portfolioId: string }) => ({
  type: types.SET_SELECTED_PORTFOLIO,
  payload: { portfolioId: typeof selection === 'string' ? selection : selection.portfolioId },
});

/** A tap on a column of the coin list. */
export const updatePortfolioCoinWatchSort =
  ({
    portfolioId,
    sortType,
  }: {
    portfolioId: string;
    sortType: sortTypes;
  }): Thunk<Promise<ResultAction<OnePortfolio>>> =>
  (dispatch, getState) => {
    // Read when the thunk is dispatched and not when it is made, so a second tap starts from the
    // sort that the first one has already put into the state.
    const sort = selectPortfolioSortByIdThunk(getState())({ portfolioId });
    return dispatch(patchPortfolio({ portfolioId, sort: getNextSort({ nextType: sortType, sort }) }));
  };

/** From the fiat coin (-1) through the base coins and back. */
export const cycleSelectedPortfolioDisplayCurrency = (): Thunk => (dispatch, getState) => {
  const portfolioId = selectSelectedPortfolioId(getState());
  // The fiat coin takes a place of its own, so the cycle has count + 1 steps. Without base coins
  // it stays at -1.
  const count = selectPortfolioDefaultBaseCoins(getState()).length;
  const stored = selectDisplayCurrencyByPortfolio(getState())?.[portfolioId];
  // A portfolio with nothing stored counts as showing the fiat coin. NaN needs its own check,
  // because its typeof is 'number' too.
  const index = typeof stored === 'number' && !Number.isNaN(stored) ? stored : -1;
  // Adding 2 shifts the range from -1 up to 0 and takes one step, and the final 1 shifts it back.
  // With two base coins, -1 becomes 0, 0 becomes 1, and 1 becomes (3 % 3) - 1 = -1.
  dispatch(updatePortfolioDisplayCurrency({ portfolioId, index: ((index + 2) % (count + 1)) - 1 }));
};

/** The new order shows at once, and stays when the server refuses it. Positions are counted after the removal. */
export const updatePortfoliosSortOrder =
  ({ fromIndex, toIndex }: { fromIndex: number; toIndex: number }): Thunk<Promise<unknown[]>> =>
  (dispatch, getState) => {
    // Copied first, because splice changes an array in place and this one comes from the store.
    const portfolioIds = [...selectPortfolioIds(getState())];
    // The inner splice runs first and takes the id out, then the outer one puts it in. Moving from
    // 0 to 2 in [a, b, c] leaves [b, c] and ends as [b, c, a].
    portfolioIds.splice(toIndex, 0, ...portfolioIds.splice(fromIndex, 1));
    // The local order is dispatched ahead of the request. The server gets the complete list of
    // ids, not the single move, so the request does not depend on the order it had before.
    return Promise.all([
      dispatch({ type: types.SET_CUSTOM_SORT_ORDER, payload: { portfolioIds } }),
      dispatch(
        createPlatformRSAA<{ results: Portfolio[] }>({
          endpoint: '/api/v1/portfolios',
          method: 'PUT',
          query: { ids: portfolioIds.join(',') },
          types: [
            types.PUT_PORTFOLIOS_SORT_ORDER_REQUEST,
            types.PUT_PORTFOLIOS_SORT_ORDER_SUCCESS,
            types.PUT_PORTFOLIOS_SORT_ORDER_FAILURE,
          ],
        }),
      ),
    ]);
  };

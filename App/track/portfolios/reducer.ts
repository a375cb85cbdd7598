import { types as auth } from '../../core/auth/types.ts';
import { createReducer } from '../../core/createReducer.ts';
import { concatUniq, keyBy } from '../../core/data.ts';
import type { Action } from '../../core/requests/types.ts';
import { types as settings } from '../../core/settings/types.ts';
import { REHYDRATE } from '../../core/store/persistence.ts';
import { types as coinWatches } from '../coinWatches/types.ts';
import { getValueSeries } from './history.ts';
import { sortByDate } from './sort.ts';
import { type Portfolio, type Transaction, type TransactionPage, types, type ValuePoint } from './types.ts';

export interface State {
  isLoading: boolean;
  hasErrored: boolean;
  /** The server has told which portfolios there are. Without that, none may mean that no answer came. */
  isKnown: boolean;
  /** In the user's order. May hold the id of a portfolio that is gone, until the next full load. */
  portfolioIds: string[];
  portfoliosMap: Record<string, Portfolio>;
  /** The ids of `portfoliosMap` as they came. An object alone forgets the order of ids that look like numbers. */
  portfoliosMapOrder: string[];
  /** Empty while none is selected. */
  selectedPortfolioId: string;
  transactionsByPortfolioAndCoin: Record<string, Record<string, TransactionPage>>;
  /** By portfolio, then by time frame and currency, see history.ts. Newest first. */
  historicalValuesByPortfolioAndResolution: Record<string, Record<string, ValuePoint[]>>;
}

export const initialState: State = {
  isLoading: false,
  hasErrored: false,
  isKnown: false,
  portfolioIds: [],
  portfoliosMap: {},
  portfoliosMapOrder: [],
  selectedPortfolioId: '',
  transactionsByPortfolioAndCoin: {},
  historicalValuesByPortfolioAndResolution: {},
};

const loaded = { isLoading: false, hasErrored: false };
const start = (state: State): State => ({ ...state, isLoading: true, hasErrored: false });
const fail = (state: State): State => ({ ...state, isLoading: false, hasErrored: true });

const without = <Value>(record: Record<string, Value>, id: string): Record<string, Value> => {
  const { [id]: _, ...rest } = record;
  return rest;
};

const keepAll = (portfolios: Portfolio[]) => ({
  portfoliosMap: keyBy(portfolios, 'id'),
  portfoliosMapOrder: portfolios.map(({ id }) => id),
});

const keep = (state: State, portfolio: Portfolio): State => ({
  ...state,
  portfoliosMap: { ...state.portfoliosMap, [portfolio.id]: portfolio },
  portfoliosMapOrder: concatUniq(state.portfoliosMapOrder, [portfolio.id]),
});

const add = (state: State, portfolio: Portfolio): State => ({
  ...keep(state, portfolio),
  portfolioIds: concatUniq(state.portfolioIds, [portfolio.id]),
  ...loaded,
});

const firstOf = ({ portfoliosMap, portfoliosMapOrder }: State) =>
  portfoliosMapOrder.find((id) => portfoliosMap[id]) ?? Object.keys(portfoliosMap)[0] ?? '';

/** The portfolio and its transactions go; a selection that pointed to it moves to the first that is left. */
function remove(state: State, id: string): State {
  const left: State = {
    ...state,
    portfoliosMap: without(state.portfoliosMap, id),
    portfoliosMapOrder: state.portfoliosMapOrder.filter((other) => other !== id),
    transactionsByPortfolioAndCoin: without(state.transactionsByPortfolioAndCoin, id),
  };
  return state.selectedPortfolioId === id ? { ...left, selectedPortfolioId: firstOf(left) } : left;
}

/** A watch request that finds no portfolio: it was deleted elsewhere. The selection moves, unless it was one of many. */
function removeMissing(state: State, { payload, meta }: Action): State {
  if (payload?.status !== 404 || !meta?.portfolioId) return state;
  const left = remove(state, meta.portfolioId);
  return meta.isOneOfMany ? left : { ...left, selectedPortfolioId: firstOf(left) };
}

const compareTexts = (a: string, b: string) => (a < b ? -1 : Number(a > b));

function storePortfolios(state: State, { payload }: Action): State {
  const portfolios: Portfolio[] = payload.results ?? [];
  const sorted = [...portfolios].sort((a, b) => a.order - b.order || compareTexts(a.dateCreated, b.dateCreated));
  return {
    ...state,
    ...keepAll(portfolios),
    isKnown: true,
    portfolioIds: sorted.map(({ id }) => id),
    selectedPortfolioId: state.selectedPortfolioId || portfolios[0]?.id || '',
    ...loaded,
  };
}

/** The sort stays as the request set it: the user may have changed it again since. */
function storePatched(state: State, { payload }: Action): State {
  const patch: Portfolio = payload.portfolio;
  const held = state.portfoliosMap[patch.id];
  const patched: Portfolio = { ...held, ...patch };
  if (held) patched.portfolioSettings = { ...patched.portfolioSettings, sort: held.portfolioSettings?.sort };
  return { ...keep(state, patched), ...loaded };
}

const noPage: TransactionPage = { transactions: [], cursor: {} };

/** Without those whose coin the server has struck off its list. */
const whole = (transactions: Transaction[] | undefined) => (transactions ?? []).filter((one) => one?.coin);

function changePage(
  state: State,
  { portfolioId, coinId }: { portfolioId: string; coinId: string },
  change: (page: TransactionPage) => TransactionPage,
): State {
  const pages = state.transactionsByPortfolioAndCoin;
  const changed = change(pages[portfolioId]?.[coinId] ?? noPage);
  return {
    ...state,
    transactionsByPortfolioAndCoin: { ...pages, [portfolioId]: { ...pages[portfolioId], [coinId]: changed } },
    ...loaded,
  };
}

function storeValues(state: State, { payload }: Action): State {
  const { portfolioId, timeFrame } = payload.requestParams;
  const portfolio = state.portfoliosMap[portfolioId];
  const series = portfolio && getValueSeries(payload, portfolio, timeFrame);
  if (!series) return { ...state, ...loaded };
  const values = state.historicalValuesByPortfolioAndResolution;
  return {
    ...state,
    historicalValuesByPortfolioAndResolution: { ...values, [portfolioId]: { ...values[portfolioId], ...series } },
    ...loaded,
  };
}

export const reducer = createReducer<State>(initialState, {
  // What was under way when the app ended is over.
  [REHYDRATE]: (state, { key, payload }) =>
    key === 'root' && payload?.portfolios ? { ...state, ...payload.portfolios, ...loaded } : state,
  [settings.REFRESH_DEVICE]: () => initialState,
  [auth.CLEAR_USER_DATA]: () => initialState,

  [types.SET_SELECTED_PORTFOLIO]: (state, { payload }) => ({
    ...state,
    selectedPortfolioId: payload.portfolioId || '',
  }),
  [types.SET_CUSTOM_SORT_ORDER]: (state, { payload }) => ({ ...state, portfolioIds: payload.portfolioIds }),

  [types.GET_PORTFOLIOS_REQUEST]: start,
  [types.CREATE_PORTFOLIO_REQUEST]: start,
  [types.DELETE_PORTFOLIO_REQUEST]: start,
  [types.DUPLICATE_PORTFOLIO_REQUEST]: start,
  [types.PORTFOLIO_VALUES_REQUEST]: start,
  [types.PUT_PORTFOLIOS_SORT_ORDER_REQUEST]: start,
  [types.GET_TRANSACTIONS_REQUEST]: start,
  [types.LOAD_MORE_TRANSACTIONS_REQUEST]: start,
  [types.ADD_TRANSACTION_REQUEST]: start,
  [types.UPDATE_TRANSACTION_REQUEST]: start,
  [types.DELETE_TRANSACTION_REQUEST]: start,
  [types.PATCH_PORTFOLIO_REQUEST]: (state, { payload }) => {
    const { portfolioId, sort } = payload?.requestParams ?? {};
    const held = state.portfoliosMap[portfolioId];
    if (!sort || !held) return start(state);
    return start(keep(state, { ...held, portfolioSettings: { ...held.portfolioSettings, sort } }));
  },

  [types.GET_PORTFOLIOS_SUCCESS]: storePortfolios,
  [types.GET_PORTFOLIO_SUCCESS]: (state, { payload }) =>
    keep(state, { ...state.portfoliosMap[payload.portfolio.id], ...payload.portfolio }),
  [types.CREATE_PORTFOLIO_SUCCESS]: (state, { payload }) => ({
    ...add(state, payload.portfolio),
    selectedPortfolioId: payload.portfolio.id,
  }),
  [types.DUPLICATE_PORTFOLIO_SUCCESS]: (state, { payload }) => add(state, payload.portfolio),
  [types.PATCH_PORTFOLIO_SUCCESS]: storePatched,
  [types.PUT_PORTFOLIOS_SORT_ORDER_SUCCESS]: (state, { payload }) => ({
    ...state,
    ...keepAll(payload.results ?? []),
    ...loaded,
  }),
  [types.DELETE_PORTFOLIO_SUCCESS]: (state, { payload }) => ({
    ...remove(state, payload.id),
    portfolioIds: state.portfolioIds.filter((id) => id !== payload.id),
    ...loaded,
  }),
  [types.DELETE_PORTFOLIO_FAILURE]: (state, { payload, meta }) =>
    fail(payload?.status === 404 ? remove(state, meta.id) : state),
  [coinWatches.DELETE_WATCH_FAILURE]: removeMissing,
  [coinWatches.GET_WATCHES_FAILURE]: removeMissing,
  [coinWatches.PUT_WATCH_FAILURE]: removeMissing,

  [types.GET_TRANSACTIONS_SUCCESS]: (state, { payload }) =>
    changePage(state, payload, () => ({ transactions: whole(payload.results), cursor: payload.cursor ?? {} })),
  [types.LOAD_MORE_TRANSACTIONS_SUCCESS]: (state, { payload }) =>
    changePage(state, payload, ({ transactions }) => ({
      transactions: [...transactions, ...whole(payload.results)],
      cursor: payload.cursor ?? {},
    })),
  [types.ADD_TRANSACTION_SUCCESS]: (state, { payload }) =>
    changePage(state, payload.requestParams, ({ transactions, cursor }) => ({
      transactions: sortByDate([payload.portfolioTransaction as Transaction, ...transactions]),
      cursor,
    })),
  [types.UPDATE_TRANSACTION_SUCCESS]: (state, { payload }) =>
    changePage(state, payload.requestParams, ({ transactions, cursor }) => {
      const updated: Transaction = payload.portfolioTransaction;
      return { transactions: sortByDate(transactions.map((one) => (one.id === updated.id ? updated : one))), cursor };
    }),
  [types.DELETE_TRANSACTION_SUCCESS]: (state, { payload }) =>
    changePage(state, payload.requestParams, ({ transactions, cursor }) => ({
      transactions: transactions.filter(({ id }) => id !== payload.requestParams.transactionId),
      cursor,
    })),

  [types.PORTFOLIO_VALUES_SUCCESS]: storeValues,

  [types.GET_PORTFOLIOS_FAILURE]: fail,
  [types.CREATE_PORTFOLIO_FAILURE]: fail,
  [types.DUPLICATE_PORTFOLIO_FAILURE]: fail,
  [types.PATCH_PORTFOLIO_FAILURE]: fail,
  [types.PORTFOLIO_VALUES_FAILURE]: fail,
  [types.PUT_PORTFOLIOS_SORT_ORDER_FAILURE]: fail,
  [types.TRANSACTION_FAILURE]: fail,
});

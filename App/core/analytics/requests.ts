/*
 * Builds the events for actions that send requests to the platform, and for the alert actions that
 * follow a success. Ids and fields are taken from the request's address, then looked up in the
 * state to get names and symbols that people can read. The handlers are registered in `mapper.ts`
 * and get the state from before the action, which the delete handlers depend on. Whatever can't be
 * found becomes an empty string or a default in most properties, so that an event is still sent.
 */
import { selectAlertByIdThunk } from '../../coin/alerts/selectors.ts';
import type { Alert } from '../../coin/alerts/types.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import type { Coin } from '../../markets/coins/types.ts';
import { selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { selectSourceByIdThunk } from '../../news/feeds/selectors.ts';
import { selectCoinWatchByIdThunk } from '../../track/coinWatches/selectors.ts';
import { selectPortfolioDefaultFiatCoin, selectPortfolioSortByIdThunk } from '../../track/portfolios/selectors.ts';
import { TransactionSourceTypes, TransactionTypes } from '../../track/portfolios/types.ts';
import { extractQueryParams, getPathParamByPrecedingKey } from '../../ui/utils/paths.ts';
import type { Action } from '../requests/types.ts';
import type { RootState } from '../store/rootReducer.ts';
import { AnalyticsLegacy } from './AnalyticsLegacy.ts';

// What a request to the platform tells of what the user did. Its address is all there is to read.

const { EXCHANGE, EXTERNAL } = TransactionSourceTypes;

/**
 * Values arrive as text, so a flag has to be compared with 'true', and any name may be missing.
 */
const query = ({ payload }: Action): Record<string, string | undefined> => extractQueryParams(payload.endpoint);
/**
 * For an address ending in 'watches/w' and the segment 'watches' this gives 'w'. With no such
 * segment it gives an empty string, so the selectors get a string in either case.
 */
const idAfter = ({ payload }: Action, segment: string) => getPathParamByPrecedingKey(payload.endpoint, segment) ?? '';

const symbolOf = (coin: Coin | null | undefined) => coin?.symbol ?? '';
/**
 * A missing exchange is not an error here: the price is then the average over the exchanges.
 */
const exchangeName = (exchange: { name?: string } | null | undefined) => exchange?.name ?? 'Global Average';

/**
 * `id` can be passed separately so that a coin not in the state still reports its id, with name
 * and ticker empty. Left out or undefined, it falls back to the coin's own.
 */
const describeCoin = (coin: Coin | null | undefined, id = coin?.id) => ({
  'Coin ID': id ?? '',
  'Coin Name': coin?.name ?? '',
  'Coin Ticker': symbolOf(coin),
});
const describeCoinById = (coinId: string | undefined, state: RootState) =>
  describeCoin(selectCoinByIdThunk(state)({ coinId }), coinId);

export function logWatchCreated(action: Action, state: RootState) {
  // Set on watches that the app creates by itself, which say nothing of what the user did. Only a
  // strict `true` silences the event.
  if (action.payload.skipAnalytics === true) return;
  AnalyticsLegacy.logEvent('Watch Button Tapped', describeCoinById(query(action).coinId, state));
}

export function logWatchDeleted(action: Action, state: RootState) {
  if (action.payload.skipAnalytics === true) return;
  // The address names only the watch, so the coin must come from the state while the watch is
  // still in it.
  const watch = selectCoinWatchByIdThunk(state)({ coinWatchId: idAfter(action, 'watches') });
  AnalyticsLegacy.logEvent('Unwatch Button Tapped', describeCoin(watch?.coin));
}

/**
 * The value is fixed at registration, one handler for subscribing and one for unsubscribing; the
 * coin's id is in the path after 'coins'.
 */
export const logSignalNotifications = (value: 'Enabled' | 'Disabled') => (action: Action, state: RootState) =>
  AnalyticsLegacy.logEvent('Coin Signal Notification Preference Toggled', {
    'New Value': value,
    ...describeCoinById(idAfter(action, 'coins'), state),
  });

export function logAlertPaused(action: Action, state: RootState) {
  // The query's `status` tells whether to pause, so it is the reverse of the value logged: 'true'
  // becomes 'Disabled', anything else 'Enabled'.
  const alert = selectAlertByIdThunk(state)({ alertId: idAfter(action, 'alerts') });
  AnalyticsLegacy.logEvent('Coin Price Alert Toggled', {
    ...describeCoin(alert?.coin),
    'New Value': query(action).status === 'true' ? 'Disabled' : 'Enabled',
  });
}

/**
 * An alert that was not found is still logged, as a one-time alert at the global average with the
 * pair '/'.
 */
function logAlert(alert: Alert | undefined, update: 'Add' | 'Update' | 'Delete') {
  AnalyticsLegacy.logEvent('Coin Price Alert Made', {
    Exchange: exchangeName(alert?.exchange),
    Frequency: alert?.persistent ? 'EVERY_TIME' : 'ONE_TIME',
    Pair: `${symbolOf(alert?.coin)}/${symbolOf(alert?.base)}`,
    'Update Type': update,
  });
}
/**
 * The success action brings the saved alert along, so the state is not needed; a new alert would
 * not be in it yet.
 */
export const logAlertSaved =
  (update: 'Add' | 'Update') =>
  ({ payload }: Action) =>
    logAlert(payload?.alert, update);
/**
 * Here the payload has only the ids. The alert is read from the state, which must still be the one
 * from before the deletion.
 */
export const logAlertDeleted = ({ payload }: Action, state: RootState) =>
  logAlert(selectAlertByIdThunk(state)({ alertId: payload.alertId, portfolioId: payload.portfolioId }), 'Delete');

/**
 * `ids` is used whole as the id of one source. For an unknown source the publisher is undefined.
 */
export const logNewsSource = (update: 'Added' | 'Removed') => (action: Action, state: RootState) =>
  AnalyticsLegacy.logEvent('News Source Toggled', {
    Publisher: selectSourceByIdThunk(state)(query(action).ids ?? '')?.name,
    'Update Type': update,
  });

/**
 * Shares its event name with `logPortfolioEdited`; only `Status` tells the two apart.
 */
export function logPortfolioCreated(action: Action) {
  const { colorArray, name } = query(action);
  AnalyticsLegacy.logEvent('Portfolio Updated', { 'Color Array': colorArray, Status: 'new', Name: name });
}

/**
 * 'HOLDINGS:DESCENDING' becomes 'HOLDINGS DESCENDING', the same form as the sort labels of the
 * markets. Only the first colon is replaced.
 */
const sortLabel = (sort: string) => sort.replace(':', ' ');

export function logPortfolioEdited(action: Action, state: RootState) {
  const { colorArray, name } = query(action);
  // The id and the sort come from the request's parameters, not its address. Without parameters
  // both are undefined and only the update is logged.
  const { portfolioId, sort } = action.payload.requestParams ?? {};
  AnalyticsLegacy.logEvent('Portfolio Updated', {
    'Color Array': colorArray,
    'Portfolio ID': portfolioId,
    Name: name,
    Status: 'edited',
  });
  // A change of sort is sent as an ordinary edit, so it logs two events: the update, then the sort
  // with the old order from the state.
  if (sort)
    AnalyticsLegacy.logEvent('Sort Tapped', {
      'Old Value': sortLabel(selectPortfolioSortByIdThunk(state)({ portfolioId })),
      'New Value': sortLabel(sort),
    });
}

export const logPortfolio = (event: 'Portfolio Deleted' | 'Portfolio Duplicated') => (action: Action) =>
  AnalyticsLegacy.logEvent(event, { 'Portfolio ID': idAfter(action, 'portfolios') });

/**
 * Seen from the user's portfolio: from EXTERNAL to anything else is 'In', the reverse 'Out'. Both
 * ends external, or neither, is 'Neutral'. A missing end counts as not external.
 */
function transferDirection(origin: string | undefined, destination: string | undefined) {
  if (origin === EXTERNAL && destination !== EXTERNAL) return 'In';
  return destination === EXTERNAL && origin !== EXTERNAL ? 'Out' : 'Neutral';
}

export const logTransaction = (status: 'new' | 'edited') => (action: Action, state: RootState) => {
  const sent = query(action);
  const getCoin = selectCoinByIdThunk(state);
  const getExchange = selectThunkGetExchangeById(state);
  const coinSymbol = symbolOf(getCoin({ coinId: sent.coinId }));
  const exchange = exchangeName(getExchange(sent.exchangeId));
  const { originSource: origin, destinationSource: destination } = sent;
  // Without an exchange the price is the global average, which is in the portfolio's own currency.
  const base = sent.exchangeId ? getCoin({ coinId: sent.baseCoinId }) : selectPortfolioDefaultFiatCoin(state);

  // A transfer has no price, so its pair is the coin alone and it names both ends instead of an
  // exchange. An end of the kind EXCHANGE is replaced by the exchange's name, from `exchangeId`
  // for the destination and `fromExchangeId` for the origin; other kinds are logged as they are.
  // Of the note only its presence is told, not its text.
  AnalyticsLegacy.logEvent('Transaction Made', {
    'Data Source': 'manual',
    Note: sent.note ? 'Yes' : 'No',
    Status: status,
    'Trade Date': sent.dateTransacted,
    'Transaction Type': sent.transactionType,
    'Fee Currency': symbolOf(getCoin({ coinId: sent.feeCoinId })),
    ...(sent.transactionType === TransactionTypes.TRANSFER
      ? {
          'Destination Source': destination === EXCHANGE ? exchange : destination,
          'Origin Source': origin === EXCHANGE ? (getExchange(sent.fromExchangeId)?.name ?? '') : origin,
          Pair: coinSymbol,
          'Transfer Type': transferDirection(origin, destination),
        }
      : { Exchange: exchange, Pair: `${coinSymbol}/${symbolOf(base)}` }),
  });
};

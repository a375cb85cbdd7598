/*
 * Turns Redux actions into analytics events. The middleware looks up the action's type in a map,
 * runs the handler found there with the state from before the action, and then passes the action
 * on. Many actions say only that something was toggled, so their handlers work out the new value
 * from the old state; this holds only as long as they run ahead of the reducers. Handlers that
 * must read a request's address or a restored state live in `requests.ts` and `restore.ts` and are
 * only registered here.
 */
import { types as alertTypes } from '../../coin/alerts/types.ts';
import { types as coinTypes } from '../../markets/coins/types.ts';
import { types as newsTypes } from '../../news/feeds/types.ts';
import { selectPNLSortDirection } from '../../track/coinWatches/selectors.ts';
import { types as watchTypes } from '../../track/coinWatches/types.ts';
import {
  selectPortfolioDefaultBaseCoins,
  selectPortfolioDefaultFiatCoin,
  selectPortfolioNameByIdThunk,
} from '../../track/portfolios/selectors.ts';
import { types as portfolioTypes } from '../../track/portfolios/types.ts';
import { selectDeviceAttributes, selectDeviceRegistrationCallCount } from '../auth/selectors.ts';
import { types as authTypes } from '../auth/types.ts';
import type { Action, AppMiddleware } from '../requests/types.ts';
import * as settings from '../settings/selectors.ts';
import { types as settingsTypes } from '../settings/types.ts';
import { REHYDRATE } from '../store/persistence.ts';
import type { RootState } from '../store/rootReducer.ts';
import { types as tovraUserTypes } from '../tovraUser/types.ts';
import { AnalyticsLegacy, capture, TovraAnalytics } from './AnalyticsLegacy.ts';
import { TovraEvent } from './events.ts';
import * as requests from './requests.ts';
import { logRestore } from './restore.ts';

/** Is given the state as it was before the action. */
type Handler = (action: Action, state: RootState) => void;

/**
 * Gives all change events the same two property names, so that they can be compared with each
 * other.
 */
const logChange = (event: string, before: unknown, after: unknown) =>
  AnalyticsLegacy.logEvent(event, { 'Old Value': before, 'New Value': after });

/**
 * The action is not looked at, so nothing of the uploaded documents gets into the event, only the
 * level.
 */
const logKyc = (level: 1 | 2) => () =>
  TovraAnalytics.trackEvent(TovraEvent.KYC_APPLICATION_SUBMITTED, { level, type: 'individual' });

/** The list of all countries' numbers is large: it is loaded when there is a number to look at. */
const logPhoneVerification: Handler = async ({ meta }) => {
  // The wait means that the event goes out after the action has already been passed on. It uses
  // only `meta`, so a state that has changed meanwhile does no harm.
  const { parsePhoneNumberFromString } = await import('libphonenumber-js');
  // Only the country is sent, not the number. A missing or unreadable number gives an undefined
  // country.
  TovraAnalytics.trackEvent(TovraEvent.PHONE_VERIFICATION_SUBMITTED, {
    country: parsePhoneNumberFromString(String(meta?.phoneNumber ?? ''))?.country,
  });
};

/**
 * Any theme but 'light', an unset one included, counts as 'night'. `describeSettings` in
 * `restore.ts` follows the same rule, so event and user property agree.
 */
const themeLabel = (theme: unknown) => (theme === 'light' ? 'light' : 'night');

/**
 * Words without an entry pass unchanged: 'RANK' and 'ASC' become 'RANK ASCENDING',
 * 'PERCENT_CHANGE_24H' and 'DESC' become 'PRICE_CHANGE DESCENDING'.
 */
const sortWords: Record<string, string> = {
  PERCENT_CHANGE_24H: 'PRICE_CHANGE',
  ASC: 'ASCENDING',
  DESC: 'DESCENDING',
};
const marketsSortLabel = (...parts: string[]) => parts.map((part) => sortWords[part] ?? part).join(' ');

/** The display currency goes round: the fiat coin (-1), then each base coin. */
const logDisplayCurrency: Handler = ({ payload: { index } }, state) => {
  const fiat = selectPortfolioDefaultFiatCoin(state);
  const bases = selectPortfolioDefaultBaseCoins(state);
  // The old currency is derived from the new index, which relies on moving one step at a time.
  // With USD and the bases BTC and ETH, index 0 finds no base before it and gives USD to BTC, 1
  // gives BTC to ETH, and -1 gives ETH, the last base, to USD.
  const before = index === -1 ? bases.at(-1) : (bases[index - 1] ?? fiat);
  const after = index === -1 ? fiat : bases[index];
  logChange('Base Currency Toggled', before?.symbol, after?.symbol);
};

/**
 * The old period comes from the state through `select`, the new one from the action; a missing one
 * is logged as an empty string.
 */
const logChartPeriod =
  (event: string, select: (state: RootState) => string): Handler =>
  ({ payload }, state) =>
    logChange(event, select(state), payload.timeFrame ?? '');

/**
 * One handler per action type: a second entry with the same key would silently replace the first.
 * Entries on a `_REQUEST` type log what the user asked for, whether or not the platform then
 * agrees. Creating, updating and deleting an alert is logged on success instead.
 */
const handlers = new Map<string, Handler>([
  [REHYDRATE, logRestore],

  [tovraUserTypes.UPLOAD_KYC_LEVEL1_REQUEST, logKyc(1)],
  [tovraUserTypes.UPLOAD_EU_KYC_REQUEST, logKyc(2)],
  [tovraUserTypes.UPLOAD_KYC_LEVEL2_REQUEST, logKyc(2)],
  [tovraUserTypes.SETUP_SMS_REQUEST, logPhoneVerification],
  [tovraUserTypes.VALIDATE_PHONE_NUMBER_REQUEST, logPhoneVerification],

  [
    settingsTypes.CHANGE_APP_THEME,
    ({ theme }, state) => logChange('Display Mode', themeLabel(settings.selectTheme(state)), themeLabel(theme)),
  ],
  [
    settingsTypes.UPDATE_MARKETS_SORT,
    ({ payload }, state) =>
      logChange(
        'Sort Tapped',
        marketsSortLabel(
          settings.selectMarketsSortType(state) ?? 'RANK',
          settings.selectMarketsSortDirection(state) ?? 'ASC',
        ),
        marketsSortLabel(payload.updatedSortType, payload.updatedSortDirection),
      ),
  ],
  [settingsTypes.UPDATE_PORTFOLIO_DISPLAY_CURRENCY, logDisplayCurrency],
  [
    settingsTypes.UPDATE_PRICE_DELTA_TYPE,
    (_action, state) => {
      // The action carries no value, so the new type is the opposite of the one still in the
      // state. Anything other than 'price' is taken to turn into 'price'.
      const type = settings.selectPriceDeltaType(state);
      logChange('Price Change Toggled', type, type === 'price' ? 'percent' : 'price');
    },
  ],
  [
    settingsTypes.UPDATE_HIDE_BALANCES_MODE,
    (_action, state) =>
      settings.selectHideBalancesMode(state)
        ? logChange('Hide Balances Toggled', 'Hide', 'Show')
        : logChange('Hide Balances Toggled', 'Show', 'Hide'),
  ],
  [
    settingsTypes.UPDATE_PERCENT_HOLDINGS_MODE,
    (_action, state) =>
      settings.selectPercentHoldingsMode(state)
        ? logChange('Show Percent Holdings Toggled', 'Percentage', 'Total')
        : logChange('Show Percent Holdings Toggled', 'Total', 'Percentage'),
  ],
  [
    settingsTypes.TOGGLE_COIN_VIEW_CURRENCY_MODE,
    (_action, state) =>
      settings.selectCoinViewCurrencyMode(state)
        ? logChange('Coin View Base Currency Toggled', 'Base', 'Fiat')
        : logChange('Coin View Base Currency Toggled', 'Fiat', 'Base'),
  ],
  [
    settingsTypes.TOGGLE_HAPTIC_FEEDBACK,
    (_action, state) => {
      // This one logs the bare booleans, where the toggles above log words.
      const isEnabled = settings.selectHapticFeedbackEnabled(state);
      logChange('Haptic Feedback Toggle', isEnabled, !isEnabled);
    },
  ],
  [
    settingsTypes.CHANGE_COINPAIR_TIMEFRAME,
    logChartPeriod('Change Coin Chart Period', settings.selectCoinPairTimeFrame),
  ],
  [
    settingsTypes.CHANGE_PORTFOLIO_TIMEFRAME,
    logChartPeriod('Change Portfolio Chart Period', settings.selectPortfolioTimeFrame),
  ],

  [
    authTypes.REGISTER_DEVICE_FAILURE,
    ({ payload }, state) =>
      AnalyticsLegacy.logError('REGISTER_DEVICE_FAILURE', {
        deviceAttributes: selectDeviceAttributes(state),
        retriesCount: selectDeviceRegistrationCallCount(state),
        payload,
      }),
  ],

  [
    watchTypes.UPDATE_PNL_SORT_DIRECTION,
    (_action, state) =>
      selectPNLSortDirection(state)
        ? logChange('Coin PnL Sorted', 'Base DESCENDING', 'Base ASCENDING')
        : logChange('Coin PnL Sorted', 'Base ASCENDING', 'Base DESCENDING'),
  ],
  [watchTypes.CREATE_WATCH_REQUEST, requests.logWatchCreated],
  [watchTypes.DELETE_WATCH_REQUEST, requests.logWatchDeleted],

  [coinTypes.SUBSCRIBE_SIGNAL_NOTIFICATIONS_REQUEST, requests.logSignalNotifications('Enabled')],
  [coinTypes.UNSUBSCRIBE_SIGNAL_NOTIFICATIONS_REQUEST, requests.logSignalNotifications('Disabled')],

  [alertTypes.PAUSE_ALERT_REQUEST, requests.logAlertPaused],
  [alertTypes.CREATE_SUCCESS, requests.logAlertSaved('Add')],
  [alertTypes.UPDATE_SUCCESS, requests.logAlertSaved('Update')],
  [alertTypes.DELETE_SUCCESS, requests.logAlertDeleted],

  [newsTypes.SOURCE_FOLLOW_REQUEST, requests.logNewsSource('Added')],
  [newsTypes.SOURCE_UNFOLLOW_REQUEST, requests.logNewsSource('Removed')],

  [
    portfolioTypes.SET_SELECTED_PORTFOLIO,
    ({ payload: { portfolioId } }, state) =>
      AnalyticsLegacy.logEvent('Portfolio Changed', {
        'Portfolio ID': portfolioId,
        Name: selectPortfolioNameByIdThunk(state)({ portfolioId }),
      }),
  ],
  [portfolioTypes.CREATE_PORTFOLIO_REQUEST, requests.logPortfolioCreated],
  [portfolioTypes.PATCH_PORTFOLIO_REQUEST, requests.logPortfolioEdited],
  [portfolioTypes.DELETE_PORTFOLIO_REQUEST, requests.logPortfolio('Portfolio Deleted')],
  [portfolioTypes.DUPLICATE_PORTFOLIO_REQUEST, requests.logPortfolio('Portfolio Duplicated')],
  [portfolioTypes.PUT_PORTFOLIOS_SORT_ORDER_REQUEST, () => AnalyticsLegacy.logEvent('Portfolio Re-ordered')],
  [portfolioTypes.ADD_TRANSACTION_REQUEST, requests.logTransaction('new')],
  [portfolioTypes.UPDATE_TRANSACTION_REQUEST, requests.logTransaction('edited')],
  [portfolioTypes.DELETE_TRANSACTION_REQUEST, () => AnalyticsLegacy.logEvent('Transaction Deleted')],
]);

/** Logs what an action tells of the user, before the reducers see it. Actions that tell nothing cost one look-up. */
export const analyticsMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    const handler = handlers.get(action.type);
    // Has to come before `next`: afterwards `getState` would give the new state, the toggles would
    // be logged the wrong way round and a deleted alert or watch could no longer be looked up.
    // Both the handler and the reading of the state run inside `capture`.
    if (handler) capture(() => handler(action, getState()));
    // Stays outside `capture`, so an error from the reducers or a later middleware goes to the
    // caller as usual.
    return next(action);
  };

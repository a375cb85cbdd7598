/*
 * Holds the settings slice of the store: its starting values and, by action type, how an action
 * turns the old slice into the new one. Handlers copy with spreads and leave the old object
 * untouched, nested maps included, so a changed reference tells readers that something changed.
 * The push token and the notification requests pass through request, success and failure, and
 * share one pair of flags, isLoading and hasErrored. Times and draws come in with the actions, so
 * the handlers here read no clock themselves.
 */
import { createReducer, type Handlers } from '../createReducer.ts';
import { REHYDRATE } from '../store/persistence.ts';
import { mergeBanners } from './banners.ts';
import type { CoinViewCurrencyMode } from './constants.ts';
import { type SettingsState, types } from './types.ts';

export type State = SettingsState;

/**
 * Also the base of RESET_SETTINGS: a field added here goes back to its default on a reset unless
 * that handler carries it over.
 */
export const initialState: State = {
  appVersion: '',
  previousAppVersion: '',
  appState: '',
  candleWidth: '1D',
  coinChartType: 'candle',
  coinPairTimeFrame: '1D',
  coinViewCurrencyMode: 0,
  dismissedDialogs: {},
  displayCurrencyByPortfolio: {},
  dontShowRateAppForXDays: 30,
  expandedPortfolioCard: false,
  forceProd: false,
  hapticFeedbackEnabled: true,
  hasErrored: false,
  hideBalancesMode: false,
  icoBanners: {},
  isLoading: false,
  language: null,
  lastTimeRateAppShown: 0,
  marketsSortType: 'RANK',
  marketsSortDirection: 'ASC',
  numberTimesAppRefreshedSinceLastRatePrompt: 0,
  passcodeSettings: {
    passcodeEnabled: false,
    passcodeLockHash: '',
    passcodeOnAppOpen: false,
    passcodeOnTrade: false,
    localAuthentication: false,
    appStateLockdownCheck: false,
    timerLockdownCheck: false,
  },
  percentHoldingsMode: false,
  portfolioTimeFrame: '1W',
  priceDeltaType: 'percent',
  pushToken: null,
  signalNotificationStatus: false,
  theme: 'night',
};

/**
 * Spread after the old state, each of these three sets both flags at once, so a new request also
 * wipes the error of the one before.
 */
const started = { isLoading: true, hasErrored: false };
const succeeded = { isLoading: false, hasErrored: false };
const failed = { isLoading: false, hasErrored: true };

/**
 * The mapped type leaves just the names of boolean fields, so flip('theme') does not compile. The
 * resulting handler ignores the action and inverts what is stored: two dispatches cancel out.
 */
const flip =
  (
    field: {
      [Field in keyof State]: State[Field] extends boolean ? Field : never;
    }[keyof State],
  ) =>
  (state: State): State => ({ ...state, [field]: !state[field] });
const fail = (state: State): State => ({ ...state, ...failed });

const handlers: Handlers<State> = {
  // Saved values win, and fields that the save lacks keep their present value. The merge is one
  // level deep, so a saved passcodeSettings replaces the whole object. The flags come last, or a
  // save made during a request would bring back isLoading: true with nothing under way.
  [REHYDRATE]: (state, { key, payload }) => (key === 'root' ? { ...state, ...payload?.settings, ...succeeded } : state),

  [types.REFRESH_DEVICE]: (state) => ({ ...state, ...succeeded, dismissedDialogs: {} }),
  // Passcode, theme and rate-prompt fields fall back to their defaults. The portfolio ids stay,
  // each with -1: { p1: 2, p2: 0 } becomes { p1: -1, p2: -1 }.
  [types.RESET_SETTINGS]: (state) => ({
    ...initialState,
    appVersion: state.appVersion,
    previousAppVersion: state.previousAppVersion,
    appState: state.appState,
    forceProd: state.forceProd,
    icoBanners: state.icoBanners,
    language: state.language,
    pushToken: state.pushToken,
    signalNotificationStatus: state.signalNotificationStatus,
    displayCurrencyByPortfolio: Object.fromEntries(Object.keys(state.displayCurrencyByPortfolio).map((id) => [id, -1])),
  }),

  [types.CHANGE_APP_THEME]: (state, { theme }) => ({ ...state, theme }),
  [types.CHANGE_CANDLE_WIDTH]: (state, { payload }) => ({ ...state, candleWidth: payload.candleWidth }),
  [types.CHANGE_COIN_CHART_TYPE]: (state, { coinChartType }) => ({ ...state, coinChartType }),
  [types.CHANGE_COINPAIR_TIMEFRAME]: (state, { payload }) => ({ ...state, coinPairTimeFrame: payload.timeFrame }),
  [types.CHANGE_PORTFOLIO_TIMEFRAME]: (state, { payload }) => ({ ...state, portfolioTimeFrame: payload.timeFrame }),
  [types.DISMISS_DIALOG]: (state, { payload }) => ({
    ...state,
    dismissedDialogs: { ...state.dismissedDialogs, [payload.key]: payload.value },
  }),

  // The raised number also makes UPDATE_APP_VERSION keep the time of the last prompt.
  [types.DONT_SHOW_RATE_PROMPT_LONG_TIME]: (state) => ({ ...state, dontShowRateAppForXDays: 60 }),
  [types.INCREMENT_NUMBER_TIMES_APP_REFRESHED_SINCE_LAST_RATE_PROMPT]: (state) => ({
    ...state,
    numberTimesAppRefreshedSinceLastRatePrompt: state.numberTimesAppRefreshedSinceLastRatePrompt + 1,
  }),
  [types.RATE_APP_SHOWN]: (state, { payload }) => ({
    ...state,
    numberTimesAppRefreshedSinceLastRatePrompt: 0,
    lastTimeRateAppShown: payload.now,
  }),
  // With the default 30 days a new version sets the last prompt back to 0, which is never; with 60
  // that time is kept. A second dispatch with the same version would make previousAppVersion equal
  // to appVersion.
  [types.UPDATE_APP_VERSION]: (state, { version }) => ({
    ...state,
    previousAppVersion: state.appVersion,
    appVersion: version,
    numberTimesAppRefreshedSinceLastRatePrompt: 0,
    lastTimeRateAppShown: state.dontShowRateAppForXDays > 30 ? state.lastTimeRateAppShown : 0,
  }),

  // Goes 0, 1, 0. The sum is a plain number to the compiler, hence the cast.
  [types.TOGGLE_COIN_VIEW_CURRENCY_MODE]: (state) => ({
    ...state,
    coinViewCurrencyMode: ((state.coinViewCurrencyMode + 1) % 2) as CoinViewCurrencyMode,
  }),
  [types.TOGGLE_EXPANDED_PORTFOLIO_CARD]: flip('expandedPortfolioCard'),
  [types.TOGGLE_HAPTIC_FEEDBACK]: flip('hapticFeedbackEnabled'),
  [types.TOGGLE_FORCE_PROD]: flip('forceProd'),
  [types.UPDATE_HIDE_BALANCES_MODE]: flip('hideBalancesMode'),
  [types.UPDATE_PERCENT_HOLDINGS_MODE]: flip('percentHoldingsMode'),
  [types.UPDATE_PRICE_DELTA_TYPE]: (state) => ({
    ...state,
    priceDeltaType: state.priceDeltaType === 'price' ? 'percent' : 'price',
  }),

  [types.UPDATE_APP_STATE]: (state, { payload }) => ({ ...state, appState: payload }),
  [types.UPDATE_LANGUAGE]: (state, { payload }) => ({ ...state, language: payload }),
  [types.UPDATE_MARKETS_SORT]: (state, { payload }) => ({
    ...state,
    marketsSortType: payload.updatedSortType,
    marketsSortDirection: payload.updatedSortDirection,
  }),
  // The payload may be partial: fields it does not name keep their value.
  [types.UPDATE_PASSCODE_SETTINGS]: (state, { payload }) => ({
    ...state,
    passcodeSettings: { ...state.passcodeSettings, ...payload },
  }),
  [types.UPDATE_PORTFOLIO_DISPLAY_CURRENCY]: (state, { payload }) => ({
    ...state,
    displayCurrencyByPortfolio: { ...state.displayCurrencyByPortfolio, [payload.portfolioId]: payload.index },
  }),

  // The token is stored before the answer comes, and a failure leaves it in place.
  [types.SAVE_PUSH_TOKEN_REQUEST]: (state, { payload }) => ({ ...state, ...started, pushToken: payload.pushToken }),
  [types.SAVE_PUSH_TOKEN_SUCCESS]: (state) => ({ ...state, ...succeeded }),
  [types.SAVE_PUSH_TOKEN_FAILURE]: fail,
  [types.COIN_NOTIFICATION_STATUS_REQUEST]: (state) => ({ ...state, ...started }),
  // Anything but a literal true, a missing payload included, counts as off.
  [types.COIN_NOTIFICATION_STATUS_SUCCESS]: (state, { payload }) => ({
    ...state,
    ...succeeded,
    signalNotificationStatus: payload === true,
  }),
  [types.COIN_NOTIFICATION_STATUS_FAILURE]: fail,
  [types.UPDATE_SIGNAL_NOTIFICATION_STATUS_REQUEST]: (state) => ({ ...state, ...started }),
  [types.UPDATE_SIGNAL_NOTIFICATION_STATUS_SUCCESS]: (state, { payload }) => ({
    ...state,
    ...succeeded,
    signalNotificationStatus: payload.requestParams.status,
  }),
  [types.UPDATE_SIGNAL_NOTIFICATION_STATUS_FAILURE]: fail,

  [types.ICO_GET_SUCCESS]: (state, { payload, meta }) => ({
    ...state,
    icoBanners: mergeBanners(state.icoBanners, payload ?? {}, meta.now, meta.draws),
  }),
  // Spreading an unknown key's undefined adds nothing, so such a banner is stored as { removed:
  // true }.
  [types.ICO_BANNER_REMOVED]: (state, { payload }) => ({
    ...state,
    icoBanners: { ...state.icoBanners, [payload.icoKey]: { ...state.icoBanners[payload.icoKey], removed: true } },
  }),
};

export const reducer = createReducer(initialState, handlers);

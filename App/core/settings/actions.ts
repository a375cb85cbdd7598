/*
 * Builds the actions that change, load or send the app's settings. Most are plain objects that go
 * straight to the reducer, one is a thunk that reads the current state first, and the rest
 * describe requests with a type each for start, success and failure. The current time and random
 * numbers are taken here and travel in the payload, so whoever handles such an action needs no
 * clock or chance of its own.
 */
import { selectVfsMediaBaseUrl } from '../config/selectors.ts';
import {
  augmentRSAAFailureType,
  augmentRSAARequestType,
  augmentRSAASuccessType,
  createSafeFetch,
} from '../requests/augment.ts';
import { createPlatformRSAA } from '../requests/platform.ts';
import { mergeRSAASuccessType } from '../requests/success.ts';
import { type Action, type RequestAction, RSAA, type Thunk } from '../requests/types.ts';
import type {
  CandleWidthKey,
  CoinChartType,
  CoinPairTimeFrame,
  MarketsSortType,
  PortfolioTimeFrame,
} from './constants.ts';
import { getNextMarketsSort } from './marketsSort.ts';
import { selectMarketsSortDirection, selectMarketsSortType } from './selectors.ts';
import { type BannerRecord, type PasscodeSettings, type ThemeName, types } from './types.ts';

/**
 * The value sits beside `type`, not inside `payload`; the same goes for `coinChartType` and
 * `version` below. Handlers have to read it from there.
 */
export const changeAppTheme = (theme: ThemeName): Action => ({ type: types.CHANGE_APP_THEME, theme });
export const changeCandleWidth = (candleWidth: CandleWidthKey): Action => ({
  type: types.CHANGE_CANDLE_WIDTH,
  payload: { candleWidth },
});
export const changeCoinChartType = (coinChartType: CoinChartType): Action => ({
  type: types.CHANGE_COIN_CHART_TYPE,
  coinChartType,
});
/**
 * Takes no 'ALL', unlike the portfolio's time frame below. A stored 'ALL' is read back as '1D' for
 * a coin pair.
 */
export const changeCoinPairTimeFrame = (timeFrame: CoinPairTimeFrame): Action => ({
  type: types.CHANGE_COINPAIR_TIMEFRAME,
  payload: { timeFrame },
});
export const changePortfolioTimeFrame = (timeFrame: PortfolioTimeFrame): Action => ({
  type: types.CHANGE_PORTFOLIO_TIMEFRAME,
  payload: { timeFrame },
});
/**
 * Without a value the dialog is noted as `true` under its key; a caller may pass something else to
 * remember more than the dismissal.
 */
export const dismissDialog = (key: string, value: unknown = true): Action => ({
  type: types.DISMISS_DIALOG,
  payload: { key, value },
});
export const updateAppState = (appState: string): Action => ({ type: types.UPDATE_APP_STATE, payload: appState });
export const updateLanguage = (language: string): Action => ({ type: types.UPDATE_LANGUAGE, payload: language });
/**
 * Carries no target value, so the outcome depends on the state it meets: dispatching it twice is
 * not the same as once.
 */
export const updateHideBalancesMode = (): Action => ({ type: types.UPDATE_HIDE_BALANCES_MODE });
/**
 * Takes a partial record. Fields that are left out are missing from the payload, not filled with
 * defaults here.
 */
export const updatePasscodeSettings = (passcodeSettings: Partial<PasscodeSettings>): Action => ({
  type: types.UPDATE_PASSCODE_SETTINGS,
  payload: passcodeSettings,
});
export const updatePercentHoldingsMode = (): Action => ({ type: types.UPDATE_PERCENT_HOLDINGS_MODE });
export const updatePriceDeltaType = (): Action => ({ type: types.UPDATE_PRICE_DELTA_TYPE });
export const refreshDevice = (): Action => ({ type: types.REFRESH_DEVICE });
/**
 * Does not clear everything: the app version, language, push token, banners and a few others that
 * belong to the phone survive, and each portfolio's display currency goes to -1 instead of losing
 * its entry.
 */
export const resetSettings = (): Action => ({ type: types.RESET_SETTINGS });
/**
 * Copies the two fields by name, so nothing else on the argument gets into the action.
 */
export const updatePortfolioDisplayCurrency = (payload: { portfolioId: string; index: number }): Action => ({
  type: types.UPDATE_PORTFOLIO_DISPLAY_CURRENCY,
  payload: { portfolioId: payload.portfolioId, index: payload.index },
});
export const toggleCoinViewCurrencyMode = (): Action => ({ type: types.TOGGLE_COIN_VIEW_CURRENCY_MODE });
export const toggleForceProd = (): Action => ({ type: types.TOGGLE_FORCE_PROD });
export const toggleHapticFeedback = (): Action => ({ type: types.TOGGLE_HAPTIC_FEEDBACK });
export const toggleExpandedPortfolioCard = (): Action => ({ type: types.TOGGLE_EXPANDED_PORTFOLIO_CARD });
export const incrementNumberTimesAppRefreshedSinceLastRatePrompt = (): Action => ({
  type: types.INCREMENT_NUMBER_TIMES_APP_REFRESHED_SINCE_LAST_RATE_PROMPT,
});
/**
 * Changes what an update does: afterwards a new app version no longer sets the time of the last
 * rating prompt back to 0.
 */
export const dontShowRatePromptForLongTime = (): Action => ({ type: types.DONT_SHOW_RATE_PROMPT_LONG_TIME });
/**
 * Notes the time in milliseconds and starts the count of refreshes at 0 again.
 */
export const rateAppShown = (): Action => ({ type: types.RATE_APP_SHOWN, payload: { now: Date.now() } });
export const updateAppVersion = (version: string): Action => ({ type: types.UPDATE_APP_VERSION, version });
/**
 * The key is the one the banner has in the published file. The record has to stay, marked as
 * removed: `mergeBanners` would take up a deleted one as new at the next fetch.
 */
export const removeIcoBanner = (icoKey: string): Action => ({ type: types.ICO_BANNER_REMOVED, payload: { icoKey } });

/** The user tapped the head of a column of the markets list. */
export const updateMarketsSort =
  ({ sortType }: { sortType: MarketsSortType }): Thunk =>
  (dispatch, getState) => {
    // Both selectors must read the state before the dispatch below, as the new direction depends
    // on the old one. Sorted by RANK ascending, a tap on RANK gives DESC; a tap on VOLUME_24H
    // gives DESC as well, because figures start from the largest.
    const next = getNextMarketsSort(
      sortType,
      selectMarketsSortType(getState()),
      selectMarketsSortDirection(getState()),
    );
    dispatch({
      type: types.UPDATE_MARKETS_SORT,
      payload: { updatedSortType: next.sortType, updatedSortDirection: next.sortDirection },
    });
  };

export const getSignalNotificationStatus = () =>
  createPlatformRSAA<boolean>({
    endpoint: '/api/v1/coins/notifications',
    types: [
      types.COIN_NOTIFICATION_STATUS_REQUEST,
      types.COIN_NOTIFICATION_STATUS_SUCCESS,
      types.COIN_NOTIFICATION_STATUS_FAILURE,
    ],
  });

/**
 * The status asked for is merged into the success action as `requestParams`, so its handler learns
 * which value the server has accepted without remembering the request.
 */
export const updateSignalNotificationStatus = (status: boolean) =>
  createPlatformRSAA<{ requestParams: { status: boolean } }>({
    method: 'PUT',
    endpoint: '/api/v1/coins/notifications',
    query: { status },
    types: [
      types.UPDATE_SIGNAL_NOTIFICATION_STATUS_REQUEST,
      mergeRSAASuccessType(types.UPDATE_SIGNAL_NOTIFICATION_STATUS_SUCCESS, { requestParams: { status } }),
      types.UPDATE_SIGNAL_NOTIFICATION_STATUS_FAILURE,
    ],
  });

/** Answered with a token: one that comes after a sign-in or sign-out must not undo it. */
export const savePushToken = (pushToken: string) =>
  createPlatformRSAA({
    method: 'PUT',
    endpoint: '/api/v1/device/push_token',
    query: { pushToken },
    types: [
      { type: types.SAVE_PUSH_TOKEN_REQUEST, payload: { pushToken } },
      types.SAVE_PUSH_TOKEN_SUCCESS,
      types.SAVE_PUSH_TOKEN_FAILURE,
    ],
    isForAsker: true,
  });

/**
 * None of the three types is given the email here, so a handler cannot tell from them whose
 * address was sent.
 */
export const submitBalanceWaitlist = ({ email }: { email: string }) =>
  createPlatformRSAA({
    method: 'POST',
    endpoint: '/api/v1/balance/waitlist',
    query: { email },
    types: [types.BALANCE_WAITLIST_REQUEST, types.BALANCE_WAITLIST_SUCCESS, types.BALANCE_WAITLIST_FAILURE],
  });

/** Lies on the media server, so it carries neither the platform's headers nor the token. */
export const getIcoBanner = (): RequestAction<Record<string, BannerRecord>> => ({
  [RSAA]: {
    // A function, so the base address is taken from the state when the request is made. On success
    // the payload also gets the time and one random number per banner key, which `mergeBanners`
    // uses to place banners seen for the first time; an empty answer gives no draws.
    endpoint: (state) => `${selectVfsMediaBaseUrl(state)}/manual_uploads/portfolio-banners-v3.json`,
    method: 'GET',
    headers: { Accept: 'application/json', 'Cache-Control': 'no-cache' },
    types: [
      augmentRSAARequestType(types.ICO_GET_REQUEST),
      augmentRSAASuccessType(
        mergeRSAASuccessType(types.ICO_GET_SUCCESS, undefined, (file: Record<string, BannerRecord> | undefined) => ({
          now: Date.now(),
          draws: Object.fromEntries(Object.keys(file ?? {}).map((key) => [key, Math.random()])),
        })),
      ),
      augmentRSAAFailureType(types.ICO_GET_FAILURE),
    ],
    fetch: createSafeFetch(),
  },
});

/*
 * Reads the settings slice for the rest of the app. Most selectors hand out a stored value or
 * object as it is, so an unchanged slice gives the same reference again. The two time frames pass
 * through knownTimeFrame first, and the passcode selectors reach one level deeper. The sort
 * parameter is put together from two other selectors, and the active banner is looked up by a
 * function that is itself memoized.
 */
import { createSelector } from 'reselect';
import { selectDeviceAttributes } from '../auth/selectors.ts';
import type { RootState } from '../store/rootReducer.ts';
import { findActiveBanner } from './banners.ts';
import { coinPairTimeFrames, knownTimeFrame, portfolioTimeFrames } from './constants.ts';

// A state that is being restored may lack the slice: then every answer is undefined.

export const selectAppVersion = (state: RootState) => state.settings?.appVersion;
/**
 * Still an empty string after the first UPDATE_APP_VERSION on a fresh slice, since it takes over
 * the appVersion from before; the second update fills it.
 */
export const selectPreviousAppVersion = (state: RootState) => state.settings?.previousAppVersion;
export const selectAppState = (state: RootState) => state.settings?.appState;
export const selectCandleWidth = (state: RootState) => state.settings?.candleWidth;
export const selectCoinChartType = (state: RootState) => state.settings?.coinChartType;
/**
 * Goes through knownTimeFrame with the list for coin pairs; the portfolio's time frame is checked
 * against a list of its own.
 */
export const selectCoinPairTimeFrame = (state: RootState) =>
  knownTimeFrame(coinPairTimeFrames, state.settings?.coinPairTimeFrame);
/**
 * 0 is a real mode, so compare with undefined rather than test for truth.
 */
export const selectCoinViewCurrencyMode = (state: RootState) => state.settings?.coinViewCurrencyMode;
export const selectDismissedDialogs = (state: RootState) => state.settings?.dismissedDialogs;
/**
 * Entries may be 0, a valid index, or -1 after a reset, so a truth test on an entry misleads.
 */
export const selectDisplayCurrencyByPortfolio = (state: RootState) => state.settings?.displayCurrencyByPortfolio;
export const selectDontShowRateAppForXDays = (state: RootState) => state.settings?.dontShowRateAppForXDays;
export const selectExpandedPortfolioCard = (state: RootState) => state.settings?.expandedPortfolioCard;
export const selectForceProd = (state: RootState) => state.settings?.forceProd;
export const selectHapticFeedbackEnabled = (state: RootState) => state.settings?.hapticFeedbackEnabled;
export const selectHasErrored = (state: RootState) => state.settings?.hasErrored;
export const selectHideBalancesMode = (state: RootState) => state.settings?.hideBalancesMode;
export const selectIcoBanners = (state: RootState) => state.settings?.icoBanners;
/**
 * One flag for the push token and both notification requests: it does not tell which of them is
 * under way.
 */
export const selectIsLoading = (state: RootState) => state.settings?.isLoading;
/**
 * Null and undefined differ: null is a slice without a language yet, undefined is no slice.
 */
export const selectLanguage = (state: RootState) => state.settings?.language;
export const selectLastTimeRateAppShown = (state: RootState) => state.settings?.lastTimeRateAppShown;
export const selectMarketsSortType = (state: RootState) => state.settings?.marketsSortType;
export const selectMarketsSortDirection = (state: RootState) => state.settings?.marketsSortDirection;
export const selectNumberTimesAppRefreshedSinceLastRatePrompt = (state: RootState) =>
  state.settings?.numberTimesAppRefreshedSinceLastRatePrompt;
export const selectPercentHoldingsMode = (state: RootState) => state.settings?.percentHoldingsMode;
export const selectPortfolioTimeFrame = (state: RootState) =>
  knownTimeFrame(portfolioTimeFrames, state.settings?.portfolioTimeFrame);
export const selectPriceDeltaType = (state: RootState) => state.settings?.priceDeltaType;
/**
 * Being set does not prove that the last save succeeded.
 */
export const selectPushToken = (state: RootState) => state.settings?.pushToken;
export const selectSignalNotificationStatus = (state: RootState) => state.settings?.signalNotificationStatus;
export const selectTheme = (state: RootState) => state.settings?.theme;

/**
 * The second ?. covers a slice whose passcodeSettings is missing. Undefined then reads as false in
 * a condition, though it means not known rather than switched off.
 */
export const selectPasscodeEnabled = (state: RootState) => state.settings?.passcodeSettings?.passcodeEnabled;
export const selectPasscodeLockHash = (state: RootState) => state.settings?.passcodeSettings?.passcodeLockHash;
export const selectPasscodeOnAppOpen = (state: RootState) => state.settings?.passcodeSettings?.passcodeOnAppOpen;
export const selectPasscodeOnTrade = (state: RootState) => state.settings?.passcodeSettings?.passcodeOnTrade;
export const selectLocalAuthentication = (state: RootState) => state.settings?.passcodeSettings?.localAuthentication;
export const selectAppStateLockdownCheck = (state: RootState) =>
  state.settings?.passcodeSettings?.appStateLockdownCheck;
export const selectTimerLockdownCheck = (state: RootState) => state.settings?.passcodeSettings?.timerLockdownCheck;

/** What the coin searches of the markets list send as `sort`. */
export const selectMarketsSortParam = (state: RootState) =>
  `${selectMarketsSortType(state)}:${selectMarketsSortDirection(state)}`;

/** The device's id as the platform knows it. */
export const selectDeviceToken = (state: RootState) => selectDeviceAttributes(state)?.deviceToken;

/** Takes an upper-case country code. Worked out anew at each call, for banners begin and end by the clock. */
export const selectActiveIcoBanner = createSelector(
  selectIcoBanners,
  (banners) =>
    (country = 'US') =>
      findActiveBanner(banners ?? {}, country, Date.now()),
);

import { requestTypes } from '../requests/types.ts';
import type {
  CandleWidthKey,
  CoinChartType,
  CoinPairTimeFrame,
  CoinViewCurrencyMode,
  MarketsSortDirection,
  MarketsSortType,
  PortfolioTimeFrame,
  PriceDeltaType,
} from './constants.ts';

export const STATE_KEY = 'settings';

export const types = {
  ...requestTypes('settings', 'BALANCE_WAITLIST', 'ICO_GET', 'SAVE_PUSH_TOKEN'),
  ...requestTypes('coins', 'COIN_NOTIFICATION_STATUS', 'UPDATE_SIGNAL_NOTIFICATION_STATUS'),
  CHANGE_APP_THEME: 'settings/CHANGE_APP_THEME',
  CHANGE_CANDLE_WIDTH: 'settings/CHANGE_CANDLE_WIDTH',
  CHANGE_COIN_CHART_TYPE: 'settings/CHANGE_COIN_CHART_TYPE',
  CHANGE_COINPAIR_TIMEFRAME: 'settings/CHANGE_COINPAIR_TIMEFRAME',
  CHANGE_PORTFOLIO_TIMEFRAME: 'settings/CHANGE_PORTFOLIO_TIMEFRAME',
  DISMISS_DIALOG: 'settings/DISMISS_DIALOG',
  DONT_SHOW_RATE_PROMPT_LONG_TIME: 'settings/DONT_SHOW_RATE_PROMPT_LONG_TIME',
  ICO_BANNER_REMOVED: 'settings/ICO_BANNER_REMOVED',
  UPDATE_PRICE_DELTA_TYPE: 'settings/UPDATE_PRICE_DELTA_TYPE',
  TOGGLE_COIN_VIEW_CURRENCY_MODE: 'settings/TOGGLE_COIN_VIEW_CURRENCY_MODE',
  TOGGLE_FORCE_PROD: 'settings/TOGGLE_FORCE_PROD',
  TOGGLE_HAPTIC_FEEDBACK: 'settings/TOGGLE_HAPTIC_FEEDBACK',
  TOGGLE_EXPANDED_PORTFOLIO_CARD: 'settings/TOGGLE_EXPANDED_PORTFOLIO_CARD',
  UPDATE_APP_STATE: 'settings/UPDATE_APP_STATE',
  UPDATE_HIDE_BALANCES_MODE: 'settings/UPDATE_HIDE_BALANCES_MODE',
  UPDATE_LANGUAGE: 'settings/UPDATE_LANGUAGE',
  UPDATE_MARKETS_SORT: 'settings/UPDATE_MARKETS_SORT',
  UPDATE_PASSCODE_SETTINGS: 'settings/UPDATE_PASSCODE_SETTINGS',
  UPDATE_PERCENT_HOLDINGS_MODE: 'settings/UPDATE_PERCENT_HOLDINGS_MODE',
  REFRESH_DEVICE: 'settings/REFRESH_DEVICE',
  RESET_SETTINGS: 'settings/RESET_SETTINGS',
  UPDATE_PORTFOLIO_DISPLAY_CURRENCY: 'settings/UPDATE_PORTFOLIO_DISPLAY_CURRENCY',
  INCREMENT_NUMBER_TIMES_APP_REFRESHED_SINCE_LAST_RATE_PROMPT:
    'settings/INCREMENT_NUMBER_TIMES_APP_REFRESHED_SINCE_LAST_RATE_PROMPT',
  RATE_APP_SHOWN: 'settings/RATE_APP_SHOWN',
  UPDATE_APP_VERSION: 'settings/UPDATE_APP_VERSION',
} as const;

export type ThemeName = 'night' | 'light';

export interface PasscodeSettings {
  passcodeEnabled: boolean;
  /** bcrypt hash of the PIN, empty while there is none. */
  passcodeLockHash: string;
  passcodeOnAppOpen: boolean;
  passcodeOnTrade: boolean;
  /** Fingerprint or face may stand in for the PIN. */
  localAuthentication: boolean;
  appStateLockdownCheck: boolean;
  timerLockdownCheck: boolean;
}

export type DateField = string | number;

/** A banner as the media server publishes it. What is not named here passes on to the banner view. */
export interface BannerRecord {
  active?: boolean;
  beginDate?: DateField;
  icoStartDate?: DateField;
  icoEndDate?: DateField;
  /** Chance from 0 to 1 of a place at the top. The spelling is the file's. */
  showTopPercentange?: number;
  whitelistCountry?: string[];
  blacklistCountry?: string[];
  phaseOneTextArray?: string[];
  phaseTwoTextArray?: string[];
  [field: string]: unknown;
}

/** Only `removed` is certain: a banner may be removed before it was ever taken up. */
export interface StoredBanner extends BannerRecord {
  key?: string;
  phaseOneTextArrayIndex?: number;
  phaseTwoTextArrayIndex?: number;
  previousPhaseIsPhaseOne?: boolean;
  firstSeenDateInSeconds?: number;
  position?: 'top' | 'bottom';
  removed?: boolean;
}
export type Banners = Record<string, StoredBanner>;

export interface SettingsState {
  appVersion: string;
  previousAppVersion: string;
  appState: string;
  candleWidth: CandleWidthKey;
  coinChartType: CoinChartType;
  coinPairTimeFrame: CoinPairTimeFrame;
  coinViewCurrencyMode: CoinViewCurrencyMode;
  /** One-time dialogs and tips that the user has closed, by the key that their screen chose. */
  dismissedDialogs: Record<string, unknown>;
  /** By portfolio id: an index into its default base coins; -1, or no entry, is its default fiat. */
  displayCurrencyByPortfolio: Record<string, number>;
  /** Least number of days between two rate-us prompts. */
  dontShowRateAppForXDays: number;
  expandedPortfolioCard: boolean;
  forceProd: boolean;
  hapticFeedbackEnabled: boolean;
  hasErrored: boolean;
  hideBalancesMode: boolean;
  icoBanners: Banners;
  isLoading: boolean;
  /** Null until the locale runtime has reported one. */
  language: string | null;
  /** Milliseconds; 0 is never. */
  lastTimeRateAppShown: number;
  marketsSortType: MarketsSortType;
  marketsSortDirection: MarketsSortDirection;
  numberTimesAppRefreshedSinceLastRatePrompt: number;
  passcodeSettings: PasscodeSettings;
  percentHoldingsMode: boolean;
  portfolioTimeFrame: PortfolioTimeFrame;
  priceDeltaType: PriceDeltaType;
  /** Last token sent to the platform, whether or not the platform took it. */
  pushToken: string | null;
  signalNotificationStatus: boolean;
  theme: ThemeName;
}

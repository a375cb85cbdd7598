/*
 * Describes the user to the analytics services once saved state has been read back at the start of
 * the app. Each storage key arrives as its own action: 'root' yields settings, portfolios and
 * sign-in, 'secureRoot' the connected exchanges. The figures are computed from the action's
 * payload, any part of which may be missing. No payload and no error together are taken for a
 * first launch.
 */
import { deviceInfo } from '../../device/info';
import type { Coin } from '../../markets/coins/types.ts';
import type { CoinWatch } from '../../track/coinWatches/types.ts';
import type { ExchangeConnection } from '../../track/connections/types.ts';
import { selectAccessTokenUser } from '../auth/selectors.ts';
import type { Action } from '../requests/types.ts';
import type { RootState } from '../store/rootReducer.ts';
import { AnalyticsLegacy } from './AnalyticsLegacy.ts';
import { DEFAULT_USER_PROPS, HOME_PAGE_KEY, SIGNED_IN_PROP } from './events.ts';

const yesNo = (flag: unknown) => (flag ? 'Yes' : 'No');

function describeSettings(settings: RootState['settings']) {
  // Unset values get the label of the default: 'en', 'night', 'Off', 'No' or 'Disabled'.
  return {
    'Tall Card Setting': settings.expandedPortfolioCard ? 'On' : 'Off',
    'Language Setting': settings.language || 'en',
    'Hide Balances Enabled': yesNo(settings.hideBalancesMode),
    'Global Signal Notifications Enabled': yesNo(settings.signalNotificationStatus),
    'Theme Setting': settings.theme === 'light' ? 'light' : 'night',
    'Passcode Lock Setting': settings.passcodeSettings?.passcodeEnabled ? 'Enabled' : 'Disabled',
  };
}

/** A coin counts once, in however many portfolios it is watched. */
function describePortfolios({ portfolios, coinWatches, alerts }: Partial<RootState>) {
  // Kept apart from an empty list: with no portfolios slice the count is left out below, with an
  // empty one it is 0.
  const ids = portfolios?.portfolioIds;
  const fiats = new Set<string>();
  const coins = new Set<string>();
  const held = new Set<string>();
  let alertCount = 0;
  for (const id of ids ?? []) {
    const fiat: Coin | undefined = portfolios?.portfoliosMap[id]?.defaultFiatCoin;
    if (fiat) fiats.add(fiat.symbol);
    // Empty entries are dropped, since taking `coin` from one would throw.
    const watches: CoinWatch[] = Object.values(coinWatches?.byPortfolioId?.[id]?.coinWatchMap ?? {}).filter(Boolean);
    for (const { coin, position } of watches) {
      coins.add(coin.symbol);
      // Held in one portfolio is enough. Every held symbol is also in `coins`, so the subtraction
      // below can't go under zero.
      if (position) held.add(coin.symbol);
    }
    alertCount += alerts?.byPortfolioId?.[id]?.alertIds.length ?? 0;
  }
  return {
    ...(ids && { 'Portfolio Count': ids.length }),
    Coins: [...coins],
    'Default Fiat Currencies': [...fiats],
    'Total Coins With Holdings': held.size,
    'Total Coins Without Holdings': coins.size - held.size,
    'Total Alerts': alertCount,
  };
}

function describeRoot(restored: Partial<RootState>) {
  const isSignedIn = restored.auth && selectAccessTokenUser(restored as RootState);
  // The order matters, as later parts override the defaults. Without a restored `auth` the default
  // sign-in value stays.
  return {
    ...DEFAULT_USER_PROPS,
    'Build Number': deviceInfo.buildNumber,
    ...(restored.auth && { [SIGNED_IN_PROP]: isSignedIn ? 'true' : 'false' }),
    ...(restored.settings && describeSettings(restored.settings)),
    ...describePortfolios(restored),
  };
}

/** Measures what was read back from the phone, not the store, which has not taken it yet. */
export function logRestore({ key, payload, err }: Action): void {
  // Does not return: the conditions below decide for themselves whether an error matters.
  if (err) {
    AnalyticsLegacy.logEvent('DEV_Rehydrate_Error', { error: err, errorMessage: err.message, storageKey: key });
  }
  if (key === 'root' && payload) AnalyticsLegacy.setUserProperties(describeRoot(payload));
  // The check for `err` keeps an unreadable storage from being counted as a new user.
  if (key === 'root' && !payload && !err) {
    AnalyticsLegacy.setUserProperties(DEFAULT_USER_PROPS);
    AnalyticsLegacy.logEvent('First Launch', { Source: HOME_PAGE_KEY });
  }
  if (key === 'secureRoot' && payload) {
    // Only the names of the connections are passed on, nothing else that is stored with them.
    const names = Object.values<ExchangeConnection>(payload.connections ?? {}).map(({ name }) => name);
    AnalyticsLegacy.setUserProperties({ 'Total Exchanges Connected': names.length, 'Exchanges Connected': names });
  }
}

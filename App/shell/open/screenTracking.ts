import { getAlertFormProperties } from '../../coin/alertForm/getAlertFormProperties.ts';
import { AnalyticsLegacy, TovraAnalytics } from '../../core/analytics/AnalyticsLegacy.ts';
import { lookUp } from '../../core/data.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { getCoinFormProperties } from '../../track/transactionForm/getCoinFormProperties.ts';

interface Route {
  name: string;
  params?: object;
}

type Properties = Record<string, unknown>;

/** Flows of one page are viewed by the name of that page. */
const pageNames = { Modal_DepositCryptoStack: 'DepositCrypto', PayPalStack: 'PayPal Amount' };

/** The route in front, by the name that analytics know. */
export const asViewed = (route: Route | undefined): Route | undefined =>
  route && { ...route, name: lookUp(pageNames, route.name) ?? route.name };

export const selectCoinPagePropertiesThunk = (state: RootState) => (coinId?: string, exchangeId?: string) => ({
  'Coin ID': coinId,
  'Coin Name': (coinId && selectCoinByIdThunk(state)({ coinId })?.name) || '',
  'Exchange ID': exchangeId,
  'Exchange Name': (exchangeId && selectThunkGetExchangeById(state)(exchangeId)?.name) || 'Global Average',
});

export function getRouteAnalyticsProperties({ name, params }: Route, state: RootState): Properties {
  const { signalId, portfolioId, coinId, baseCoinId, exchangeId } = (params ?? {}) as Record<string, string>;
  switch (name) {
    case 'Single Signal View':
      return { 'Signal ID': signalId };
    case 'Portfolio Details':
    case 'Portfolio Settings':
      return { 'Portfolio ID': portfolioId };
    case 'Transaction Form':
      return coinId ? getCoinFormProperties({ coinId }, state) : {};
    case 'Alert Form':
      return coinId ? getAlertFormProperties({ baseCoinId, coinId }, state) : {};
    case 'Full Screen Chart':
      return selectCoinPagePropertiesThunk(state)(coinId, exchangeId);
    default:
      return {};
  }
}

const notPages = new Set(['SelectionSheet', 'VLWebView']);

/** The tracker's page views leave out what only covers a page; the exchange's hear of every change. */
export function trackScreen(previous: string, route: Route, state: RootState) {
  const properties = getRouteAnalyticsProperties(route, state);
  const isPageView =
    route.name !== previous && !notPages.has(previous) && !notPages.has(route.name) && route.name !== 'CoinView';
  if (isPageView) AnalyticsLegacy.logPageView(route.name, properties);
  TovraAnalytics.trackScreen(route.name, properties);
}

import { lookUp } from '../../core/data.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import type { Translate } from '../../ui/locale/LocaleManager.ts';
import { connectExchangeInfo } from '../banners/connectExchangeInfo.ts';
import type { CoinViewContextValue } from '../coinView/CoinViewContext.ts';
import { DETAILS_TAB } from '../coinView/tabs.ts';

type Shown = Pick<CoinViewContextValue, 'coinId' | 'baseCoinId' | 'exchangeId' | 'coinWatchId'>;

/** What every event of the coin view says about the pair in view. */
function getPairProperties(state: RootState, { coinId, baseCoinId, exchangeId, coinWatchId }: Shown) {
  const coin = selectCoinByIdThunk(state)({ coinId });
  const base = selectCoinByIdThunk(state)({ coinId: baseCoinId });
  const symbol = getCoinDisplaySymbol(coin);
  return {
    'Coin ID': coinId,
    'Coin Name': coin?.name || symbol,
    'Coin Ticker': symbol,
    'Exchange Id': exchangeId,
    'Exchange Name': selectThunkGetExchangeById(state)(exchangeId)?.name || 'Global Average',
    Pair: `${symbol}/${getCoinDisplaySymbol(base)}`,
    'Portfolio ID': selectSelectedPortfolioId(state),
    Watched: Boolean(coinWatchId),
  };
}

/** Of a banner that was shown, or tapped. */
export interface BannerEvent {
  tapped?: boolean;
  text?: string;
  url?: string;
  adName?: string;
  adPlacement?: string;
}

export function getBannerProperties(
  state: RootState,
  shown: Shown,
  { text = '', url = '', adName = '', adPlacement = 'Top Banner' }: BannerEvent,
) {
  return {
    ...getPairProperties(state, shown),
    'Ad Name': adName,
    'Ad Placement': adPlacement,
    Screen: DETAILS_TAB,
    Text: text,
    URL: url,
  };
}

/** Of the button that invites to connect an exchange. */
export function getActionButtonProperties(state: RootState, shown: Shown, tLegacy: Translate) {
  const properties = getPairProperties(state, shown);
  const slug = selectThunkGetExchangeById(state)(shown.exchangeId)?.slug ?? '';
  const isKnown = Boolean(lookUp(connectExchangeInfo, slug));
  return {
    ...properties,
    Source: DETAILS_TAB,
    'Action Button Destination Name': isKnown ? 'Connection Details' : 'Exchange Connection Home',
    'Action Button Text': isKnown
      ? tLegacy('connect_exchange_to_sync', { exchange: properties['Exchange Name'] })
      : tLegacy('automatically_sync'),
    'Action Button URL': 'n/a',
    'Action Button Style': 'n/a',
  };
}

import type { Coin } from '../../markets/coins/types.ts';
import type { PriceMap } from '../../markets/prices/types.ts';
import { computeCoinWatchDisplayPrice } from './prices.ts';
import type { CoinWatch, CoinWatchWithPrice } from './types.ts';

export interface PriceContext {
  /** The currency in which the portfolio is shown. */
  displayCoin: Coin | undefined;
  defaultFiatCoin: Coin | undefined;
  exchangeCurrencyCoinId: string;
  prices: PriceMap;
  prices24h: PriceMap;
}

const known = (price: number | undefined) => (price !== undefined && Number.isFinite(price) ? price : 0);

function getDisplayCoin({ coin, base }: CoinWatch, { displayCoin, defaultFiatCoin }: PriceContext) {
  if (!displayCoin || displayCoin.fiat) return displayCoin;
  return base ?? (displayCoin.id === coin.id ? defaultFiatCoin : displayCoin);
}

const last = new WeakMap<CoinWatch, CoinWatchWithPrice>();

/** Gives the same record as long as none of its figures changes: a price tick then redraws the rows that it moves. */
export function addPrices(coinWatch: CoinWatch, context: PriceContext): CoinWatchWithPrice {
  const { displayCoin, defaultFiatCoin, exchangeCurrencyCoinId, prices, prices24h } = context;
  const query = { coinWatch, displayCoin, defaultFiatCoinId: defaultFiatCoin?.id, exchangeCurrencyCoinId };
  const current = known(computeCoinWatchDisplayPrice({ ...query, prices }));
  const forced = known(computeCoinWatchDisplayPrice({ ...query, prices, forceDisplayCoin: true }));
  const earlier = known(computeCoinWatchDisplayPrice({ ...query, prices: prices24h }));
  const shownIn = getDisplayCoin(coinWatch, context);

  const before = last.get(coinWatch);
  if (
    before &&
    before._displayPriceCurrent === current &&
    before._forcedDisplayPriceCurrent === forced &&
    before._displayPrice24h === earlier &&
    before._displayCoin === shownIn
  ) {
    return before;
  }

  const quantity = (!coinWatch.base && coinWatch.position?.quantity) || 0;
  const delta = current - earlier;
  const percentage = delta / earlier;
  const row: CoinWatchWithPrice = {
    ...coinWatch,
    _quantity: quantity,
    _displayCoin: shownIn,
    _displayPriceCurrent: current,
    _displayPrice24h: earlier,
    _displayPriceDelta: delta,
    _displayPriceDeltaPercentage: Number.isNaN(percentage) ? 0 : percentage,
    _displayHoldingsCurrent: current * quantity,
    _forcedDisplayPriceCurrent: forced,
    _forcedDisplayHoldingsCurrent: forced * quantity,
  };
  last.set(coinWatch, row);
  return row;
}

/** Whether a watch stays when small balances are hidden: those worth less than 1 in the exchange currency. */
export function filterSmallBalance({
  coinWatch: { position },
  coinPriceInExchangeCurrency = Number.NaN,
}: {
  coinWatch: Pick<CoinWatch, 'position'>;
  coinPriceInExchangeCurrency?: number;
}) {
  return !position?.quantity || position.quantity * coinPriceInExchangeCurrency >= 1;
}

/** Whether a watch stays when zero balances are hidden. One without a position always stays. */
export const filterZeroBalance = ({ coinWatch: { position } }: { coinWatch: Pick<CoinWatch, 'position'> }) =>
  !position || position.quantity > 0;

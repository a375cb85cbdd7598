import type { Coin } from '../../markets/coins/types.ts';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';
import type { PriceMap } from '../../markets/prices/types.ts';
import type { CoinWatch } from './types.ts';

// Price maps are never changed in place, so what was worked out from one holds as long as it lives.

interface PairIndex {
  basesByCoin: Map<string, Set<string>>;
  coinsByBase: Map<string, Set<string>>;
}
const indexes = new WeakMap<PriceMap, PairIndex>();

function add(sets: Map<string, Set<string>>, key: string, id: string) {
  const set = sets.get(key);
  if (set) set.add(id);
  else sets.set(key, new Set([id]));
}

function getIndex(prices: PriceMap): PairIndex {
  let index = indexes.get(prices);
  if (!index) {
    index = { basesByCoin: new Map(), coinsByBase: new Map() };
    for (const pairId of Object.keys(prices)) {
      const [coinId = '', baseCoinId = ''] = pairId.split('-');
      add(index.basesByCoin, coinId, baseCoinId);
      add(index.coinsByBase, baseCoinId, coinId);
    }
    indexes.set(prices, index);
  }
  return index;
}

/** The coins in which a coin is quoted, in the order of the map. */
export const getBaseIdsByCoinId = (prices: PriceMap, coinId: string): string[] => [
  ...(getIndex(prices).basesByCoin.get(coinId) ?? []),
];
/** The coins that are quoted in a base. */
export const getCoinIdsByBaseId = (prices: PriceMap, baseCoinId: string): string[] => [
  ...(getIndex(prices).coinsByBase.get(baseCoinId) ?? []),
];
/** The first coin that leads from one coin to another. */
export function getHopCoin(prices: PriceMap, coinId: string, baseCoinId: string): string | undefined {
  const coins = getIndex(prices).coinsByBase.get(baseCoinId);
  return coins && getBaseIdsByCoinId(prices, coinId).find((id) => coins.has(id));
}

type Id = string | null | undefined;
export type CoinPriceLookup = (coinId: Id, baseCoinId: Id, exchangeId?: Id) => number | undefined;
const lookups = new WeakMap<PriceMap, CoinPriceLookup>();

/**
 * The price of a coin in another, for lists of coins: it follows pairs through a third coin, never an inverse pair.
 * Not a number when nothing leads there. Charts and forms price by `selectPriceThunk`, which knows inverse pairs.
 */
export function getPriceThunk(prices: PriceMap): CoinPriceLookup {
  const known = lookups.get(prices);
  if (known) return known;

  // Each pair of a hop may need a hop of its own. One that leads back to itself has no price.
  const hops = new Map<string, number>();
  const hop = (coinId: string, baseCoinId: string): number => {
    const pairId = getCoinPairId({ coinId, baseCoinId });
    const found = hops.get(pairId);
    if (found !== undefined) return found;
    hops.set(pairId, Number.NaN);
    const hopId = getHopCoin(prices, coinId, baseCoinId);
    const price = hopId
      ? (lookup(coinId, hopId) ?? Number.NaN) * (lookup(hopId, baseCoinId) ?? Number.NaN)
      : Number.NaN;
    hops.set(pairId, price);
    return price;
  };
  const lookup: CoinPriceLookup = (coinId, baseCoinId, exchangeId) => {
    if (!coinId || !baseCoinId) return undefined;
    if (coinId === baseCoinId) return 1;
    const price = exchangeId && prices[getCoinPairId({ coinId, baseCoinId, exchangeId })];
    return price || (prices[getCoinPairId({ coinId, baseCoinId })] ?? hop(coinId, baseCoinId));
  };
  lookups.set(prices, lookup);
  return lookup;
}

interface Conversion {
  coinId: string;
  /** The coin through which the price is taken. */
  baseCoinId: string;
  displayCoinId: Id;
  exchangeCurrencyCoinId: string;
  exchangeId?: Id;
  prices: PriceMap;
}

export function convertPriceToDisplay({
  coinId,
  baseCoinId,
  displayCoinId,
  exchangeCurrencyCoinId,
  exchangeId,
  prices,
}: Conversion): number {
  if (coinId === displayCoinId) return 1;
  const priceOf = getPriceThunk(prices);
  return (
    ((priceOf(coinId, baseCoinId, exchangeId) ?? Number.NaN) *
      (priceOf(baseCoinId, exchangeCurrencyCoinId) ?? Number.NaN)) /
    (priceOf(displayCoinId, exchangeCurrencyCoinId) ?? Number.NaN)
  );
}

interface DisplayPriceQuery {
  coinWatch: Pick<CoinWatch, 'coin'> & Partial<CoinWatch>;
  displayCoin: Pick<Coin, 'id' | 'fiat'> | undefined;
  defaultFiatCoinId?: string;
  exchangeCurrencyCoinId: string;
  prices: PriceMap;
  /** The price in the display coin itself, whatever a row would show. */
  forceDisplayCoin?: boolean;
}

/**
 * What a coin watch is worth a piece. In a portfolio shown in a crypto coin, a pair shows its own price, and that very
 * coin its price in the fiat currency: "1 BTC = 1 BTC" tells nobody anything.
 */
export function computeCoinWatchDisplayPrice({
  coinWatch,
  displayCoin,
  defaultFiatCoinId,
  exchangeCurrencyCoinId,
  prices,
  forceDisplayCoin = false,
}: DisplayPriceQuery): number | undefined {
  if (!coinWatch || !displayCoin) return 0;
  const coinId = coinWatch.coin.id;
  const exchangeId = coinWatch.exchange?.id;
  const baseCoinId = coinWatch.base?.id ?? coinWatch.preferredBase?.id ?? exchangeCurrencyCoinId;
  const isFree = !displayCoin.fiat && !forceDisplayCoin;
  if (isFree && coinWatch.base) return getPriceThunk(prices)(coinId, baseCoinId, exchangeId);
  const displayCoinId = isFree && coinId === displayCoin.id ? defaultFiatCoinId : displayCoin.id;
  return convertPriceToDisplay({ coinId, baseCoinId, displayCoinId, exchangeCurrencyCoinId, exchangeId, prices });
}

import { type Seed, seeds } from './coins.ts';
import { exchanges } from './exchanges.ts';
import { hash, textSeed, wander } from './noise.ts';

const day = 86_400_000;
const rounded = (price: number) => (price === 0 ? 0 : Number(price.toPrecision(8)));

interface Candle {
  opened: number;
  open: number;
  high: number;
  low: number;
  close: number;
  volume: number;
  trades: number;
}

/**
 * All prices come from one function of coin and time, so that lists, candles, books and ticks agree. At `origin` every
 * coin stands exactly at its seeded price and change. Unless `live`, prices stay there, and tests can name them.
 */
export function createMarket(
  { origin, now, live }: { origin: number; now: () => number; live: boolean },
  list = seeds,
) {
  const coins = new Map(list.map((coin) => [coin.id, coin]));
  const paths = new Map<string, { seed: number; shift: number; bend: number }>();
  /** Prices set by hand: from `since` on, the coin is worth `factor` times as much. */
  const pushes: { coinId: string; since: number; factor: number }[] = [];

  /** Counted from `origin`, so that every market has the same past, whenever it began. */
  const walk = (seed: number, time: number) => wander(seed, time - origin + 2e12);

  const rank = new Map(list.filter((coin) => !coin.fiat).map((coin, i) => [coin.id, i + 1]));
  const rankOf = (id: string) => rank.get(id) ?? Number.POSITIVE_INFINITY;
  /** What an exchange trades a coin against: currencies, and coins that are larger. */
  const basesOn = (exchangeId: string, coinId: string): string[] => {
    const exchange = exchanges.find(({ id }) => id === exchangeId);
    if (!exchange || coins.get(coinId)?.unlisted || rankOf(coinId) > exchange.depth) return [];
    return exchange.bases.filter((id) => id !== coinId && (coins.get(id)?.fiat || rankOf(id) < rankOf(coinId)));
  };

  const pathOf = (coin: Seed) => {
    let path = paths.get(coin.id);
    if (!path) {
      const seed = textSeed(coin.symbol);
      const shift = walk(seed, origin) * coin.swing;
      path = {
        seed,
        shift,
        // What is missing for the price of a day before `origin` to be the one that the seeded change asks for.
        bend: shift - walk(seed, origin - day) * coin.swing - Math.log(1 + coin.change / 100),
      };
      paths.set(coin.id, path);
    }
    return path;
  };

  /** Dollars for one coin. 0 for one that is traded nowhere, or was not yet. */
  const dollars = (coinId: string, time = now()) => {
    const coin = coins.get(coinId);
    if (!coin || coin.unlisted || time < listed(coin)) return 0;
    const at = live ? time : Math.min(time, origin);
    const { seed, shift, bend } = pathOf(coin);
    const age = Math.min(1, Math.max(0, (origin - at) / day));
    const path = coin.swing && walk(seed, at) * coin.swing - shift + bend * age * age * (3 - 2 * age);
    const pushed = pushes.reduce((f, p) => (p.coinId === coinId && p.since <= time ? f * p.factor : f), 1);
    return coin.price * Math.exp(path) * pushed;
  };

  const listed = (coin: Seed) => origin - (coin.days ?? 8 * 365) * day;

  /** Each exchange is a little off the average, always by the same. */
  const premium = (coinId: string, exchangeId?: string) =>
    exchangeId ? 1 + (hash(textSeed(coinId), textSeed(exchangeId)) - 0.5) * 0.002 : 1;

  const price = (coinId: string, baseId: string, exchangeId?: string, time = now()) => {
    if (coinId === baseId) return 1;
    const base = dollars(baseId, time);
    if (exchangeId && !basesOn(exchangeId, coinId).includes(baseId)) return 0;
    return base ? rounded((dollars(coinId, time) / base) * premium(coinId, exchangeId)) : 0;
  };

  /** Newest first, the newest one still open. `before` is the opening time of the last candle of the page before. */
  const candles = (
    coinId: string,
    baseId: string,
    exchangeId: string | undefined,
    minutes: number,
    limit: number,
    before?: number,
  ) => {
    const size = minutes * 60_000;
    const coin = coins.get(coinId);
    const base = coins.get(baseId);
    const list: Candle[] = [];
    if (!coin || !base || !price(coinId, baseId, exchangeId)) return { list, more: false };
    const first = Math.max(listed(coin), listed(base));
    let opened = before === undefined ? Math.floor(now() / size) * size : before - size;
    const perDay = coin.volume / coin.price || 1000;
    for (; list.length < limit && opened + size > first; opened -= size) {
      const from = Math.max(opened, first);
      const to = Math.min(opened + size, now());
      const steps = Array.from({ length: 13 }, (_, i) =>
        price(coinId, baseId, exchangeId, from + ((to - from) * i) / 12),
      );
      const busy = 0.3 + 1.4 * hash(textSeed(coin.symbol), minutes, Math.floor(opened / 60_000));
      list.push({
        opened,
        open: steps[0] as number,
        close: steps[12] as number,
        high: Math.max(...steps),
        low: Math.min(...steps),
        volume: Number(((perDay * busy * (to - from)) / day).toPrecision(6)),
        trades: Math.ceil((busy * (to - from)) / 2000),
      });
    }
    return { list, more: opened + size > first };
  };

  const book = (coinId: string, baseId: string, exchangeId: string) => {
    const middle = price(coinId, baseId, exchangeId);
    const seed = textSeed(coinId + baseId + exchangeId);
    const unit = (coins.get(coinId)?.volume ?? 0) / (coins.get(coinId)?.price || 1) / 40_000 || 1;
    const size = (salt: number, i: number) => Number((unit * (0.05 + 2 * hash(seed, salt, i) ** 3)).toPrecision(5));
    const side = (sign: 1 | -1) =>
      Array.from({ length: 60 }, (_, i) => ({
        price: rounded(middle * (1 + sign * 0.00012 * (i + 1 + hash(seed, sign, i)))),
        size: size(sign + 2, i),
        type: sign > 0 ? 'SELL' : 'BUY',
      }));
    const recent = Array.from({ length: 100 }, (_, i) => {
      const time = now() - (i * 7 + 6 * hash(seed, 4, i)) * 1000;
      return {
        price: price(coinId, baseId, exchangeId, time),
        size: size(5, i),
        date: utc(time),
        takerSide: hash(seed, 6, i) > 0.5 ? 'BUY' : 'SELL',
      };
    });
    return middle ? { asks: side(1), bids: side(-1), recent } : { asks: [], bids: [], recent: [] };
  };

  return {
    origin,
    now,
    live,
    coins,
    rank,
    listed,
    price,
    candles,
    book,
    /** The exchanges that trade a coin against a base; without a base, against anything. */
    exchangesOf: (coinId: string, baseId?: string) =>
      exchanges.filter((exchange) => basesOn(exchange.id, coinId).some((id) => !baseId || id === baseId)),
    basesOn,
    /** Moves a coin to a price in dollars, from now on. */
    push(coinId: string, target: number) {
      const current = dollars(coinId);
      if (current > 0 && target > 0) pushes.push({ coinId, since: now(), factor: target / current });
    },
  };
}
export type Market = ReturnType<typeof createMarket>;

/** As the servers write times: in UTC, without saying so. */
export const utc = (time: number) => new Date(time).toISOString().slice(0, -1);
/** The app writes them with a "Z" or without. */
export const parseUtc = (text: string) => Date.parse(`${text.replace(/Z$/, '')}Z`);

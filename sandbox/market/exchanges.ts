/**
 * Holds the fixed table of exchanges that the rest of the sandbox looks up by id. The market
 * trades a coin on an exchange only when its rank is within `depth`: with 45, rank 45 is traded
 * and rank 46 is not. From `bases` it then keeps currencies and coins of better rank, never the
 * coin itself, and an empty result means that the coin is not traded there. Media pages draw
 * badges and logos from the same entries.
 */
export interface Exchange {
  /**
   * Must stay lower-case letters only: the feed splits pair ids at hyphens and takes the third
   * part as the exchange, and the logo route accepts just a to z before the underscore.
   */
  id: string;
  name: string;
  /**
   * Six hex digits without the "#", which the badge drawing puts in front.
   */
  color: string;
  /** Trades the coins up to this rank. */
  depth: number;
  /**
   * Coin ids, not symbols, since the market looks each one up among its coins.
   */
  bases: string[];
  /** What its connection form asks for; nothing for one that cannot be connected. */
  credentials?: string[];
  qr?: boolean;
  pastDays?: number;
  transfers?: boolean;
  orderTypes?: string[];
  affiliate?: boolean;
}

/**
 * One array shared by several entries, so changing it in place would change all of them. Entries
 * that need more fields spread it into an array of their own.
 */
const keys = ['API_KEY', 'API_SECRET'];

/** The ids are also the slugs by which the app knows colours and logos. */
export const exchanges: Exchange[] = [
  {
    id: 'binance',
    name: 'Binance',
    color: 'f3ba2f',
    depth: 300,
    bases: ['usdt', 'btc', 'eth', 'bnb', 'eur', 'gbp'],
    credentials: keys,
    qr: true,
    pastDays: -1,
    transfers: true,
    orderTypes: ['MARKET', 'LIMIT'],
    affiliate: true,
  },
  {
    id: 'coinbase',
    name: 'Coinbase',
    color: '1652f0',
    depth: 60,
    bases: ['usd', 'eur', 'gbp'],
    credentials: keys,
    pastDays: -1,
    transfers: true,
  },
  {
    id: 'coinbasepro',
    name: 'Coinbase Pro',
    color: '347ef7',
    depth: 90,
    bases: ['usd', 'btc', 'eur', 'gbp', 'usdt'],
    credentials: [...keys, 'PASSPHRASE'],
    pastDays: -1,
    transfers: true,
    orderTypes: ['MARKET', 'LIMIT'],
  },
  {
    id: 'kraken',
    name: 'Kraken',
    color: '49a7f8',
    depth: 120,
    bases: ['usd', 'eur', 'btc', 'eth', 'gbp', 'jpy', 'cad', 'aud', 'chf'],
    credentials: keys,
    qr: true,
    pastDays: -1,
    transfers: true,
    orderTypes: ['MARKET', 'LIMIT'],
  },
  {
    id: 'bitfinex',
    name: 'Bitfinex',
    color: '709b30',
    depth: 110,
    bases: ['usd', 'usdt', 'btc', 'eur', 'jpy'],
    credentials: keys,
    qr: true,
    pastDays: 90,
    transfers: true,
  },
  {
    id: 'bittrex',
    name: 'Bittrex',
    color: '0082d7',
    depth: 150,
    bases: ['usd', 'usdt', 'btc', 'eth'],
    credentials: keys,
    pastDays: 30,
    transfers: true,
  },
  {
    id: 'kucoin',
    name: 'KuCoin',
    color: '3f96e1',
    depth: 340,
    bases: ['usdt', 'btc', 'eth'],
    credentials: [...keys, 'PASSPHRASE'],
    pastDays: 90,
    transfers: true,
  },
  {
    id: 'poloniex',
    name: 'Poloniex',
    color: '188280',
    depth: 130,
    bases: ['usdt', 'btc', 'trx'],
    credentials: keys,
    pastDays: -1,
  },
  {
    id: 'hitbtc',
    name: 'HitBTC',
    color: '00445c',
    depth: 260,
    bases: ['usdt', 'btc', 'eth'],
    credentials: keys,
    qr: true,
    pastDays: -1,
    transfers: true,
  },
  {
    id: 'okex',
    name: 'OKEx',
    color: '3a5a8c',
    depth: 200,
    bases: ['usdt', 'btc', 'eth'],
    credentials: [...keys, 'PASSPHRASE', 'SUB_ACCOUNT'],
    pastDays: 90,
    transfers: true,
  },
  { id: 'bitstamp', name: 'Bitstamp', color: '35a853', depth: 45, bases: ['usd', 'eur', 'btc', 'gbp'] },
  { id: 'gemini', name: 'Gemini', color: '00c2d1', depth: 50, bases: ['usd', 'btc', 'eth'] },
];

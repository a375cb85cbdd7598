import { createHash } from 'node:crypto';
import { offered, renamed, type Sandbox } from '../context.ts';
import { type Seed, seeds } from '../market/coins.ts';
import type { Region } from '../records.ts';

/** The signs of currencies that the tracker does not know. */
const currencies: Record<string, string | undefined> = { GHS: 'GH₵', ARS: 'AR$' };

/** What the exchange trades and the tracker does not know. */
export const listings: Seed[] = [
  ...(
    [
      ['TOV', 'Tovra Token', '11a9bc', 31.42, 1.6, 210, 40, 0.03],
      ['TUSD', 'TrueUSD', '2b2e7f', 1, 0, 500, 20, 0.0003],
      ['BRZ', 'Brazilian Digital Token', '17a15c', 0.1841, -0.34, 600, 2, 0.004],
      ['GHS', 'Ghanaian Cedi', '5b6b8c', 0.0649, -0.1, 0, 0, 0.004],
      ['ARS', 'Argentine Peso', '5b6b8c', 0.0008, -0.3, 0, 0, 0.004],
      ['ACME', 'Acme Corporation', '3a6ea5', 184.2, 0.9, 900, 3, 0.015],
      ['GBTC', 'Bitcoin Trust', '5d4a9c', 58.12, 1.7, 270, 2, 0.022],
      ['HOOD', 'Hood Markets', '1c7c54', 21.44, -0.8, 880, 1, 0.02],
      // One that is never listed, one that the product does not offer, and one that has no price in dollars.
      ['HUSH', 'Hush', '444054', 3.1, 0.2, 10, 1, 0.03],
      ['RAW', 'Rawcoin', '7a5230', 0.72, 2.2, 90, 1, 0.04],
      ['NIX', 'Nix', '8c8c9a', 0, 0, 5, 0, 0],
    ] as const
  ).map(([symbol, name, color, price, change, supply, volume, swing]) => ({
    id: symbol.toLowerCase(),
    symbol,
    name,
    color,
    price,
    change,
    supply: supply * 1e6,
    volume: volume * 1e6,
    swing,
    unlisted: !price,
    ...(currencies[symbol] && { fiat: true, sign: currencies[symbol] }),
  })),
  ...seeds.filter(({ fiat }) => fiat),
];
const stocks = new Set(['ACME', 'GBTC', 'HOOD']);

/** By the exchange's own names for them; any other coin lies on Ethereum. The first is what is used unless told. */
const networks: Record<string, string[]> = {
  BTC: ['btc'],
  ETH: ['eth', 'arbitrum', 'sol'],
  USDT: ['erc20', 'trx', 'sol', 'bsc'],
  USDC: ['erc20', 'sol', 'polygon'],
  BNB: ['bsc', 'bep2'],
  SOL: ['sol'],
  XRP: ['xrp'],
  TRX: ['trx'],
  DOGE: ['doge'],
  BCH: ['bch'],
  LTC: ['ltc'],
  DOT: ['dot'],
  POL: ['polygon', 'erc20'],
  FTM: ['ftm', 'erc20'],
  BRZ: ['erc20', 'sol'],
  ...Object.fromEntries(
    ['XLM', 'ADA', 'TON', 'AVAX', 'NEAR', 'ICP', 'ETC', 'APT', 'XMR', 'FIL', 'ATOM', 'HBAR'].map((id) => [
      id,
      ['other'],
    ]),
  ),
};

export interface ExchangeCoin {
  id: string;
  name: string;
  /** What the tracker calls it. */
  ticker: string;
  fiat: boolean;
  hidden: boolean;
  offered: boolean;
  stock: boolean;
  methods: string[];
  hasTag: boolean;
  splMint?: string;
}

const letters = '123456789ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz';
/** As many letters as are asked for, always the same for the same words. */
const drawn = (words: string, count: number, from = letters) =>
  Array.from(createHash('sha512').update(words).digest().subarray(0, count), (byte) => from[byte % from.length]).join(
    '',
  );
const hex = '0123456789abcdef';
const bech32 = 'qpzry9x8gf2tvdw0s3jn54khce6mua7l';

const ethereum = { make: (words: string) => `0x${drawn(words, 40, hex)}`, fits: /^0x[\da-f]{40}$/i };
const plain = (start: string, count: number, fits: RegExp) => ({
  make: (words: string) => start + drawn(words, count),
  fits,
});
/** How addresses look on each network. */
const shapes: Record<string, { make: (words: string) => string; fits: RegExp }> = {
  btc: { make: (words) => `bc1q${drawn(words, 38, bech32)}`, fits: /^(bc1[a-z\d]{25,87}|[13][1-9A-Za-z]{25,34})$/ },
  ltc: { make: (words) => `ltc1q${drawn(words, 38, bech32)}`, fits: /^(ltc1[a-z\d]{25,87}|[LM3][1-9A-Za-z]{26,33})$/ },
  bch: {
    make: (words) => `q${drawn(words, 41, bech32)}`,
    fits: /^(bitcoincash:)?[qp][a-z\d]{41}$|^[13][1-9A-Za-z]{25,34}$/,
  },
  doge: plain('D', 33, /^D[1-9A-Za-z]{33}$/),
  sol: plain('', 44, /^[1-9A-HJ-NP-Za-km-z]{32,44}$/),
  xrp: plain('r', 33, /^r[1-9A-Za-z]{24,34}$/),
  trx: plain('T', 33, /^T[1-9A-Za-z]{33}$/),
  dot: plain('1', 46, /^1[1-9A-Za-z]{45,47}$/),
  bep2: { make: (words) => `bnb1${drawn(words, 38, bech32)}`, fits: /^bnb1[a-z\d]{38}$/ },
  other: plain('G', 55, /^\S{20,110}$/),
};
const shapeOf = (method: string) => shapes[method] ?? ethereum;

/** An account's own address: each coin and network has another. */
export const depositAddress = (accountId: string, coin: string, method: string) =>
  shapeOf(method).make(`${accountId} ${coin} ${method}`);
export const fitsNetwork = (address: string, method: string) => shapeOf(method).fits.test(address);

/** What the exchange of this region knows, currencies last. */
export function coinsOf({ market }: Pick<Sandbox, 'market'>, region: Region): ExchangeCoin[] {
  const american = region === 'TOVRA_US';
  const known = [...market.coins.values()].filter(
    ({ id, fiat }) => fiat || (market.rank.get(id) ?? Number.POSITIVE_INFINITY) <= offered[region],
  );
  const own = listings.filter(
    ({ id, symbol }) => !market.coins.has(id) && !(american && (stocks.has(symbol) || symbol === 'GHS')),
  );
  return [...known, ...own]
    .sort((a, b) => Number(!!a.fiat) - Number(!!b.fiat))
    .map(({ symbol, name, fiat = false }) => {
      const id = renamed[symbol] ?? symbol;
      const methods = fiat || stocks.has(id) ? [] : (networks[id] ?? ['erc20']);
      return {
        id,
        name,
        ticker: symbol,
        fiat,
        hidden: id === 'HUSH',
        offered: id !== 'RAW',
        stock: stocks.has(id),
        methods,
        hasTag: id === 'XRP' || id === 'XLM',
        ...(methods.includes('sol') && id !== 'SOL' && { splMint: drawn(`mint of ${id}`, 44) }),
      };
    });
}

const tickers = new Map(Object.entries(renamed).map(([ticker, id]) => [id, ticker]));
/** Where the prices of a coin come from, and under which id. */
export const priced = ({ market, exchangeMarket }: Sandbox, coin: string) => {
  const id = (tickers.get(coin) ?? coin).toLowerCase();
  return { id, market: market.coins.has(id) ? market : exchangeMarket };
};
/** Dollars for one. 0 for what has no price. */
export function worthOf(sandbox: Sandbox, coin: string, time?: number) {
  const { id, market } = priced(sandbox, coin);
  return market.price(id, 'usd', undefined, time);
}

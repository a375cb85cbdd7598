import type { Context as Call } from 'hono';
import { Hono } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import type { Captcha } from './captcha.ts';
import type { Db } from './db.ts';
import { exchanges } from './market/exchanges.ts';
import type { Market } from './market/market.ts';
import { utc } from './market/market.ts';
import type { Region, Session } from './records.ts';
import type { Tokens } from './tokens.ts';

/** Something that waits for a decision of the exchange's back office, or for time to pass. */
export interface Matter {
  id: string;
  /** The account's id. */
  accountId: string;
  text: string;
  /** What can be done about it, by the words on its button. */
  actions: Record<string, () => unknown>;
}

/** What every subject is given. */
export interface Sandbox {
  db: Db;
  market: Market;
  /** Prices of what only the exchange trades: stocks, and a few coins. `exchange/coins.ts` knows both. */
  exchangeMarket: Market;
  /** The sandbox's own time, by which everything goes. */
  now: () => number;
  /** Moves it on by so many milliseconds. */
  forward(ms: number): void;
  tokens: Tokens;
  /** How long a token of the exchange lasts. */
  tokenHours: number;
  /** Where the sandbox itself is reached: pictures and links in its answers begin with it. */
  url: string;
  /** What happens by itself as time goes on: done before the exchange answers, when its clock has moved. */
  chores: Map<string, () => void>;
  /** What waits for the back office, by its subject: the page /office shows it, `decide` answers it in a test. */
  office: Map<string, () => Matter[]>;
  /** What signing in asks of a captcha: a test sets its `rule`. */
  captcha: Captcha;
  /** Where somebody who has not signed in seems to be. */
  visitor: { country?: string; state?: string };
  /** Where the app is open, when it is not here. */
  appUrl?: string;
}

export type Env = { Variables: { session: Session } };
export type Platform = Hono<Env>;

/** Thrown by any handler: the answer is this status, in the words of the server concerned. */
export class Refusal extends Error {
  status: ContentfulStatusCode;
  constructor(status: ContentfulStatusCode, text: string) {
    super(text);
    this.status = status;
  }
}
export const refuse = (status: ContentfulStatusCode, text: string): never => {
  throw new Refusal(status, text);
};
export const found = <T>(thing: T | undefined | null, what: string): T => thing ?? refuse(404, `${what} not found`);

export type Fields = Record<string, string | undefined>;

/** The fields of a call: its query, and over it the fields of its form. */
export async function fields(call: Call): Promise<Fields> {
  const form = call.req.method === 'GET' ? {} : await call.req.parseBody().catch(() => ({}));
  return { ...call.req.query(), ...(form as Fields) };
}
export const number = (text: string | undefined, otherwise = 0) => {
  const value = text ? Number(text) : Number.NaN;
  return Number.isFinite(value) ? value : otherwise;
};
export const flag = (text: string | undefined) => text === 'true';
/** A list comes as a repeated key, as one value with commas, or both. */
export const list = (call: Call, key: string) =>
  (call.req.queries(key) ?? []).flatMap((text) => text.split(',')).filter(Boolean);

/** One page of a list. The cursor is simply the place where the next page begins. */
export function page<T>(all: T[], query: Record<string, string | undefined>, size = 50) {
  const from = number(query.cursor ?? query.start);
  const to = from + number(query.limit, size);
  const more = to < all.length;
  return {
    results: all.slice(from, to),
    cursor: { next: more ? String(to) : null, hasMore: more },
    totalCount: all.length,
  };
}

/** How many coins each region's exchange offers. */
export const offered: Record<Region, number> = { TOVRA_COM: 40, TOVRA_US: 20 };
/** What the exchange calls a coin, where the tracker has another ticker for it. */
export const renamed: Record<string, string> = { MATIC: 'POL' };

export function coinRecord({ market, url }: Sandbox, id: string) {
  const coin = market.coins.get(id);
  if (!coin) return undefined;
  const { symbol, name, fiat = false, sign } = coin;
  const rank = market.rank.get(id);
  const logo = { cdnUrl: `${url}/media/coins/${id}.svg` };
  const shared = { id, symbol, displaySymbol: symbol, name, fiat, logoLight: logo, logoDark: logo };
  if (fiat) return { ...shared, currencySign: sign };
  const price = market.price(id, 'usd');
  const before = market.price(id, 'usd', undefined, market.now() - 86_400_000);
  return {
    ...shared,
    currencySign: id === 'btc' ? '₿' : undefined,
    rank,
    circulatingSupply: coin.supply,
    marketCapExc: price * coin.supply,
    volume24hr: coin.volume,
    percentChange24hr: before ? (price / before - 1) * 100 : 0,
    isPricingEnabled: !coin.unlisted,
    messariSymbol: rank && rank <= 60 ? symbol : undefined,
    tovraId: rank && rank <= offered.TOVRA_COM ? (renamed[symbol] ?? symbol) : undefined,
    tovraUsId: rank && rank <= offered.TOVRA_US ? symbol : undefined,
  };
}

export function exchangeRecord({ url }: Sandbox, id: string | undefined) {
  const exchange = exchanges.find((one) => one.id === id);
  if (!exchange) return undefined;
  const logo = { cdnUrl: `${url}/media/exchanges/${exchange.id}.svg` };
  return {
    id: exchange.id,
    slug: exchange.id,
    name: exchange.name,
    tradingEnabled: !!exchange.orderTypes,
    logoLight: logo,
    logoDark: logo,
    links: { affiliateURL: exchange.affiliate ? `${url}/www/affiliates/${exchange.id}` : undefined },
  };
}

/** The prices of these pairs, and in dollars those of every coin in them, now and a day ago. */
export function priceMatrix({ market }: Sandbox, pairIds: Iterable<string>, time = market.now()) {
  const pairs = new Set<string>();
  for (const id of pairIds) {
    pairs.add(id);
    for (const coin of id.split('-').slice(0, 2)) pairs.add(`${coin}-usd`);
  }
  const at = (when: number) => {
    const prices: Record<string, number> = {};
    for (const id of pairs) {
      const [coin = '', base = '', exchange] = id.split('-');
      const price = market.price(coin, base, exchange, when);
      if (price) prices[id] = price;
    }
    return { exchangeCurrencyCoinId: 'usd', exchangeCurrencySymbol: 'USD', prices };
  };
  return { coinPriceMatrix: at(time), coinPriceMatrix24h: at(time - 86_400_000) };
}

/** The platform API: who calls is read from the token, and refusals are worded as its error pages are. */
export function platformApi(
  sandbox: Sandbox,
  readSession: (token: string | undefined) => { session?: Session; renewed?: string },
): Platform {
  const app = new Hono<Env>();
  const answer = (call: Call, status: ContentfulStatusCode, text: string) =>
    call.json({ status, error: text, message: text, path: call.req.path, timestamp: utc(sandbox.now()) }, status);
  app.onError((error, call) => {
    if (error instanceof Refusal) return answer(call, error.status, error.message);
    console.error(error);
    return answer(call, 500, 'Internal Server Error');
  });
  app.use('/api/*', async (call, next) => {
    const { session, renewed } = readSession(call.req.header('x-vellarin-accesstoken'));
    if (session) call.set('session', session);
    else if (!call.req.path.endsWith('/api/v1/device')) refuse(401, 'Not logged in');
    await next();
    if (renewed) call.header('x-vellarin-refreshtoken', renewed);
  });
  return app;
}

/*
 * Publishes the coins, their markets and candles. Market prices are ratios of what `worthOf` gives
 * for two coins, so a pair stores no price of its own, while candles come from the market behind
 * the base coin. The coins and the list of pairs are fixed when the area is set up; prices are
 * worked out at each call.
 */
import { number, refuse, type Sandbox } from '../context.ts';
import { type Exchange, ok } from './api.ts';
import { coinsOf, priced, worthOf } from './coins.ts';

const day = 86_400_000;
/** One currency is quoted the other way round, and one coin also against another. */
const others = [
  ['USD', 'JPY'],
  ['ETH', 'BTC'],
] as const;

/** What the exchange trades and what it is worth: for everyone, signed in or not. */
export function invest({ everyone, region }: Exchange, sandbox: Sandbox) {
  const { now } = sandbox;
  const coins = coinsOf(sandbox, region);
  // A base worth 3000 against a quote worth 60000 gives 0.05. Eight significant digits suit very
  // small and very large prices alike, where fixed decimals would not.
  const priceOf = (base: string, quote: string, time?: number) => {
    const price = worthOf(sandbox, base, time) / worthOf(sandbox, quote, time);
    return Number(price.toPrecision(8));
  };
  const summary = ([base, quote]: readonly [string, string]) => {
    const price = priceOf(base, quote);
    // A share, not a percentage: 110 now and 100 then give 0.1. For `changeBod` the clock is
    // rounded down to whole days, which is midnight in UTC.
    const change = (time: number) => price / priceOf(base, quote, time) - 1;
    const { id, market } = priced(sandbox, base);
    return {
      name: `${base}/${quote}`,
      baseCurrency: base,
      quoteCurrency: quote,
      price,
      change1h: change(now() - day / 24),
      change24h: change(now() - day),
      changeBod: change(Math.floor(now() / day) * day),
      quoteVolume24h: (market.coins.get(id)?.volume ?? 0) / 100,
    };
  };
  // USD is what the others are quoted in, and JPY appears only as USD/JPY in `others`. A coin
  // worth nothing at set-up gets no market, and stays without one while the sandbox runs.
  const pairs = [
    ...coins
      .filter(({ id }) => !['USD', 'JPY'].includes(id) && worthOf(sandbox, id))
      // Of the currencies only those that are held by many have a market.
      .filter(({ id, fiat }) => !fiat || ['EUR', 'GBP', 'AUD', 'CAD', 'CHF', 'BRL'].includes(id))
      .map(({ id }) => [id, 'USD'] as const),
    ...others,
  ];

  everyone.get('/api/whitelabel/vellarin/coins_with_ids_v2', (call) =>
    ok(
      call,
      coins.map(({ id, name, ticker, fiat, hidden, offered, stock, methods, hasTag, splMint }) => ({
        id,
        name,
        vellarinName: name,
        vellarinTicker: ticker,
        vellarinWhitelisted: offered,
        fiat,
        hidden,
        tokenizedEquity: stock,
        canDeposit: !stock,
        methods,
        hasTag,
        splMint,
        interestEligible: !fiat && !stock && id !== 'DOGE',
      })),
    ),
  );
  everyone.get('/api/wallet/coins_with_approx_usd_value', (call) =>
    ok(
      call,
      coins.map(({ id }) => ({ id, approxUsdValue: worthOf(sandbox, id) || undefined })),
    ),
  );
  everyone.get('/equities_terms/:file', (call) =>
    call.redirect(`${sandbox.url}/media/page/equities_terms/${call.req.param('file')}`),
  );
  everyone.get('/api/markets', (call) => ok(call, pairs.map(summary)));
  // The order counts: ETH/BTC is found, BTC/ETH is refused.
  const named = (base: string, quote: string) =>
    pairs.find((pair) => pair[0] === base && pair[1] === quote) ?? refuse(404, 'No such market');
  everyone.get('/api/markets/:base/:quote', (call) =>
    ok(call, summary(named(call.req.param('base'), call.req.param('quote')))),
  );
  everyone.get('/api/markets/:base/:quote/candles', (call) => {
    const { resolution, limit } = call.req.query();
    const [base, quote] = named(call.req.param('base'), call.req.param('quote'));
    const { id, market } = priced(sandbox, base);
    // The query gives seconds, the market takes minutes: 3600 becomes 60.
    const minutes = number(resolution, 3600) / 60;
    const { list } = market.candles(id, quote.toLowerCase(), undefined, minutes, number(limit, 50));
    // The list is turned round before it goes out; `opened` is sent as `time`, and `trades` is
    // dropped.
    return ok(
      call,
      list.reverse().map(({ opened, trades, ...candle }) => ({ time: opened, ...candle })),
    );
  });
}

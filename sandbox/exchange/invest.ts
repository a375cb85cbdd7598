import { number, offered, refuse, type Sandbox } from '../context.ts';
import { type Exchange, ok } from './api.ts';

const day = 86_400_000;
/** What the exchange trades and what it is worth: for everyone, signed in or not. */
export function invest({ everyone, region }: Exchange, { market, now }: Sandbox) {
  const coins = [...market.coins.values()].filter(
    ({ id, fiat }) => fiat || (market.rank.get(id) ?? Number.POSITIVE_INFINITY) <= offered[region],
  );
  const summary = (id: string) => {
    const coin = market.coins.get(id);
    const price = market.price(id, 'usd');
    const change = (time: number) => price / market.price(id, 'usd', undefined, time) - 1;
    return {
      name: `${coin?.symbol}/USD`,
      baseCurrency: coin?.symbol,
      quoteCurrency: 'USD',
      price,
      change1h: change(now() - day / 24),
      change24h: change(now() - day),
      changeBod: change(Math.floor(now() / day) * day),
      quoteVolume24h: (coin?.volume ?? 0) / 100,
    };
  };
  const traded = coins.filter(({ fiat }) => !fiat);

  everyone.get('/api/whitelabel/vellarin/coins_with_ids_v2', (call) =>
    ok(
      call,
      coins.map(({ symbol, name, fiat = false }) => ({
        id: symbol,
        name,
        vellarinName: name,
        vellarinTicker: symbol,
        vellarinWhitelisted: true,
        fiat,
        hidden: false,
        tokenizedEquity: false,
        canDeposit: true,
        methods: fiat ? [] : [{ BTC: 'btc', SOL: 'sol', XRP: 'xrp', TRX: 'trx' }[symbol] ?? 'erc20'],
        hasTag: symbol === 'XRP' || symbol === 'XLM',
        interestEligible: !fiat,
      })),
    ),
  );
  everyone.get('/api/wallet/coins_with_approx_usd_value', (call) =>
    ok(
      call,
      coins.map(({ id, symbol }) => ({ id: symbol, approxUsdValue: market.price(id, 'usd') })),
    ),
  );
  everyone.get('/api/markets', (call) =>
    ok(
      call,
      traded.map(({ id }) => summary(id)),
    ),
  );
  const named = (symbol: string) => traded.find((coin) => coin.symbol === symbol) ?? refuse(404, 'No such market');
  everyone.get('/api/markets/:base/USD', (call) => ok(call, summary(named(call.req.param('base')).id)));
  everyone.get('/api/markets/:base/USD/candles', (call) => {
    const { resolution, limit } = call.req.query();
    const { id } = named(call.req.param('base'));
    const { list } = market.candles(id, 'usd', undefined, number(resolution, 3600) / 60, number(limit, 50));
    return ok(
      call,
      list.reverse().map(({ opened, trades, ...candle }) => ({ time: opened, ...candle })),
    );
  });
}

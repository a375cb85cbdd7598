/*
 * Simulates trading on an exchange account: balance, preview, and placing, listing and cancelling
 * orders. The routes on a pair start with `access`, which splits the path and checks the keys.
 * Orders are filed under the API key, not the profile, so whoever presents the same key sees the
 * same orders.
 */
import type { Context as Call } from 'hono';
import { pairPage } from './coins.ts';
import {
  coinRecord,
  type Env,
  exchangeRecord,
  fields,
  found,
  number,
  type Platform,
  page,
  priceMatrix,
  refuse,
  type Sandbox,
} from './context.ts';
import { newId } from './db.ts';
import { utc } from './market/market.ts';
import type { Order } from './records.ts';
import { exchangeWithKeys } from './syncs.ts';

const path = '/api/v1/trading/:pair';

/** Orders placed with the keys of an exchange account. */
export function trading(api: Platform, sandbox: Sandbox) {
  const { db, market, now } = sandbox;
  /** The pair of the path, when its exchange accepts the keys. */
  const access = async (call: Call<Env>) => {
    const pair = call.req.param('pair') as string;
    // "a-b-x" gives coin a, base b and exchange x. With two parts the second serves as base and
    // exchange alike, which suits the balance route, as it reads just the coin.
    const [coinId = '', baseId = '', exchangeId = baseId] = pair.split('-');
    const given = await fields(call);
    exchangeWithKeys(exchangeId, given, true);
    return { pair, coinId, baseId, exchangeId, given, owner: given.API_KEY as string };
  };
  const record = ({ pair, time, ...rest }: Order) => {
    const [coinId = '', baseId = '', exchangeId] = pair.split('-');
    return {
      ...rest,
      coin: coinRecord(sandbox, coinId),
      baseCoin: coinRecord(sandbox, baseId),
      exchange: exchangeRecord(sandbox, exchangeId),
      dateCreated: utc(time),
    };
  };

  api.put('/api/v1/trading/:pair/verify', async (call) => {
    // Here the path segment is an exchange id, not a pair.
    exchangeWithKeys(call.req.param('pair'), await fields(call), true);
    return call.json({ success: true });
  });
  api.get('/api/v1/trading/coins/:coin', (call) =>
    call.json(pairPage(sandbox, undefined, { ...call.req.query(), coinId: call.req.param('coin') })),
  );
  api.get(`${path}/available-balance`, async (call) => {
    const { coinId } = await access(call);
    // The balance is 1000 dollars' worth of the coin: 20 units at a price of 50. A price of zero
    // is replaced by 1 to avoid dividing by it.
    return call.json({ balance: { balance: 1000 / (market.price(coinId, 'usd') || 1) } });
  });
  api.get(`${path}/order-preview`, async (call) => {
    const { pair, coinId, baseId, exchangeId, given } = await access(call);
    // Without a usable price the market's is taken. For 2 units at 50 the total is 100 and the fee
    // 0.1, in the base coin.
    const price = number(given.price) || market.price(coinId, baseId, exchangeId);
    const total = number(given.quantity) * price;
    const { coinPriceMatrix } = priceMatrix(sandbox, [pair]);
    const feeCoin = coinRecord(sandbox, baseId);
    return call.json({ orderPreview: { price, total, fee: total * 0.001, feeCoin, coinPriceMatrix } });
  });
  api.get(`${path}/orders`, async (call) => {
    const { pair, given, owner } = await access(call);
    const orders = db.all('order', owner).filter((order) => order.pair === pair);
    // Reversing puts the last stored order first; it acts on the filtered copy.
    return call.json(page(orders.reverse().map(record), given));
  });
  api.post(`${path}/orders`, async (call) => {
    const { pair, coinId, baseId, exchangeId, given, owner } = await access(call);
    const quantity = number(given.quantity);
    // Written as a negation so that NaN is refused along with zero and negative amounts.
    if (!(quantity > 0)) refuse(400, 'INVALID_ORDER');
    // A market order is filled at once at the market's price, ignoring any price sent. Any other
    // type is kept as an open limit order.
    const atMarket = given.type === 'MARKET';
    const order = db.put('order', owner, {
      id: newId(),
      pair,
      side: given.side ?? 'BUY',
      type: atMarket ? 'MARKET' : 'LIMIT',
      state: atMarket ? 'COMPLETED' : 'OPEN',
      price: atMarket ? market.price(coinId, baseId, exchangeId) : number(given.price),
      quantity,
      time: now(),
    });
    return call.json({ order: record(order) });
  });
  api.delete(`${path}/orders/:order`, async (call) => {
    const { owner } = await access(call);
    // Searching under the caller's key means that another key's order is not found.
    const order = found(
      db.all('order', owner).find(({ id }) => id === call.req.param('order')),
      'Order',
    );
    return call.json({ order: record(db.put('order', owner, { ...order, state: 'CANCELLED' })) });
  });
}

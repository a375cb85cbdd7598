/*
 * Converts one coin into another, either on a quote that an account asks for, reads and accepts,
 * or directly for code that calls createTrade. The quote travels through the database: asking
 * stores it without a price, the first read works the price out and starts a new 30 seconds, and
 * accepting books the trade and stores the answer. Calculating and booking are separate steps, so
 * what is booked is what was priced and not a newer rate.
 */
import { found, refuse, type Sandbox } from '../context.ts';
import { checkFunds, enter } from '../ledger.ts';
import type { Quote } from '../records.ts';
import { type Exchange, type Here, ok } from './api.ts';
import { coinsOf, worthOf } from './coins.ts';

const [second, day] = [1000, 86_400_000];
const spread = 0.002;

/** What a coin is paid with rather than bought: the further back, the more so. */
const money = ['BTC', 'TUSD', 'USDT', 'USDC', 'fiat', 'USD'];

/** Trades of a coin for another, also those that a recurring plan makes. */
export function createTrade(sandbox: Sandbox, { region }: Pick<Exchange, 'region'>) {
  const coins = new Map(coinsOf(sandbox, region).map((coin) => [coin.id, coin]));
  // A coin outside the list ranks -1. Every fiat coin but USD shares the rank of 'fiat', while USD
  // keeps its own at the end.
  const rank = (coin: string) => money.indexOf(coin === 'USD' || !coins.get(coin)?.fiat ? coin : 'fiat');
  /** One amount is given and the other follows, a little in favour of the exchange. */
  const work = (from: string, to: string, given: { size?: number; proceedsSize?: number }, time?: number) => {
    // With a coin worth 2 going into one worth 1, the rate is 2 * 0.998 = 1.996, so a size of 10
    // brings 19.96. If only the proceeds are given, the cost is found by dividing by the same
    // rate.
    const rate = (worthOf(sandbox, from, time) / worthOf(sandbox, to, time)) * (1 - spread);
    const round = (size: number, coin: string) => Number(size.toFixed(coins.get(coin)?.fiat ? 2 : 8));
    const cost = given.size ?? round((given.proceedsSize ?? 0) / rate, from);
    const proceeds = given.proceedsSize ?? round(cost * rate, to);
    // The coin with the higher rank becomes the quote coin. BTC to USD sells BTC (5 > 0), USD to
    // BTC buys it, and two coins outside the list, such as ETH to DOGE, tie at -1 and count as
    // buying the second.
    const sells = rank(to) > rank(from);
    const [baseCoin, quoteCoin] = sells ? [from, to] : [to, from];
    // The price is in quote coins for one base coin, whichever way the trade goes: 10 sold for
    // 19.96 gives 1.996, and 10 paid for 19.96 gives 0.501002004.
    const price = Number((sells ? proceeds / cost : cost / proceeds).toPrecision(10));
    return { cost, proceeds, baseCoin, quoteCoin, price, side: sells ? 'sell' : 'buy' };
  };
  const carryOut = (
    accountId: string,
    from: string,
    to: string,
    { cost, proceeds, baseCoin, quoteCoin, price, side }: ReturnType<typeof work>,
    time?: number,
  ) =>
    enter(sandbox, accountId, {
      type: 'convert',
      time,
      data: {
        baseCurrency: baseCoin,
        quoteCurrency: quoteCoin,
        side,
        size: side === 'sell' ? cost : proceeds,
        price,
      },
      moves: { [from]: -cost, [to]: proceeds },
    });
  return { coins, work, carryOut };
}

/**
 * Prices on request. An account's `data.tradingRefusal` is what it is told in place of a trade, as in "Cannot trade in
 * your region".
 */
export function quotes(api: Exchange, sandbox: Sandbox) {
  const { signedIn } = api;
  const { db, now } = sandbox;
  const { coins, work, carryOut } = createTrade(sandbox, api);
  // A missing amount has to stay undefined, because Number(null) is 0 and work would take that as
  // given instead of deriving it.
  const amount = (value: unknown) => (value === null || value === undefined ? undefined : Number(value));

  signedIn.post('/api/otc/quotes', (call) => {
    const { account, body } = call.var;
    const [from, to] = [String(body.fromCoin), String(body.toCoin)];
    if (from === to || !coins.has(from) || !coins.has(to)) refuse(400, 'Invalid market');
    // A coin worth nothing would make the rate zero or a division by zero.
    if (!worthOf(sandbox, from) || !worthOf(sandbox, to)) refuse(400, 'Invalid market');
    const given = { size: amount(body.size), proceedsSize: amount(body.proceedsSize) };
    const asked = work(from, to, given);
    // Asking for "greater than zero" and negating it also catches NaN, which comes from a size
    // that is no number.
    if (!(asked.cost > 0 && asked.proceeds > 0)) refuse(400, 'Invalid size');
    if (asked.cost * worthOf(sandbox, from) < 1) refuse(400, 'Size too small');
    for (const { id, until } of db.all('quote', account.id)) if (until < now() - day) db.drop('quote', id);
    // The last number is kept apart from the quotes, so dropping old ones never frees a number for
    // reuse. The first quote is 5001.
    const id = String(Number(db.get('meta', 'quotes')?.value ?? 5000) + 1);
    db.put('meta', '', { id: 'quotes', value: id });
    db.put('quote', account.id, { id, accountId: account.id, from, to, given, until: now() + 30 * second });
    return ok(call, { quoteId: Number(id) });
  });

  const named = (call: Here) => {
    const quote = found(db.get('quote', call.req.param('id')), 'Quote');
    // A quote of another account is answered as if it did not exist.
    return quote.accountId === call.var.account.id ? quote : refuse(404, 'Quote not found');
  };
  // A quote without a price reads as price 0, and one that was accepted no longer expires.
  const told = ({ id, priced, accepted, until }: Quote) => ({
    id: Number(id),
    ...(priced ?? { price: 0 }),
    expired: !accepted && now() > until,
  });
  // Somebody has to work out the price first: the first read finds none.
  signedIn.get('/api/otc/quotes/:id', (call) => {
    const quote = named(call);
    const answer = told(quote);
    // The answer above was made before this step, so the price shows from the second read on.
    // Later reads change neither the price nor its deadline.
    if (!quote.priced) {
      const priced = work(quote.from, quote.to, quote.given);
      db.put('quote', quote.accountId, { ...quote, priced, until: now() + 30 * second });
    }
    return ok(call, answer);
  });

  signedIn.post('/api/otc/quotes/:id/accept', (call) => {
    const { account } = call.var;
    const quote = named(call);
    // A browser repeats a call whose connection broke: it gets the same answer, and nothing is traded again.
    if (quote.accepted) {
      call.set('repeated', true);
      return ok(call, quote.accepted);
    }
    const { priced, from, to, until } = quote;
    if (account.data.tradingRefusal) refuse(400, String(account.data.tradingRefusal));
    if (!priced || now() > until) return refuse(400, 'Quote expired');
    checkFunds(sandbox, account.id, from, priced.cost);
    carryOut(account.id, from, to, priced);
    const coin = [from, to].includes('DOGE') ? 'XRP' : 'DOGE';
    // A cost worth exactly 10 brings no bonus yet. The bonus coin is DOGE, or XRP if DOGE is part
    // of the trade.
    const isLarge = priced.cost * worthOf(sandbox, from) > 10;
    const bonus = isLarge && !account.user.isTovraJp ? { coin, size: 0.5 } : null;
    if (bonus)
      enter(sandbox, account.id, {
        type: 'incomingTransfer',
        data: { ...bonus, status: 'complete', notes: 'Trade bonus' },
        moves: { [coin]: bonus.size },
      });
    const accepted = { bonus };
    // Storing the answer, bonus included, is what lets a repeated call return early.
    db.put('quote', account.id, { ...quote, accepted });
    return ok(call, accepted);
  });
  signedIn.get('/api/otc/tag_counts', (call) => ok(call, {}));
}

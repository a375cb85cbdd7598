/*
 * Reads, stores and lists the transactions of a portfolio. `toTransaction` turns text fields into
 * a checked transaction with its dollar rates, `addTransaction` stores it and makes sure its coins
 * are watched, and `record` shapes it for the app. Imports from exchanges use the first two as
 * well, so their trades obey the same rules as entries made by hand.
 */
import {
  coinRecord,
  exchangeRecord,
  fields,
  flag,
  number,
  type Platform,
  page,
  priceMatrix,
  refuse,
  type Sandbox,
} from './context.ts';
import { newId } from './db.ts';
import { parseUtc, utc } from './market/market.ts';
import { ownPart, ownPortfolio, watch } from './portfolios.ts';
import { moves } from './positions.ts';
import type { Transaction, TransactionType } from './records.ts';

const path = '/api/v1/portfolios/:id/transactions';
/**
 * Checked before the type is cast, so no other word reaches the store.
 */
const types = new Set(['BUY', 'SELL', 'FEE', 'TRANSFER']);

/** Reads the fields as the app sends them, and notes what a base coin was worth on that day. */
export function toTransaction(
  { market, now }: Sandbox,
  portfolioId: string,
  given: Record<string, string | undefined>,
): Transaction {
  // Empty fields count as absent, so the fallbacks below apply to them as well.
  const text = (key: string) => given[key] || undefined;
  const known = (key: string) => {
    // An absent coin passes as undefined; only an id that the market does not know is refused.
    const id = text(key);
    return id && !market.coins.has(id) ? refuse(400, `${key}: no such coin`) : id;
  };
  const amount = (key: string) => {
    // NaN as the fallback tells bad text from a real zero: "abc" is refused, while an absent or
    // empty field becomes 0.
    const value = number(given[key], Number.NaN);
    return given[key] && Number.isNaN(value) ? refuse(400, `${key} is not a number`) : value || 0;
  };
  const type = given.transactionType ?? 'BUY';
  if (!types.has(type)) refuse(400, 'No such transaction type');
  const time = given.dateTransacted ? parseUtc(given.dateTransacted) : now();
  if (Number.isNaN(time)) refuse(400, 'dateTransacted is not a date');
  const baseId = known('baseCoinId');
  const feeCoinId = known('feeCoinId') ?? baseId;
  // Takes the dollar price at the time of the transaction, or the current one when that is zero.
  // Without a coin the rate is 0.
  const dollars = (id: string | undefined) =>
    id ? market.price(id, 'usd', undefined, time) || market.price(id, 'usd') : 0;
  const coinId = known('coinId') ?? refuse(400, 'coinId is missing');
  const price = amount('price');
  // The rate is stored with the transaction, so `record` can work out its value without asking the
  // market again.
  const baseRate = dollars(baseId);
  return {
    id: newId(),
    portfolioId,
    transactionType: type as TransactionType,
    coinId,
    quantity: amount('quantity'),
    baseId,
    price,
    fee: amount('fee'),
    feeCoinId,
    deductFromBase: flag(given.deductFromBase),
    exchangeId: text('exchangeId'),
    fromExchangeId: text('fromExchangeId'),
    originSource: text('originSource'),
    destinationSource: text('destinationSource'),
    originWalletAddress: text('originWalletAddress'),
    destinationWalletAddress: text('destinationWalletAddress'),
    customSymbol: text('customSymbol'),
    leverage: amount('leverage'),
    note: given.note ?? '',
    time,
    updated: now(),
    baseRate,
    // A fee in the coin itself counts at the price of the trade.
    feeRate: feeCoinId === coinId && price ? price * baseRate : dollars(feeCoinId),
  };
}

/** Stores it, and sees to it that every coin whose holdings it changes has its line in the portfolio. */
export function addTransaction(sandbox: Sandbox, transaction: Transaction) {
  const { portfolioId } = transaction;
  // A transaction can move coins other than its own, and each needs a line. The set spares a
  // second call for a coin that appears twice.
  for (const coinId of new Set([transaction.coinId, ...moves(transaction).map((move) => move.coinId)]))
    watch(sandbox, portfolioId, { coinId });
  return sandbox.db.put('transaction', portfolioId, transaction);
}

export function transactions(api: Platform, sandbox: Sandbox) {
  const { db } = sandbox;
  const record = (t: Transaction) => {
    const { coinId, baseId, feeCoinId, exchangeId, fromExchangeId, time, updated, baseRate, feeRate, ...rest } = t;
    // The sign of the quantity decides where this goes. Selling 2 at 50 with a base rate of 1.1 is
    // stored as -2 and gives proceeds of 110 and a cost of 0.
    const value = Math.abs(t.quantity) * t.price * baseRate;
    return {
      ...rest,
      coin: coinRecord(sandbox, coinId),
      baseCoin: baseId && coinRecord(sandbox, baseId),
      feeCoin: feeCoinId && coinRecord(sandbox, feeCoinId),
      exchange: exchangeRecord(sandbox, exchangeId),
      fromExchange: exchangeRecord(sandbox, fromExchangeId),
      dateTransacted: utc(time),
      dateUpdated: utc(updated),
      netCostExchangeCurrency: t.quantity >= 0 ? value : 0,
      netProceedsExchangeCurrency: t.quantity < 0 ? value : 0,
      netFeesExchangeCurrency: t.fee * feeRate,
    };
  };

  api.get(path, (call) => {
    const { id } = ownPortfolio(sandbox, call);
    const query = call.req.query();
    // Also matches transactions that move the coin without being about it, so the history of a
    // coin shows what changed its holdings.
    const touches = (t: Transaction) =>
      t.coinId === query.coinId || moves(t).some(({ coinId }) => coinId === query.coinId);
    const all = db
      .all('transaction', id)
      .filter((t) => !query.coinId || touches(t))
      .sort((a, b) => b.time - a.time);
    const { results, cursor } = page(all, query, 20);
    // Prices are fetched for the rows of this page alone. Coin a against b on exchange x asks for
    // "a-b" and "a-b-x"; a row without a base coin asks for nothing.
    const pairs = results.flatMap(({ coinId, baseId, exchangeId }) =>
      baseId ? [`${coinId}-${baseId}`, ...(exchangeId ? [`${coinId}-${baseId}-${exchangeId}`] : [])] : [],
    );
    return call.json({ results: results.map(record), cursor, ...priceMatrix(sandbox, pairs) });
  });
  api.post(path, async (call) => {
    const { id } = ownPortfolio(sandbox, call);
    const transaction = addTransaction(sandbox, toTransaction(sandbox, id, await fields(call)));
    return call.json({ portfolioTransaction: record(transaction) });
  });
  api.put(`${path}/:transaction`, async (call) => {
    const { id, portfolioId } = ownPart(sandbox, call, 'transaction');
    // Putting the old id last overrides the new one, so the entry is replaced. The fields are read
    // afresh, so whatever the request leaves out falls back to its default instead of keeping its
    // old value.
    const transaction = addTransaction(sandbox, { ...toTransaction(sandbox, portfolioId, await fields(call)), id });
    return call.json({ portfolioTransaction: record(transaction) });
  });
  api.delete(`${path}/:transaction`, (call) => {
    // The id comes from `ownPart`, not straight from the path, so the lookup precedes the
    // deletion.
    db.drop('transaction', ownPart(sandbox, call, 'transaction').id);
    return call.json({});
  });
}

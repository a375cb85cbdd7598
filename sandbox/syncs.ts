/*
 * Connects exchange accounts to portfolios and fills them with invented but repeatable trades. The
 * sync route checks the keys and stores a sync marked RUNNING with a time at which it is ready; it
 * imports nothing itself. The middleware runs `finishSyncs` before portfolio requests are handled,
 * and the first request after that time does the import. Hono runs handlers in the order of
 * registration, so the middleware covers routes registered after it. `exchangeWithKeys` also
 * guards the trading routes.
 */
import { type Fields, fields, flag, found, type Platform, refuse, type Sandbox } from './context.ts';
import { type Exchange, exchanges } from './market/exchanges.ts';
import { utc } from './market/market.ts';
import { hash, textSeed } from './market/noise.ts';
import { duplicate, ownPortfolio } from './portfolios.ts';
import type { Portfolio } from './records.ts';
import { addTransaction, toTransaction } from './transactions.ts';

const day = 86_400_000;

/**
 * The exchange, when it accepts the keys. Three it does not: "wrong" is unknown, "write" may do more than read, "read"
 * may not trade.
 */
export function exchangeWithKeys(id: string, given: Fields, trading = flag(given.enableTrading)): Exchange {
  const exchange = found(
    exchanges.find((one) => one.id === id),
    'Exchange',
  );
  // Goes through the credentials that this exchange asks for; an exchange without such a list
  // cannot be connected. A sub-account may be left out.
  for (const key of exchange.credentials ?? refuse(404, 'Exchange cannot be connected'))
    if (key !== 'SUB_ACCOUNT' && !given[key]) refuse(401, 'Invalid credentials');
  const key = given.API_KEY;
  if (key === 'wrong') refuse(401, 'Invalid credentials');
  if (key === 'write' && !trading) refuse(400, 'API key must be read-only');
  if (key === 'read' && trading) refuse(400, 'API key must have trading enabled');
  return exchange;
}

/** What happened on the exchange account: the same for the same keys, so that a further sync adds nothing twice. */
function history(sandbox: Sandbox, exchange: Exchange, key: string) {
  const { market } = sandbox;
  const seed = textSeed(exchange.id + key);
  // Keeps coins that can be traded on this exchange, so a base coin exists for each pick below.
  // The order and length of this list decide which coins a key yields.
  const coins = [...market.coins.keys()].filter((id) => market.basesOn(exchange.id, id).length > 0).slice(0, 25);
  return Array.from({ length: 8 }, (_, n) => {
    const coinId = coins[Math.floor(hash(seed, n) * coins.length)] as string;
    const baseCoinId = market.basesOn(exchange.id, coinId)[0] as string;
    // Counts back from the market's fixed origin instead of the present, so a later sync gives the
    // same times. The trades lie 2, 9, 16 and so on up to 51 days back, at a drawn time of day.
    const time = Math.floor(market.origin / day - 2 - n * 7) * day + Math.floor(hash(seed, n, 1) * day);
    const price = market.price(coinId, baseCoinId, exchange.id, time);
    // Draws a value of 200 to 2000 dollars and expresses it in the base coin. A draw of 0.5 gives
    // 1100 dollars, or 550 units of a base coin worth 2 dollars; dividing by the trade price then
    // gives the quantity.
    const worth = (200 + 1800 * hash(seed, n, 2)) / market.price(baseCoinId, 'usd');
    // The id depends on exchange, key and position alone, which lets `finishSyncs` recognise a
    // trade it has stored. The shift makes the seed unsigned, so no minus sign gets into the id.
    return {
      id: `${exchange.id}${(seed >>> 0).toString(36)}x${n}`,
      days: 2 + n * 7,
      fields: {
        coinId,
        baseCoinId,
        exchangeId: exchange.id,
        price: String(price),
        quantity: String(Number((worth / price).toPrecision(4))),
        fee: String(Number((worth * 0.001).toPrecision(3))),
        dateTransacted: new Date(time).toISOString(),
        transactionType: 'BUY',
      },
    };
  });
}

/** Ends the imports whose time has come. The app learns of it when it next reads the portfolio. */
function finishSyncs(sandbox: Sandbox, portfolio: Portfolio) {
  const { db, now } = sandbox;
  const due = portfolio.syncs.filter((sync) => sync.status !== 'COMPLETE' && sync.ready <= now());
  if (!due.length) return;
  for (const { exchangeId, options } of due) {
    const exchange = exchanges.find(({ id }) => id === exchangeId) as Exchange;
    // Removal must come before the import, or it would take the new trades away too. It covers
    // whatever in this portfolio names the exchange, including entries made by hand.
    if (options.removeExisting)
      for (const t of db.all('transaction', portfolio.id))
        if (t.exchangeId === exchangeId) db.drop('transaction', t.id);
    for (const { id, days, fields: given } of history(sandbox, exchange, options.key)) {
      // A limit of -1 means no limit, and a missing one reaches nothing. With 30 days, the trades
      // of days 2, 9, 16, 23 and 30 are reachable and those of 37, 44 and 51 are not.
      const reachable = exchange.pastDays === -1 || days <= (exchange.pastDays ?? 0);
      // What came before stays as its owner left it.
      if (db.get('transaction', `${portfolio.id}${id}`)) continue;
      // The fresh id from `toTransaction` is replaced by the repeatable one. The portfolio prefix
      // keeps two portfolios with the same keys apart.
      const stored = { ...toTransaction(sandbox, portfolio.id, given), id: `${portfolio.id}${id}` };
      if (options.past && reachable) addTransaction(sandbox, stored);
      // Without the trades, what they left behind is entered as having come in.
      else if (options.reconcile)
        addTransaction(sandbox, {
          ...stored,
          transactionType: 'TRANSFER',
          originSource: 'EXTERNAL',
          destinationSource: 'EXCHANGE',
          fee: 0,
        });
    }
  }
  const date = utc(now());
  // `due` holds the very objects of this array, so comparing by identity finds them. Completion is
  // written after the import, so a sync that fails midway stays due.
  const syncs = portfolio.syncs.map((one) =>
    due.includes(one) ? { ...one, status: 'COMPLETE', lastSyncDate: date } : one,
  );
  db.put('portfolio', portfolio.profileId, { ...portfolio, syncs });
}

export function syncs(api: Platform, sandbox: Sandbox) {
  const { db, now } = sandbox;

  api.use('/api/v1/portfolios/*', async (call, next) => {
    // Looks at every portfolio of the profile, not just the one in the path, so lists are up to
    // date as well.
    for (const portfolio of db.all('portfolio', call.var.session.profileId)) finishSyncs(sandbox, portfolio);
    await next();
  });
  api.put('/api/v1/portfolios/:id/exchanges/:exchange/sync', async (call) => {
    const portfolio = ownPortfolio(sandbox, call);
    const given = await fields(call);
    const exchange = exchangeWithKeys(call.req.param('exchange'), given);
    // The copy is made before the sync is stored, so it keeps the state from before any removal or
    // import.
    if (flag(given.duplicatePortfolioBeforeSync)) duplicate(sandbox, portfolio);
    const { uid = '' } = given;
    const old = portfolio.syncs.find((one) => one.uid === uid);
    // The same `uid` means the same connection: its last sync date is carried over, and existing
    // transactions are removed on its first sync only.
    const sync = {
      uid,
      exchangeId: exchange.id,
      status: 'RUNNING',
      lastSyncDate: old?.lastSyncDate,
      ready: now() + 3000,
      options: {
        key: given.API_KEY ?? '',
        past: flag(given.importPastTransactions),
        removeExisting: flag(given.removeExistingTransactions) && !old,
        reconcile: flag(given.reconcileBalances),
      },
    };
    const others = portfolio.syncs.filter((one) => one.uid !== uid);
    db.put('portfolio', portfolio.profileId, { ...portfolio, syncs: [...others, sync] });
    return call.json({ success: true });
  });
}

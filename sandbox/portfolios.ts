import type { Context as Call } from 'hono';
import {
  coinRecord,
  type Env,
  exchangeRecord,
  type Fields,
  fields,
  flag,
  found,
  list,
  number,
  type Platform,
  priceMatrix,
  refuse,
  type Sandbox,
} from './context.ts';
import { newId } from './db.ts';
import { utc } from './market/market.ts';
import { moves, positions } from './positions.ts';
import type { Portfolio, Records, Watch } from './records.ts';

const path = '/api/v1/portfolios';

/** The portfolio named in the path, when it belongs to whoever asks. */
export function ownPortfolio({ db }: Sandbox, call: Call<Env>): Portfolio {
  const portfolio = db.get('portfolio', call.req.param('id'));
  return found(portfolio?.profileId === call.var.session.profileId ? portfolio : undefined, 'Portfolio');
}

/** The part of that portfolio which the path names after it. */
export function ownPart<K extends 'alert' | 'transaction' | 'watch'>(
  sandbox: Sandbox,
  call: Call<Env>,
  kind: K,
): Records[K] {
  const { id } = ownPortfolio(sandbox, call);
  const part = sandbox.db.get(kind, call.req.param(kind));
  return found(part?.portfolioId === id ? part : undefined, kind);
}

export function makePortfolio({ db, now, market }: Sandbox, profileId: string, given: Partial<Portfolio>): Portfolio {
  if (given.fiatId && !market.coins.get(given.fiatId)?.fiat) refuse(400, 'No such currency');
  const others = db.all('portfolio', profileId);
  return db.put('portfolio', profileId, {
    id: newId(),
    profileId,
    name: 'New portfolio',
    order: Math.max(-1, ...others.map(({ order }) => order)) + 1,
    dateCreated: utc(now()),
    fiatId: 'usd',
    baseIds: ['btc'],
    settings: { colorArray: [], hideSmallBalances: false, hideZeroBalances: false, sort: 'NAME:CUSTOM_SORT' },
    syncs: [],
    ...given,
  });
}

/** Follows a coin, a pair, or a pair of one exchange; doing so twice changes nothing. */
export function watch({ db }: Sandbox, portfolioId: string, wanted: Pick<Watch, 'coinId'> & Partial<Watch>): Watch {
  const watches = db.all('watch', portfolioId);
  const same = watches.find(
    (one) =>
      one.coinId === wanted.coinId &&
      one.baseId === wanted.baseId &&
      (!wanted.baseId || one.exchangeId === wanted.exchangeId),
  );
  const order = Math.max(-1, ...watches.map((one) => one.order)) + 1;
  return same ?? db.put('watch', portfolioId, { id: newId(), portfolioId, order, ...wanted });
}

function watchList(sandbox: Sandbox, portfolio: Portfolio) {
  const { db } = sandbox;
  const held = positions(db.all('transaction', portfolio.id));
  const pairs = new Set([`${portfolio.fiatId}-usd`, ...portfolio.baseIds.map((id) => `${id}-usd`)]);
  const coinWatches = db
    .all('watch', portfolio.id)
    .sort((a, b) => a.order - b.order)
    .map((one) => {
      const position = held.get(one.coinId);
      const base = one.baseId ?? one.preferredBaseId ?? portfolio.fiatId;
      pairs.add(`${one.coinId}-${base}`);
      if (one.exchangeId) pairs.add(`${one.coinId}-${base}-${one.exchangeId}`);
      for (const { coinId } of position?.profitsAndLosses ?? []) pairs.add(`${one.coinId}-${coinId}`);
      return {
        id: one.id,
        order: one.order,
        customSymbol: one.customSymbol,
        coin: coinRecord(sandbox, one.coinId),
        base: one.baseId && coinRecord(sandbox, one.baseId),
        preferredBase: one.preferredBaseId && coinRecord(sandbox, one.preferredBaseId),
        exchange: exchangeRecord(sandbox, one.exchangeId),
        position: position && {
          ...position,
          profitsAndLosses: position.profitsAndLosses.map(({ coinId, ...sums }) => ({
            coin: coinRecord(sandbox, coinId),
            ...sums,
          })),
        },
      };
    });
  return { coinWatches, ...priceMatrix(sandbox, pairs) };
}

export function portfolios(api: Platform, sandbox: Sandbox) {
  const { db, market, now } = sandbox;
  const own = (call: Call<Env>) => ownPortfolio(sandbox, call);
  const save = (portfolio: Portfolio) => db.put('portfolio', portfolio.profileId, portfolio);

  const record = (portfolio: Portfolio) => {
    const { fiatId, baseIds, settings, syncs, ...rest } = portfolio;
    return {
      ...rest,
      defaultFiatCoin: coinRecord(sandbox, fiatId),
      defaultBaseCoins: baseIds.map((id) => coinRecord(sandbox, id)),
      portfolioSettings: settings,
      portfolioSyncs: syncs.map(({ uid, exchangeId, status, lastSyncDate }) => ({
        uid,
        exchangeId,
        status,
        lastSyncDate,
      })),
    };
  };
  const all = (call: Call<Env>) => db.all('portfolio', call.var.session.profileId).sort((a, b) => a.order - b.order);

  api.get(path, (call) => call.json({ results: all(call).map(record) }));
  api.put(path, (call) => {
    const ids = list(call, 'ids');
    for (const portfolio of all(call)) {
      const order = ids.indexOf(portfolio.id);
      if (order >= 0) save({ ...portfolio, order });
    }
    return call.json({ results: all(call).map(record) });
  });
  api.post(path, async (call) => {
    const { name, defaultFiatCoinId } = await fields(call);
    const portfolio = makePortfolio(sandbox, call.var.session.profileId, {
      ...(name && { name }),
      ...(defaultFiatCoinId && { fiatId: defaultFiatCoinId }),
    });
    portfolio.settings.colorArray = call.req.queries('colorArray') ?? [];
    return call.json({ portfolio: record(save(portfolio)) });
  });
  api.get(`${path}/:id`, (call) => call.json({ portfolio: record(own(call)) }));
  api.patch(`${path}/:id`, async (call) => {
    const portfolio = own(call);
    const given = await fields(call);
    const { settings } = portfolio;
    if (given.name !== undefined) portfolio.name = given.name;
    if (given.defaultFiatCoinId) {
      if (!market.coins.get(given.defaultFiatCoinId)?.fiat) refuse(400, 'No such currency');
      portfolio.fiatId = given.defaultFiatCoinId;
    }
    if (given.defaultBaseCoinIds !== undefined)
      portfolio.baseIds = list(call, 'defaultBaseCoinIds').filter((id) => market.coins.has(id));
    if (given.colorArray !== undefined) settings.colorArray = call.req.queries('colorArray') ?? [];
    if (given.hideSmallBalances !== undefined) settings.hideSmallBalances = flag(given.hideSmallBalances);
    if (given.hideZeroBalances !== undefined) settings.hideZeroBalances = flag(given.hideZeroBalances);
    if (given.sort) settings.sort = given.sort;
    return call.json({ portfolio: record(save(portfolio)) });
  });
  api.delete(`${path}/:id`, (call) => {
    const { id } = own(call);
    for (const kind of ['watch', 'transaction', 'alert'] as const)
      for (const one of db.all(kind, id)) db.drop(kind, one.id);
    db.drop('portfolio', id);
    return call.json({});
  });
  api.post(`${path}/:id/duplicate`, (call) => call.json({ portfolio: record(duplicate(sandbox, own(call))) }));

  api.get(`${path}/:id/watches`, (call) => call.json(watchList(sandbox, own(call))));
  api.put(`${path}/:id/watches`, async (call) => {
    const portfolio = own(call);
    const given = await fields(call);
    const ids = list(call, 'ids');
    if (ids.length) {
      for (const one of db.all('watch', portfolio.id)) {
        const order = ids.indexOf(one.id);
        if (order >= 0) db.put('watch', portfolio.id, { ...one, order });
      }
    } else {
      if (!market.coins.has(given.coinId ?? '')) refuse(400, 'No such coin');
      watch(sandbox, portfolio.id, { coinId: given.coinId as string, ...bases(given) });
    }
    return call.json(watchList(sandbox, portfolio));
  });
  api.put(`${path}/:id/watches/:watch`, async (call) => {
    const portfolio = own(call);
    const one = ownPart(sandbox, call, 'watch');
    db.put('watch', portfolio.id, { ...one, ...bases(await fields(call)) });
    return call.json(watchList(sandbox, portfolio));
  });
  api.delete(`${path}/:id/watches/:watch`, (call) => {
    const portfolio = own(call);
    const one = ownPart(sandbox, call, 'watch');
    db.drop('watch', one.id);
    for (const alert of db.all('alert', portfolio.id))
      if (alert.coinId === one.coinId && (!one.baseId || alert.baseId === one.baseId)) db.drop('alert', alert.id);
    // What is held of a coin goes with it; a pair only followed its price.
    if (!one.baseId)
      for (const t of db.all('transaction', portfolio.id)) if (t.coinId === one.coinId) db.drop('transaction', t.id);
    return call.json(watchList(sandbox, portfolio));
  });

  api.get(`${path}/:id/value`, async (call) => {
    const portfolio = own(call);
    const given = await fields(call);
    const transactions = db.all('transaction', portfolio.id).sort((a, b) => a.time - b.time);
    const start = transactions[0]?.time;
    if (start === undefined) return call.json({ positions: {}, prices: {} });
    const count = number(given.limit, 100);
    const step = flag(given.allTime)
      ? Math.max(60_000, (now() - start) / count)
      : number(given.resolutionSeconds, 900) * 1000;
    const shown: Record<string, { coinId: string; quantity: number }[]> = {};
    const prices: Record<string, { prices: Record<string, number> }> = {};
    const held = new Map<string, number>();
    let next = 0;
    for (let i = count - 1; i >= 0; i--) {
      const time = now() - i * step;
      for (let t = transactions[next]; t && t.time <= time; t = transactions[++next])
        for (const { coinId, quantity } of moves(t)) held.set(coinId, (held.get(coinId) ?? 0) + quantity);
      const date = utc(time);
      shown[date] = [...held].map(([coinId, quantity]) => ({ coinId, quantity }));
      prices[date] = { prices: {} };
      for (const coinId of held.keys())
        for (const base of [portfolio.fiatId, ...portfolio.baseIds])
          prices[date].prices[`${coinId}-${base}`] = market.price(coinId, base, undefined, time);
    }
    return call.json({ positions: shown, prices });
  });
}

/** A field that was not sent stays as it is, an empty one is cleared. */
const bases = (given: Fields): Partial<Watch> => ({
  ...(given.baseCoinId !== undefined && { baseId: given.baseCoinId || undefined }),
  ...(given.preferredBaseCoinId !== undefined && { preferredBaseId: given.preferredBaseCoinId || undefined }),
  ...(given.exchangeId !== undefined && { exchangeId: given.exchangeId || undefined }),
  ...(given.customSymbol !== undefined && { customSymbol: given.customSymbol || undefined }),
});

export function duplicate(sandbox: Sandbox, original: Portfolio): Portfolio {
  const { db } = sandbox;
  const { id, order, dateCreated, syncs, ...rest } = original;
  const copy = makePortfolio(sandbox, original.profileId, { ...rest, name: `${original.name} copy` });
  db.together(() => {
    for (const one of db.all('watch', id)) db.put('watch', copy.id, { ...one, id: newId(), portfolioId: copy.id });
    for (const one of db.all('transaction', id))
      db.put('transaction', copy.id, { ...one, id: newId(), portfolioId: copy.id });
  });
  return copy;
}

/*
 * Answers the tracker's read-only questions about coins, prices, candles, exchanges and order
 * books. Handlers pick ids from the sandbox's market, turn them into records, cut lists to a page
 * and, for coins, add a price matrix. Nothing is stored here; the clock and the market behind
 * `sandbox` are the shared state. Routes match in the order they are registered, so fixed paths
 * such as `/coins/price` have to stand before `/coins/:id`.
 */
import {
  coinRecord,
  exchangeRecord,
  type Fields,
  found,
  list,
  number,
  type Platform,
  page,
  priceMatrix,
  type Sandbox,
} from './context.ts';
import { exchanges } from './market/exchanges.ts';
import { parseUtc, utc } from './market/market.ts';

/**
 * The index by any string lets `sortBy` read a field whose name is known only from the query.
 */
type Coin = NonNullable<ReturnType<typeof coinRecord>> & Partial<Record<string, unknown>>;

/**
 * From the names used in a query to the fields of a coin record. An unlisted name finds no field,
 * so all coins tie on it and the next term decides.
 */
const sortKeys: Record<string, string> = {
  MARKET_CAP: 'marketCapExc',
  NAME: 'name',
  PERCENT_CHANGE_24H: 'percentChange24hr',
  RANK: 'rank',
  VOLUME_24H: 'volume24hr',
};

/** "PERCENT_CHANGE_24H:DESC,NAME:ASC". What has no value comes last either way. */
const sortBy = (coins: Coin[], sort: string) => {
  const terms = sort.split(',').map((term) => term.split(':'));
  // Sorts the given array in place. The first term on which two coins differ decides, and later
  // terms only break ties.
  coins.sort((a, b) => {
    for (const [type = '', direction] of terms) {
      const [x, y] = [a[sortKeys[type] ?? ''], b[sortKeys[type] ?? '']];
      if (x === y) continue;
      // Returned before the direction is looked at; passing through the DESC flip below would move
      // coins without a value to the front.
      if (x === undefined || y === undefined) return x === undefined ? 1 : -1;
      // Text is compared by locale, anything else as numbers. A difference of 0 or NaN falls
      // through to the next term.
      const order = typeof x === 'string' ? x.localeCompare(y as string) : Number(x) - Number(y);
      if (order) return direction === 'DESC' ? -order : order;
    }
    // A full tie keeps the order in which the coins came, as the sort is stable.
    return 0;
  });
};

/** The pairs that an exchange trades; of all exchanges when none is named. */
export function pairPage(sandbox: Sandbox, exchangeId: string | undefined, query: Fields) {
  const { market } = sandbox;
  const term = (query.searchTerm ?? '').toLowerCase();
  // An empty term is contained in any text, so without a search each known coin matches. An id the
  // market does not know never does.
  const matches = (id: string) =>
    [market.coins.get(id)?.symbol, market.coins.get(id)?.name].some((text) => text?.toLowerCase().includes(term));
  const coinIds = query.coinId ? [query.coinId] : [...market.coins.keys()];
  // The term may fit either side of a pair: "btc" finds both eth-btc and btc-usd where they are
  // traded. Once `coinId` is given, only the base is searched, because a term fitting the coin
  // would let all its pairs through.
  const all = exchanges
    .filter(({ id }) => !exchangeId || id === exchangeId)
    .flatMap((exchange) =>
      coinIds.flatMap((coinId) =>
        market
          .basesOn(exchange.id, coinId)
          .filter(
            (id) =>
              (!query.baseCoinId || id === query.baseCoinId) && (matches(id) || (!query.coinId && matches(coinId))),
          )
          .map((baseId) => ({ coinId, baseId, exchange })),
      ),
    );
  // Cut to a page first, so records are built only for the pairs that are sent.
  const { results, cursor } = page(all, query);
  return {
    results: results.map(({ coinId, baseId, exchange }) => ({
      id: `${coinId}-${baseId}-${exchange.id}`,
      coin: coinRecord(sandbox, coinId),
      baseCoin: coinRecord(sandbox, baseId),
      exchange: exchangeRecord(sandbox, exchange.id),
      supportedOrderTypes: exchange.orderTypes ?? [],
    })),
    cursor,
  };
}

export function coins(api: Platform, sandbox: Sandbox) {
  const { market, now } = sandbox;
  // The cast hides that an unknown id may give no record. Callers must drop such gaps, with
  // `filter(Boolean)`, or go through `found`.
  const coin = (id: string) => coinRecord(sandbox, id) as Coin;

  api.get('/api/v1/coins/price', (call) => {
    const { date, portfolioId } = call.req.query();
    const pairs = list(call, 'pairIds');
    // Watches are added only for a portfolio of the caller's own profile. A foreign or missing one
    // is not refused; its watches are just left out.
    const isOwn = sandbox.db.get('portfolio', portfolioId)?.profileId === call.var.session.profileId;
    const watched = isOwn ? sandbox.db.all('watch', portfolioId).map((one) => `${one.coinId}-usd`) : [];
    const time = (date && parseUtc(date)) || now();
    // Keeps the two coins of a pair and drops an exchange in third place. "eth-btc" and "btc-usd"
    // together give eth, btc and usd, each once.
    const ids = new Set([...pairs, ...watched].flatMap((id) => id.split('-').slice(0, 2)));
    return call.json({
      coins: [...ids].map(coin).filter(Boolean),
      ...priceMatrix(sandbox, [...pairs, ...watched], time),
    });
  });
  api.get('/api/v1/coins/price_offset', (call) => {
    const { date, offset = 'P1D' } = call.req.query();
    const pairs = list(call, 'pairIds');
    const time = (date && parseUtc(date)) || now();
    // Reads days and hours of an ISO 8601 duration: "P1DT12H" gives 1 and 12, so the second matrix
    // lies 36 hours, or 129,600,000 ms, before `time`.
    const [, days, hours] = /^P(?:(\d+)D)?(?:T(\d+)H)?$/.exec(offset) ?? [];
    const ids = new Set(pairs.flatMap((id) => id.split('-').slice(0, 2)));
    return call.json({
      coins: [...ids].map(coin).filter(Boolean),
      coinPriceMatrixNow: priceMatrix(sandbox, pairs, time).coinPriceMatrix,
      coinPriceMatrixThen: priceMatrix(sandbox, pairs, time - (number(days) * 24 + number(hours)) * 3_600_000)
        .coinPriceMatrix,
    });
  });
  api.get('/api/v1/coins/market', (call) => {
    const symbol = call.req.query('fiat') ?? 'USD';
    // Only a fiat currency may match the symbol. If none does, the figures stay in dollars.
    const fiat = [...market.coins.values()].find((one) => one.symbol === symbol && one.fiat);
    // The whole market is worked out from Bitcoin's share: a Bitcoin worth 1.3 trillion at a
    // dominance of 50 would make 2.6 trillion, then converted by `rate`. Volume and dominance are
    // fixed inputs, so only prices make the result move.
    const figures = (time: number, volume: number, btcDominance: number) => {
      const rate = market.price('usd', fiat?.id ?? 'usd', undefined, time);
      const btc = market.price('btc', 'usd', undefined, time) * (market.coins.get('btc')?.supply ?? 0);
      return { totalMarketCap: (btc / (btcDominance / 100)) * rate, totalVolume24h: volume * rate, btcDominance };
    };
    return call.json({
      current: figures(now(), 112.64e9, 54.18),
      twentyFourHour: figures(now() - 86_400_000, 118.92e9, 54.06),
    });
  });

  api.get('/api/v1/coins', (call) => {
    const query = call.req.query();
    const symbols = call.req.queries('symbols');
    const term = (query.searchTerm ?? '').trim().toLowerCase();
    const least = number(query.minVolume24h);
    // A condition whose parameter is absent lets everything pass. `isFiat` is compared as text,
    // since a query holds "true" or "false", and fiat currencies are exempt from the minimum
    // volume.
    const matching = [...market.coins.values()].filter(
      (one) =>
        (!symbols || symbols.includes(one.symbol)) &&
        (!query.isFiat || String(!!one.fiat) === query.isFiat) &&
        (one.fiat || one.volume >= least) &&
        (!query.exchangeId || market.basesOn(query.exchangeId, one.id).length > 0) &&
        (!term || one.symbol.toLowerCase().includes(term) || one.name.toLowerCase().includes(term)),
    );
    // A symbol typed in full comes first, as does what begins with the term.
    const closeness = ({ symbol, name }: { symbol: string; name: string }) =>
      [
        symbol.toLowerCase() === term,
        symbol.toLowerCase().startsWith(term),
        name.toLowerCase().startsWith(term),
        true,
      ].indexOf(true);
    // Made into records before sorting, because the sort keys are names of record fields.
    const ordered = matching.map(({ id }) => coin(id));
    if (query.sort) sortBy(ordered, query.sort);
    // For "btc", the symbol BTC gets 0, a symbol beginning with it 1, a name beginning with it 2
    // and the rest 3. The sort is stable, so an earlier order by rank survives within each group.
    // Any other requested sort is left alone.
    if (term && (!query.sort || query.sort.startsWith('RANK:ASC'))) ordered.sort((a, b) => closeness(a) - closeness(b));
    const { results, cursor, totalCount } = page(ordered, query);
    return call.json({
      results,
      cursor,
      totalCount,
      ...priceMatrix(
        sandbox,
        results.map(({ id }) => `${id}-usd`),
      ),
    });
  });
  api.get('/api/v1/coins/:id', (call) => call.json({ coin: found(coin(call.req.param('id')), 'Coin') }));
  api.get('/api/v1/coins/:id/exchanges', (call) => {
    const all = market.exchangesOf(call.req.param('id')).map(({ id }) => exchangeRecord(sandbox, id));
    return call.json(page(all, call.req.query()));
  });

  api.get('/api/v1/candles/:pair', (call) => {
    const query = call.req.query();
    // "btc-usd-kraken" names an exchange; "btc-usd" leaves it undefined, and the candles are then
    // labelled "global".
    const [coinId = '', baseId = '', exchangeId] = call.req.param('pair').split('-');
    // Never below one minute, so a size of zero or less cannot yield candles without a length.
    const minutes = Math.max(1, number(query.candleSizeMinutes, 30));
    const before = query.cursor ? number(query.cursor) : undefined;
    const { list: candles, more } = market.candles(
      coinId,
      baseId,
      exchangeId,
      minutes,
      number(query.limit, 100),
      before,
    );
    // `opened` is in milliseconds, so a 30-minute candle closes 1,800,000 later. Candles run from
    // newest to oldest; the last one's opening time becomes the cursor, and the next call passes
    // it as `before` to continue further back.
    return call.json({
      results: candles.map(({ opened, volume, trades, ...prices }) => ({
        dateOpened: utc(opened),
        dateClosed: utc(opened + minutes * 60_000),
        ...prices,
        coinVolume: volume,
        tradeCount: trades,
        exchangeSlug: exchangeId ?? 'global',
        coinSymbol: market.coins.get(coinId)?.symbol,
        baseCoinSymbol: market.coins.get(baseId)?.symbol,
      })),
      cursor: { next: more ? String(candles.at(-1)?.opened) : null, hasMore: more },
    });
  });

  api.get('/api/v1/exchanges', (call) => {
    const query = call.req.query();
    const term = (query.searchTerm ?? '').toLowerCase();
    const symbols = call.req.queries('coinSymbols') ?? [];
    // Coins can be named by id or by symbol, and both lists add up. An exchange must trade all of
    // them to stay.
    const wanted = [
      ...list(call, 'coinIds'),
      ...[...market.coins.values()].filter(({ symbol }) => symbols.includes(symbol)).map(({ id }) => id),
    ];
    const base = list(call, 'baseCoinIds')[0];
    // With coins named, `exchangesOf` already takes the base into account; the exchange's own list
    // of bases is asked only when there are none. `includes` compares objects by identity, so the
    // market has to return the very entries of `exchanges`.
    const all = exchanges.filter(
      (one) =>
        one.name.toLowerCase().includes(term) &&
        wanted.every((id) => market.exchangesOf(id, base).includes(one)) &&
        (!base || wanted.length > 0 || one.bases.includes(base)),
    );
    return call.json(
      page(
        all.map(({ id }) => exchangeRecord(sandbox, id)),
        query,
      ),
    );
  });
  // Builds the label from the key: "API_KEY" becomes "api key" and then "API Key", as "api" is
  // raised whole and other words by their first letter.
  const parameter = (key: string, qr: boolean | undefined) => ({
    key,
    name: key
      .toLowerCase()
      .replace('_', ' ')
      .replace(/\b(api|\w)/g, (word) => word.toUpperCase()),
    description: key === 'SUB_ACCOUNT' ? 'Only when the keys belong to a subaccount.' : '',
    required: key !== 'SUB_ACCOUNT',
    qrEnabled: !!qr,
    qrCodeKey: key === 'API_KEY' ? 'key' : 'secret',
  });
  api.get('/api/v1/exchanges/integration', (call) => {
    // `coinId` is taken out for filtering, and the rest of the query goes to `page`. Exchanges
    // without credentials are not offered, as there would be nothing to fill in.
    const { coinId, ...query } = call.req.query();
    const all = exchanges
      .filter((one) => one.credentials && (!coinId || market.basesOn(one.id, coinId).length > 0))
      .map((one) => ({
        exchange: exchangeRecord(sandbox, one.id),
        exchangeIntegration: {
          credentialParameters: one.credentials?.map((key) => parameter(key, one.qr)),
          transactionPastDaysMax: one.pastDays ?? -1,
          allowsTransferRetrievals: !!one.transfers,
          howToURL: `${sandbox.url}/www/how-to/${one.id}`,
          orderTypes: one.orderTypes ?? [],
        },
      }));
    return call.json(page(all, query));
  });
  // No exchange is named, so the pairs of all of them are listed.
  api.get('/api/v1/exchanges/coins', (call) => call.json(pairPage(sandbox, undefined, call.req.query())));
  api.get('/api/v1/exchanges/:id/coins', (call) =>
    call.json(pairPage(sandbox, call.req.param('id'), call.req.query())),
  );
  api.get('/api/v1/exchanges/:id/orderbook/:coin/:base', (call) => {
    // Renamed because `coin` is already the helper that builds records.
    const { id, coin: coinId, base } = call.req.param();
    return call.json({ book: market.book(coinId, base, id) });
  });
}

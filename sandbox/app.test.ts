// @vitest-environment node
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { WebSocket } from 'ws';
import { type Running, start } from './app.ts';
import { depositAddress } from './exchange/coins.ts';

// biome-ignore lint/suspicious/noExplicitAny: an answer is read as the app reads it, field by field.
type Answer = Record<string, any>;

/**
 * One server and its in-memory database serve the tests of this file in turn, so portfolios, mails
 * and set prices outlive the test that made them. Assertions therefore look for their own names,
 * ids or subjects instead of expecting an empty store.
 */
let sandbox: Running;
/**
 * Both tokens are read by `ask` at the moment of each call, so assigning one switches who is
 * calling from then on. An empty string sends no header at all.
 */
let token = '';
let exchangeToken = '';

// Started without options, the server takes a free port, stores nothing on disk and leaves `live`
// off. No timer moves prices, which is why exact figures such as 67412.38 can be asserted.
beforeAll(async () => {
  sandbox = await start();
});
afterAll(() => sandbox.close());

/**
 * Takes "METHOD /path" and sends the fields the way each side expects them: in the query string
 * for the tracker, as a JSON body for paths under /com and /us. Fields given to a GET on the
 * exchange are dropped. A call whose connection breaks rejects instead of returning a status.
 */
async function ask(line: string, given: Answer = {}): Promise<Answer & { status: number }> {
  const [method = 'GET', path = ''] = line.split(' ');
  const onExchange = /^\/(com|us)/.test(path);
  const inBody = onExchange ? JSON.stringify(given) : undefined;
  const answer = await fetch(`${sandbox.url}${path}${onExchange ? '' : `?${new URLSearchParams(given)}`}`, {
    method,
    headers: {
      ...(token && { 'X-Vellarin-AccessToken': token }),
      ...(exchangeToken && { authorization: `Bearer ${exchangeToken}` }),
      ...(onExchange && { 'content-type': 'application/json', 'x-device-id': 'phone' }),
    },
    body: method === 'GET' ? undefined : inBody,
  });
  const body = await answer.json();
  // A bare array is wrapped as `body`, since spreading it would scatter its items under number
  // keys. The HTTP status is written last and so replaces any field of the answer that is also
  // called `status`.
  return { ...(typeof body === 'object' && !Array.isArray(body) ? body : { body }), status: answer.status };
}

const api = '/platform/api/v1';
/**
 * Decodes the middle part of the token, its payload, and does not check the signature.
 */
const claims = (jwt: string) => JSON.parse(Buffer.from(jwt.split('.')[1] as string, 'base64url').toString());

beforeEach(async () => {
  // Cleared before the device registers, because `ask` would otherwise send the previous test's
  // tokens along and the call would not come from a newcomer.
  token = exchangeToken = '';
  token = (await ask(`PUT ${api}/device`, { token: 'phone', platform: 'IOS' })).accessToken;
});

test('a portfolio, a coin, a buy, and what it is worth', async () => {
  const { portfolio } = await ask(`POST ${api}/portfolios`, { name: 'Savings', defaultFiatCoinId: 'usd' });
  const found = await ask(`GET ${api}/coins`, { searchTerm: 'btc', isFiat: 'false' });
  expect(found.results[0]).toMatchObject({ id: 'btc', name: 'Bitcoin', rank: 1 });
  const buy = { coinId: 'btc', baseCoinId: 'usd', quantity: '0.5', price: '60000', fee: '12', transactionType: 'BUY' };
  await ask(`POST ${api}/portfolios/${portfolio.id}/transactions`, buy);

  const { coinWatches, coinPriceMatrix } = await ask(`GET ${api}/portfolios/${portfolio.id}/watches`);
  // The fee belongs to the cost: 0.5 × 60000 + 12 = 30012.
  expect(coinWatches[0].position).toMatchObject({ quantity: 0.5, netCostExchangeCurrency: 30012 });
  expect(coinPriceMatrix.prices['btc-usd']).toBe(67412.38);

  const { positions, prices } = await ask(`GET ${api}/portfolios/${portfolio.id}/value`, {
    resolutionSeconds: '900',
    limit: '2',
  });
  // Positions are keyed by time, so the last key in text order is taken as the newest, and the
  // price at that moment must equal the current one.
  const newest = Object.keys(positions).sort().at(-1) as string;
  expect(prices[newest].prices['btc-usd']).toBe(67412.38);

  // From here another device calls. It gets 404 for the first device's portfolio, and also when it
  // names the first device's watch under a portfolio of its own: owning the portfolio in the path
  // is not enough to reach a foreign watch.
  token = (await ask(`PUT ${api}/device`, { token: 'another phone' })).accessToken;
  expect((await ask(`GET ${api}/portfolios/${portfolio.id}/watches`)).status).toBe(404);
  const { portfolio: other } = await ask(`POST ${api}/portfolios`);
  expect((await ask(`DELETE ${api}/portfolios/${other.id}/watches/${coinWatches[0].id}`)).status).toBe(404);
});

test('the market agrees with itself in every view', async () => {
  const now = 67412.38;
  const { results } = await ask(`GET ${api}/candles/btc-usd`, { candleSizeMinutes: '30', limit: '49' });
  expect(results[0].close).toBe(now);
  // Candles come newest first. As `slice(1)` shifts the index by one, `results[i]` is the candle
  // just after `candle` in time, and it must open at the price where `candle` closed.
  for (const [i, candle] of results.slice(1).entries()) expect(candle.close).toBe(results[i].open);
  for (const { open, close, high, low } of results)
    expect(high >= Math.max(open, close) && low <= Math.min(open, close)).toBe(true);
  const { coinPriceMatrix, coinPriceMatrix24h } = await ask(`GET ${api}/coins/price`, { pairIds: 'eth-btc' });
  // One pair brings three prices, the pair itself and each of its coins in dollars, and they must
  // fit together: 3482.16 / 67412.38 = 0.051654607.
  expect(coinPriceMatrix.prices).toEqual({ 'eth-btc': 0.051654607, 'eth-usd': 3482.16, 'btc-usd': now });
  // Yesterday's price moves on with the clock, however long the tests before took.
  expect(now / coinPriceMatrix24h.prices['btc-usd'] - 1).toBeCloseTo(0.0184, 3);
  // No limit is sent, so the default of 100 applies. Fewer than six daily candles with nothing
  // more to fetch shows that history ends where the coin began.
  const young = await ask(`GET ${api}/candles/young-usd`, { candleSizeMinutes: '1440' });
  expect(young.results.length).toBeLessThan(6);
  expect(young.cursor.hasMore).toBe(false);
});

test('a price that is set reaches listeners and sets off an alert, once', async () => {
  const { portfolio } = await ask(`POST ${api}/portfolios`, { name: 'Alerts' });
  const wanted = {
    coinId: 'ada',
    baseCoinId: 'usd',
    type: 'GREATER_THAN_THRESHOLD',
    target: '0.5',
    frequency: 'ONE_TIME',
  };
  const { alert } = await ask(`POST ${api}/portfolios/${portfolio.id}/alerts`, wanted);
  expect(alert).toMatchObject({ triggered: false, persistent: false, triggerCondition: { thresholdPrice: 0.5 } });

  const socket = new WebSocket(`${sandbox.url.replace('http', 'ws')}/platform/socket/burps?accessToken=${token}`);
  await new Promise((open) => socket.once('open', open));
  // Messages on one socket arrive in order, so an answer after the ping means the subscription
  // sent before it has been received. Without this wait the price could be set before anybody
  // listens.
  socket.send(JSON.stringify({ type: 'subscribe', coinPairs: ['ada-usd'] }));
  socket.send(JSON.stringify({ type: 'ping' }));
  await new Promise((answer) => socket.once('message', answer));
  // Attached before the price moves, and for one message only, so it catches 0.6 and ignores the
  // 0.61 that follows.
  const heard = new Promise((message) => socket.once('message', (data) => message(JSON.parse(String(data)))));
  sandbox.setPrice('ada', 0.6);
  // Both prices lie above the target of 0.5, and `setPrice` checks the alerts each time. A
  // ONE_TIME alert must still send a single mail.
  sandbox.setPrice('ada', 0.61);
  expect(await heard).toMatchObject({ type: 'burp', coinPairId: 'ada-usd', price: 0.6 });
  socket.close();

  const { results } = await ask(`GET ${api}/portfolios/${portfolio.id}/alerts`);
  expect(results[0].triggered).toBe(true);
  expect(sandbox.db.all('mail').filter(({ subject }) => subject === 'Price alert: ADA')).toHaveLength(1);
});

test('signing in: on the tracker, on the exchange, with a second factor', async () => {
  const credentials = { username: 'otto@example.com', password: 'Sandbox-1' };
  expect((await ask('POST /platform/api/v2/authenticate', { ...credentials, password: 'no' })).status).toBe(401);
  const otto = await ask('POST /platform/api/v2/authenticate', credentials);
  expect(otto).toMatchObject({ twoFactorRequired: false, user: { id: 'otto', emailConfirmed: true } });
  expect(claims(otto.accessToken).roles).toEqual(['USER']);

  // The tracker sends on whoever lives on the exchange.
  expect(await ask('POST /platform/api/v2/authenticate', { username: 'juno', password: 'x' })).toMatchObject({
    status: 403,
    message: 'TOVRA_US',
  });
  const { result } = await ask('POST /us/api/users/login', { email: 'juno@example.com', password: 'Sandbox-1' });
  expect(result).toMatchObject({ mfaRequired: true, mfaMethod: 'email' });
  // The password alone yields a token without the `mfa` claim. It is good for asking for a code
  // and handing it in, while the wallet still answers 401.
  exchangeToken = result.token;
  expect(claims(exchangeToken).mfa).toBeUndefined();
  expect(await ask('GET /us/api/wallet/balances')).toMatchObject({ status: 401, error: 'Not logged in' });
  expect(await ask('POST /us/api/login_with_mfa', { code: '000000' })).toMatchObject({
    status: 400,
    error: 'Invalid code',
  });
  await ask('POST /us/api/mfa/email/request');
  const older = await sandbox.codeFor('juno@example.com');
  // Asking again replaces the code: the older one must be refused although nobody has used it.
  await ask('POST /us/api/mfa/email/request');
  const code = await sandbox.codeFor('juno@example.com');
  expect((await ask('POST /us/api/login_with_mfa', { code: older })).status).toBe(400);
  const done = await ask('POST /us/api/login_with_mfa', { code });
  exchangeToken = done.result.token;
  // Finishing on the exchange signs in on the tracker as well, so both tokens come out of the same
  // answer.
  token = done.result.vlToken.accessToken;
  expect((await ask('GET /us/api/wallet/balances')).result[0]).toMatchObject({ coin: 'USD', total: 2500 });
  expect((await ask(`GET ${api}/users/self`)).user).toMatchObject({ id: 'juno', tovraRegion: 'TOVRA_US' });

  const withdrawal = { coin: 'BTC', size: 0.02, address: depositAddress('shop', 'BTC', 'btc') };
  // `size` stands after the spread and overrides the one in `withdrawal`. Only the status is
  // returned, which is all the checks below compare.
  const withdraw = async (code: string, size = 0.02) =>
    (await ask('POST /us/api/wallet/withdrawals', { ...withdrawal, code, size })).status;
  // This code was spent on signing in, so it cannot approve a withdrawal too.
  expect(await withdraw(code)).toBe(400);
  await ask('POST /us/api/mfa/email/request');
  const fresh = await sandbox.codeFor('juno@example.com');
  // A refusal leaves the code as it was; what was carried out has used it up, even if nobody heard of it.
  expect(await withdraw(fresh, 1)).toBe(400);
  // The withdrawal is carried out but its answer never arrives, so `fetch` rejects. With `times:
  // 1` the next attempt reaches the server undisturbed and fails only because the code is used up.
  sandbox.faults.push({ match: 'POST /us/api/wallet/withdrawals', kind: 'lose', times: 1 });
  await expect(withdraw(fresh)).rejects.toThrow();
  expect(await withdraw(fresh)).toBe(400);
  // Matching against an array also fixes its length: the two refused attempts are missing from the
  // list, and the lost one is in it.
  expect(sandbox.carriedOut('/wallet/withdrawals')).toMatchObject([
    { who: 'juno@example.com', fields: { ...withdrawal, code: fresh } },
  ]);
  // A single 0.02 has left the account. Had the repeated call gone through as well, 0.01 would
  // remain.
  expect((await ask('GET /us/api/wallet/balances')).result[1].total).toBe(0.03);
});

test('a new account keeps what the device had, and its address is confirmed by the link in the e-mail', async () => {
  const { portfolio } = await ask(`POST ${api}/portfolios`, { name: 'From before' });
  const deeplink = `${sandbox.url}/www/user/confirm-email?token=@code@&remove=NewEmailStack`;
  // Sent with the device's own token, which is how the new account can take over the portfolio
  // made a moment ago.
  await ask(`POST ${api}/users`, { email: 'new@example.com', password: 'Letters123', deeplink });
  const { accessToken } = await ask(`POST ${api}/authenticate`, {
    username: 'new@example.com',
    password: 'Letters123',
  });
  token = accessToken;
  expect((await ask(`GET ${api}/portfolios`)).results.map(({ id }: Answer) => id)).toContain(portfolio.id);
  // Reads the token out of the mailed link, as the app does when the link opens it, and confirms
  // the address with that.
  const link = new URL(sandbox.db.all('mail', 'new@example.com')[0]?.link as string);
  const { user } = await ask(`PUT ${api}/users/self/confirm-email`, { token: link.searchParams.get('token') });
  expect(user.emailConfirmed).toBe(true);
});

test('an exchange account brings its trades once, however often it is synced', async () => {
  const { portfolio } = await ask(`POST ${api}/portfolios`, { name: 'Kraken' });
  const sync = `PUT ${api}/portfolios/${portfolio.id}/exchanges/kraken/sync`;
  const keys = { API_KEY: 'mine', API_SECRET: 's', uid: '7', importPastTransactions: 'true' };
  expect((await ask(sync, { ...keys, API_KEY: 'wrong' })).status).toBe(401);
  // Syncs, ends the wait and counts the transactions. Setting `ready` to 0 puts the end of the
  // sync in the past, so the test need not wait for it; the record is then stored again under its
  // profile.
  const trades = async () => {
    await ask(sync, keys);
    const stored = sandbox.db.get('portfolio', portfolio.id);
    for (const one of stored?.syncs ?? []) one.ready = 0;
    if (stored) sandbox.db.put('portfolio', stored.profileId, stored);
    return (await ask(`GET ${api}/portfolios/${portfolio.id}/transactions`)).results.length;
  };
  // The two runs follow one another, since the second `await` starts after the first has finished.
  // A sync that imported the same trades again would show 16 the second time.
  expect([await trades(), await trades()]).toEqual([8, 8]);
  expect((await ask(`GET ${api}/portfolios/${portfolio.id}`)).portfolio.portfolioSyncs[0].status).toBe('COMPLETE');
});

test('a writer posts a signal with a poll, and a vote is counted once', async () => {
  const post = { attributedAuthorId: 'mara', category: 'COMMUNITY', text: 'Hello $BTC holders' };
  // The device is signed in only as an anonymous visitor here and may not post. The same call
  // succeeds once the token is that of the named author.
  expect((await ask(`POST ${api}/teams/team-btc/signals`, post)).status).toBe(403);
  const { result } = await ask('POST /com/api/users/login', { email: 'mara@example.com', password: 'Sandbox-1' });
  token = result.vlToken.accessToken;
  const { signal } = await ask(`POST ${api}/teams/team-btc/signals`, { ...post, pollId: '101' });
  // "Hello " takes up six characters, so "$BTC" begins at offset 6 and is 4 long, its dollar sign
  // included.
  expect(signal.richText.textItems).toMatchObject([{ offset: 6, length: 4, textType: 'SYMBOL' }]);
  await ask(`PUT ${api}/polls/101/vote`, { choiceId: '1' });
  // Voting again moves the vote: choice 0 gains it and choice 1 must lose it, so the counts hold
  // one vote of this person and not two.
  const { poll } = await ask(`PUT ${api}/polls/101/vote`, { choiceId: '0' });
  expect(poll).toMatchObject({
    status: { choiceId: 0 },
    counts: { 'poll:101:choice:0': 185, 'poll:101:choice:1': 97 },
  });
});

test('answers fail, get lost and are carried out twice when told to', async () => {
  const make = () => ask(`POST ${api}/portfolios`, { name: 'Again' });
  // Counts by name, as the session may hold other portfolios.
  const count = async () =>
    (await ask(`GET ${api}/portfolios`)).results.filter(({ name }: Answer) => name === 'Again').length;
  // The three kinds differ in what is left behind: "fail" answers 503 and creates nothing (0),
  // "lose" creates one but cuts the answer (1), and "twice" creates two from one call (1 + 2 = 3).
  sandbox.faults.push({ match: 'POST /platform/api/v1/portfolios', kind: 'fail', status: 503, times: 1 });
  expect((await make()).status).toBe(503);
  expect(await count()).toBe(0);
  sandbox.faults.push({ match: 'POST /platform/api/v1/portfolios', kind: 'lose', times: 1 });
  await expect(make()).rejects.toThrow();
  expect(await count()).toBe(1);
  sandbox.faults.push({ match: 'POST /platform/api/v1/portfolios', kind: 'twice', times: 1 });
  await make();
  expect(await count()).toBe(3);
  // A fault is removed once its `times` are spent, so none can spill over into other calls.
  expect(sandbox.faults).toEqual([]);
});

// @vitest-environment node
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type Running, start } from '../app.ts';
import { type Ask, signIn } from '../testing.ts';
import { depositAddress } from './coins.ts';

/**
 * In milliseconds, as `sandbox.forward` takes them.
 */
const [second, hour, day] = [1000, 3_600_000, 86_400_000];

let sandbox: Running;
// Every test starts a sandbox of its own, so neither a moved clock nor a spent balance reaches the
// next one.
beforeEach(async () => {
  sandbox = await start();
});
afterEach(() => sandbox.close());

/**
 * Gives undefined for a coin that is not in the list, so a missing balance fails the comparison
 * instead of throwing here.
 */
const holds = async (who: Ask, wanted: string) =>
  (await who('GET /api/wallet/balances')).result.find(({ coin }: { coin: string }) => coin === wanted)?.total;

test('a withdrawal leaves the balance at once, and is complete when two minutes have passed', async () => {
  const kai = await signIn(sandbox, 'kai');
  await kai('POST /api/mfa/sms/request');
  // Read after the request above, which is what sends it; the withdrawal below has to carry it.
  const code = await sandbox.codeFor('kai@example.com');
  const withdrawal = { coin: 'BTC', size: 0.02, address: depositAddress('shop', 'BTC', 'btc'), method: 'btc' };
  await kai('POST /api/wallet/withdrawals', { ...withdrawal, code });
  // Asks anew at every use, because the status changes as the clock moves. The first entry is the
  // newest.
  const newest = async () => (await kai('GET /api/wallet/transactions?coin=BTC')).result[0];
  expect(await newest()).toMatchObject({ type: 'withdrawal', data: { ...withdrawal, status: 'requested' } });
  // The code was part of the request, but must not be kept in the history.
  expect((await newest()).data).not.toHaveProperty('code');
  // 0.05 BTC at the start, less 0.02, although the withdrawal is only requested so far.
  expect(await holds(kai, 'BTC')).toBe(0.03);

  // Time adds up: the first step ends 31 seconds after the request, the second 91 seconds after
  // it. Neither changes the balance again.
  sandbox.forward(31 * second);
  expect((await newest()).data.status).toBe('processing');
  sandbox.forward(60 * second);
  expect((await newest()).data).toMatchObject({ status: 'complete', txid: expect.any(String) });
  expect(await holds(kai, 'BTC')).toBe(0.03);
});

test('a history comes in pages, newest first, and a trade stands in those of both its coins', async () => {
  const mara = await signIn(sandbox, 'mara');
  const read = async (coin: string, query = '') =>
    (await mara(`GET /api/wallet/transactions?coin=${coin}&limit=50${query}`)).result;
  // Keyed by id, so the entry that two neighbouring pages share counts once. A map also keeps the
  // order of arrival, which is compared further down.
  const seen = new Map<number, string>();
  for (let end = ''; ; ) {
    const page = await read('BTC', end);
    const before = seen.size;
    for (const { data, time } of page) seen.set(data.id, time);
    // A page that brings nothing new is the end. This stands before `page.at(-1)`, which would be
    // undefined for an empty page.
    if (seen.size === before) break;
    // The last entry of a page is the first of the next.
    end = `&end_time=${Date.parse(page.at(-1).time) / 1000}`;
  }
  expect(seen.size).toBeGreaterThan(100);
  // The times sort as text, so the reversed sort is newest first. It has to equal the order in
  // which the pages brought them.
  expect([...seen.values()]).toEqual([...seen.values()].sort().reverse());
  // A purchase of BTC with USDC, looked for in the history of USDC, the coin that was paid.
  const isBuy = ({ data }: { data: Record<string, string> }) =>
    data.baseCurrency === 'BTC' && data.quoteCurrency === 'USDC';
  expect((await read('USDC')).some(isBuy)).toBe(true);
});

test('a deposit is called off once, and only while nothing has arrived', async () => {
  const mara = await signIn(sandbox, 'mara');
  const deposits = (await mara('GET /api/wallet/transactions?coin=USD')).result;
  // Searches the list fetched above, not a fresh one. So the second DELETE names the same deposit
  // again, though its status has changed since, and can show that calling off works once.
  const idOf = (status: string) =>
    deposits.find(
      (one: { type: string; data: { status: string } }) => one.type === 'fiatDeposit' && one.data.status === status,
    ).data.id;
  expect((await mara(`DELETE /api/wallet/fiat_deposits/${idOf('initiated')}`)).status).toBe(200);
  expect((await mara(`DELETE /api/wallet/fiat_deposits/${idOf('initiated')}`)).status).toBe(400);
  expect((await mara(`DELETE /api/wallet/fiat_deposits/${idOf('earlyCredited')}`)).status).toBe(400);
  expect(await holds(mara, 'USD')).toBe(2500);
});

test('what the wallet was worth follows from what it held', async () => {
  const kai = await signIn(sandbox, 'kai');
  // With the other coins at zero only dollars count, and moving prices cannot disturb the expected
  // values.
  sandbox.setAccount('kai@example.com', { balances: { USD: 100, BTC: 0, ETH: 0, SOL: 0 } });
  const worth = async (limit: number) =>
    (await kai(`GET /api/wallet/usd_value_snapshots?limit=${limit}`)).result.records.map(
      ({ usdValue }: { usdValue: number }) => usdValue,
    );
  // Two days pass before the withdrawal, so that there are earlier values to compare with.
  sandbox.forward(2 * day);
  await kai('POST /api/mfa/sms/request');
  const code = await sandbox.codeFor('kai@example.com');
  await kai('POST /api/wallet/fiat_withdrawals', { coin: 'USD', size: 40, address: 'x', code });
  sandbox.forward(hour);
  // Newest first: 100 less 40 leaves 60 now, while the two snapshots before still show what was
  // held then.
  expect(await worth(3)).toEqual([60, 100, 100]);
  // The list is as long as the limit asks, even far beyond the time this test has let pass.
  expect(await worth(8761)).toHaveLength(8761);
});

test("a vendor's page ends in one of its ways, and what follows takes its time", async () => {
  const juno = await signIn(sandbox, 'juno');
  const { url } = (await juno('GET /api/kyc/create_stripe_session')).result;
  expect(await (await fetch(url)).text()).toContain('Give up');
  // The button's label is sent as `ending`. With `manual` the redirect is not followed, so its
  // `location` can be read.
  const pressed = await fetch(url, {
    method: 'POST',
    body: new URLSearchParams({ ending: 'Finish' }),
    redirect: 'manual',
  });
  expect(pressed.headers.get('location')).toContain('/success');
  const status = async () => (await juno('GET /api/kyc/stripe_verification_status')).result;
  expect(await status()).toBe('in_progress');
  // A finished check stays in progress for five seconds, so 30 are more than enough.
  sandbox.forward(30 * second);
  expect(await status()).toBe('success');
});

test('the back office decides about what waits', async () => {
  const mara = await signIn(sandbox, 'mara');
  // What waits is found by the account's email, the action's label and its text, so all three have
  // to match what the office shows.
  sandbox.decide('mara@example.com', 'Next step', 'deposit of 2 SOL');
  expect(await holds(mara, 'SOL')).toBe(16);
  // A failed withdrawal gives back what it took: 16 + 0.3 = 16.3.
  sandbox.decide('mara@example.com', 'Fail', 'withdrawal of 0.3 SOL');
  expect(await holds(mara, 'SOL')).toBe(16.3);
});

test('a price is there at the second look, holds for half a minute, and trades once however often it is accepted', async () => {
  const kai = await signIn(sandbox, 'kai');
  // Both sizes are null unless `given` replaces one: `size` is what is paid, `proceedsSize` what
  // is to come out.
  const ask = async (given: object) =>
    await kai('POST /api/otc/quotes', { fromCoin: 'USD', toCoin: 'BTC', size: null, proceedsSize: null, ...given });
  expect(await ask({ size: 0.5 })).toMatchObject({ status: 400, error: 'Size too small' });
  const read = async (id: number) => (await kai(`GET /api/otc/quotes/${id}`)).result;
  const { quoteId } = (await ask({ size: 500 })).result;
  // The first look finds no price yet; the same call repeated below does. Dropping this one would
  // leave the quote without its price.
  expect((await read(quoteId)).price).toBeFalsy();
  const quote = await read(quoteId);
  expect(quote).toMatchObject({ id: quoteId, cost: 500, baseCoin: 'BTC', quoteCoin: 'USD', expired: false });
  // Price times proceeds gives back the 500 that were paid, to within half a cent.
  expect(quote.price * quote.proceeds).toBeCloseTo(500, 2);

  const accept = (id: number) => kai(`POST /api/otc/quotes/${id}/accept`, {});
  // The fault applies to one call only, the first accept. The second is sent by hand.
  sandbox.faults.push({ match: '/accept', kind: 'twice', times: 1 });
  const first = await accept(quoteId);
  expect(first.result.bonus).toMatchObject({ coin: 'DOGE' });
  // Accepting again gives the same answer as before, bonus included, instead of an error or
  // another trade.
  expect((await accept(quoteId)).result).toEqual(first.result);
  // 2500 less 500, taken a single time. The coins below are compared loosely, since adding
  // fractions is not exact.
  expect(await holds(kai, 'USD')).toBe(2000);
  expect(await holds(kai, 'BTC')).toBeCloseTo(0.05 + quote.proceeds, 10);
  expect(sandbox.carriedOut('/accept')).toHaveLength(1);

  const late = (await ask({ proceedsSize: 0.001 })).result.quoteId;
  await read(late);
  // One second more than the half minute for which a price holds.
  sandbox.forward(31 * second);
  expect((await read(late)).expired).toBe(true);
  expect(await accept(late)).toMatchObject({ status: 400, error: 'Quote expired' });
});

test('a plan buys whenever its period is over, until the money is gone', async () => {
  const kai = await signIn(sandbox, 'kai');
  // The period is in seconds: 604,800 are seven days.
  const given = { convertToCoin: 'ETH', coin: 'USD', size: 1000, period: 604_800, name: 'ETH-604800-wallet-1' };
  const { id } = (await kai('POST /api/ach/recurring_plans', given)).result;
  // Day 8 has seen one purchase, at day 7: 2500 less 1000 is 1500.
  sandbox.forward(8 * day);
  expect(await holds(kai, 'USD')).toBe(1500);
  // Now it is day 22. The purchase of day 14 leaves 500, too little for the one due on day 21, so
  // the plan is disabled.
  sandbox.forward(14 * day);
  expect(await holds(kai, 'USD')).toBe(500);
  const plan = async () => (await kai('GET /api/ach/recurring_plans')).result[0];
  expect(await plan()).toMatchObject({ id, status: 'disabled', convert_to_coin: 'ETH', period: 604_800 });
  const history = (await kai('GET /api/ach/recurring_plans/recurring_buy_history')).result;
  // Newest first, and dated by the plan's own periods, not by the moment to which the clock was
  // moved.
  expect(history.map((one: { plan: object; time: string }) => [one.plan, Date.parse(one.time)])).toEqual([
    [{ id }, Date.parse((await plan()).time) + 14 * day],
    [{ id }, Date.parse((await plan()).time) + 7 * day],
  ]);
  sandbox.setAccount('kai@example.com', { balances: { USD: 5000 } });
  await kai(`POST /api/ach/recurring_plans/${id}`, { status: 'enabled' });
  // The period is long over, so a second is enough for a purchase. Only one is made, with no
  // catching up: 5000 less 1000.
  sandbox.forward(second);
  expect(await holds(kai, 'USD')).toBe(4000);
});

test.each([
  ['BTC', '', /^bc1/],
  ['USDT', '?method=trx', /^T/],
  ['USDT', '?method=sol', /^\w{44}$/],
  ['XRP', '', /^r/],
])('%s%s arrives at an address of its own, which fits its network', async (coin, query, shape) => {
  // The query picks the network; the rows without one rely on the exchange's choice, which the
  // answer names as `method`.
  const kai = await signIn(sandbox, 'kai');
  const { address, method, tag } = (await kai(`GET /api/wallet/deposit_address/${coin}${query}`)).result;
  expect(address).toMatch(shape);
  // Of these coins only XRP needs a tag next to the address.
  expect(!!tag).toBe(coin === 'XRP');
  expect((await kai(`GET /api/wallet/validate_address?coin=${coin}&method=${method}&address=${address}`)).status).toBe(
    200,
  );
  // The same address is refused on another network, whichever of the four rows it comes from.
  expect((await kai(`GET /api/wallet/validate_address?coin=${coin}&method=erc20&address=${address}`)).status).toBe(400);
  const lin = await signIn(sandbox, 'lin');
  expect((await lin(`GET /api/wallet/deposit_address/${coin}${query}`)).result.address).not.toBe(address);
});

test('a new device stays out until it is approved, whatever else was proven', async () => {
  // Calls the server directly instead of through `signIn`, so that the device id is one the
  // account does not know. It returns the body alone, without the HTTP status.
  const stranger = async (line: string, body: object, token = '') => {
    const [method, path] = line.split(' ');
    const headers = { authorization: `Bearer ${token}`, 'content-type': 'application/json', 'x-device-id': 'new' };
    return (await fetch(`${sandbox.url}/com${path}`, { method, headers, body: JSON.stringify(body) })).json();
  };
  const { result } = await stranger('POST /api/users/login', { email: 'lin@example.com', password: 'Sandbox-1' });
  // Each step hands its token to the next: password, second factor, refresh. Even the last of
  // these still counts as not logged in.
  const proven = (await stranger('POST /api/login_with_mfa', { code: '123456' }, result.token)).result.token;
  const fresh = (await stranger('POST /api/users/refresh-token', {}, proven)).result.token;
  expect(await stranger('POST /api/api_keys', {}, fresh)).toMatchObject({ error: 'Not logged in' });
  const code = await sandbox.codeFor('lin@example.com');
  // Only the token that comes with the approval opens the account; the earlier ones are not used
  // again.
  const approved = (await stranger('POST /api/users/approve_device', { code }, fresh)).result.token;
  expect(await stranger('POST /api/api_keys', {}, approved)).toMatchObject({ success: true });
});

test('a photo has to come as one, and an application is reviewed when a few seconds have passed', async () => {
  sandbox.setAccount('nora@example.com', { user: { kycLevel: 1 } });
  const nora = await signIn(sandbox, 'nora');
  const apply = (idSelfie: string | File) => {
    const form = new FormData();
    form.append('sourceOfFunds', 'MINING');
    form.append('idSelfie', idSelfie);
    return nora('POST /api/kyc/level_3', form);
  };
  // This is the text a form makes of an object that is not a file, so it stands for a photo
  // appended wrongly.
  expect(await apply('[object Object]')).toMatchObject({ status: 400, error: 'idSelfie is not a picture' });
  // A file of the right type but without content is refused too.
  expect((await apply(new File([], 'me.jpg', { type: 'image/jpeg' }))).status).toBe(400);
  const { result } = await apply(new File(['me'], 'me.jpg', { type: 'image/jpeg' }));
  expect(result).toMatchObject({ kycLevel: 1, kycApplicationStatus: 'submitted' });
  // Only the picture that was sent counts as present.
  expect((await nora('GET /api/kyc/docs')).result).toMatchObject({ idSelfie: true, idDocFront: false });
  sandbox.forward(10 * second);
  // The level rises from 1 to 2 by the clock alone, with no decision from the back office.
  expect((await nora('GET /api/login_status')).result.user).toMatchObject({ kycLevel: 2, needsKyc2: false });
});

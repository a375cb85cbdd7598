// @vitest-environment node
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type Running, start } from '../app.ts';
import { type Ask, signIn } from '../testing.ts';

const [second, hour, day] = [1000, 3_600_000, 86_400_000];

let sandbox: Running;
beforeEach(async () => {
  sandbox = await start();
});
afterEach(() => sandbox.close());

const holds = async (who: Ask, wanted: string) =>
  (await who('GET /api/wallet/balances')).result.find(({ coin }: { coin: string }) => coin === wanted)?.total;

test('a withdrawal leaves the balance at once, and is complete when two minutes have passed', async () => {
  const kai = await signIn(sandbox, 'kai');
  await kai('POST /api/mfa/sms/request');
  const code = await sandbox.codeFor('kai@example.com');
  const withdrawal = { coin: 'BTC', size: 0.02, address: 'bc1q', method: 'btc' };
  await kai('POST /api/wallet/withdrawals', { ...withdrawal, code });
  const newest = async () => (await kai('GET /api/wallet/transactions?coin=BTC')).result[0];
  expect(await newest()).toMatchObject({ type: 'withdrawal', data: { ...withdrawal, status: 'requested' } });
  expect((await newest()).data).not.toHaveProperty('code');
  expect(await holds(kai, 'BTC')).toBe(0.03);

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
  const seen = new Map<number, string>();
  for (let end = ''; ; ) {
    const page = await read('BTC', end);
    const before = seen.size;
    for (const { data, time } of page) seen.set(data.id, time);
    if (seen.size === before) break;
    // The last entry of a page is the first of the next.
    end = `&end_time=${Date.parse(page.at(-1).time) / 1000}`;
  }
  expect(seen.size).toBeGreaterThan(100);
  expect([...seen.values()]).toEqual([...seen.values()].sort().reverse());
  const isBuy = ({ data }: { data: Record<string, string> }) =>
    data.baseCurrency === 'BTC' && data.quoteCurrency === 'USDC';
  expect((await read('USDC')).some(isBuy)).toBe(true);
});

test('a deposit is called off once, and only while nothing has arrived', async () => {
  const mara = await signIn(sandbox, 'mara');
  const deposits = (await mara('GET /api/wallet/transactions?coin=USD')).result;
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
  sandbox.setAccount('kai@example.com', { balances: { USD: 100, BTC: 0, ETH: 0, SOL: 0 } });
  const worth = async (limit: number) =>
    (await kai(`GET /api/wallet/usd_value_snapshots?limit=${limit}`)).result.records.map(
      ({ usdValue }: { usdValue: number }) => usdValue,
    );
  sandbox.forward(2 * day);
  await kai('POST /api/mfa/sms/request');
  const code = await sandbox.codeFor('kai@example.com');
  await kai('POST /api/wallet/fiat_withdrawals', { coin: 'USD', size: 40, address: 'x', code });
  sandbox.forward(hour);
  expect(await worth(3)).toEqual([60, 100, 100]);
  expect(await worth(8761)).toHaveLength(8761);
});

test("a vendor's page ends in one of its ways, and what follows takes its time", async () => {
  const juno = await signIn(sandbox, 'juno');
  const { url } = (await juno('GET /api/kyc/create_stripe_session')).result;
  expect(await (await fetch(url)).text()).toContain('Give up');
  const pressed = await fetch(url, {
    method: 'POST',
    body: new URLSearchParams({ ending: 'Finish' }),
    redirect: 'manual',
  });
  expect(pressed.headers.get('location')).toContain('/success');
  const status = async () => (await juno('GET /api/kyc/stripe_verification_status')).result;
  expect(await status()).toBe('in_progress');
  sandbox.forward(30 * second);
  expect(await status()).toBe('success');
});

test('the back office decides about what waits', async () => {
  const mara = await signIn(sandbox, 'mara');
  sandbox.decide('mara@example.com', 'Next step', 'deposit of 2 SOL');
  expect(await holds(mara, 'SOL')).toBe(16);
  sandbox.decide('mara@example.com', 'Fail', 'withdrawal of 0.3 SOL');
  expect(await holds(mara, 'SOL')).toBe(16.3);
});

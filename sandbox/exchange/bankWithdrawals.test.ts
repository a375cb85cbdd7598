// @vitest-environment node
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { type Running, start } from '../app.ts';
import { authenticatorCode as code } from '../mail.ts';
import { type Ask, signIn } from '../testing.ts';

let sandbox: Running;
let lin: Ask;
// Each test gets a sandbox of its own, so balances and saved accounts do not carry over. Closing
// is registered before the sign-in, and so happens even if that fails.
beforeEach(async () => {
  sandbox = await start();
  onTestFinished(() => sandbox.close());
  lin = await signIn(sandbox, 'lin');
});
const set = (state: Parameters<Running['setAccount']>[1]) => sandbox.setAccount('lin@example.com', state);
/**
 * Gives undefined, not 0, for a coin that the balances do not list.
 */
const holds = async (coin: string) =>
  (await lin('GET /api/wallet/balances')).result.find((one: { coin: string }) => one.coin === coin)?.total;

test('yen go to a registered account once somebody has approved it', async () => {
  set({ balances: { JPY: 9000 } });
  const form = new FormData();
  const fields = { accountNumber: '1234567', bankCode: '0001', bankBranch: '100', bankName: 'みずほ' };
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  form.append('japanBankAccountProof', new File(['x'], 'bankStatement.jpg', { type: 'image/jpeg' }));
  const { id, approvalStatus } = (await lin('POST /api/wallet/japan_bank_accounts', form)).result;
  expect(approvalStatus).toBe('requested');
  // Sends the same request before and after the approval, so the decision alone explains the
  // different answers.
  const pay = async () => (await lin('POST /api/wallet/jpy_withdrawals', { accountId: id, size: 5000, code })).status;
  expect(await pay()).toBe(400);
  sandbox.decide('lin@example.com', 'Approve', '1234567');
  expect(await pay()).toBe(200);
  // 9000 less one payment of 5000: the refused attempt took nothing.
  expect(await holds('JPY')).toBe(4000);
});

test('reais are paid from the coin that stands for them, pesos to the account on file', async () => {
  set({ balances: { BRZ: 900, ARS: 90_000 } });
  const address = { 'bank-account-name': 'Lin' };
  const pay = (coin: string, size: number) => lin('POST /api/wallet/fiat_withdrawals', { coin, size, address, code });
  expect((await pay('BRL', 600)).status).toBe(200);
  // The request says BRL but the BRZ balance pays: 900 - 600 = 300.
  expect(await holds('BRZ')).toBe(300);

  expect((await pay('ARS', 50_000)).error).toMatch(/tax information/);
  // Has the 22 digits that the route demands; the other number has its 11 once the hyphens are
  // dropped.
  const argentinianCbuCvu = '0170099220000067797100';
  await lin('POST /api/users/additional_kyc_info', { argentinianCbuCvu, argentinianCuitCuil: '20-12345678-9' });
  expect((await pay('ARS', 50_000)).result).toMatchObject({ cbuCvu: argentinianCbuCvu });
});

test('dollars go to linked banks that are approved, and to saved accounts that may be used', async () => {
  set({
    data: {
      '/api/ach/accounts': [
        { id: 1, status: 'pending' },
        { id: 2, status: 'approved' },
      ],
    },
  });
  const toBank = (achAccountId: number) =>
    lin('POST /api/wallet/circle_ach_withdrawals', { achAccountId, coin: 'USD', size: 10, code });
  // In order: still pending, approved, and an id that is not in the list.
  expect([await toBank(1), await toBank(2), await toBank(3)].map(({ status }) => status)).toEqual([400, 200, 404]);

  const address = { 'bank-account-number': '77' };
  const entry = { address, coin: 'USD', addressName: 'My bank', code, whitelist: true };
  const { id } = (await lin('POST /api/wallet/saved_addresses', entry)).result;
  const toSaved = () => lin('POST /api/wallet/fiat_withdrawals', { savedAddressId: id, coin: 'USD', size: 10, code });
  // Saved accounts can be used at once as long as the account does not require whitelisted
  // withdrawals.
  expect((await toSaved()).result).toMatchObject({ address });
  await lin('POST /api/wallet/whitelisted_withdrawal_settings', {
    code,
    updateExistingAddresses: true,
    whitelistDelayDays: 2,
  });
  // The same saved account is refused now, because its waiting time of two days has begun.
  expect((await toSaved()).status).toBe(400);
  // Moves the clock by exactly the delay, 172,800,000 milliseconds. That is enough, since the
  // route refuses just the time before whitelistedAfter.
  sandbox.forward(2 * 86_400_000);
  expect((await toSaved()).status).toBe(200);
});

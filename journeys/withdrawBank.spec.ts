import type { Page } from '@playwright/test';
import { authenticatorCode } from '../sandbox/mail.ts';
import { withCamera } from './camera.ts';
import { expect, press, readStored, signIn, test } from './test.ts';

test.use({ permissions: ['camera'], launchOptions: withCamera() });

const openWallet = (page: Page, coin: string) => page.goto(`/?link=vellarin://wallet/${coin}`);
const type = async (page: Page, amount: string) => {
  for (const key of amount) await press(page, key);
};
const fill = (page: Page, label: string | RegExp, text: string) =>
  page.getByLabel(label, { exact: true }).filter({ visible: true }).fill(text);
const next = (page: Page) => press(page, 'Next');
const agree = async (page: Page) => {
  await page.getByRole('checkbox').filter({ visible: true }).click();
  await next(page);
};
const slide = async (page: Page) => {
  const knob = page.getByRole('button', { name: /^slide to/i }).filter({ visible: true });
  await expect(knob).toBeEnabled();
  await knob.press('Enter');
};

test('dollars go to a linked bank and by wire, each by a mailed link that counts once', async ({ page, sandbox }) => {
  const bank = { status: 'approved', identity: { name: 'Juno' }, billingInfo: { name: 'Juno Reed' } };
  const banks = [{ ...bank, id: 7, name: 'Checking', data: { institutionName: 'First Harbor Bank', mask: '6789' } }];
  sandbox.setAccount('juno@example.com', { data: { '/api/ach/accounts': banks } });
  const sent = (path: string) => sandbox.carriedOut(path).map(({ fields }) => fields);
  /** In the app that was closed meanwhile. */
  const openMail = async () => {
    const [mail] = (await (await page.request.get('/mail.json?of=juno@example.com')).json()) as { link: string }[];
    await page.goto(`/?link=${encodeURIComponent(mail?.link ?? '')}`);
  };
  await signIn(page, 'juno');
  await openWallet(page, 'USD');
  await press(page, 'Withdraw');
  await type(page, '1250.5');
  await press(page, 'Review');
  await expect(page.getByText('First Harbor Bank').filter({ visible: true })).toBeVisible();
  await slide(page);
  await expect(page.getByText('Check your email')).toBeVisible();
  await openMail();
  await expect(page.getByText('Withdrawal initiated')).toBeVisible();
  const second = page.waitForResponse(/circle_ach_withdrawals/);
  await openMail();
  expect((await second).status()).toBe(400);
  expect(sent('/circle_ach_withdrawals')).toMatchObject([{ achAccountId: '7', coin: 'USD' }]);

  // With a withdrawal password the link leads to the page that asks for it.
  sandbox.setAccount('juno@example.com', {
    withdrawalPassword: 'Secret-1',
    user: { requireWithdrawalPassword: true },
  });
  await openWallet(page, 'USD');
  await press(page, 'Withdraw');
  await type(page, '400');
  await press(page, /^First Harbor Bank/);
  await press(page, 'International wire transfer');
  await press(page, 'Review');
  await fill(page, 'Account number', '12345678');
  await fill(page, 'Bank address', '1 Pier Street, Boston');
  await fill(page, 'SWIFT/BIC code', 'PIERUS33');
  await fill(page, 'Beneficiary name', 'Juno Reed');
  await next(page);
  await press(page, /^Country/);
  await fill(page, 'Search', 'Germ');
  await page.getByText('Germany', { exact: true }).click();
  await fill(page, 'Address line 1', 'Hafenstraße 7');
  await fill(page, 'City', 'Kiel');
  await fill(page, 'Province or region', 'SH');
  await next(page);
  for (const heading of ['Intermediary bank information', 'Intermediary bank address', 'Further credit information']) {
    await expect(page.getByRole('heading', { name: heading })).toBeVisible();
    await next(page);
  }
  await fill(page, 'Reference', 'Rent');
  await next(page);
  await fill(page, 'Wire name', 'Pier account');
  await next(page);
  await agree(page);
  await slide(page);
  await expect(page.getByText('Check your email').filter({ visible: true })).toBeVisible();
  await expect.poll(() => readStored(page)).toContain('"requireWithdrawalPassword":true');
  await openMail();
  await fill(page, 'Withdrawal password', 'Secret-1');
  await press(page, 'Submit wire');
  await expect(page.getByText('Withdrawal initiated')).toBeVisible();
  expect(sent('/fiat_withdrawals')).toMatchObject([
    { coin: 'USD', size: 400, address: { 'swift-code': 'PIERUS33', reference: 'Rent' } },
  ]);
});

test('yen go to a bank account that is registered on the way, and pesos to the one on file', async ({
  page,
  sandbox,
}) => {
  const balances = { JPY: 90_000, ARS: 300_000 };
  sandbox.setAccount('lin@example.com', { balances, user: { isTovraJp: true } });
  await signIn(page, 'lin');
  await openWallet(page, 'JPY');
  await press(page, 'Withdraw');
  await press(page, 'Add bank account');
  await press(page, 'Bank Name');
  await fill(page, 'Bank Name', '0001');
  await page.getByText('みずほ').click();
  await press(page, 'Bank Branch');
  await fill(page, 'Bank Branch', '100');
  await page.getByText('本店').click();
  await fill(page, 'Account number', '1234567');
  await next(page);
  await press(page, 'Bank statement');
  await press(page, 'Take photo');
  // The answer gets lost: the app looks for the account.
  sandbox.faults.push({ match: 'POST /com/api/wallet/japan_bank_accounts', kind: 'lose' });
  await press(page, 'Submit');

  // Somebody looks at the account before it is paid.
  await expect(page.getByText('***4567').filter({ visible: true })).toBeVisible();
  await expect(page.getByText(/once it has been approved/).filter({ visible: true })).toBeVisible();
  sandbox.decide('lin@example.com', 'Approve', '1234567');
  await press(page, 'Enter amount');
  await type(page, '5000');
  await press(page, 'Review');
  await slide(page);
  await fill(page, /authentication code/i, authenticatorCode);
  await expect(page.getByText('Fiat Withdrawal Successful')).toBeVisible();
  await press(page, 'Done');

  sandbox.setAccount('lin@example.com', { user: { isTovraJp: false } });
  await openWallet(page, 'ARS');
  await press(page, 'Withdraw');
  await type(page, '150000');
  await press(page, 'Review');
  await fill(page, 'Beneficiary name', 'Lin Moore');
  await next(page);
  await fill(page, 'CUIT/CUIL', '20-12345678-9');
  await fill(page, 'CBU/CVU', '0170099220000067797100');
  await press(page, 'Submit tax info');
  await expect(page.getByRole('button', { name: 'Submitted' })).toBeVisible();
  await next(page);
  for (const heading of ['Further credit information', 'Reference']) {
    await expect(page.getByRole('heading', { name: heading })).toBeVisible();
    await next(page);
  }
  await fill(page, 'Wire name', 'Pesos');
  await next(page);
  await agree(page);
  await expect(page.getByText('1,600 ARS')).toBeVisible();
  await slide(page);
  await fill(page, /authentication code/i, authenticatorCode);
  await expect(page.getByText('Withdrawal initiated')).toBeVisible();
  expect(sandbox.carriedOut('_withdrawals').map(({ fields }) => fields.size)).toEqual([5000, 150_000]);
});

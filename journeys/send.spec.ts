import type { Page } from '@playwright/test';
import { spell } from '../App/withdraw/review/spell.ts';
import { depositAddress } from '../sandbox/exchange/coins.ts';
import { authenticatorCode } from '../sandbox/mail.ts';
import { expect, press, signIn, test } from './test.ts';

const shop = (coin: string, method: string) => depositAddress('shop', coin, method);
const type = async (page: Page, amount: string) => {
  for (const key of amount) await press(page, key);
};
const fill = (page: Page, label: string | RegExp, text: string) =>
  page.getByLabel(label).filter({ visible: true }).fill(text);
const slide = (page: Page) =>
  page
    .getByRole('button', { name: /^slide to/i })
    .filter({ visible: true })
    .press('Enter');

test('coins go to an address that is typed, then to the one that was saved, by mailed link and code', async ({
  page,
  sandbox,
}) => {
  const sent = () => sandbox.carriedOut('/api/wallet/withdrawals').map(({ fields }) => fields);
  const btc = shop('BTC', 'btc');
  sandbox.setAccount('kai@example.com', { mfa: 'email', balances: { BTC: 0.5, USD: 900 } });
  await signIn(page, 'kai');
  await page.goto('/?link=vellarin://walletPage');
  await press(page, 'Send');
  await press(page, /^Bitcoin/);
  await type(page, '.1');
  await press(page, 'Review');
  await fill(page, 'Enter Bitcoin address', btc);
  await page.getByRole('checkbox', { name: 'Save address' }).click();
  await fill(page, 'Enter address name', 'Cold wallet');
  await press(page, 'Review');
  await expect(page.getByLabel(spell(btc))).toBeVisible();
  await slide(page);
  await expect(page.getByText('Check your email')).toBeVisible();

  // The link is opened in the app that was closed meanwhile, and counts once.
  const [mail] = (await (await page.request.get('/mail.json?of=kai@example.com')).json()) as { link: string }[];
  const link = `/?link=${encodeURIComponent(mail?.link ?? '')}`;
  await page.goto(link);
  await expect(page.getByText('Withdrawal initiated')).toBeVisible();
  await page.goto(link);
  await expect(page.getByText(/Invalid code|No answer/)).toBeVisible();
  expect(sent()).toMatchObject([{ address: btc, size: '0.1', saveAddress: true, addressName: 'Cold wallet' }]);

  await page.goto('/?link=vellarin://wallet/BTC');
  await press(page, 'Send');
  await press(page, 'Send all');
  await press(page, 'Review');
  await press(page, /Cold wallet/);
  await press(page, 'Review');
  await slide(page);
  await press(page, 'Enter the code manually');
  await fill(page, /authentication code/i, await sandbox.codeFor('kai@example.com'));
  await expect(page.getByText('Crypto Withdrawal Successful')).toBeVisible();
  expect(sent()[1]).toMatchObject({ savedAddressId: 1, size: 0.4 });
  await press(page, 'Done');

  // Dollars leave as a coin.
  await page.goto('/?link=vellarin://wallet/USD');
  await press(page, 'Withdraw');
  await type(page, '250');
  await press(page, /^(First Harbor Bank|Domestic wire)/);
  await press(page, 'USDC');
  await press(page, 'Review');
  await press(page, /^via/i);
  await press(page, /^SOL/);
  await fill(page, /^Enter .* address$/, shop('USDC', 'sol'));
  await press(page, 'Review');
  await slide(page);
  await press(page, 'Enter the code manually');
  await fill(page, /authentication code/i, await sandbox.codeFor('kai@example.com'));
  await expect(page.getByText('Crypto Withdrawal Successful')).toBeVisible();
  expect(sent()[2]).toMatchObject({ coin: 'USDC', size: 250, method: 'sol' });
});

test('who protects withdrawals pays a merchant, sends an NFT, and limits where money can go', async ({
  page,
  sandbox,
}) => {
  const sol = shop('SOL', 'sol');
  sandbox.setAccount('juno@example.com', {
    mfa: 'totp',
    withdrawalPassword: 'Secret-1',
    balances: { SOL: 10 },
  });
  await signIn(page, 'juno');
  const prove = async () => {
    await slide(page);
    await fill(page, /authentication code/i, authenticatorCode);
    await fill(page, 'Withdrawal password', 'Secret-1');
    await press(page, 'Submit');
  };
  await page.goto(`/?link=${encodeURIComponent(`solana:${sol}?amount=0.25&label=Kiosk`)}`);
  await expect(page.getByText('0.25 SOL')).toBeVisible();
  await prove();
  await expect(page.getByText('Payment sent')).toBeVisible();

  const id = sandbox.db.all('piece', 'juno').find(({ name }) => name === 'Paper Fox #3')?.id;
  await page.goto(`/?link=${encodeURIComponent(`vellarin://wallet/SOL/withdraw?nftId=${id}&method=sol`)}`);
  await fill(page, 'Enter Solana address', sol);
  await press(page, 'Review');
  await expect(page.getByText('Paper Fox #3')).toBeVisible();
  await prove();
  await expect(page.getByText('Crypto Withdrawal Successful')).toBeVisible();
  expect(sandbox.carriedOut('/api/wallet/withdrawals')).toMatchObject([{ fields: { nftId: id, address: sol } }]);

  await page.goto('/?link=vellarin://settings');
  await press(page, /^Security/);
  await press(page, /^Withdrawal addresses/);
  await press(page, 'Add withdrawal address');
  await page.getByRole('searchbox').fill('sola');
  await press(page, /^Solana/);
  await fill(page, 'Enter Solana address', sol);
  await fill(page, 'Enter address name', 'Kiosk');
  await press(page, 'Save address');
  await fill(page, /authentication code/i, authenticatorCode);
  await fill(page, 'Withdrawal password', 'Secret-1');
  await press(page, 'Submit');
  await press(page, 'Done');
  await page.getByRole('switch').filter({ visible: true }).click();
  await press(page, 'Enable');
  await fill(page, /authentication code/i, authenticatorCode);
  await fill(page, 'Withdrawal password', 'Secret-1');
  await press(page, 'Submit');
  await expect(page.getByText(/^Scheduled for/)).toBeVisible();
  // Nobody who holds the phone can switch it off again.
  await page.getByRole('switch').filter({ visible: true }).click();
  await press(page, 'Not now');
  await press(page, /Kiosk/);
  await press(page, 'Remove from Address book');
  await press(page, 'Remove');
  await expect(page.getByText(/Kiosk/)).toHaveCount(0);
});

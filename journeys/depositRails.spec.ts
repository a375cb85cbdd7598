import type { Page } from '@playwright/test';
import { withCamera } from './camera.ts';
import { expect, press, signIn, test } from './test.ts';

test.use({ launchOptions: withCamera() });

const email = 'kai@example.com';
const heading = (page: Page, name: string) => page.getByRole('heading', { name }).filter({ visible: true });
const tick = (page: Page) => page.getByRole('checkbox').filter({ visible: true }).click();
const typeAmount = (page: Page, amount: string) =>
  page
    .getByPlaceholder(/^Amount/)
    .filter({ visible: true })
    .fill(amount);
/** A page of somebody else's, inside the app. */
const answer = (page: Page, name: string) =>
  page.frameLocator('iframe').getByRole('button', { name, exact: true }).click();

test('money is sent by wire, with a proof, and another time by PayPal', async ({ page, sandbox }) => {
  sandbox.setAccount(email, { user: { defaultFiat: 'USD' } });
  await signIn(page, 'kai');
  await press(page, 'Wallet');
  await press(page, 'Deposit Funds');
  await press(page, 'International wire');
  await press(page, "Let's Go");
  await typeAmount(page, '250.50');
  await press(page, 'Continue');
  await press(page, /Intermediary bank/);
  await expect(page.getByText('CHANGB2L')).toBeVisible();
  await press(page, 'Submit Proof');
  await expect(page.getByText('All required fields must have valid input')).toBeVisible();
  await tick(page);
  await press(page, 'Submit Proof');
  await press(page, 'Next');
  await press(page, 'Take photo');
  await press(page, 'Register deposit');
  await expect(page.getByText('Deposit registered')).toBeVisible();
  await expect(heading(page, 'Deposit Funds')).toBeVisible();
  expect(sandbox.carriedOut('fiat_deposits_formdata').map(({ fields }) => fields)).toEqual([
    {
      size: '250.5',
      currency: 'USD',
      notes: '',
      proofOfWire: { name: 'proofOfTransfer.jpg', type: 'image/jpeg', size: expect.any(Number) },
    },
  ]);
  sandbox.decide(email, 'Next step', 'fiatDeposit of 250.5 USD');

  // The sheet that offers all ways follows on what money can earn.
  await press(page, 'Close');
  await press(page, /^Earn up to/);
  await press(page, 'Start earning');
  await press(page, 'Deposit more');
  await press(page, 'PayPal');
  for (const key of '120') await press(page, key);
  await press(page, 'Next');
  await answer(page, 'Pay now');
  await expect(page.getByText('Deposit registered')).toBeVisible();
  // 2,500 and both deposits, less what PayPal keeps.
  await expect(page.getByText('$2,865.82')).toBeVisible();
});

test('a Belgian pays from a linked bank, and a larger amount on the pages of the bank itself', async ({
  page,
  sandbox,
  context,
}) => {
  sandbox.setAccount(email, { user: { defaultFiat: 'EUR', jurisdiction: 'BEL', isTovraEu: true } });
  await signIn(page, 'kai');
  await press(page, 'Wallet');
  await press(page, 'Deposit Funds');
  await press(page, 'Real-Time Bank Transfer');
  await typeAmount(page, '160');
  await press(page, /^(Continue|Account)/);
  await press(page, 'Add a bank account');
  await page.getByPlaceholder('IBAN').fill('BE71 0961 2345 6769');
  await page.getByPlaceholder('BIC').fill('GKCCBEBB');
  await press(page, 'Add account');
  await expect(page.getByText('No account selected')).toBeVisible();
  // The bank has agreed meanwhile.
  sandbox.forward(11_000);
  await press(page, 'Link new account');
  await press(page, 'Cancel');
  await expect(page.getByText('Account BE71096123456769')).toBeVisible();
  await press(page, 'Continue to PaySafe');
  await answer(page, 'Pay');
  await expect(heading(page, 'Your deposit was successful')).toBeVisible();
  await press(page, 'Done');
  await expect(page.getByText('€160.00')).toBeVisible();

  await press(page, 'Deposit Funds');
  await press(page, 'Real-Time Bank Transfer');
  await typeAmount(page, '16000');
  await press(page, /^(Continue|Account)/);
  await expect(page.getByText('€16000')).toBeVisible();
  await press(page, 'Next');
  await press(page, 'Belgium');
  await press(page, 'Sandbox Bank BE');
  await tick(page);
  const opened = context.waitForEvent('page');
  await press(page, 'Next');
  // Outside of the app. Its link leads back.
  const bank = await opened;
  await bank.getByRole('button', { name: 'Pay', exact: true }).click();
  await expect(heading(bank, 'Success')).toBeVisible();
  await press(bank, 'Done');
  await press(bank, 'Wallet');
  await expect(bank.getByText('€16,160.00')).toBeVisible();
});

import type { Page } from '@playwright/test';
import { expect, press, signIn, test } from './test.ts';

const settings = '/?link=vellarin://settings';
const go = async (page: Page, ...names: (string | RegExp)[]) => {
  for (const name of names) await press(page, name);
};
const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });
const type = async (page: Page, text: string) => page.getByRole('textbox').filter({ visible: true }).last().fill(text);

test('a user sets the app up, reads a statement, and puts a lock on it that knows its owner', async ({ page }) => {
  await page.goto('/?link=vellarin://development');
  await press(page, 'It knows the finger');
  await signIn(page, 'mara');
  await page.goto(settings);
  await go(page, /^Profile/, /default currency/, /British Pound/);
  await expect(page.getByRole('button', { name: /default currency British Pound/ })).toBeVisible();
  await go(page, 'Back', /^Language/, /^Deutsch/, /^Sprache/, /^English/);
  await expect(heading(page, 'Settings')).toBeVisible();

  await go(page, 'Documents', /^Documents & Statements/);
  const opened = page.waitForEvent('popup');
  await press(page, /Activity statement 2025/);
  await expect((await opened).getByRole('heading')).toHaveText('Activity statement 2025');
  await go(page, 'Back', 'Back', 'App settings', 'Notifications');
  await page.getByRole('switch', { name: 'Allow notifications' }).click();
  await go(page, 'Manage notifications');
  await page.getByRole('switch', { name: 'Solana' }).click();
  await expect(page.getByRole('switch', { name: 'Solana' })).toBeChecked();
  await go(page, 'Back', 'Back', 'Back', 'Security', /^Device security/);

  await page.getByRole('switch', { name: 'Device security' }).click();
  await go(page, 'Ok', ...'1357', ...'1357', 'Ok');
  await expect(page.getByRole('button', { name: 'Fingerprint login Enabled' })).toBeVisible();
  await page.goto(settings);
  await expect(heading(page, 'Unlock with your PIN')).toBeVisible();
  await expect(heading(page, 'Settings')).toBeVisible();
  await go(page, 'Security', /^Device security/);
  await page.getByRole('switch', { name: 'Device security' }).click();
  await expect(page.getByRole('switch', { name: 'Device security' })).not.toBeChecked();
});

test('a withdrawal password comes, changes and goes, and at last the account', async ({ page, sandbox }) => {
  await signIn(page, 'kai');
  await page.goto(settings);
  await go(page, 'Security', /^Withdrawal password/);
  await type(page, 'Secret-1');
  await go(page, 'Set password', /^Withdrawal password Enabled/, 'Change password');
  await page.getByPlaceholder('Current withdrawal password').fill('Secret-1');
  await type(page, 'Secret-2');
  await go(page, 'Change password', /^Withdrawal password Enabled/, /^Reset via email/, 'Okay');
  const mails = (await (await page.request.get('/mail.json')).json()) as { link?: string }[];
  await page.goto(mails.find(({ link }) => link?.includes('reset-withdrawal-password'))?.link as string);
  await go(page, 'Disable password', 'Done');

  await go(page, 'Settings', /^Profile/, 'Delete account');
  await expect(heading(page, 'Remove funds')).toBeVisible();
  await go(page, 'Ok', 'Back');
  sandbox.setAccount('kai@example.com', { balances: { USD: 4, BTC: 0, ETH: 0, SOL: 0 } });
  await go(page, /^Profile/, 'Delete account', 'Ok');
  await expect(page.getByText('Your account has been closed')).toBeVisible();
  await go(page, 'Settings', 'App settings', /^Tovra platform/, /^Tovra US/);
  await expect(page.getByRole('button', { name: 'Tovra platform Tovra US' })).toBeVisible();
});

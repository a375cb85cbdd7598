import type { Page } from '@playwright/test';
import { expect, press, signIn, test } from './test.ts';

const row = (page: Page, name: string | RegExp) => page.getByRole('link', { name }).filter({ visible: true }).first();
const back = (page: Page) => press(page, 'Back');
const openWallet = (page: Page, coin: string) => page.goto(`/?link=${encodeURIComponent(`tovra://wallet/${coin}`)}`);
const pressLast = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();
/** Turns the wheel over the middle of the screen until something is there. A busy browser draws further rows in between. */
const scrollTo = async (page: Page, text: string) => {
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 4000);
    await expect(page.getByText(text).last()).toBeVisible({ timeout: 1500 });
  }).toPass();
};

test('somebody looks through all that is in the wallet, and all that happened to it', async ({ page, sandbox }) => {
  sandbox.setAccount('mara@example.com', { balances: { USD: 2500, BTC: 0.05, XRP: 0 } });
  // Whoever wants to move money is led to what is still missing: here an account.
  await openWallet(page, 'USD');
  await pressLast(page, 'Deposit');
  await expect(page.getByText('Create your free account now')).toBeVisible();

  await signIn(page, 'mara');
  await press(page, 'Wallet');
  await expect(page.getByText(/^\$1\d,\d{3}\.\d\d$/)).toBeVisible();
  await expect(row(page, /^Bitcoin/)).toContainText('0.05 BTC');

  // The month's values come after those of the year, and are not drawn for it.
  sandbox.faults.push({ match: 'usd_value_snapshots', kind: 'late', ms: 700, times: 1 });
  await press(page, '1M');
  await press(page, '1Y');
  await expect(page.getByRole('tab', { name: '1Y' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('img', { name: 'Portfolio chart' })).toBeVisible();

  await press(page, 'Fiat');
  await expect(row(page, /^Bitcoin/)).toBeHidden();
  await expect(row(page, /^US Dollar/)).toBeVisible();
  await press(page, 'All');

  const search = page.getByRole('searchbox', { name: 'Search wallet' });
  await search.fill('COIN');
  await expect(row(page, /^US Dollar/)).toBeHidden();
  await row(page, /^Bitcoin/).click();
  await expect(page.getByRole('heading', { name: 'Bitcoin' })).toBeVisible();
  await expect(page.getByText('With $20.00').first()).toBeVisible();
  // Three pages further down lies the first purchase.
  const first = new Date(sandbox.now() - 380 * 86_400_000);
  await scrollTo(page, first.toLocaleDateString('en-US', { month: 'short', day: 'numeric', year: 'numeric' }));
  await back(page);
  await expect(search).toBeFocused();
  await page.getByText('Cancel', { exact: true }).click();

  sandbox.setAccount('mara@example.com', { balances: { XRP: 70 } });
  await page.mouse.move(200, 300);
  await page.mouse.down();
  await page.mouse.move(200, 600, { steps: 8 });
  await page.mouse.up();
  await expect(row(page, /^XRP/)).toContainText('70 XRP');

  // A link leads to any of them.
  await openWallet(page, 'USD');
  const tags = page.getByRole('button', { name: 'Cancel Deposit' });
  await expect(tags).toHaveCount(3);
  await tags.first().dblclick();
  await expect(tags).toHaveCount(2);
  await expect(page.getByText('Canceled').first()).toBeVisible();
  for (const action of ['Deposit', 'Withdraw']) {
    await pressLast(page, action);
    await expect(page.getByRole('dialog', { name: 'Two-factor not enabled' })).toBeVisible();
    await press(page, 'Not now');
  }

  await openWallet(page, 'ETH');
  await row(page, /-0.1 ETH/).click();
  const details = page.getByRole('dialog', { name: 'Withdraw ETH' });
  await expect(details.getByText(/^8f1c2b7a/)).toBeVisible();
  const explorer = page.waitForEvent('popup');
  await details.getByRole('button', { name: 'View on explorer' }).click();
  expect((await explorer).url()).toMatch(/explorer\/ethereum\/tx\/8f1c2b7a/);
  await details.getByRole('button', { name: 'Close' }).click();

  // The next one to sign in on this phone has an empty wallet, also after a restart.
  await signIn(page, 'nora');
  for (const start of [() => undefined, () => page.reload()]) {
    await start();
    await press(page, 'Wallet');
    await expect(page.getByRole('button', { name: 'Verify your identity' }).filter({ visible: true })).toBeVisible();
    await expect(page.getByText('Ethereum')).toBeHidden();
  }
  await press(page, 'Verify your identity');
  await expect(page.getByRole('heading', { name: 'What is your name?' })).toBeVisible();
});

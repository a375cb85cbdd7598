import type { Page } from '@playwright/test';
import { expect, press, signIn, test } from './test.ts';

const openDevelopment = async (page: Page) => {
  await page.goto('/?link=vellarin://development');
  await expect(page.getByRole('heading', { name: 'Development' })).toBeVisible();
};

const question = (page: Page) => page.getByRole('dialog', { name: 'Please login again' });

/** The user looks at another app, and comes back. */
async function leaveAndReturn(page: Page) {
  for (const state of ['hidden', 'visible']) {
    await page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
    await page.waitForTimeout(100);
  }
}

test('a link opens its place above the tabs, and the app comes back to the tab last used', async ({ page }) => {
  await page.goto('/?link=vellarin://settings');
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
  await press(page, 'Close');
  await expect(page.getByRole('heading', { name: 'Invest' })).toBeVisible();
  await press(page, 'Wallet');
  await expect(page.getByRole('heading', { name: 'Wallet' })).toBeVisible();
  await leaveAndReturn(page);
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Wallet' })).toBeVisible();
});

test('the lock covers sheets and dialogs, and a link waits for the PIN', async ({ page, sandbox }) => {
  await signIn(page, 'pia');
  await openDevelopment(page);
  await page.getByText('Turn on with 1234').click();
  await page.getByText('Sign-in sheet').click();
  await expect(page.getByText('Start investing')).toBeVisible();
  await leaveAndReturn(page);

  const lock = page.getByRole('dialog').filter({ hasText: 'Unlock with your PIN' });
  const type = async (pin: string) => {
    for (const digit of pin) await lock.getByRole('button', { name: digit, exact: true }).click();
  };
  await expect(page.getByRole('button', { name: 'Register' }).click({ timeout: 500 })).rejects.toThrow();
  await type('1234');
  await expect(page.getByRole('button', { name: 'Register' })).toBeVisible();

  sandbox.faults.push({ match: 'GET /platform/api/v1/region', kind: 'fail', status: 401, body: 'Not logged in' });
  await page.goto('/?link=vellarin://settings');
  await expect(page.getByText('Please login again')).toBeAttached();
  // Who signs out is not asked the same again.
  sandbox.faults.length = 0;
  await type('1111');
  await expect(lock.getByText('Invalid PIN')).toBeVisible();
  await type('1234');
  await expect(lock).toBeHidden();
  await question(page).getByRole('button', { name: 'Sign out' }).click();
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
});

test('an urgent update is offered when the user returns, and installs', async ({ page }) => {
  await openDevelopment(page);
  await page.getByText('Offer an urgent update').click();
  await leaveAndReturn(page);
  await press(page, 'Install Update');
  await expect(page.getByText('Downloading')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'More' })).toBeVisible();
  await expect(page.getByText('Downloading')).toBeHidden();
});

test('a notification shows itself as a banner, and a tap on it opens its coin', async ({ page }) => {
  await openDevelopment(page);
  await page.getByText('Price alert', { exact: true }).click();
  await page.getByText('BTC is above $70,000').click();
  await expect(page.getByRole('heading', { name: 'Development' })).toBeHidden();
});

test('a question to everybody lies above an open sheet', async ({ page, sandbox }) => {
  await signIn(page, 'pia');
  await openDevelopment(page);
  await page.getByText('Sign-in sheet').click();
  await expect(page.getByText('Start investing')).toBeVisible();
  const refusal = { kind: 'fail', status: 401, body: 'Not logged in', times: 1 } as const;
  sandbox.faults.push({ match: 'GET /platform/api/v1/region', ...refusal });
  await leaveAndReturn(page);
  await question(page).getByRole('button', { name: 'Sign out' }).click();
  await expect(question(page)).toBeHidden();
  await expect(page.getByText('Start investing')).toBeVisible();
});

test('a screen whose code does not come keeps nobody, and is there once it comes', async ({ page }) => {
  const code = '**/SettingsStack*';
  await page.route(code, (route) => route.abort());
  await page.goto('/');
  await press(page, 'Settings');
  await press(page, 'Back');
  await press(page, 'Settings');
  await page.unroute(code);
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
});

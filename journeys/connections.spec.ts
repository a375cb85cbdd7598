import type { Page } from '@playwright/test';
import { expect, press, test, trackPage } from './test.ts';

/** Answers what the form asks before it imports. */
async function submit(page: Page) {
  await press(page, 'Add connection');
  await press(page, 'Continue');
  await press(page, 'No Thanks');
}

test('an exchange account fills a portfolio, moves to another one and goes', async ({ page }) => {
  await page.goto(trackPage);
  await press(page, 'Create New Portfolio');
  await page.getByLabel('Portfolio name').fill('Main');
  await press(page, 'Create Portfolio');
  await expect(page.getByText('Your portfolio is empty')).toBeVisible();

  for (const name of ['Settings', 'App settings', 'Track settings']) await press(page, name);
  await press(page, 'Exchange connection');
  await press(page, 'Add connection');
  await press(page, 'Kraken');
  await page.getByLabel('API Key').fill('wrong');
  await page.getByLabel('API Secret').fill('secret');
  await submit(page);
  await expect(page.getByRole('dialog', { name: 'Invalid credentials' })).toBeVisible();
  await press(page, 'OK');

  // The server took the keys, but nobody heard of it: they are still there, and a second attempt connects no second time.
  await page.getByLabel('API Key').fill('mine');
  await page.request.post('/faults', { data: { match: '/sync', kind: 'lose' } });
  await submit(page);
  await expect(page.getByRole('dialog', { name: 'Connection dropped' })).toBeVisible();
  await press(page, 'OK');
  await page.request.delete('/faults');
  await submit(page);
  await expect(page.getByRole('dialog', { name: 'Establishing connection' })).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByText('Importing...')).toBeVisible();

  // What was imported shows by itself, and the connection is there after a restart.
  for (const _ of ['Track settings', 'App settings', 'Settings', 'Track']) await press(page, /Back|Close/);
  await expect(page.getByText('Your portfolio is empty')).toBeHidden({ timeout: 60_000 });
  await page.reload();
  for (const name of ['Settings', 'App settings', 'Track settings']) await press(page, name);
  await press(page, 'Exchange connection');

  await press(page, /^.*Kraken.*Main/);
  await press(page, /Sync transactions to/);
  await press(page, 'Create New Portfolio');
  await page.getByLabel('Portfolio name').fill('Second');
  await press(page, 'Create Portfolio');
  await page.getByRole('switch', { name: 'Main' }).click();
  await press(page, 'Done');
  await press(page, 'Update Connection');
  await press(page, 'OK');
  await press(page, /^.*Kraken.*Second/);
  await press(page, 'Remove connection');
  await press(page, 'Delete');
  await expect(page.getByText('Add an exchange connection')).toBeVisible();
});

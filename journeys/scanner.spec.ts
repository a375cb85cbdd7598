import { withCamera } from './camera.ts';
import { expect, test, trackPage } from './test.ts';

test.use({ launchOptions: withCamera('https://kraken.example/?key=scanned&secret=alsoScanned==') });

test('the keys of an exchange account are read from its QR code', async ({ page }) => {
  const press = (name: string) => page.getByRole('button', { name }).click();
  await page.goto(trackPage);
  await press('Create New Portfolio');
  await page.getByLabel('Portfolio name').fill('Main');
  await press('Create Portfolio');
  await press('Settings');
  await press('App settings');
  await press('Track settings');
  await press('Exchange connection');
  await press('Add connection');
  await press('Kraken');
  await press('Scan QR code');
  await expect(page.getByLabel('API Key')).toHaveValue('scanned');
  await expect(page.getByLabel('API Secret')).toHaveValue('alsoScanned==');
});

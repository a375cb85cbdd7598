import { withCamera } from './camera.ts';
import { expect, press, test, trackPage } from './test.ts';

test.use({ launchOptions: withCamera('https://kraken.example/?key=scanned&secret=alsoScanned==') });

test('the keys of an exchange account are read from its QR code', async ({ page }) => {
  await page.goto(trackPage);
  await press(page, 'Create New Portfolio');
  await page.getByLabel('Portfolio name').fill('Main');
  await press(page, 'Create Portfolio');
  await press(page, 'Settings');
  await press(page, 'App settings');
  await press(page, 'Track settings');
  await press(page, 'Exchange connection');
  await press(page, 'Add connection');
  await press(page, 'Kraken');
  await press(page, 'Scan QR code');
  await expect(page.getByLabel('API Key')).toHaveValue('scanned');
  await expect(page.getByLabel('API Secret')).toHaveValue('alsoScanned==');
});

import type { Page } from '@playwright/test';
import { expect, test } from './test.ts';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** Somebody with coins looks at their portfolio. */
async function openPortfolio(page: Page) {
  await page.goto('/?link=vellarin://development');
  await press(page, 'mara');
  await expect(page.getByText('Exchange: mara@example.com')).toBeVisible();
  await page.goto('/');
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByRole('tab', { name: 'Track' }).click();
}

/** The first coin view asks how charts are to be drawn. */
const chooseCandles = (page: Page) => page.getByText('Candlestick').click();

test('a coin of the portfolio: another exchange, pair and time frame, and no longer watched', async ({ page }) => {
  await openPortfolio(page);
  await page.getByText('LINK', { exact: true }).click();
  await chooseCandles(page);
  await expect(page.getByRole('heading', { name: 'Chainlink' })).toBeVisible();
  await expect(page.getByText('Market Cap')).toBeVisible();

  await press(page, 'Global average');
  await page.getByText('Kraken', { exact: true }).click();
  await expect(page.getByRole('button', { name: 'Kraken' })).toBeVisible();
  await press(page, 'LINK/USD');
  await page.getByText('LINK/EUR', { exact: true }).click();
  // The price stays in the user's own currency until they tap it.
  await page.getByRole('button', { name: /^\$\d/ }).click();
  await expect(page.getByRole('button', { name: /^€\d/ })).toBeVisible();
  await page.getByText('1W', { exact: true }).click();

  await page.getByRole('tab', { name: 'Orderbook' }).click();
  await expect(page.getByText('Price (EUR)')).toBeVisible();
  await page.getByRole('tab', { name: 'Trade History' }).click();
  await expect(page.getByText('Trade Size')).toBeVisible();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(page.getByText('Incorporated In')).toBeVisible();
  await page.getByRole('tab', { name: 'Details' }).click();

  await press(page, 'Unwatch');
  await press(page, 'Yes');
  await expect(page.getByRole('button', { name: 'Watch', exact: true })).toBeVisible();
  await press(page, 'Watch');
  await expect(page.getByRole('button', { name: 'Unwatch' })).toBeVisible();
});

test('a link opens a coin, and a coin named in its news lies on top of it', async ({ page }) => {
  await page.goto('/?link=vellarin://coin?coinSymbol=SOL');
  await chooseCandles(page);
  const named = page.getByText('$SOL', { exact: true }).first();
  await named.click();
  await expect(named).not.toBeInViewport();
  await expect(page.getByText('$152.74').last()).toBeInViewport();
  await press(page, 'Back');
  await expect(named).toBeInViewport();
});

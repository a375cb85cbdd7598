import type { Page } from '@playwright/test';
import { expect, press, test, trackPage } from './test.ts';

const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();

/** The first coin view asks how charts are to be drawn. */
const chooseCandles = (page: Page) => page.getByText('Candlestick').click();

test('a coin of the markets is watched, and looked into from the portfolio', async ({ page }) => {
  await page.goto(trackPage);
  await press(page, 'Create New Portfolio');
  await press(page, 'Create Portfolio');
  await openTab(page, 'Market');
  await press(page, /Chainlink/);
  await chooseCandles(page);
  await press(page, 'Watch');
  await expect(page.getByRole('button', { name: 'Unwatch' })).toBeVisible();
  await press(page, 'Back');
  await openTab(page, 'Track');
  const row = page.getByRole('link', { name: /^LINK/ });
  await row.click();

  await press(page, 'Global average');
  await page.getByText('Kraken', { exact: true }).click();
  await expect(page.getByRole('button', { name: 'Kraken' })).toBeVisible();
  await press(page, 'LINK/USD');
  await page.getByText('LINK/EUR', { exact: true }).click();
  // The price stays in the user's own currency until they tap it.
  await press(page, /^\$\d/);
  await expect(page.getByRole('button', { name: /^€\d/ })).toBeVisible();
  await page.getByText('1W', { exact: true }).click();

  await openTab(page, 'Orderbook');
  await expect(page.getByText('Price (EUR)')).toBeVisible();
  await openTab(page, 'Trade History');
  await expect(page.getByText('Trade Size')).toBeVisible();
  await openTab(page, 'Profile');
  await expect(page.getByText('Incorporated In')).toBeVisible();
  await openTab(page, 'Details');

  await press(page, 'Unwatch');
  await expect(page.getByText('Coin removed')).toBeVisible();
  await press(page, 'Back');
  await expect(row).toHaveCount(0);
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

test('a failing server is taken for no answer, and asked again', async ({ page, sandbox }) => {
  for (const match of ['/candles/', '/orderbook/', '/signals', '/profile'])
    sandbox.faults.push({ match, kind: 'fail', status: 503 });
  await page.goto('/?link=vellarin://coin?coinSymbol=BTC');
  await chooseCandles(page);
  await press(page, 'Global average');
  await page.getByText('Kraken', { exact: true }).click();

  const retry = page.getByRole('button', { name: 'Retry' });
  // One for the chart, and one for the signals below it.
  await expect(retry).toHaveCount(2);
  for (const tab of ['Profile', 'Orderbook', 'Trade History']) {
    await openTab(page, tab);
    await expect(retry).toHaveCount(1);
  }
  sandbox.faults.length = 0;
  await retry.click();
  await expect(page.getByText(/^\d\d:\d\d/).first()).toBeVisible();
  await openTab(page, 'Profile');
  await retry.click();
  await expect(page.getByText('Incorporated In')).toBeVisible();
  await openTab(page, 'Details');
  await retry.first().click();
  await expect(retry).toHaveCount(1);
  await retry.click();
  await expect(retry).toHaveCount(0);
});

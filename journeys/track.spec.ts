import type { Page } from '@playwright/test';
import { expect, press, test, trackPage } from './test.ts';

const portfolio = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const isOnScreen = (page: Page, name: string) => expect(portfolio(page, name)).toBeInViewport({ ratio: 1 });

/** What is shown of the portfolio on screen, from top to bottom. */
const coins = (page: Page) =>
  page.getByRole('link').evaluateAll((rows) =>
    rows
      .filter((row) => row.getBoundingClientRect().left >= 0 && row.getBoundingClientRect().right <= innerWidth)
      .sort((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)
      .map((row) => row.querySelector('[dir]')?.textContent),
  );

/** A finger goes down, waits, and moves in small steps. */
async function drag(page: Page, from: { x: number; y: number }, by: { x?: number; y?: number }, hold = 0) {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: string, part: number) =>
    finger.send('Input.dispatchTouchEvent', {
      type: type as 'touchMove',
      touchPoints: type === 'touchEnd' ? [] : [{ x: from.x + (by.x ?? 0) * part, y: from.y + (by.y ?? 0) * part }],
    });
  await touch('touchStart', 0);
  await page.waitForTimeout(hold);
  for (let step = 1; step <= 12; step += 1) {
    await touch('touchMove', step / 12);
    await page.waitForTimeout(16);
  }
  await touch('touchEnd', 1);
}

async function dragRow(page: Page, row: ReturnType<Page['getByRole']>, rows: number) {
  const box = await row.boundingBox();
  if (!box) throw new Error('The row is not there');
  await drag(page, { x: box.x + 20, y: box.y + box.height / 2 }, { y: rows * box.height }, 500);
}

async function createPortfolio(page: Page, name: string) {
  await press(page, 'Create New Portfolio');
  await page.getByRole('textbox', { name: 'Portfolio name' }).fill(name);
  await press(page, 'Create Portfolio');
  await expect(portfolio(page, 'New Portfolio')).toHaveCount(0);
  await isOnScreen(page, name);
}

async function openSettings(page: Page, name: string) {
  for (const place of ['Settings', 'App settings', 'Track settings']) await press(page, place);
  await press(page, 'Portfolios');
  await press(page, new RegExp(`^${name}`));
}

/** Enters what was bought, as if on another phone. */
async function fill(page: Page, holdings: Record<string, number>) {
  const asked = page.waitForRequest(/\/watches/);
  await page.reload();
  const request = await asked;
  const [path] = request.url().split('/watches');
  for (const [coinId, quantity] of Object.entries(holdings)) {
    await page.request.post(`${path}/transactions`, {
      headers: { 'X-Vellarin-AccessToken': request.headers()['x-vellarin-accesstoken'] ?? '' },
      params: { coinId, quantity, transactionType: 'BUY' },
    });
  }
  // The list of portfolios brings the old order of their coins.
  await Promise.all([page.waitForResponse(/\/portfolios$/), page.reload()]);
}

test('portfolios are made, changed, put in order and removed, and stay so', async ({ page }) => {
  await page.goto(trackPage);
  await createPortfolio(page, 'Savings');
  await createPortfolio(page, 'Holiday');

  await openSettings(page, 'Savings');
  await page.getByRole('textbox', { name: 'Portfolio name' }).fill('Old age');
  await page.getByRole('radio').last().click();
  await page.request.post('/faults', { data: { match: 'PATCH', kind: 'fail', times: 1 } });
  await press(page, 'Save Settings');
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Portfolio name' })).toHaveValue('Old age');
  // Two presses in a row count as one.
  await page.waitForTimeout(300);
  await press(page, 'Save Settings');

  await dragRow(page, page.getByRole('button', { name: /^Old age/ }), 1);
  await expect(page.getByRole('button', { name: /^(Old age|Holiday)/ }).first()).toHaveText(/Holiday/);
  await press(page, /^Old age/);
  await press(page, 'Duplicate');
  await press(page, 'OK');
  await expect(page.getByText('Duplication in progress')).toBeVisible();
  await press(page, 'Close');

  await press(page, /^Holiday/);
  await press(page, 'Delete');
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
  await expect(page.getByText('Portfolio Deleted')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Holiday/ })).toHaveCount(0);

  await page.reload();
  await isOnScreen(page, 'Old age');
  await expect(portfolio(page, 'Holiday')).toHaveCount(0);
});

test('the coins of a portfolio are sorted, dragged and hidden', async ({ page }) => {
  await page.goto(trackPage);
  await createPortfolio(page, 'Savings');
  await fill(page, { btc: 0.1, doge: 2, eth: 3, sol: 1 });
  const expectCoins = (...symbols: string[]) => expect.poll(() => coins(page)).toEqual(symbols);
  await expectCoins('BTC', 'DOGE', 'ETH', 'SOL');

  await press(page, 'HOLDINGS');
  await expectCoins('ETH', 'BTC', 'SOL', 'DOGE');
  await dragRow(page, page.getByRole('link', { name: 'DOGE' }), -2);
  await expectCoins('ETH', 'DOGE', 'BTC', 'SOL');

  await press(page, 'More options');
  await press(page, 'Portfolio settings');
  await page.getByRole('switch', { name: 'Hide small balances' }).click();
  await press(page, 'Save Settings');
  await expectCoins('ETH', 'BTC', 'SOL');
  await dragRow(page, page.getByRole('link', { name: 'SOL' }), -1);
  await page.reload();
  await expectCoins('ETH', 'SOL', 'BTC');
});

test('a swipe leads from portfolio to portfolio', async ({ page, sandbox }) => {
  await page.goto(trackPage);
  await createPortfolio(page, 'Savings');
  await createPortfolio(page, 'Holiday');
  const swipe = (x: number) => drag(page, { x: x < 0 ? 340 : 60, y: 450 }, { x });

  // The pager selects a portfolio, and reads its coins, once it has come to rest.
  const savings = sandbox.db.all('portfolio').find(({ name }) => name === 'Savings');
  await Promise.all([page.waitForRequest(new RegExp(`${savings?.id}/watches`)), swipe(250)]);
  await isOnScreen(page, 'Savings');
  await page.reload();
  await isOnScreen(page, 'Savings');
  await swipe(-250);
  await isOnScreen(page, 'Holiday');
  // A browser stops at every page, also at one that the pager has not quite reached.
  await portfolio(page, 'Holiday').hover({ trial: true });
  await swipe(-250);
  await expect(page.getByRole('button', { name: 'Create New Portfolio' })).toBeInViewport({ ratio: 1 });
});

test('on a slow connection nothing is said to be empty, and no screen closes by itself', async ({ page }) => {
  await page.goto('/?link=vellarin://development');
  await page.request.post('/faults', { data: { match: '/watches', kind: 'late', ms: 1500 } });
  await press(page, 'mara');
  await press(page, 'Back');
  await press(page, 'Close');
  await press(page, /More$/);
  await press(page, 'Track');
  await expect(portfolio(page, 'Main portfolio')).toBeVisible();
  await page.waitForTimeout(700);
  await expect(page.getByText('Your portfolio is empty')).toHaveCount(0);
  await expect(page.getByRole('link', { name: 'BTC' }).first()).toBeVisible();

  const closed = Promise.withResolvers<void>();
  await page.route(/\/portfolios\//, async (route) => {
    if (route.request().method() === 'PATCH') await closed.promise;
    await route.continue();
  });
  await openSettings(page, 'Main portfolio');
  const answered = page.waitForResponse((response) => response.request().method() === 'PATCH');
  await press(page, 'Save Settings');
  await press(page, 'Close');
  closed.resolve();
  await answered;
  await page.waitForTimeout(300);
  await expect(page.getByRole('button', { name: /^Main portfolio/ })).toBeVisible();
});

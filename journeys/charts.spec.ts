import type { Page } from '@playwright/test';
import { expect, press, test } from './test.ts';

/** A finger on the screen: goes through the points, resting at the first as long as told, and is lifted at the end. */
async function touch(page: Page, points: { x: number; y: number }[], rest = 0, beforeLifting = async () => {}) {
  const session = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  const [first, ...others] = points;
  const begun = first ? [send('touchStart', first)] : [];
  // On a slow machine a finger that waits for each step would be taken for one that rests.
  if (!rest) begun.push(...others.splice(0, 3).map((point) => send('touchMove', point)));
  await Promise.all(begun);
  await page.waitForTimeout(rest);
  for (const point of others) {
    await send('touchMove', point);
    await page.waitForTimeout(16);
  }
  await beforeLifting();
  await send('touchEnd');
}
const across = (from: number, to: number) =>
  Array.from({ length: 13 }, (_, step) => ({ x: from + ((to - from) * step) / 12, y: 400 }));

test("a coin's chart over the whole screen: live, back in time, and candle by candle", async ({ page, sandbox }) => {
  await page.goto('/?link=vellarin://coin?coinSymbol=BTC');
  await press(page, 'Candlestick');
  await press(page, 'Full screen chart');
  await expect(page.getByText('BTC/USD – Global average')).toBeVisible();
  await expect(page.getByText('Pinch to Zoom')).toBeVisible();
  await expect
    .poll(async () => {
      sandbox.setPrice('btc', 68_123.45);
      return page.getByText('$68,123.45').last().isVisible();
    })
    .toBe(true);

  // The times go along with their candles.
  const chart = page.getByRole('img', { name: 'Coin chart' }).last();
  const time = chart.getByText(
    (await chart
      .getByText(/^\d\d:00$/)
      .nth(2)
      .textContent()) ?? '',
    { exact: true },
  );
  const placeOf = async () => (await time.boundingBox())?.x ?? 0;
  const older = page.waitForRequest((request) => request.url().includes('cursor='));
  const place = await placeOf();
  await touch(page, across(150, 230), 0, () => expect.poll(placeOf).toBeGreaterThan(place + 30));

  for (let drags = 0; drags < 3; drags += 1) await touch(page, across(30, 380));
  await older;
  await expect(page.getByText('Pinch to Zoom')).toBeHidden();

  await touch(page, across(150, 180), 600, async () => {
    await expect(page.getByText('Open', { exact: true })).toBeVisible();
    await expect(page.getByText(/^\d\d:\d\d \w{3} \d+, 20\d\d$/)).toBeVisible();
  });
  await expect(page.getByText('Open', { exact: true })).toBeHidden();

  // Closed and opened again, it still hears of every trade.
  await press(page, 'Exit full screen');
  await press(page, 'Full screen chart');
  await expect
    .poll(async () => {
      sandbox.setPrice('btc', 69_999.5);
      return page.getByText('$69,999.50').last().isVisible();
    })
    .toBe(true);
});

test('in the coin view a finger along the line reads prices, and one upwards scrolls the page', async ({ page }) => {
  await page.goto('/?link=vellarin://coin?coinSymbol=BTC');
  await press(page, 'Line');
  const chart = page.getByRole('img', { name: 'Coin chart' });
  await expect(chart).toBeInViewport();
  const { x, y, height } = (await chart.boundingBox()) ?? { x: 0, y: 0, height: 0 };
  const middle = y + height / 2;
  const along = [200, 190, 170, 150].map((right) => ({ x: x + right, y: middle }));
  // The price now, the lowest and the highest stand there already.
  const prices = page.getByText(/^\$6\d,\d{3}\.\d\d$/).filter({ visible: true });
  await expect(prices).toHaveCount(3);
  await touch(page, along, 0, () => expect(prices).toHaveCount(4));
  await expect(prices).toHaveCount(3);
  await touch(
    page,
    Array.from({ length: 20 }, (_, step) => ({ x: 200, y: middle - 10 * step })),
  );
  await expect.poll(async () => (await chart.boundingBox())?.y).toBeLessThan(y - 50);
});

test('a page of older candles that fails is asked for again at the next touch', async ({ page, sandbox }) => {
  await page.goto('/?link=vellarin://coin?coinSymbol=BTC');
  await press(page, 'Line');
  await press(page, 'Full screen chart');
  await expect(page.getByText('Pinch to Zoom')).toBeVisible();
  sandbox.faults.push({ match: '/candles/', kind: 'fail', times: 1 });
  const failed = page.waitForResponse((answer) => answer.url().includes('cursor=') && !answer.ok());
  await touch(page, across(30, 380));
  await failed;
  const arrived = page.waitForResponse((answer) => answer.url().includes('cursor=') && answer.ok());
  await touch(page, across(30, 380));
  await arrived;
});

test('what a portfolio was worth: another time frame, a point in time, another portfolio', async ({ page }) => {
  await page.goto('/?link=vellarin://development');
  await press(page, 'mara');
  await expect(page.getByText('Exchange: mara@example.com')).toBeVisible();
  await press(page, 'Home');
  await press(page, 'More');
  await press(page, 'Track');
  await page.getByRole('heading', { name: 'Main portfolio' }).click();
  await expect(page.getByText('1W CHANGE')).toBeVisible();
  await page.getByText('1M', { exact: true }).click();
  await expect(page.getByText('1M CHANGE')).toBeVisible();
  // What it is worth now, the highest and the lowest.
  const amounts = page.getByText(/^\$[\d,.]+$/).filter({ visible: true });
  await expect(amounts).toHaveCount(3);
  await touch(page, across(200, 260), 0, () => expect(amounts).toHaveCount(4));
  await page.getByText('Main portfolio').last().click();
  await page.getByRole('option').last().click();
  await expect(page.getByText('Select portfolio')).toBeHidden();
});

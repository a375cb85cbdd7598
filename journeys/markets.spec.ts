import type { Page, Route } from '@playwright/test';
import { expect, press, test, trackPage } from './test.ts';

const coins = (page: Page) => page.getByRole('button', { name: /\$.+%/ });
const searches = (page: Page) => {
  const sent: string[] = [];
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url());
    if (pathname.endsWith('/coins')) sent.push(`${searchParams.get('searchTerm')} ${searchParams.get('minVolume24h')}`);
  });
  return sent;
};

test('sorts the markets, finds a coin by a part of its name and opens it', async ({ page }) => {
  const sent = searches(page);
  await page.goto(trackPage);
  await press(page, 'Market');
  await expect(page.getByText('$2.45T')).toBeVisible();
  await expect(coins(page).first()).toContainText('Bitcoin$67,412.38');

  const changes = async () =>
    (await coins(page).allTextContents()).slice(0, 8).map((row) => Number(/([+-][\d.]+)%/.exec(row)?.[1] ?? 0));
  await page.getByRole('button', { name: 'Price' }).click();
  await expect(coins(page).first()).not.toContainText('Bitcoin');
  const falling = await changes();
  expect(falling).toEqual(falling.toSorted((a, b) => b - a));
  await page.getByRole('button', { name: 'Price' }).click();
  await expect(coins(page).first()).toContainText('-');

  // The answer to the first tap comes after that to the second one.
  const second = Promise.withResolvers<unknown>();
  const answerLast = async (route: Route) => {
    const response = await route.fetch();
    await second.promise;
    await route.fulfill({ response });
  };
  await page.route(/\/coins\?/, answerLast, { times: 1 });
  sent.length = 0;
  await page.getByRole('button', { name: 'Price' }).click();
  await expect.poll(() => sent.length).toBe(1);
  const answered = page.waitForResponse(/\/coins\?/);
  await page.getByRole('button', { name: 'Rank' }).click();
  second.resolve(await (await answered).finished());
  await expect.poll(() => sent.length).toBe(3);
  await expect(coins(page).first()).toContainText('Bitcoin');

  sent.length = 0;
  await page.getByRole('searchbox').pressSequentially('bitcoin c');
  await expect(coins(page)).toHaveCount(1);
  expect(sent).toEqual(['bitcoin c ']);
  await coins(page).click();
  await expect(page.getByRole('heading', { name: 'Bitcoin Cash' })).toBeVisible();
  await press(page, 'Line');
  await press(page, 'Back');
  await expect(coins(page)).toHaveCount(1);

  await page.getByRole('searchbox').fill('no such coin');
  await expect(page.getByRole('heading', { name: 'No Coins Found' })).toBeVisible();
  await page.getByRole('searchbox').fill('');
  await expect(coins(page).first()).toContainText('Bitcoin');
  expect(sent.at(-1)).toBe(' 50000');
});

test('lists all coins, page after page, and goes back to the top', async ({ page, sandbox }) => {
  await page.goto(trackPage);
  await press(page, 'Market');
  await coins(page).first().hover();
  // A page that got lost comes with the next scrolling.
  sandbox.faults.push({ match: 'GET /platform/api/v1/coins', kind: 'fail', times: 1 });
  await expect(async () => {
    await page.mouse.wheel(0, -100);
    await page.mouse.wheel(0, 3000);
    await expect(page.getByRole('button', { name: /^[2-9]\d\d\D/ }).first()).toBeAttached({ timeout: 100 });
  }).toPass({ intervals: [100] });
  await expect(page.getByRole('button', { name: 'Rank' })).toBeInViewport();
  await press(page, 'More');
  await expect(page.getByRole('button', { name: /Bitcoin \$/ })).toBeInViewport();
});

test('reads an article and comes back to the news', async ({ page }) => {
  await page.goto(trackPage);
  await press(page, 'News');
  const articles = page.getByRole('link', { name: / ago$/ });
  const title = await articles.first().getByText(/\w/).first().innerText();
  await articles.first().click();
  await expect(page.frameLocator('iframe').getByRole('heading', { name: title })).toBeVisible();
  await press(page, 'Back');
  await expect(articles.first()).toBeVisible();
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 320, height: 568 } });
  test('the figures of the markets are shown to their last letter', async ({ page }) => {
    await page.goto(trackPage);
    await press(page, 'Market');
    await expect(coins(page).first()).toBeVisible();
    await page.mouse.move(160, 400);
    await page.mouse.wheel(0, 3000);
    await expect(page.getByText(/^\$\d\d\d\.\d\dMM$/).first()).toBeVisible();
    const findCut = () =>
      page.evaluate(() => {
        const figures = [...document.querySelectorAll('div')].filter((text) =>
          /^\$[\d.,]+[A-Z]*$/.test(text.innerHTML),
        );
        const needed = document.createRange();
        return figures.flatMap((text) => {
          needed.selectNodeContents(text);
          const isCut = needed.getBoundingClientRect().width > text.getBoundingClientRect().width;
          return isCut ? [text.innerHTML] : [];
        });
      });
    await expect.poll(findCut).toEqual([]);
  });
});

import type { Page } from '@playwright/test';
import { expect, press, test, trackPage } from './test.ts';

const type = (page: Page, field: string, text: string) => page.getByRole('textbox', { name: field }).fill(text);
const holdings = (page: Page) => page.getByRole('link', { name: 'SOL' });

async function openForm(page: Page) {
  await page.goto(trackPage);
  await press(page, 'Track');
  await press(page, 'Create New Portfolio');
  await press(page, 'Create Portfolio');
  await press(page, 'Add coin');
  await press(page, /^Solana/);
  await press(page, 'Add');
}

/** The coin search offers a further transaction of a coin that the portfolio has. */
async function openNextForm(page: Page, tab: string) {
  await press(page, 'Add coin');
  await press(page, /^Solana/);
  await press(page, 'Add transaction');
  await page.getByRole('tab', { name: tab }).click();
}

for (const { locale, amounts } of [
  { locale: 'en-US', amounts: { bought: '1,000.5', fee: '1.91', sold: '0.25', sent: '0.125', left: '1,000.125' } },
  { locale: 'en-DE', amounts: { bought: '1.000,5', fee: '1,91', sold: '0,25', sent: '0,125', left: '1.000,125' } },
]) {
  test.describe(`in a region that writes ${amounts.bought}`, () => {
    test.use({ locale });
    test('a buy, a sale and a transfer add up', async ({ page }) => {
      await openForm(page);
      await type(page, 'Quantity', amounts.bought);
      await type(page, 'Fee', amounts.fee);
      await press(page, 'Save');
      await expect(holdings(page)).toContainText(amounts.bought);

      await openNextForm(page, 'Sell');
      await type(page, 'Quantity', amounts.sold);
      await press(page, 'Save');

      await openNextForm(page, 'Transfer');
      await press(page, /^From/);
      await press(page, 'My wallet');
      await press(page, /^To/);
      await press(page, 'External source');
      await type(page, 'Quantity', amounts.sent);
      await press(page, 'Save');
      await press(page, 'Close');
      await expect(holdings(page)).toContainText(amounts.left);
    });
  });
}

/** What goes wrong with the next transaction that is sent. */
const spoil = (page: Page, fault: object) =>
  page.request.post('/faults', { data: { match: 'POST /platform/api/v1/portfolios', times: 1, ...fault } });

test('a refused transaction stays in the form, and two taps save one', async ({ page }) => {
  await openForm(page);
  await type(page, 'Per coin', '150');
  await type(page, 'Quantity', '2');
  await type(page, 'Fee', '1.5');
  await spoil(page, { kind: 'fail' });
  await press(page, 'Save');
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Per coin' })).toHaveValue('150');
  await expect(page.getByRole('textbox', { name: 'Quantity' })).toHaveValue('2');
  await expect(page.getByRole('textbox', { name: 'Fee' })).toHaveValue('1.5');

  await spoil(page, { kind: 'late', ms: 500 });
  await page.getByRole('button', { name: 'Save' }).dblclick();
  await expect(holdings(page)).toContainText('$305.48');
});

/** The next request of this kind arrives, and its answer does not. */
const loseAnswer = (page: Page, method: string) =>
  page.route(
    (url) => url.pathname.includes('/transactions'),
    async (route) => {
      if (route.request().method() !== method) return route.fallback();
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );

test('a transaction whose answer was lost is not stored twice', async ({ page }) => {
  await openForm(page);
  await type(page, 'Quantity', '2');
  await loseAnswer(page, 'POST');
  await press(page, 'Save');
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await type(page, 'Quantity', '3');
  await press(page, 'Save');
  await expect(holdings(page)).toContainText('$458.22');
});

test('whoever gives up after a lost answer finds what was stored, and can delete it whatever gets lost', async ({
  page,
}) => {
  await openForm(page);
  await type(page, 'Quantity', '2');
  await loseAnswer(page, 'POST');
  await press(page, 'Save');
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await page.getByRole('textbox', { name: 'Quantity' }).blur();
  await press(page, 'Close');
  await expect(holdings(page)).toContainText('$305.48');

  await holdings(page).click();
  await press(page, 'Line');
  await press(page, 'Transactions');
  await press(page, /^Buy 2 SOL/);
  await press(page, 'Edit Transaction');
  await loseAnswer(page, 'DELETE');
  await press(page, 'Delete');
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await press(page, 'Delete');
  await expect(page.getByText('Add your first transaction')).toBeVisible();
});

test('a stored trade is changed and deleted from the history', async ({ page }) => {
  await openForm(page);
  await press(page, /^Exchange/);
  await page.getByRole('option', { name: 'Kraken' }).click();
  await expect(page.getByRole('button', { name: 'Trading pair SOL/USD' })).toBeVisible();
  await type(page, 'Per coin', '100');
  await type(page, 'Quantity', '2');
  await press(page, 'More options');
  await type(page, 'Notes', 'From Ann');
  await press(page, 'Save');

  await holdings(page).click();
  await press(page, 'Line');
  await press(page, 'Transactions');
  await press(page, /^Buy via Kraken 2 SOL/);
  await press(page, 'Edit Transaction');
  await expect(page.getByRole('button', { name: 'Exchange Kraken' })).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Per coin' })).toHaveValue('100');
  await press(page, 'More options');
  await expect(page.getByRole('textbox', { name: 'Notes' })).toHaveValue('From Ann');
  await type(page, 'Notes', '');
  await press(page, 'Sell');
  await press(page, 'Update');

  await press(page, /^Sell via Kraken 2 SOL/);
  await expect(page.getByText('From Ann')).toBeHidden();
  await press(page, 'Edit Transaction');
  await press(page, 'Delete');
  await expect(page.getByRole('button', { name: /2 SOL/ })).toBeHidden();
});

import type { Page } from '@playwright/test';
import { expect, test, trackPage } from './test.ts';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click();
const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();

/** A dollar trade of solana, which stands at $152.74. */
async function trade(page: Page, tab: 'Buy' | 'Sell', [quantity, price, fee]: string[]) {
  await openTab(page, tab);
  const form = { 'Per coin': price, Quantity: quantity, Fee: fee };
  for (const [field, text] of Object.entries(form))
    await page
      .getByRole('textbox', { name: field })
      .last()
      .fill(text ?? '');
  await press(page, 'Save');
}

test('profit and loss follow the trades to the cent', async ({ page }) => {
  await page.goto(trackPage);
  await openTab(page, 'Track');
  await press(page, 'Create New Portfolio');
  await press(page, 'Create Portfolio');
  await press(page, 'Add coin');
  await page.getByRole('button', { name: 'Solana' }).click();
  await press(page, 'Add');
  await trade(page, 'Buy', ['10', '100', '5']);
  await page.getByRole('link', { name: 'SOL' }).click();
  await page.getByText('Candlestick').click();
  await openTab(page, 'Profit/Loss');
  await press(page, 'Add transaction');
  await trade(page, 'Sell', ['4', '150', '2']);

  // Paid 1,000 and 7 in fees, received 600, and 6 are left.
  await expect(page.getByRole('button', { name: '$916.44' })).toBeVisible();
  await expect(page.getByRole('button', { name: '$407.00' })).toBeVisible();
  await expect(page.getByText('+$509.44')).toBeVisible();
  await expect(page.getByText('+50.59%')).toBeVisible();

  // The sign is small, and stands right above a figure that can be tapped, too.
  await press(page, 'Net Cost formula');
  await expect(page.getByText(/^Sum of all costs/)).toBeVisible();
  await press(page, 'OK');

  await openTab(page, 'Transactions');
  await page.getByText('Paid 1,000.00 USD').click();
  await expect(page.getByText('$1,005.00')).toBeVisible();
  await press(page, 'Edit Transaction');
  await page.getByRole('textbox', { name: 'Per coin' }).last().fill('200');
  await press(page, 'Update');
  await expect(page.getByText('Paid 2,000.00 USD')).toBeVisible();
  await openTab(page, 'Profit/Loss');
  await expect(page.getByText('-$490.56')).toBeVisible();
});

import { expect, press, test } from './test.ts';

test('makes a portfolio, finds a coin, enters what was bought and finds it all again later', async ({ page }) => {
  await page.goto('/');
  await press(page, 'More');
  await press(page, 'Track');
  await press(page, 'Create New Portfolio');
  await page.getByRole('textbox', { name: 'Portfolio name' }).fill('Savings');
  await press(page, 'Create Portfolio');

  await press(page, 'Add coin');
  await page.getByRole('searchbox').fill('sol');
  await page.getByRole('button', { name: 'Bitcoin BTC' }).waitFor({ state: 'detached' });
  await press(page, /^Solana/);
  await expect(page.getByText('Coin added')).toBeVisible();

  await press(page, 'Add');
  await expect(page.getByRole('textbox', { name: 'Per coin' })).toHaveValue('152.74');
  await page.getByRole('textbox', { name: 'Quantity' }).fill('12.5');
  await press(page, 'Save');

  const holdings = page.getByRole('link', { name: 'SOL' });
  await expect(holdings).toContainText('$1,909.25');
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Savings' })).toBeVisible();
  await expect(holdings).toContainText('$1,909.25');
});

import { expect, test } from './test.ts';

test('makes a portfolio, finds a coin, enters what was bought and finds it all again later', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByRole('tab', { name: 'Track' }).click();
  await page.getByRole('button', { name: 'Create New Portfolio' }).click();
  await page.getByRole('textbox', { name: 'Portfolio name' }).fill('Savings');
  await page.getByRole('button', { name: 'Create Portfolio' }).click();

  await page.getByRole('button', { name: 'Add coin' }).click();
  await page.getByRole('searchbox').fill('sol');
  await page.getByRole('button', { name: 'Bitcoin BTC' }).waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Solana' }).click();
  await expect(page.getByText('Coin added')).toBeVisible();

  await page.getByRole('button', { name: 'Add', exact: true }).click();
  await expect(page.getByRole('textbox', { name: 'Per coin' })).toHaveValue('152.74');
  await page.getByRole('textbox', { name: 'Quantity' }).fill('12.5');
  await page.getByRole('button', { name: 'Save' }).click();

  const holdings = page.getByRole('link', { name: 'SOL' });
  await expect(holdings).toContainText('$1,909.25');
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Savings' })).toBeVisible();
  await expect(holdings).toContainText('$1,909.25');
});

import { expect, test } from './test.ts';

test('with the keyboard alone a coin opens, a question is answered, and one goes on where one was', async ({
  page,
}) => {
  await page.goto('/?link=vellarin://development');
  await page.getByRole('button', { name: 'mara' }).click();
  await expect(page.getByText(/TRACKER: MARA/i)).toBeVisible();
  await page.goto('/?link=vellarin://more');
  await page.getByRole('tab', { name: 'Track' }).press('Enter');

  const coin = page.getByRole('link', { name: /^BTC/ });
  await coin.press('Enter');
  await page.getByRole('button', { name: 'Candlestick' }).press('Enter');
  await page.getByRole('button', { name: 'Back' }).press('Enter');
  await expect(coin).toBeFocused();

  await page.keyboard.press('Tab');
  const bell = coin.getByRole('button', { name: 'Alerts' });
  await expect(bell).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog', { name: 'Never miss a buying opportunity' })).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(bell).toBeFocused();
});

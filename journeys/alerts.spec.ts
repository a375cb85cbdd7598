import type { Page } from '@playwright/test';
import { expect, test, trackPage } from './test.ts';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();
const target = (page: Page) => page.getByRole('textbox', { name: 'Target price' });

/** Somebody with a new portfolio looks at solana, which stands at $152.74. */
async function openAlerts(page: Page) {
  await page.goto(trackPage);
  await page.getByRole('tab', { name: 'Track' }).click();
  await press(page, 'Create New Portfolio');
  await press(page, 'Create Portfolio');
  await page.getByRole('tab', { name: 'Market' }).click();
  await page.getByText('Solana', { exact: true }).click();
  await page.getByText('Candlestick').click();
  await page.getByRole('tab', { name: 'Alerts' }).click();
}

for (const { locale, typed, shown } of [
  { locale: 'en-US', typed: '1234.5', shown: '$1,234.50' },
  { locale: 'en-DE', typed: '1234,5', shown: '$1.234,50' },
]) {
  test.describe(`in a region that writes ${shown}`, () => {
    test.use({ locale });
    test('an alert is made, switched off, changed and deleted', async ({ page }) => {
      await openAlerts(page);
      await press(page, 'Add Alert');
      // Nobody is alerted who does not allow notifications.
      await press(page, 'Notify me');
      await target(page).fill(typed);
      await press(page, 'Save Alert');
      await expect(page.getByText(`1 SOL ≥ ${shown}`)).toBeVisible();

      const toggle = page.getByRole('switch').last();
      await toggle.click();
      await expect(toggle).not.toBeChecked();

      await page.getByText(`1 SOL ≥ ${shown}`).click();
      await expect(target(page)).toHaveValue(typed);
      await target(page).fill('80');
      await press(page, 'Update');
      await expect(page.getByText('1 SOL ≤ $80')).toBeVisible();
      await expect(toggle).toBeChecked();

      await page.getByText('1 SOL ≤ $80').click();
      await press(page, 'Delete');
      await expect(page.getByText('1 SOL ≤ $80')).toBeHidden();
      await expect(page.getByText('Add your first alert')).toBeVisible();
    });
  });
}

test('the quick alert stays open until the alert is stored, and begins anew the next time', async ({ page }) => {
  await page.addInitScript(() => localStorage.setItem('notificationPermission', 'granted'));
  await openAlerts(page);
  const open = () => page.getByRole('button', { name: 'Add Alert' }).first().click();
  const form = page.getByRole('dialog');
  await open();
  await form.getByText('More options').click();
  for (let times = 0; times < 6; times += 1) await form.getByRole('button', { name: 'Delete' }).click();
  for (const key of '175.5') await form.getByRole('button', { name: key, exact: true }).click();

  await page.request.post('/faults', { data: { match: 'POST /platform/api/v1/portfolios', times: 1, kind: 'fail' } });
  await form.getByRole('button', { name: 'Add Alert' }).click();
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await expect(form.getByText('$175.5')).toBeVisible();
  await form.getByRole('button', { name: 'Add Alert' }).click();
  await expect(form).toBeHidden();
  await expect(page.getByText('1 SOL ≥ $175.50')).toBeVisible();

  await open();
  await expect(form.getByText('$152.74')).toBeVisible();
  await expect(form.getByText('Above $175.50')).toBeVisible();
});

test('an alert that was deleted elsewhere can be let go', async ({ page, sandbox }) => {
  await page.addInitScript(() => localStorage.setItem('notificationPermission', 'granted'));
  await openAlerts(page);
  await press(page, 'Add Alert');
  await target(page).fill('200');
  await press(page, 'Save Alert');
  await page.getByText('1 SOL ≥ $200').click();
  for (const { id, coinId } of sandbox.db.all('alert')) if (coinId === 'sol') sandbox.db.drop('alert', id);
  await press(page, 'Delete');
  await expect(page.getByText('Add your first alert')).toBeVisible();
});

import type { Page } from '@playwright/test';
import { expect, press, signIn, test } from './test.ts';

const type = async (page: Page, amount: string) => {
  for (const key of amount) await press(page, key);
};
const knob = (page: Page) => page.getByRole('button', { name: 'Slide to submit' }).filter({ visible: true });

/** Once there is something to confirm, by hand. */
async function slide(page: Page) {
  await expect(knob(page)).toBeEnabled();
  const box = await knob(page).boundingBox();
  if (!box) throw new Error('There is no slide');
  const y = box.y + box.height / 2;
  await page.mouse.move(box.x + 20, y);
  await page.mouse.down();
  await page.mouse.move(page.viewportSize()?.width ?? 0, y, { steps: 5 });
  await page.mouse.up();
}

for (const { person, locale, half, own, bank } of [
  { person: 'juno', locale: 'en-US', half: '0.5', own: 'USD', bank: 'First Harbor Bank' },
  { person: 'kai', locale: 'en-DE', half: '0,5', own: 'EUR', bank: undefined },
]) {
  test.describe(`where a half is ${half}`, () => {
    test.use({ locale });

    test(`${person} buys, sells and saves`, async ({ page, sandbox }) => {
      const orders = () => sandbox.carriedOut('/accept').length;
      sandbox.setAccount(`${person}@example.com`, { balances: { [own]: 2500 } });
      await signIn(page, person);

      await press(page, 'Buy');
      await page.getByRole('searchbox').fill('sola');
      await press(page, /^Solana/);
      await press(page, /SOL$/);
      await type(page, half.slice(1));
      await expect(knob(page)).toBeEnabled();
      sandbox.forward(31_000);
      await expect(page.getByText('Quote expired')).toBeVisible();
      await press(page, 'Refresh');
      await slide(page);
      await expect(page.getByText('Order filled!')).toBeVisible();
      await expect(page.getByRole('img', { name: `YOU EARNED ${half} DOGE` })).toBeVisible();
      await press(page, 'Close');

      // All of it, for another coin. The network carries the order out twice.
      await press(page, 'Sell');
      await press(page, /^Solana/);
      await press(page, own);
      await press(page, /^Bitcoin/);
      await press(page, 'Use max');
      sandbox.faults.push({ match: '/accept', kind: 'twice', times: 1 });
      await slide(page);
      await expect(page.getByText('Order filled!')).toBeVisible();
      expect(orders()).toBe(2);

      // The app is closed while an order runs, and opened again.
      await page.goto('/');
      await press(page, 'Buy');
      await press(page, /^Bitcoin/);
      await type(page, '100');
      sandbox.faults.push({ match: '/accept', kind: 'late', ms: 500, times: 1 });
      await slide(page);
      // It has arrived.
      await expect.poll(() => sandbox.faults).toEqual([]);
      await page.goto('/?link=vellarin://wallet/BTC');
      await expect.poll(orders).toBe(3);

      await press(page, 'Set up recurring buy');
      if (bank) {
        await press(page, own);
        await press(page, new RegExp(bank));
      }
      await type(page, `2${half.slice(1)}`);
      await slide(page);
      await press(page, 'Done');
      await press(page, /Weekly/);
      await expect(page.getByText(bank ?? `${own} wallet`).filter({ visible: true })).toBeVisible();
      await press(page, 'Cancel Order');
      await press(page, 'Confirm');
      await expect(page.getByText('Set up recurring buy')).toBeVisible();
      expect(sandbox.db.all('plan')).toMatchObject([{ size: 2.5, status: 'deleted' }]);
    });
  });
}

import { expect, press, signIn, test } from './test.ts';

test('a coin is found, looked into and shown to friends', async ({ page, sandbox }) => {
  await page.addInitScript(() => {
    navigator.share = async (shared) => void Object.assign(window, { shared });
  });
  sandbox.setAccount('mara@example.com', { user: { defaultFiat: 'EUR' } });
  await signIn(page, 'mara');

  const asset = (name: string) => page.getByRole('link', { name }).filter({ visible: true });
  await expect(asset('Bitcoin BTC')).toContainText('$67,412.38');
  await press(page, 'Fiat');
  await expect(asset('British Pound GBP')).toBeVisible();
  await expect(asset('Bitcoin BTC')).toHaveCount(0);

  const search = page.getByRole('searchbox');
  await search.fill('sola');
  await asset('Solana SOL').click();
  await expect(page.getByRole('heading', { name: 'Solana' })).toBeVisible();
  const asked = page.waitForRequest(/SOL\/USD\/candles\?.*limit=42/);
  await press(page, '1W');
  await asked;
  await expect(page.getByRole('img', { name: 'Coin chart' })).toBeVisible();
  await press(page, '$152.74');
  await expect(page.getByRole('button', { name: /^€14\d\.\d\d$/ })).toBeVisible();

  // One goes on where one was.
  await press(page, 'Back');
  await expect(search).toBeFocused();
  await search.fill('');
  await expect(asset('Solana SOL')).toContainText('€');
  await press(page, 'Cancel');
  await expect(asset('British Pound GBP')).toBeVisible();

  await page.goto('/?link=vellarin://wallet/ETH');
  await press(page, 'Share');
  await expect(page.getByText('+58.34%')).toBeVisible();
  await expect(page.getByText('on my Ethereum buy')).toBeVisible();
  await press(page, 'Share');
  const picture = () =>
    page.evaluate(() => (window as unknown as { shared?: { files: File[] } }).shared?.files[0]?.size ?? 0);
  await expect.poll(picture).toBeGreaterThan(10_000);
});

import { expect, press, signIn, test, trackPage } from './test.ts';

test('points become a coin, a code a promotion, and balances earn until their owner stops it', async ({
  page,
  sandbox,
}) => {
  sandbox.configure({ referralsEnabledNew: 'true' });
  await signIn(page, 'rita');
  await press(page, 'Rewards');
  await press(page, 'Claim for 500 points');
  await press(page, 'Claim');
  await expect(page.getByText('Keep collecting points')).toBeVisible();
  await press(page, 'Close');
  await expect(page.getByText('100', { exact: true })).toBeVisible();
  await press(page, 'See all rewards');
  await expect(page.getByText('Locked')).toBeVisible();
  await press(page, 'History');
  await expect(page.getByText('-500')).toBeVisible();
  await press(page, 'Back');

  await press(page, 'Customize referral code');
  await press(page, 'Yes');
  await page.getByPlaceholder('Your custom referral code').fill('fox77');
  await press(page, 'Create');
  await press(page, 'Invite friends');
  await expect(page.getByRole('button', { name: /fox77/ })).toBeVisible();
  await press(page, 'Close');

  // A code from a link is there when the page opens.
  await page.goto('/?link=tovra://promo?code=welcome');
  await expect(page.getByPlaceholder('Promo code')).toHaveValue('welcome');
  await press(page, 'Redeem');
  await expect(page.getByText('Successfully redeemed')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Bitcoin' })).toBeVisible();

  await page.goto('/');
  await press(page, 'Wallet');
  await press(page, '$239.24');
  const first = page
    .getByRole('link', { name: /NIX|Bitcoin|Solana|Dollar/ })
    .filter({ visible: true })
    .first();
  await expect(first).toContainText('Bitcoin');
  await press(page, /^coin$/i);
  await expect(first).toContainText('Dollar');
  await press(page, 'Stop earning yield on assets');
  await press(page, 'Disable');
  await press(page, 'Earn up to 8% on your funds');
  await press(page, 'Start earning');
  await press(page, 'Deposit more');
  await expect(page.getByRole('dialog', { name: 'Deposit funds' })).toBeVisible();
});

test.describe('the first start', () => {
  test.use({ isFirstRun: true });
  test('greets, and whatever is closed after it stays closed', async ({ page, sandbox }) => {
    sandbox.configure({ tovraFeatureModalKey: 'TOVRACARD' });
    await page.goto('/');
    const greeting = page.getByRole('dialog', { name: 'Welcome to Tovra' });
    await greeting.getByRole('button', { name: 'Sign in' }).click();
    await expect(page.getByRole('textbox', { name: /e-?mail/i }).first()).toBeVisible();
    // Announcements wait until the question about notifications is answered.
    await page.evaluate(() => localStorage.setItem('notificationPermission', 'granted'));
    await signIn(page, 'mara');

    const card = page.getByRole('heading', { name: 'Spend your crypto anytime, anywhere' });
    const currencies = page.getByText('Tap here to toggle');
    // One after the other, whichever comes first.
    for (let count = 0; count < 2; count++) {
      await expect(card.or(currencies)).toBeVisible();
      const isCard = await card.isVisible();
      await (isCard ? press(page, 'Close') : currencies.click());
      await expect(isCard ? card : currencies).toBeHidden();
      // It lies over the button of the settings, and leads there.
      if (!isCard) await press(page, 'Close');
    }
    const banner = page.getByRole('button', { name: /^Make deposits with your credit or debit card/ });
    await press(page, /^Close: Make deposits/);
    await expect(banner).toBeHidden();

    await page.goto(trackPage);
    const marks = ['Tap + to add a coin', 'Tap here to explore'].map((text) => page.getByText(text));
    for (const mark of marks) {
      await mark.click();
      await expect(mark).toBeHidden();
    }

    await page.goto('/');
    await press(page, 'Invest');
    await expect(page.getByRole('button', { name: /^Earn up to 8%/ }).first()).toBeVisible();
    for (const closed of [greeting, card, currencies, banner, ...marks]) await expect(closed).toBeHidden();
  });
});

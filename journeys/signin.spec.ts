import type { Page } from '@playwright/test';
import { expect, press, test } from './test.ts';

const password = 'Sandbox-1';
/** Who is signed in, as the development page tells after a start of its own: a session that was not kept is gone. */
async function expectSignedIn(page: Page, tracker: string, exchange = tracker) {
  await expect(page.getByRole('button', { name: 'Sign in with Apple' }).filter({ visible: true })).toBeHidden();
  await page.goto('/?link=vellarin://development');
  const named = (who: string) => (who === 'nobody' ? who : `${who}@example.com`);
  await expect(page.getByText(`Tracker: ${named(tracker)}. Exchange: ${named(exchange)}.`)).toBeVisible();
}
async function openSignIn(page: Page, platform?: 'Tovra US' | 'Tovra International') {
  await page.goto('/?link=vellarin://register/signin');
  if (!platform) return;
  await page.getByRole('button', { name: /^Tovra (US|International)$/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: platform }).click();
}
async function signIn(page: Page, name: string, secret = password) {
  await page.getByPlaceholder('Email address').fill(`${name}@example.com`);
  const field = page.getByPlaceholder('Password');
  await field.click();
  await field.clear();
  // As fast as people: a press right after the last one would count as its echo.
  await field.pressSequentially(secret, { delay: 50 });
  await press(page, 'Sign in');
}
async function typeCode(page: Page, code: string) {
  const field = page.getByLabel('Authentication Code').filter({ visible: true });
  await field.fill(code);
  await expect(field).toBeHidden();
}
/** A vendor's page opens in a window of its own. */
async function answerVendor(page: Page, button: string, name: string) {
  const opened = page.waitForEvent('popup');
  await press(page, button);
  const vendor = await opened;
  await vendor.getByLabel('E-mail address').fill(`${name}@example.com`);
  await vendor.getByRole('button', { name: 'Continue' }).click();
}
type Sandbox = { db: { all: (kind: 'mail') => { to: string; link?: string }[] } };
/** The newest link that this person was mailed. It opens the app anew, which has its answer when it asked the server. */
async function openMail(page: Page, sandbox: Sandbox, name: string, asks: string) {
  const newest = () => sandbox.db.all('mail').findLast(({ to }) => to === `${name}@example.com`)?.link ?? '';
  await expect.poll(newest).toContain('=');
  const answer = page.waitForResponse((response) => response.url().includes(asks));
  await page.goto(newest());
  await (await answer).finished();
}

test('everybody gets in: by password, by typed codes and by mailed links, on the tracker and on both exchanges', async ({
  page,
  sandbox,
}) => {
  await openSignIn(page);
  await signIn(page, 'pia');
  await typeCode(page, '123456');
  await expectSignedIn(page, 'pia', 'nobody');

  await openSignIn(page);
  await signIn(page, 'otto', 'wrong');
  await expect(page.getByText('Region, email, or password is invalid')).toBeVisible();
  await signIn(page, 'otto');
  await expectSignedIn(page, 'otto', 'nobody');

  await openSignIn(page, 'Tovra US');
  await signIn(page, 'juno');
  await expect(page.getByRole('heading', { name: 'Check your email' })).toBeVisible();
  await openMail(page, sandbox, 'juno', 'login_with_mfa');
  // Only who is signed in has them, and by then the session is kept.
  await expect(page.getByRole('button', { name: 'Rewards' })).toBeVisible();
  await expectSignedIn(page, 'juno');

  await openSignIn(page, 'Tovra International');
  await signIn(page, 'kai');
  await typeCode(page, await sandbox.codeFor('kai@example.com'));
  await expectSignedIn(page, 'kai');

  await openSignIn(page);
  await signIn(page, 'lin');
  await expect(page.getByText('We don’t recognize this device')).toBeVisible();
  await openMail(page, sandbox, 'lin', 'approve_device');
  await typeCode(page, '123456');
  await expectSignedIn(page, 'lin');
});

test('new people register: by e-mail, and with Apple on the other platform; Google lets in who has an account', async ({
  page,
  sandbox,
}) => {
  sandbox.visitor.country = 'DE';
  await openSignIn(page, 'Tovra International');
  await answerVendor(page, 'Sign in with Google', 'mara');
  await expectSignedIn(page, 'nobody', 'mara');

  await page.goto('/?link=vellarin://register');
  await press(page, /^Tovra International/);
  await press(page, 'Enter referral code');
  await page.getByPlaceholder('Referral code').fill('ADA');
  await page.getByRole('checkbox').click();
  await press(page, 'Use an email to register');
  await page.getByPlaceholder('Email').fill('eva@example.com');
  await page.getByPlaceholder('Password').fill(password);
  await press(page, 'Register');
  await expect(page.getByRole('heading', { name: 'Never miss a buying opportunity' })).toBeVisible();
  await press(page, 'Notify me');
  await expect(page.getByRole('heading', { name: 'Never miss a buying opportunity' })).toBeHidden();
  await expectSignedIn(page, 'eva');
  expect(sandbox.carriedOut('POST /com/api/users/create')[0]?.fields).toMatchObject({ referralCode: 'ADA' });

  await page.goto('/?link=vellarin://register');
  await press(page, /^Tovra US/);
  await page.getByRole('checkbox').click();
  await answerVendor(page, 'Sign in with Apple', 'anton');
  await expectSignedIn(page, 'eva', 'anton');
  expect(sandbox.carriedOut('POST /us/api/users/apple_signin')).toHaveLength(1);
});

test('a forgotten password is set anew by a link or a typed code, and one that the exchange no longer accepts', async ({
  page,
  sandbox,
}) => {
  const newPassword = 'Sandbox-22';
  const askForMail = async (name: string) => {
    await openSignIn(page, 'Tovra International');
    await page.getByPlaceholder('Email address').fill(`${name}@example.com`);
    await press(page, 'Forgot password?');
    await press(page, 'Request reset link');
    await expect(page.getByRole('heading', { name: 'Check your email' })).toBeVisible();
  };
  const setPassword = async () => {
    await page.getByPlaceholder('Password').filter({ visible: true }).fill(newPassword);
    await press(page, 'Set new password');
    await expect(page.getByText('Your password has been reset')).toBeVisible();
    await press(page, 'Done');
  };
  const openLink = async (name: string) => {
    const { link } = sandbox.db.all('mail').findLast(({ to }) => to === `${name}@example.com`) ?? {};
    await page.goto(link ?? '');
  };
  await askForMail('otto');
  await openLink('otto');
  await setPassword();
  await openSignIn(page, 'Tovra International');
  await signIn(page, 'otto', newPassword);
  await expectSignedIn(page, 'otto', 'nobody');

  await askForMail('mara');
  await press(page, 'Enter the code manually');
  await page.getByPlaceholder('Reset code').fill(await sandbox.codeFor('mara@example.com'));
  await setPassword();

  sandbox.setAccount('mara@example.com', { password, data: { needsPasswordReset: true } });
  await openSignIn(page, 'Tovra International');
  await signIn(page, 'mara');
  await press(page, 'Update password');
  await page.frameLocator('iframe[title*="geetest"]').getByRole('button', { name: 'Solve' }).click();
  await expect(page.getByText('Instructions were sent to')).toBeVisible();
  await openLink('mara');
  await setPassword();
  await expectSignedIn(page, 'nobody');

  sandbox.setAccount('mara@example.com', { mfa: 'totp', data: { needsMfaReset: true } });
  await openSignIn(page, 'Tovra International');
  await signIn(page, 'mara', newPassword);
  await typeCode(page, '123456');
  await press(page, 'Continue');
  // Only who has the new key has codes of it.
  await expect(page.getByRole('button', { name: 'Copy secret key' })).toBeEnabled();
  await page.getByLabel('Existing authentication code').fill('123456');
  await page.getByLabel('New authentication code').fill('123456');
  await press(page, 'Next');
  await expect(page.getByText('Authenticator app updated')).toBeVisible();
});

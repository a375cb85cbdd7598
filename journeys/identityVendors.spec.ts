import { withCamera } from './camera.ts';
import { expect, findVendorPage, press, signIn, test } from './test.ts';

test.use({ launchOptions: withCamera() });

const limits = '/?link=vellarin://settings/limits';

test('an American leaves the identity check, follows it to its end, and deposits more', async ({ page, sandbox }) => {
  sandbox.setAccount('juno@example.com', { user: { kycLevel: 1 } });
  await signIn(page, 'juno');
  await page.goto(limits);
  await press(page, 'Increase limits');
  await press(page, /Let.s go/i);
  await page.getByPlaceholder('9 digits').fill('123456789');
  await press(page, 'Next');

  await press(page, 'Verify Identity');
  const vendor = await findVendorPage(page);
  // Somebody else's site opens beside the app, and the check stays.
  const [outside] = await Promise.all([page.waitForEvent('popup'), vendor.getByRole('link').click()]);
  await outside.close();
  await vendor.getByRole('button', { name: 'Give up' }).click();
  await expect(page.getByText(/issue with your Stripe submission/)).toBeVisible();
  await press(page, 'Verify Identity');
  await (await findVendorPage(page)).getByRole('button', { name: 'Finish' }).click();
  await expect(page.getByText('You Are Approved!')).toBeVisible();
  await press(page, 'Done');
  await expect(page.getByText('Higher deposit and withdrawal limits')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Increase limits' })).toBeHidden();
  expect(sandbox.carriedOut('POST /us/api/kyc/level_3')).toHaveLength(1);
});

test('a German sends the one missing photo, is taken on, and may trade stocks', async ({ page, sandbox }) => {
  sandbox.configure({ dagRequiredStonksEnabled: 'true' });
  const docs = { idDocFront: true, idDocBack: true, proofOfAddress: true, idSelfie: false };
  sandbox.setAccount('mara@example.com', { data: { country: 'DE', '/api/kyc/docs': docs } });
  await signIn(page, 'mara');
  await page.goto(limits);
  await press(page, 'Trade stocks');
  await press(page, "Let's Start");
  await press(page, 'Next');
  await press(page, 'Take photo');
  await press(page, 'Submit');

  await expect(page.getByText('Submit your personal information', { exact: false }).last()).toBeVisible();
  await press(page, 'Submit');
  await expect(page.getByText('Approval in progress')).toBeVisible();
  sandbox.decide('mara@example.com', 'Accept');
  await press(page, 'Next');
  await press(page, 'Increase limits');
  for (const answer of [
    '',
    'Stocks and ETFs',
    'More than $50,000',
    'Regularly',
    'Stock prices changing',
    '100% of its price',
  ]) {
    if (answer) await page.getByRole('checkbox', { name: answer }).click();
    await press(page, 'Next');
  }
  await expect(page.getByText('Ready to trade')).toBeVisible();
  await press(page, 'Submit');
  await expect(page.getByRole('button', { name: 'Increase limits' })).toBeHidden();
  expect(sandbox.carriedOut('POST /com/api/kyc/docs').map(({ fields }) => Object.keys(fields))).toEqual([['idSelfie']]);
});

test("a Japanese user is signed in on the exchange's page, and nowhere after it", async ({ page, sandbox }) => {
  sandbox.setAccount('nora@example.com', { user: { isTovraJp: true } });
  await signIn(page, 'nora');
  await page.goto(limits);
  await press(page, 'Enable');
  await press(page, 'Continue');
  const site = page.frameLocator('iframe').first();
  await expect(site.getByText('Signed in, on a known device')).toBeVisible();
  await site.getByRole('button', { name: 'Finish' }).click();
  await expect(page.getByText('KYC Submitted')).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('authToken'))).toBeNull();
});

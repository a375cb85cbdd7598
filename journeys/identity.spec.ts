import type { Page } from '@playwright/test';
import { withCamera } from './camera.ts';
import { expect, findVendorPage, press, signIn, test } from './test.ts';

test.use({ launchOptions: withCamera() });

type Running = Parameters<Parameters<typeof test>[2]>[0]['sandbox'];

const fill = (page: Page, label: string, text: string) =>
  page.getByRole('textbox', { name: label, exact: true }).filter({ visible: true }).fill(text);

/** Opens the identity check of somebody of whom the exchange knows nothing yet, and tells their name. */
async function begin(page: Page, sandbox: Running, name: string, year = 1990) {
  sandbox.setAccount(`${name}@example.com`, { phone: '', mfa: null, user: { kycLevel: 0 } });
  await signIn(page, name);
  await page.goto('/?link=vellarin://kyc');
  await fill(page, 'Legal first name', 'Ada');
  await fill(page, 'Legal last name', 'Byron');
  await press(page, 'Date of birth');
  await fill(page, 'Date', `${year}-03-05`);
  await press(page, 'Done');
  await press(page, 'Next');
}

async function findAddress(page: Page, words: string, found: RegExp) {
  await fill(page, 'Search address', words);
  await press(page, found);
}

async function typeAddress(page: Page, country: string, fields: Record<string, string>) {
  await press(page, 'Manually enter address instead');
  await press(page, 'Country');
  await fill(page, 'Search', country);
  await press(page, country);
  for (const [label, text] of Object.entries(fields)) await fill(page, label, text);
  await press(page, 'Next');
}

async function proveNumber(page: Page, sandbox: Running, name: string, number: string) {
  await fill(page, 'Phone number', number);
  await press(page, 'Next');
  await fill(page, 'SMS verification code', await sandbox.codeFor(`${name}@example.com`));
  await press(page, /Next|Submit/);
}

async function photograph(page: Page, answer = 'Next') {
  await press(page, 'Take photo');
  await press(page, answer);
}

/** The exchange has taken the application, and the next thing to do is a deposit. */
const isAskedToDeposit = (page: Page) =>
  expect(
    page
      .getByText(/deposit/i)
      .filter({ visible: true })
      .first(),
  ).toBeVisible();

test('an American gets to a deposit with a tax number, and to a review without one', async ({ page, sandbox }) => {
  await begin(page, sandbox, 'juno');
  await findAddress(page, 'fifth street', /350 Fifth Street/);
  await proveNumber(page, sandbox, 'juno', '6175550100');
  await fill(page, '9 digits', '123456789');
  await press(page, 'Submit');
  await isAskedToDeposit(page);

  // Who comes back for higher limits is asked again, and may still do without.
  await page.goto('/?link=vellarin://kyc');
  await press(page, "Let's Go");
  await press(page, 'Not a US citizen?');
  await press(page, 'Verify Identity');
  await (await findVendorPage(page)).getByRole('button', { name: 'Finish' }).click();
  await expect(page.getByText('We’re verifying now')).toBeVisible();
  await press(page, 'Done');
});

test('abroad, a phone, a bill or a passport prove who somebody is', async ({ page, sandbox }) => {
  await begin(page, sandbox, 'kai');
  await findAddress(page, 'sydney', /48 George Street/);
  await press(page, 'Next');
  await expect(page.getByText('Please confirm to proceed')).toBeVisible();
  await page.getByRole('checkbox').click();
  await press(page, 'Next');
  await proveNumber(page, sandbox, 'kai', '412345678');
  await isAskedToDeposit(page);
  // From a bank only who has shown a document.
  await press(page, /^Bank transfer/);
  await expect(page.getByText('Source of your funds').filter({ visible: true })).toBeVisible();

  // Old enough to be asked whether anybody told her what to type; where she lives, there are no postal codes.
  await begin(page, sandbox, 'nora', 1950);
  await typeAddress(page, 'Hong Kong', {
    'Address line 1': 'Peak Road 1',
    City: 'Victoria',
    'Province or region': 'HK',
  });
  await fill(page, 'Country code', '+49');
  await fill(page, 'Phone number', '1701234567');
  await press(page, 'Next');
  await press(page, /Upload proof of residence instead/);
  await press(page, 'Utility bill');
  await photograph(page);
  await press(page, 'Occupation');
  await press(page, 'Next');
  await photograph(page);
  await press(page, 'Next');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await press(page, /Skip and upload/);
  await press(page, 'Passport');
  await photograph(page);
  await press(page, 'Next');
  await photograph(page, 'Submit');
  const attestation = await page.getByText(/^I am submitting/).textContent();
  await fill(page, 'Type Here', attestation ?? '');
  await press(page, 'Submit');
  await expect(page.getByText('We’re verifying now')).toBeVisible();
  const [application] = sandbox.carriedOut('POST /com/api/kyc/level_3');
  const photo = { type: 'image/jpeg', size: expect.any(Number) };
  expect(application?.fields).toMatchObject({
    runWorldcheck: 'true',
    proofOfAddress: photo,
    proofOfInvestorFile: photo,
    idDocFront: photo,
    idSelfie: photo,
  });
});

test('a European leaves the questionnaire half-way, and goes on where it was left', async ({ page, sandbox }) => {
  await begin(page, sandbox, 'nora');
  await findAddress(page, 'potsdam', /Lindenallee 12/);
  await proveNumber(page, sandbox, 'nora', '1701234567');
  for (const question of ['Nationality', 'Place of birth']) {
    await press(page, question);
    await fill(page, 'Search', 'Germany');
    await press(page, 'Germany');
  }
  // Level 1 is sent: an arrow could only close the flow.
  await expect(page.getByRole('button', { name: 'Back', exact: true }).filter({ visible: true })).toHaveCount(0);
  await press(page, 'Next');
  const answer = (name: string | RegExp) => page.getByRole('checkbox', { name }).filter({ visible: true }).click();
  await answer('No');
  await answer(/I undertake/);
  await press(page, 'Next');
  await answer('No');
  await press(page, 'Next');
  await press(page, 'Gift');
  // The answer that then appears under the finger is not meant.
  await page.getByRole('button', { name: 'Pension', exact: true }).dblclick();
  for (const one of [/15,001/, /1,001/, /1,001/]) await press(page, one);
  await fill(page, 'Estimated annual income in Euros', '40000');
  await fill(page, 'Employer', 'Weber');
  await press(page, 'Employment status');
  await press(page, 'Employed');
  await press(page, 'Job/Industry');
  await press(page, 'Education');
  await press(page, 'Next');
  await answer('No');
  await press(page, 'Next');
  const few = 'Less than 10';
  for (const one of ['Never', few, few, few, /Less than 500/, /Less than 1,000/, /Less than 500/, 'None of the above'])
    await press(page, one);
  await press(page, '€10,000');
  await expect(page.getByText('Incorrect choice. Please try again')).toBeVisible();

  await page.goto('/?link=vellarin://kyc');
  await press(page, "Let's Go");
  await press(page, '€50,000');
  for (const one of ['A stop loss order', 'An order pending for execution', 'Hedging', 'Up to 24 hours', /5% - 10%/])
    await press(page, one);
  await press(page, /Low risk/);
  await press(page, 'Next');
  await (await findVendorPage(page)).getByRole('button', { name: 'Finish' }).click();
  await isAskedToDeposit(page);
  expect(Object.keys(sandbox.carriedOut('POST /com/api/kyc/europe')[0]?.fields ?? {})).toHaveLength(31);
});

import type { Page } from '@playwright/test';
import { expect, press, signIn, test } from './test.ts';

/** The newest mail that brings a link, opened as from the mail app. */
async function followLink(page: Page) {
  const mails = (await (await page.request.get('/mail.json')).json()) as { link?: string }[];
  await page.goto(`/?link=${encodeURIComponent(mails.find(({ link }) => link)?.link as string)}`);
}
const open = async (page: Page, name: string) => {
  await page.goto('/?link=vellarin://development');
  await press(page, name);
};

test('a user takes an authenticator by the mailed link, then a phone, and makes a key for the API', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'juno');
  await press(page, 'Settings');
  await press(page, 'Security');
  await press(page, /Two-factor/);
  await press(page, /Authenticator app/);
  await press(page, 'I Understand');
  await expect(page.getByText('Check your email')).toBeVisible();
  await followLink(page);
  await expect(page.getByText('Enable authenticator app')).toBeVisible();
  await press(page, 'Next');
  await page.keyboard.type('123456');
  await press(page, 'Submit');

  await press(page, /Two-factor.*Authenticator app/);
  await press(page, /SMS/);
  await press(page, 'I Understand');
  await page.getByPlaceholder('Phone number').fill('2025550100');
  await press(page, 'Next');
  await page.getByRole('textbox', { name: 'Authentication Code' }).fill(await sandbox.codeFor('juno@example.com'));
  await page.getByRole('textbox', { name: 'Authentication code', exact: true }).fill('123456');
  await press(page, 'Submit');
  await expect(page.getByRole('button', { name: /Two-factor.*SMS/ })).toBeVisible();

  await press(page, /API Keys/);
  await press(page, 'Create Read Only API Key');
  const dialog = page.getByRole('dialog', { name: 'New API Key' });
  await dialog.getByRole('button').last().click();
  await expect(dialog.getByText('Copied').last()).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(dialog).toBeHidden();
  await press(page, 'Delete');
  await expect(page.getByText('(You have no API keys)')).toBeVisible();
});

test('a new user confirms the address, starts to trade, and moves the account to the web site', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'tess');
  await expect(page.getByText('You must verify your email to continue')).toBeVisible();
  await press(page, 'Next');
  await expect(page.getByText('Check your email')).toBeVisible();
  await followLink(page);
  await expect(page.getByText('Verified email')).toBeVisible();

  await signIn(page, 'tess');
  await open(page, 'EnableTradingStack');
  await press(page, /Tovra US/);
  await page.getByRole('checkbox').click();
  await press(page, 'Next');
  await expect(page.getByText('What is your name?')).toBeVisible();

  await open(page, 'Change Username');
  await page.getByRole('textbox', { name: 'Username' }).fill('tess.2');
  await press(page, 'Change');
  await expect(page.getByText('Your username has been changed')).toBeVisible();

  sandbox.setAccount('tess@example.com', { user: { vellarinMigrationNeeded: true } });
  await open(page, 'AccountMergeStack');
  await press(page, 'Continue');
  await expect(page.getByText(/authenticate across Tovra US products/)).toBeVisible();
  await press(page, 'Done');
  await expect(page.getByText('Tracker: nobody. Exchange: nobody.')).toBeVisible();
});

import type { Page } from '@playwright/test';
import { expect, press, signIn, test } from './test.ts';

/** A screen reader's double tap: journeys about trades drag it. */
const slide = (page: Page) =>
  page.getByRole('button', { name: 'Slide to submit' }).filter({ visible: true }).press('Enter');
const type = async (page: Page, amount: string) => {
  for (const key of amount) await press(page, key);
};
const fill = async (page: Page, fields: Record<string, string>) => {
  for (const [label, value] of Object.entries(fields))
    await page.getByLabel(label, { exact: true }).filter({ visible: true }).fill(value);
};
const heading = (page: Page, name: string) => page.getByRole('heading', { name }).filter({ visible: true });
/** A page of somebody else's, inside the app. */
const answer = (page: Page, name: string) =>
  page.frameLocator('iframe').getByRole('button', { name, exact: true }).click();

/** Everything that the browser keeps for the app. */
const readStorage = (page: Page) =>
  page.evaluate(async () => {
    const wait = <Result>(request: IDBRequest<Result>) =>
      new Promise<Result>((resolve) => {
        request.onsuccess = () => resolve(request.result);
      });
    const kept: unknown[] = [{ ...localStorage }, { ...sessionStorage }, document.cookie, location.href];
    for (const { name = '' } of await indexedDB.databases()) {
      const database = await wait(indexedDB.open(name));
      for (const store of database.objectStoreNames)
        kept.push(await wait(database.transaction(store).objectStore(store).getAll()));
      database.close();
    }
    return JSON.stringify(kept);
  });

test('a card is linked and charged, and nobody else learns its number or code', async ({ page, sandbox }) => {
  const number = '4539 5787 6362 1481';
  const told: string[] = [];
  page.on('request', (request) =>
    told.push([request.url(), JSON.stringify(request.headers()), request.postData()].join(' ')),
  );
  page.on('console', (message) => told.push(message.text()));
  sandbox.configure({ card3dsEnabled: 'true' });
  await signIn(page, 'juno');

  await press(page, 'Wallet');
  await press(page, 'Deposit Funds');
  await press(page, 'Credit/Debit card');
  await press(page, 'Next');
  await expect(page.getByText('Only Visa and Mastercard accepted')).toBeVisible();
  await fill(page, { 'First name': 'Juno', 'Last name': 'Park', 'Card number': number, 'mm/yy': '1239', CVC: '739' });
  await press(page, 'Next');
  await fill(page, { 'Search address': 'Fifth' });
  await press(page, /^350 Fifth Street/);

  // Its issuer asks. The user approves in another app, and closes the page that still waits.
  await expect(heading(page, 'Deposit US Dollar')).toBeVisible();
  await type(page, '20.04');
  await press(page, 'Next');
  await press(page, 'Ok');
  await slide(page);
  await answer(page, "Yes, in the bank's app");
  await page.getByRole('button', { name: 'Close' }).last().click();
  await slide(page);
  await answer(page, 'Yes');
  await expect(heading(page, 'Your funds are available to trade')).toBeVisible();
  expect(sandbox.carriedOut('/api/cards/deposit')).toHaveLength(1);
  await press(page, 'Start trading');

  // The next deposit from it asks for the code.
  await press(page, 'Deposit Funds');
  await press(page, 'Credit/Debit card');
  await type(page, '5');
  await press(page, 'Next');
  await fill(page, { CVC: '739' });
  await press(page, 'Review');
  await press(page, 'Ok');
  await slide(page);
  await expect(heading(page, 'Your funds are available to trade')).toBeVisible();

  const [card] = sandbox.carriedOut('/us/api/cards');
  expect(atob(String(card?.fields.encryptedData))).toMatch(/^-----BEGIN PGP MESSAGE/);
  const all = [...told, JSON.stringify(sandbox.carriedOut('')), await readStorage(page)].join('\n');
  expect(all).toContain('1481');
  for (const secret of [number, number.replaceAll(' ', ''), encodeURIComponent(number)])
    expect(all).not.toContain(secret);
  expect(all).not.toMatch(/(cvv|code|"|=|: ?)739\b(?![.,-])/i);
});

test('a bank is linked, and pays for a deposit that a mailed link confirms', async ({ page, sandbox }) => {
  await signIn(page, 'juno');
  await page.goto('/?link=vellarin://development');
  await press(page, 'Linked Accounts');
  await press(page, 'Add new account');
  await press(page, 'Bank account');
  await answer(page, "On the bank's own site");
  await answer(page, 'An account of two holders');
  await press(page, /let's go/i);
  await press(page, /^Alex/);
  await expect(page.getByLabel('Address line 1', { exact: true })).toHaveValue('19 Mill Lane');
  await press(page, 'Submit');

  await press(page, /5150$/);
  await press(page, 'Deposit');
  await type(page, '30.03');
  await press(page, 'Next');
  await press(page, 'Ok');
  await slide(page);
  await expect(heading(page, 'Check your email')).toBeVisible();
  // The app was closed in the meantime.
  const mails = (await (await page.request.get('/mail.json?of=juno@example.com')).json()) as { link?: string }[];
  await page.goto(`/?link=${encodeURIComponent(mails[0]?.link ?? '')}`);
  await expect(heading(page, 'Your deposit has been confirmed')).toBeVisible();
  expect(sandbox.carriedOut('approve_circle_deposit')).toHaveLength(1);
});

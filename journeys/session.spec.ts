import type { Page } from '@playwright/test';
import { expect, test } from './test.ts';

const start = (page: Page) => page.goto('/?link=vellarin://development');

async function signIn(page: Page, name: string) {
  await page.getByText(name, { exact: true }).click();
  await expect(page.getByText(`Tracker: ${name}@example.com`)).toBeVisible();
}

test('who signed in is still signed in when the app ends at once, and without a network', async ({
  page: first,
  context,
  sandbox,
}) => {
  await start(first);
  await signIn(first, 'kai');
  await first.close();
  const page = await context.newPage();
  await start(page);
  await expect(page.getByText('Tracker: kai@example.com')).toBeVisible();

  sandbox.faults.push({ match: '/platform/', kind: 'lose' }, { match: '/com/', kind: 'lose' });
  let attempts = 0;
  page.on('requestfailed', (request) => {
    if (request.url().includes('/api/v1/device?')) attempts += 1;
  });
  await start(page);
  // Then the app has given up to register the phone.
  await expect.poll(() => attempts).toBeGreaterThanOrEqual(5);
  await expect(page.getByText('Tracker: kai@example.com')).toBeVisible();
});

test('one odd answer ends the app once, and signs nobody out', async ({ page, sandbox }) => {
  await start(page);
  await signIn(page, 'kai');
  // What this page still asks for would take the odd answer.
  await page.goto('about:blank');
  const body = { success: true, result: [null] };
  sandbox.faults.push({ match: '/interest/rates', kind: 'fail', status: 200, body, times: 1 });
  await page.goto('/');
  await expect(page.getByText(/It looks like something went wrong/)).toBeVisible();
  // The server is right again, but out of reach: the app has only what it has stored.
  sandbox.faults.push({ match: '/com/', kind: 'lose' });
  for (const _start of [1, 2]) {
    await page.goto('/');
    await expect(page.getByRole('tab').first()).toBeVisible();
  }
  await start(page);
  await expect(page.getByText('Tracker: kai@example.com')).toBeVisible();
});

test('a late refusal does not ask who signed out to log in again', async ({ page }) => {
  await start(page);
  await signIn(page, 'mara');
  const signedOut = Promise.withResolvers<void>();
  await page.route(/\/region$/, (route) => signedOut.promise.then(() => route.continue()));
  const refused = page.waitForResponse((response) => response.url().endsWith('/region') && response.status() === 401);
  const asked = page.waitForRequest(/\/region$/);
  await start(page);
  await asked;
  await page.getByRole('button', { name: 'Sign out' }).filter({ visible: true }).click();
  await expect(page.getByText('Tracker: nobody. Exchange: nobody.')).toBeVisible();
  signedOut.resolve();
  await refused;
  await page.waitForTimeout(300);
  await expect(page.getByText('Please login again')).toBeHidden();
});

test('windows that write at once do not spoil what is stored', async ({ page, context }) => {
  const windows = [page, await context.newPage(), await context.newPage()];
  await start(page);
  await signIn(page, 'kai');
  for (const window of windows) await start(window);
  await Promise.all(
    windows.map(async (window) => {
      for (let change = 0; change < 40; change++) await window.getByText(/^Theme: /).dispatchEvent('click');
    }),
  );
  await start(page);
  await expect(page.getByText('Tracker: kai@example.com')).toBeVisible();
});

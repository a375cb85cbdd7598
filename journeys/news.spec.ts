import type { Page, Route } from '@playwright/test';
import german from '../App/locales/de.legacy.json' with { type: 'json' };
import { expect, press, test, trackPage } from './test.ts';

const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();

test('an article is read, shared and copied', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.addInitScript(() => {
    navigator.share = async (shared) => void Object.assign(window, { shared });
  });
  await page.goto('/?link=vellarin://more?page=news');
  const row = page.getByRole('link', { name: /ago/ }).first();
  const title = (await row.locator('[dir]').first().textContent()) ?? '';
  await row.click();
  await expect(page.frameLocator('iframe').getByRole('heading', { name: title })).toBeVisible();
  const address = await page.locator('iframe').getAttribute('src');

  await press(page, 'Copy to clipboard');
  await press(page, 'OK');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(address);
  await press(page, 'Share');
  await expect
    .poll(() => page.evaluate(() => (window as unknown as { shared?: ShareData }).shared))
    .toEqual({ title, text: `${title}\n\nvia @tovra_app\n\n`, url: address });
});

test('news come from the chosen sources alone', async ({ page }) => {
  await page.goto(trackPage);
  for (const place of ['Settings', 'App settings', 'News sources']) await press(page, place);
  const sources = page.getByRole('checkbox');
  await expect(sources).toHaveCount(7);
  for (const source of await sources.all())
    if (await source.isChecked()) {
      await source.click();
      await expect(source).not.toBeChecked();
    }
  await page.getByText('The Mint Desk').click();
  await expect(page.getByRole('checkbox', { name: 'The Mint Desk' })).toBeChecked();
  for (const way of ['Back', 'Back', 'Close']) await press(page, way);
  await openTab(page, 'News');
  await expect(page.getByRole('link', { name: /The Mint Desk/ }).first()).toBeVisible();
  await expect(page.getByRole('link', { name: /Node Post|Coin Weekly/ })).toHaveCount(0);
});

test.describe('in German', () => {
  test.use({ locale: 'de-DE' });

  test('a signal from a link is translated, voted on and reported', async ({ page, sandbox }) => {
    await page.goto('/?link=vellarin://signal?signalId=signal-btc-4');
    await press(page, german.translate);
    await press(page, '[de] More shops');
    await expect(page.getByText('[de] What does Bitcoin need most?')).toBeVisible();
    await expect(page.getByText(`323 ${german.votes}`)).toBeVisible();
    await press(page, german.see_original);
    await expect(page.getByText('More shops', { exact: true })).toBeVisible();

    // What the server did not take is not thanked for.
    sandbox.faults.push({ match: '/rating', kind: 'fail', times: 1 });
    await press(page, german.report_signal);
    await press(page, german.shilling);
    await expect(page.getByRole('button', { name: german.shilling })).toBeHidden();
    await expect(page.getByText(german.feedback_has_been_reported)).toBeHidden();
    await press(page, german.report_signal);
    await press(page, german.shilling);
    await expect(page.getByText(german.feedback_has_been_reported)).toBeVisible();
  });
});

test('a tap on the notification of a new signal shows it', async ({ page, sandbox }) => {
  await page.goto('/?link=vellarin://development');
  await press(page, 'Signal');
  await page.getByText('You have one new Signal!').click();
  await expect(page.getByText(/^Version 4.2 of the Bitcoin node/)).toBeVisible();
  await press(page, 'Back');
  sandbox.faults.push({ match: 'GET /platform/api/v1/signals', kind: 'fail', times: 1 });
  await press(page, 'Signal, tapped');
  await press(page, 'Retry');
  await expect(page.getByText(/^Version 4.2 of the Bitcoin node/)).toBeVisible();
});

/** Mara writes for two teams; for the first one also in the name of others. */
async function openComposer(page: Page) {
  await page.goto('/?link=vellarin://development');
  await press(page, 'mara');
  await press(page, 'Back');
  await press(page, 'Close');
  await press(page, /More$/);
  await openTab(page, 'Signal');
  await press(page, 'Compose Signal');
}

async function write(page: Page, text: string) {
  await press(page, 'Select Author');
  await page.getByRole('option', { name: 'Kai' }).click();
  await press(page, 'Select Category');
  await page.getByRole('option', { name: 'Marketing' }).click();
  await page.getByPlaceholder('What do you want to tell your holders?').fill(text);
}

test('a writer posts a signal with a poll, and changes it', async ({ page }) => {
  await openComposer(page);
  await press(page, 'Post');
  await write(page, 'We have news');
  await press(page, 'New Poll');
  await page.getByPlaceholder('Enter your poll question (required)').fill('Good news?');
  for (const [index, choice] of ['Yes', 'No', 'Maybe'].entries()) {
    if (index > 1) await press(page, `Add: Choice ${index}`);
    await page.getByRole('textbox', { name: `Choice ${index + 1}` }).fill(choice);
  }
  await press(page, /^Runs for/);
  await page.getByRole('option', { name: '2 days' }).click();
  await press(page, 'Post');
  await expect(page.getByText('Signal sucessfully posted.')).toBeVisible();

  const posted = page.getByRole('article').first();
  await expect(posted).toContainText('We have news');
  await expect(posted).toContainText('Less than 10 votes ● 1 day, 23 hours left');
  await posted.getByRole('button', { name: 'Maybe' }).click();
  await expect(posted).toContainText('100%');

  await posted.getByRole('button', { name: 'Edit' }).click();
  await page.getByText('Send push notification').click();
  await press(page, 'OK');
  await page.getByRole('textbox').first().fill('We have better news');
  await press(page, 'Post');
  await expect(page.getByText('Signal sucessfully edited.')).toBeVisible();
  await expect(posted).toContainText('We have better news');
});

test('a signal is posted once, however often the writer has to try', async ({ page, sandbox }) => {
  await openComposer(page);
  await write(page, 'Only once');
  const post = page.getByRole('button', { name: 'Post', exact: true });
  const failure = page.getByText('Post failed.');
  const posted = () => sandbox.db.all('signal').filter(({ text }) => text.startsWith('Only once')).length;

  sandbox.faults.push({ match: 'POST /platform/api/v1/teams/', kind: 'fail', status: 400, times: 1 });
  await post.click();
  await expect(failure).toBeVisible();
  await expect(page.getByRole('textbox')).toHaveValue('Only once');
  expect(posted()).toBe(0);

  // It arrives, but neither its answer comes back nor those to the question whether it is there.
  const lose = async (route: Route) => {
    if (route.request().method() === 'POST') await route.fetch();
    await route.abort();
  };
  await page.route('**/teams/team-btc/signals', lose);
  await post.click();
  await expect.poll(posted).toBe(1);
  await expect(page.getByRole('progressbar', { name: 'Loading...' })).toBeHidden();
  await page.unroute('**/teams/team-btc/signals');

  // As long as nobody can tell whether it is there, it is not sent again.
  sandbox.faults.push({ match: 'GET /platform/api/v1/teams/team-btc/signals', kind: 'fail', times: 1 });
  await post.click();
  await expect(failure).toBeVisible();
  expect(posted()).toBe(1);

  await page.getByRole('textbox').fill('Only once, and better');
  await post.dblclick();
  await expect(page.getByText('Signal sucessfully posted.')).toBeVisible();
  await expect(page.getByRole('article').first()).toContainText('Only once, and better');
  expect(posted()).toBe(1);
});

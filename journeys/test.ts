import { test as base, expect, type Page } from '@playwright/test';
import { start } from '../sandbox/app.ts';
import { beginPastFirstRun } from './pastFirstRun.ts';

type Sandbox = Awaited<ReturnType<typeof start>>;

/** Each test talks to a sandbox of its own, in memory. */
export const test = base.extend<{ sandbox: Sandbox; isFirstRun: boolean }>({
  /** For a story that begins with the very first start. */
  isFirstRun: [false, { option: true }],
  context: async ({ context, isFirstRun }, use) => {
    if (!isFirstRun) await beginPastFirstRun(context);
    await use(context);
  },
  sandbox: async ({}, use) => {
    const sandbox = await start({ root: process.env.ROOT ?? 'dist-test' });
    await use(sandbox);
    await sandbox.close();
  },
  baseURL: async ({ sandbox }, use) => use(sandbox.url),
  /** Who comes to the signals for the first time is told what they are. They say "OK", and go on. */
  page: async ({ page }, use) => {
    const { goto, reload } = page;
    page.goto = async (...to) => {
      await leave(page);
      return goto.apply(page, to);
    };
    page.reload = async (...how) => {
      await leave(page);
      return reload.apply(page, how);
    };
    const told = page.getByRole('dialog', { name: 'Tovra Signal' });
    await page.addLocatorHandler(told, () => told.getByRole('button').click());
    await use(page);
  },
});
export { expect };

/** The page of the user's portfolios. */
export const trackPage = '/?link=vellarin://more?page=track';

/** A visible button, link, tab or row by what it is called. Pages that are covered still hold theirs. */
export async function press(page: Page, name: string | RegExp) {
  const exact = typeof name === 'string';
  const roles = (['button', 'link', 'tab', 'menuitem', 'radio'] as const).map((role) =>
    page.getByRole(role, { name, exact }),
  );
  const [first, ...others] = roles as [ReturnType<Page['getByRole']>];
  await others
    .reduce((all, one) => all.or(one), first)
    .filter({ visible: true })
    .first()
    .click();
}

/** A page of somebody else's inside the app. Until all of it has loaded, a spinner lies over it and takes every press. */
export async function findVendorPage(page: Page) {
  await expect(page.locator('iframe').first()).toBeVisible();
  await expect(page.locator('iframe + div')).toHaveCount(0);
  return page.frameLocator('iframe').first();
}

/** All that the phone has written down. It does so a moment after something has changed. */
export const readStored = (page: Page) =>
  page.evaluate(async () => {
    const opening = indexedDB.open('vellarin');
    await new Promise((done) => {
      opening.onsuccess = done;
    });
    const reading = opening.result.transaction('state').objectStore('state').getAll();
    await new Promise((done) => {
      reading.onsuccess = done;
    });
    opening.result.close();
    return reading.result.join();
  });

/**
 * Out of sight, the app writes down what has changed. A phone leaves it the time for that; a browser that is told to
 * open another page cuts it off.
 */
const leave = async (page: Page) => {
  if (!page.url().startsWith('http')) return;
  await page.evaluate(async () => {
    // A long form is kept once nobody has changed it for a moment. Fast machines leave none between two answers.
    await new Promise((done) => setTimeout(done, 200));
    dispatchEvent(new Event('beforeunload'));
    do await new Promise((done) => setTimeout(done, 20));
    while ((await navigator.locks.query()).held?.length);
  });
};

/** Opens the app as one of the sandbox's people, by the development page, and leaves it on its first screen. */
export async function signIn(page: Page, name: string) {
  await page.goto('/?link=vellarin://development');
  await page.getByText(name, { exact: true }).click();
  // That it is there is enough: another page may cover it at once.
  await expect(page.getByText(`${name}@example.com`).first()).toBeAttached();
  await page.goto('/');
}

import { test as base } from '@playwright/test';
import { start } from '../sandbox/app.ts';

type Sandbox = Awaited<ReturnType<typeof start>>;

/** Each test talks to a sandbox of its own, in memory. */
export const test = base.extend<{ sandbox: Sandbox }>({
  sandbox: async ({}, use) => {
    const sandbox = await start({ root: process.env.ROOT ?? 'dist-test' });
    await use(sandbox);
    await sandbox.close();
  },
  baseURL: async ({ sandbox }, use) => use(sandbox.url),
  /** Who comes to the signals for the first time is told what they are. They say "OK", and go on. */
  page: async ({ page }, use) => {
    const told = page.getByRole('dialog', { name: 'Tovra Signal' });
    await page.addLocatorHandler(told, () => told.getByRole('button').click());
    await use(page);
  },
});
export { expect } from '@playwright/test';

// How smoothly the long lists of the More tab scroll: `node bench/scroll.ts`, after a build (its folder in ROOT).
import { chromium, type Page } from '@playwright/test';
import { findChromium } from '../chromium.mjs';
import { beginPastFirstRun } from '../journeys/pastFirstRun.ts';
import { start } from '../sandbox/app.ts';

const MEDIAN_LIMIT = 17;
/** Other work on the machine only ever adds: one good round is enough. */
const ROUNDS = 3;

/** Flicks through a list, and tells how long its frames took. */
async function scroll(page: Page, flicks: number) {
  await page.evaluate(() => {
    const frames: number[] = [];
    let last = performance.now();
    const next = (now: number) => {
      frames.push(now - last);
      last = now;
      requestAnimationFrame(next);
    };
    requestAnimationFrame(next);
    Object.assign(window, { frames });
  });
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  for (let flick = 0; flick < flicks; flick++) {
    await touch('touchStart', { x: 195, y: 700 });
    for (let y = 670; y > 200; y -= 30) {
      await touch('touchMove', { x: 195, y });
      await page.waitForTimeout(8);
    }
    await touch('touchEnd');
  }
  const frames = await page.evaluate(() => (window as unknown as { frames: number[] }).frames.slice(1));
  frames.sort((a, b) => a - b);
  const at = (share: number) => frames[Math.floor((frames.length - 1) * share)] ?? Number.NaN;
  return { median: at(0.5), slowest5Percent: at(0.95), worst: at(1) };
}

/** Ten portfolios of 200 coins each, as if entered on another phone. */
async function fillPortfolios(page: Page) {
  const asked = page.waitForRequest(/api\/v1\/portfolios/);
  await page.goto('/');
  const request = await asked;
  const platform = request.url().split('/portfolios')[0];
  const headers = { 'X-Vellarin-AccessToken': request.headers()['x-vellarin-accesstoken'] ?? '' };
  const post = async (path: string, params = {}) =>
    (await page.request.post(`${platform}/portfolios${path}`, { headers, params })).json();
  const { portfolio } = await post('', { name: 'Many' });
  const { results } = await (await page.request.get(`${platform}/coins`, { headers, params: { limit: 200 } })).json();
  for (const { id } of results)
    await post(`/${portfolio.id}/transactions`, { coinId: id, quantity: 1, transactionType: 'BUY' });
  for (let copy = 1; copy < 10; copy++) await post(`/${portfolio.id}/duplicate`);
}

const sandbox = await start({ root: process.env.ROOT ?? 'dist-test' });
for (const signal of sandbox.db.all('signal'))
  for (let copy = 1; copy < 6; copy++)
    sandbox.db.put('signal', signal.teamId, { ...signal, id: `${signal.id}-${copy}`, time: signal.time - copy });
const browser = await chromium.launch({ executablePath: findChromium() });

/** Tells whether its list scrolled smoothly. `row` is what is touched, and `longest` how long any frame may take. */
async function isSmooth(tab: string, row: 'button' | 'link', longest: number) {
  const viewport = { width: 390, height: 844 };
  const page = await browser.newPage({ baseURL: sandbox.url, viewport, hasTouch: true, isMobile: true });
  await beginPastFirstRun(page);
  if (tab === 'Track') await fillPortfolios(page);
  await page.goto('/');
  await page.getByRole('tab', { name: /More$/ }).click();
  await page.getByRole('tab', { name: tab, exact: true }).click();
  if (tab === 'Signal') await page.getByRole('dialog', { name: 'Tovra Signal' }).getByRole('button').click();
  await page
    .getByRole(row, { name: /Bitcoin|BTC/ })
    .first()
    .waitFor();
  const { median, slowest5Percent, worst } = await scroll(page, 40);
  const figures = [median, slowest5Percent, worst].map((time) => time.toFixed(1)).join(', ');
  const shown = await page.evaluate(() => Math.max(...[...document.querySelectorAll('div')].map((e) => e.scrollTop)));
  console.log(`${tab}: ${Math.round(shown)} points scrolled; median, 95 % and worst frame: ${figures} ms`);
  await page.close();
  return median < MEDIAN_LIMIT && Math.round(worst) <= longest;
}

const missed: string[] = [];
try {
  // Frames last whole pictures of 16.7 ms: three, or four.
  for (const [tab, row, longest] of [
    ['Market', 'button', 67],
    ['News', 'link', 50],
    ['Signal', 'link', 50],
    ['Track', 'link', 50],
  ] as const) {
    let round = 1;
    while (round <= ROUNDS && !(await isSmooth(tab, row, longest))) round += 1;
    if (round > ROUNDS) missed.push(`${tab} (at most ${longest} ms)`);
  }
} finally {
  await browser.close();
  await sandbox.close();
}
if (missed.length) {
  console.error(`A median frame of ${MEDIAN_LIMIT} ms or more, or a worst one beyond its limit: ${missed.join(', ')}`);
  process.exitCode = 1;
}

// How smoothly the long lists of the More tab scroll: `node bench/scroll.ts`, after a build (its folder in ROOT).
import { chromium, type Page } from '@playwright/test';
import { findChromium } from '../chromium.mjs';
import { start } from '../sandbox/app.ts';

const MEDIAN_LIMIT = 17;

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

const sandbox = await start({ root: process.env.ROOT ?? 'dist' });
const browser = await chromium.launch({ executablePath: findChromium() });
let isSmooth = true;
try {
  for (const [tab, row] of [
    ['Market', 'button'],
    ['News', 'link'],
  ] as const) {
    const viewport = { width: 390, height: 844 };
    const page = await browser.newPage({ baseURL: sandbox.url, viewport, hasTouch: true, isMobile: true });
    await page.goto('/');
    await page.getByRole('tab', { name: tab }).click();
    await page
      .getByRole(row, { name: /Bitcoin/ })
      .first()
      .waitFor();
    const { median, slowest5Percent, worst } = await scroll(page, 40);
    const figures = [median, slowest5Percent, worst].map((time) => time.toFixed(1)).join(', ');
    const shown = await page.evaluate(() => Math.max(...[...document.querySelectorAll('div')].map((e) => e.scrollTop)));
    console.log(`${tab}: ${Math.round(shown)} points scrolled; median, 95 % and worst frame: ${figures} ms`);
    isSmooth &&= median < MEDIAN_LIMIT;
    await page.close();
  }
} finally {
  await browser.close();
  await sandbox.close();
}
if (!isSmooth) {
  console.error(`A median frame of ${MEDIAN_LIMIT} ms or more`);
  process.exitCode = 1;
}

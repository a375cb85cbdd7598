// How smoothly a live chart moves: `node bench/charts.ts`, after a build (its folder in ROOT).
import { chromium, type Page } from '@playwright/test';
import { findChromium } from '../chromium.mjs';
import { beginPastFirstRun } from '../journeys/pastFirstRun.ts';
import { start } from '../sandbox/app.ts';

const MEDIAN_LIMIT = 17;
const WORST_LIMIT = 50;

/** Tells how long the frames took meanwhile. */
async function watchFrames(page: Page, name: string, work: () => Promise<void>) {
  await page.evaluate(() => {
    const frames: number[] = [];
    let last = performance.now();
    const next = (now: number) => {
      frames.push(now - last);
      last = now;
      if ((window as unknown as { frames?: number[] }).frames === frames) requestAnimationFrame(next);
    };
    Object.assign(window, { frames });
    requestAnimationFrame(next);
  });
  await work();
  const frames = await page.evaluate(() => {
    const { frames } = window as unknown as { frames: number[] };
    Object.assign(window, { frames: undefined });
    return frames.slice(1);
  });
  frames.sort((a, b) => a - b);
  const at = (share: number) => frames[Math.floor((frames.length - 1) * share)] ?? Number.NaN;
  const figures = [at(0.5), at(0.95), at(1)].map((time) => time.toFixed(1)).join(', ');
  console.log(`${name}: ${frames.length} frames; median, 95 % and worst: ${figures} ms`);
  return at(0.5) < MEDIAN_LIMIT && at(1) <= WORST_LIMIT;
}

const sandbox = await start({ root: process.env.ROOT ?? 'dist-test' });
const browser = await chromium.launch({ executablePath: findChromium() });
try {
  const viewport = { width: 390, height: 844 };
  const page = await browser.newPage({ baseURL: sandbox.url, viewport, hasTouch: true, isMobile: true });
  await beginPastFirstRun(page);
  await page.goto('/?link=vellarin://coin?coinSymbol=BTC');
  await page.getByRole('button', { name: 'Candlestick' }).click();
  await page.getByRole('button', { name: 'Full screen chart' }).click();
  const chart = page.getByRole('img', { name: 'Coin chart' }).last();
  await page.getByText('Pinch to Zoom').waitFor();
  await page.waitForTimeout(1000);

  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  const drag = async (from: number, to: number) => {
    await touch('touchStart', { x: from, y: 400 });
    for (let step = 1; step <= 12; step += 1) {
      await touch('touchMove', { x: from + ((to - from) * step) / 12, y: 400 });
      await page.waitForTimeout(8);
    }
    await touch('touchEnd');
  };

  const trades = await watchFrames(page, '1,000 trades', async () => {
    for (let trade = 0; trade < 1000; trade += 1) {
      const price = 67_000 + 500 * Math.sin(trade / 40);
      const time = new Date().toISOString();
      sandbox.feed.say({ type: 'burp', coinPairId: 'btc-usd', price, quantity: 0.01, time });
      await page.waitForTimeout(5);
    }
  });
  // As far back as 2,000 candles go, then over them again.
  let pages = 1;
  page.on('response', (answer) => {
    if (answer.url().includes('/candles/')) pages += 1;
  });
  const loading = await watchFrames(page, 'dragging back through 20 pages', async () => {
    for (let drags = 0; pages < 20 && drags < 300; drags += 1) await drag(20, 380);
  });
  const dragging = await watchFrames(page, 'dragging over 2,000 candles', async () => {
    for (let drags = 0; drags < 50; drags += 1) await drag(380, 20);
  });
  await chart.waitFor();
  if (!trades || !loading || !dragging) {
    console.error(`A median frame of ${MEDIAN_LIMIT} ms or more, or one above ${WORST_LIMIT} ms`);
    process.exitCode = 1;
  }
} finally {
  await browser.close();
  await sandbox.close();
}

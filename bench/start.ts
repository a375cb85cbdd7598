// How soon the Home tabs stand, beside an app that does nothing with the same libraries: `node bench/start.ts`, after a
// build (its folder in ROOT).
import { execFileSync } from 'node:child_process';
import { statSync } from 'node:fs';
import { type Browser, chromium } from '@playwright/test';
import { findChromium } from '../chromium.mjs';
import { type Running, start } from '../sandbox/app.ts';

const ROUNDS = 16;
const SLOWDOWN = 4;
const MOST = 1.35;

/** Milliseconds from the navigation to the tabs, on a first visit. */
async function open(browser: Browser, { url }: Running) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.addInitScript(() => {
    const look = () => {
      if (document.querySelectorAll('[role="tab"]').length < 3) return requestAnimationFrame(look);
      Object.assign(window, { openAfter: performance.now() });
    };
    look();
  });
  await page.goto(url);
  const time = await page.waitForFunction(() => (window as { openAfter?: number }).openAfter);
  const result = (await time.jsonValue()) as number;
  await page.close();
  return result;
}

const empty = `${import.meta.dirname}/../dist-empty`;
const built = statSync(`${empty}/index.html`, { throwIfNoEntry: false })?.mtimeMs ?? 0;
const sources = ['bench/empty/index.tsx', 'bench/empty/metro.config.cjs', 'metro.config.cjs', 'package-lock.json'];
if (sources.some((file) => statSync(file).mtimeMs > built))
  execFileSync('expo', ['export', '-p', 'web', '--output-dir', empty], { cwd: `${import.meta.dirname}/empty` });

const servers = [await start({ root: process.env.ROOT ?? 'dist-test' }), await start({ root: 'dist-empty' })] as const;
const browser = await chromium.launch({ executablePath: findChromium() });

/** How many times as long as the empty app's a start takes. */
async function compare() {
  const times: [ours: number[], empty: number[]] = [[], []];
  // In turns, so that other work on the machine slows neither alone.
  for (let round = 0; round < ROUNDS; round++)
    for (const [index, server] of servers.entries()) times[index as 0 | 1].push(await open(browser, server));
  // Other work on the machine only ever adds: the quickest quarter tells most.
  const [ours, bare] = times.map((list) => list.toSorted((a, b) => a - b)[ROUNDS / 4]) as [number, number];
  console.log(
    `a start: ${Math.round(ours)} ms to the Home tabs, ${(ours / bare).toFixed(2)} times an empty app (at most ${MOST})`,
  );
  return ours / bare;
}

// One good run of three is enough.
let runs = 1;
while (runs <= 3 && (await compare()) > MOST) runs += 1;
if (runs > 3) process.exitCode = 1;
await browser.close();
for (const server of servers) await server.close();

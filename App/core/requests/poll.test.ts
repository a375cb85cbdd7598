import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { poll } from './poll.ts';
import type { ResultAction } from './types.ts';

const good = { type: 'READ', payload: 'answer', meta: { request: { endpoint: '' } } } satisfies ResultAction;
const bad = { ...good, payload: { name: 'RequestError', message: '' }, error: true } satisfies ResultAction;

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** Notes the seconds at which it reads. */
function start(server: (signal: AbortSignal) => Promise<ResultAction>) {
  const reads: number[] = [];
  const taken: ResultAction[] = [];
  const begun = Date.now();
  const read = (signal: AbortSignal) => {
    reads.push((Date.now() - begun) / 1000);
    return server(signal);
  };
  const stop = poll(1000, read, (result) => taken.push(result));
  return { reads, taken, stop };
}

test('reads pause longer while the server is down, and come as before once it is back', async () => {
  let answer: ResultAction = bad;
  const { reads, taken, stop } = start(async () => answer);
  await vi.advanceTimersByTimeAsync(125_000);
  expect(reads).toEqual([1, 3, 7, 15, 31, 61, 91, 121]);
  answer = good;
  await vi.advanceTimersByTimeAsync(28_000);
  expect(reads.slice(-3)).toEqual([151, 152, 153]);
  expect(taken.at(-1)).toBe(good);
  stop();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(reads.at(-1)).toBe(153);
});

test('three answers at most are waited for, and none after the end', async () => {
  const answers: ((result: ResultAction) => void)[] = [];
  const signals: AbortSignal[] = [];
  const { reads, taken, stop } = start((signal) => {
    signals.push(signal);
    return new Promise((resolve) => answers.push(resolve));
  });
  await vi.advanceTimersByTimeAsync(6000);
  expect(reads).toEqual([1, 2, 3]);
  // Those that may have died with their line hold up no others.
  await vi.advanceTimersByTimeAsync(2000);
  expect(reads).toEqual([1, 2, 3, 8]);
  expect(signals.map(({ aborted }) => aborted)).toEqual([false, false, true, false]);
  answers[2]?.(bad);
  // A slow line still gets its answer.
  answers[0]?.(good);
  await vi.advanceTimersByTimeAsync(1000);
  expect(taken).toEqual([good]);
  expect(reads).toEqual([1, 2, 3, 8, 9]);
  stop();
  answers[3]?.(good);
  await vi.advanceTimersByTimeAsync(0);
  expect(taken).toEqual([good]);
});

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createBatch } from './batch.ts';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test('what waited while the service was down goes in deliveries that it takes, in order and once', async () => {
  let isDown = true;
  const taken: number[] = [];
  const send = async (items: number[]) => {
    // The smallest of the services' limits.
    if (isDown || items.length > 100) throw new Error('Refused');
    taken.push(...items);
  };
  const batch = createBatch(send);
  const items = Array.from({ length: 250 }, (_, index) => index);
  for (const item of items) batch.add(item);
  await vi.advanceTimersByTimeAsync(30_000);
  expect(taken).toEqual([]);

  isDown = false;
  await vi.advanceTimersByTimeAsync(300_000);
  expect(taken).toEqual(items);
});

test('a delivery that hangs is given up after a minute, and the latest thousand go on from there', async () => {
  const taken: number[] = [];
  const send = vi.fn(async (items: number[]) => void taken.push(...items));
  send.mockImplementationOnce(() => new Promise(() => {}));
  const batch = createBatch(send);
  const items = Array.from({ length: 1500 }, (_, index) => index);
  for (const item of items) batch.add(item);
  await vi.advanceTimersByTimeAsync(60_000 + 30_000);
  expect(taken).toEqual(items.slice(-1000));
});

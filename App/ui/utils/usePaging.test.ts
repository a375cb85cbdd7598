import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { usePaging } from './usePaging.ts';

const row = 10;
const screen = 100;

beforeEach(() => {
  vi.useFakeTimers();
  return () => void vi.useRealTimers();
});

/** A list of rows whose platform tells of its end once, and a server with these pages. */
async function openList(pages: (number | 'error')[]) {
  let rows = 5;
  let drawn = 0;
  const loadNextPage = vi.fn(async () => {
    const page = pages.shift() ?? 0;
    if (page !== 'error') rows += page;
    return { error: page === 'error' };
  });
  const { result } = renderHook(() => usePaging(loadNextPage));
  const settle = async () => {
    do {
      if (drawn !== rows) result.current.onContentSizeChange(0, rows * row);
      drawn = rows;
      await act(() => vi.advanceTimersByTimeAsync(300));
    } while (drawn !== rows);
  };
  const scroll = async () => {
    const nativeEvent = {
      contentOffset: { y: Math.max(0, rows * row - screen) },
      contentSize: { height: rows * row },
      layoutMeasurement: { height: screen },
    };
    result.current.onScroll({ nativeEvent } as never);
    await settle();
  };
  const shrink = async (length: number) => {
    rows = length;
    await settle();
  };
  result.current.onLayout({ nativeEvent: { layout: { height: screen } } } as never);
  result.current.onEndReached();
  await settle();
  return { loadNextPage, scroll, shrink, getRows: () => rows };
}

test('a list goes on until its rows fill the screen, and again at its end, also after it was shorter', async () => {
  const list = await openList([3, 4, 50, 30, 40, 20]);
  expect(list.getRows()).toBe(62);
  await list.scroll();
  expect(list.getRows()).toBe(92);
  // Somebody has looked at an old entry: the latest page alone is there, and the end in sight.
  await list.shrink(50);
  expect(list.getRows()).toBe(90);
  await list.scroll();
  expect(list.getRows()).toBe(110);
});

test('after a page that brought nothing nobody asks again, after one that failed the next scrolling does', async () => {
  const list = await openList([3, 'error', 4, 0, 5]);
  await list.scroll();
  expect(list.loadNextPage).toHaveBeenCalledTimes(2);
  await vi.advanceTimersByTimeAsync(1000);
  await list.scroll();
  await list.scroll();
  expect(list.getRows()).toBe(12);
  expect(list.loadNextPage).toHaveBeenCalledTimes(4);
});

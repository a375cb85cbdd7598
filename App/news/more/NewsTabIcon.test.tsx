import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startApp } from '../../core/store/startApp.ts';
import { types } from '../signals/types.ts';
import { NewsTabIcon } from './NewsTabIcon.tsx';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('tells of new signals for four seconds, and again only after all were read', async () => {
  const store = startApp(async () => new Response());
  const setUnread = (unreadFeedCount: number) =>
    act(async () => {
      store.dispatch({ type: types.RESET_SIGNAL_COUNT, payload: { unreadFeedCount } });
      await vi.dynamicImportSettled();
    });
  const wait = (time: number) => act(() => void vi.advanceTimersByTime(time));
  const told = () => screen.queryAllByText(/new signal/).at(-1)?.textContent;
  render(
    <Provider store={store as unknown as Store}>
      <NewsTabIcon focused={false} />
    </Provider>,
  );

  expect(told()).toBeUndefined();
  await setUnread(1);
  expect(told()).toBe('1 new signal');
  wait(3000);
  await setUnread(100);
  wait(3000);
  expect(told()).toBe('99+ new signals');
  wait(1500);
  expect(told()).toBeUndefined();
  await setUnread(101);
  expect(told()).toBeUndefined();
  await setUnread(0);
  await setUnread(2);
  expect(told()).toBe('2 new signals');
});

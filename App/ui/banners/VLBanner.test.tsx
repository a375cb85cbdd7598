import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { rootReducer } from '../../core/store/rootReducer.ts';
import { showVLBanner, showVLSuccessBanner, takeBackBanner } from './banner.ts';
import { VLBanner } from './VLBanner.tsx';

beforeEach(() => {
  vi.useFakeTimers();
  render(
    <Provider store={legacy_createStore(rootReducer)}>
      <VLBanner />
    </Provider>,
  );
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms));
const isShown = () => screen.queryByRole('status') !== null;

test('a second banner takes the place of the first, and stays its full five seconds', () => {
  act(() => showVLSuccessBanner('Saved'));
  wait(1000);
  act(() => showVLSuccessBanner('Deleted'));
  expect(screen.getByRole('status').textContent).toBe('Deleted');
  wait(4900);
  expect(isShown()).toBe(true);
  wait(200);
  expect(isShown()).toBe(false);
});

test('what was told of the last attempt goes when the next one begins', () => {
  act(() => showVLBanner({ message: 'No such address' }));
  act(takeBackBanner);
  expect(isShown()).toBe(false);
});

test('a tap puts the banner away and does what it offers', () => {
  const onPress = vi.fn();
  act(() => showVLBanner({ message: 'Tap for more', onPress }));
  fireEvent.click(screen.getByRole('button', { name: 'Tap for more' }));
  expect(onPress).toHaveBeenCalledOnce();
  expect(isShown()).toBe(false);
});

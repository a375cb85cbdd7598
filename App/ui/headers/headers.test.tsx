/*
 * Checks how the two headers leave a screen: the guard against double taps, the conditions for the
 * dismiss cross and the precedence of the back button. Each test renders its headers inside a real
 * store and a navigation context whose only function is a mock. Timers are faked, so that the
 * pauses between taps are exact.
 */
import { NavigationContext } from '@react-navigation/native';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { rootReducer } from '../../core/store/rootReducer.ts';
import { DismissContext } from '../utils/DismissContext.ts';
import { Header } from './Header.tsx';
import { HeaderOverridesProvider } from './headerOverrides.ts';
import { ScreenHeader } from './ScreenHeader.tsx';

/**
 * Shared by all tests, hence cleared before each one so that counts do not carry over.
 */
const goBack = vi.fn();
/**
 * The navigation has nothing but goBack, which is all that these headers call; the cast silences
 * the compiler about the rest.
 */
const show = (screenParts: ReactNode) =>
  render(
    <Provider store={legacy_createStore(rootReducer)}>
      <NavigationContext value={{ goBack } as never}>{screenParts}</NavigationContext>
    </Provider>,
  );

// The clock is faked before anything is rendered, so every tap in a test is timed by the same
// clock.
beforeEach(() => {
  goBack.mockClear();
  vi.useFakeTimers();
});
// Unmounts first, so that no header of one test is found by the queries of the next.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

test('a nervous double tap goes back one screen, a later tap the next', () => {
  show(<ScreenHeader title="Coins" />);
  const arrow = screen.getByRole('button', { name: 'Back' });
  fireEvent.click(arrow);
  // Counted from the first tap, these fall at 100, 200 and 300 ms. The first two are within the
  // 250 ms and are dropped without starting the wait anew; otherwise the last would be dropped,
  // too.
  for (const pause of [100, 100, 100]) {
    vi.advanceTimersByTime(pause);
    fireEvent.click(arrow);
  }
  // The third pause ends 300 ms after the tap that counted.
  expect(goBack).toHaveBeenCalledTimes(2);
});

test('the cross closes the stack around it, and is there only when it can', () => {
  const dismiss = vi.fn();
  // Three headers ask for the cross, but only the middle one may show it: the first has no dismiss
  // function around it, and the last is overruled by hideDismiss.
  show(
    <>
      <ScreenHeader title="Alone" showDismiss />
      <DismissContext value={dismiss}>
        <ScreenHeader title="In a stack" showDismiss dismissArg />
        <HeaderOverridesProvider value={{ hideDismiss: true }}>
          <ScreenHeader title="Must be answered" showDismiss />
        </HeaderOverridesProvider>
      </DismissContext>
    </>,
  );
  // This query throws when it finds more than one match, so it also proves that there is a single
  // cross.
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  // The default argument is false, so true shows that dismissArg got through.
  expect(dismiss).toHaveBeenCalledExactlyOnceWith(true);
});

test('the back button of the older header wins over a button of its own', () => {
  const before = vi.fn();
  show(
    <Header
      title="Bitcoin"
      showBackButton
      triggerOnBack={before}
      leftCustomButton="Cancel"
      leftCustomButtonLabel="Close"
    />,
  );
  // The custom button was asked for with this label and yet is not drawn.
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  // Proves the order as well as the calls: the hook must run while the screen is still there.
  expect(before).toHaveBeenCalledBefore(goBack);
});

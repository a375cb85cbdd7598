/*
 * Runs the lock and the fingerprint prompt together in a browser-like page, with a real store and
 * a clock set by hand. The helper open switches the passcode on and renders both; returnAt hides
 * and shows the page at a chosen second, and type presses the keypad. Most checks then ask whether
 * the heading of the lock is on the screen.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { AccessibilityInfo, Platform } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { updatePasscodeSettings } from '../../core/settings/actions.ts';
import { answer, startApp } from '../../core/store/startApp.ts';
import { setBiometricAnswer } from '../../device/biometrics.web.ts';
import { appLock } from '../../shell/open/appLock.ts';
import { FingerprintPrompt } from './FingerprintPrompt.tsx';
import { showSecurityGate } from './lock.ts';
import { hashPin } from './pin.ts';
import { SecurityGate } from './SecurityGate.tsx';

const hash = hashPin('1234');
HTMLDialogElement.prototype.showModal ??= () => undefined;

const frame = { x: 0, y: 0, width: 390, height: 844 };
/**
 * fireEvent lets React render after each click, so every digit is added to the entry the one
 * before it left.
 */
const type = (pin: string) => {
  for (const digit of pin) fireEvent.click(screen.getByText(digit));
};
/**
 * Knows the lock by its standard heading. A lock that a flow asked for with a text of its own does
 * not count here.
 */
const isLocked = () => !!screen.queryByText('Unlock with your PIN');

function open(passcodeOnAppOpen = true, localAuthentication = false) {
  const store = startApp(async () => answer({}));
  const settings = { passcodeEnabled: true, passcodeOnAppOpen, passcodeLockHash: hash, localAuthentication };
  // Has to come before the render: SecurityGate decides in its first render whether to start
  // locked.
  store.dispatch(updatePasscodeSettings(settings));
  render(
    <Provider store={store as never}>
      <SafeAreaProvider initialMetrics={{ frame, insets: { top: 0, bottom: 0, left: 0, right: 0 } }}>
        <SecurityGate />
        <FingerprintPrompt />
      </SafeAreaProvider>
    </Provider>,
  );
}

const look = async (value: 'hidden' | 'visible') => {
  // Without `configurable` the next call could not define the property again.
  Object.defineProperty(document, 'visibilityState', { value, configurable: true });
  await act(async () => document.dispatchEvent(new Event('visibilitychange')));
};
/** The user looks at another app for a moment, and is back this long after the app was opened. */
async function returnAt(seconds: number) {
  vi.setSystemTime(seconds * 1000);
  await look('hidden');
  await look('visible');
}

beforeEach(() => {
  // Only Date is faked. The real timers go on, and findByText needs them to wait.
  vi.useFakeTimers({ toFake: ['Date'] });
  vi.setSystemTime(0);
});
afterEach(() => {
  // Unmounting ends the subscription to 'lockApp', so a gate of one test does not answer the next.
  cleanup();
  vi.useRealTimers();
});

test('only the right PIN opens; two minutes after a lock, the next return locks again', async () => {
  // Not 0, because SecurityGate keeps 0 as the time of the last lock when it does not lock at
  // start.
  vi.setSystemTime(1);
  open();
  type('1111');
  expect(screen.getByRole('alert').textContent).toBe('Invalid PIN. Please try again.');
  type('1234');
  expect(isLocked()).toBe(false);

  const locked = [];
  // The app locks at its start, about second 0. Second 100 is too early, 121 is past the two
  // minutes and locks. From then on 121 counts: 200 is 79 seconds later, 242 is 121 seconds later
  // and locks again.
  for (const seconds of [100, 121, 200, 242]) {
    await returnAt(seconds);
    locked.push(isLocked());
    if (isLocked()) type('1234');
  }
  expect(locked).toEqual([false, true, false, true]);
});

test('a clock that was set back does not keep the lock away', async () => {
  vi.setSystemTime(1000_000);
  open();
  type('1234');
  // The last lock was at second 1000, so this return lies 500 seconds before it.
  await returnAt(500);
  expect(isLocked()).toBe(true);
});

test('a link that brings the user back waits to see whether the app locks', async () => {
  vi.setSystemTime(1);
  open();
  type('1234');
  const arrive = vi.fn();
  for (const seconds of [100, 121]) {
    vi.setSystemTime(seconds * 1000);
    await look('hidden');
    // The link arrives while the app is hidden, when the gate holds everything back. At 100 the
    // return alone lets it through; at 121 the lock comes up and it waits for the PIN.
    appLock.whenUnlocked(() => arrive(seconds));
    expect(arrive).not.toHaveBeenCalledWith(seconds);
    await look('visible');
  }
  expect(arrive.mock.calls).toEqual([[100]]);
  type('1234');
  expect(arrive.mock.calls).toEqual([[100], [121]]);
});

test('without the switch for the start nothing locks, until a flow asks', async () => {
  open(false);
  // Far more than two minutes, so only the switch can be what keeps the lock away.
  await returnAt(1000);
  expect(isLocked()).toBe(false);

  const onSuccess = vi.fn();
  act(() => showSecurityGate({ text: 'Send 1 BTC?', onSuccess }));
  expect(screen.getByText('Send 1 BTC?')).toBeTruthy();
  type('1234');
  expect(onSuccess).toHaveBeenCalledOnce();
});

test('on Android, whoever turns the fingerprint away is asked to type the PIN, and can', async () => {
  const { OS } = Platform;
  // Platform and the biometric answer are shared by the whole file; they are put back even if the
  // test fails.
  onTestFinished(() => {
    Object.assign(Platform, { OS });
    setBiometricAnswer(null);
    vi.unstubAllEnvs();
  });
  Object.assign(Platform, { OS: 'android' });
  // A browser has none.
  Object.assign(AccessibilityInfo, { sendAccessibilityEvent: () => undefined });
  vi.stubEnv('EXPO_OS', 'android');
  setBiometricAnswer('cancelled');
  open(true, true);
  await screen.findByText('Please try entering your pin');
  fireEvent.click(screen.getByText('Ok'));
  // On a phone, another window would take every touch.
  expect(document.querySelectorAll('dialog')).toHaveLength(1);
  // Shows that the notice, once closed, leaves the keypad of the lock usable.
  type('1234');
  expect(isLocked()).toBe(false);
});

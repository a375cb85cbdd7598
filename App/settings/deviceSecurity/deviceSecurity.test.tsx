import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { getPage, press, until, waitForPage } from '../../account/testing.ts';
import { persistence } from '../../core/store/persistence.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { setBiometricAnswer } from '../../device/biometrics.web.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { getBanner } from '../../ui/banners/banner.ts';
import { hashPin, isRightPin } from '../appLock/pin.ts';
import { describeBiometrics } from './biometricTexts.ts';
import { DeviceSecurityStack } from './DeviceSecurityStack.tsx';

test.each([
  ['12.3', '12,3', true],
  ['1,23', '1٫23', true],
  ['12.3', '1.23', false],
  ['1234', '1235', false],
])('%s opens what was locked with %s: %s', (entry, pin, opens) => expect(isRightPin(entry, hashPin(pin))).toBe(opens));

test.each([
  ['ios', ['face', 'fingerprint'], 'security.faceId'],
  ['ios', ['fingerprint'], 'security.touchId'],
  ['android', ['face', 'fingerprint'], 'security.fingerprintLogin'],
  ['android', ['face'], 'security.touchId'],
] as const)('on %s with %j, the phone recognises by %s', (os, kinds, name) => {
  expect(describeBiometrics([...kinds], os).name).toBe(name);
});

beforeEach(() => setBiometricAnswer(null));

async function open() {
  const app = startApp(async () => answer({}));
  await showScreen(app, 'DeviceSecurityStack', { DeviceSecurityStack });
  return () => app.getState().settings.passcodeSettings;
}
const turn = async () => act(async () => (await screen.findByRole('switch', { name: 'Device security' })).click());
const type = async (pin: string) => {
  for (const digit of pin) await press(digit);
};
async function setPin(pin: string) {
  await turn();
  await press('Ok');
  await type(pin);
  await waitForPage('ConfirmPasscode');
  await type(pin);
  await waitForPage('DeviceSecurity');
}

test('a PIN is typed twice, and goes only by being typed again', async () => {
  const read = await open();
  await turn();
  await waitForPage('Pinvault');
  await press('Ok');
  await type('12345');
  await waitForPage('ConfirmPasscode');
  await type('1243');
  await screen.findByText(/did not match/);
  await act(async () => mainNavRef.goBack());
  await type('1357');
  await waitForPage('ConfirmPasscode');
  await type('1357');
  await press('Not now');
  expect(getPage()).toBe('DeviceSecurity');
  expect(read()).toMatchObject({ passcodeEnabled: true, passcodeOnAppOpen: true, localAuthentication: false });

  await turn();
  await waitForPage('Disable Passcode');
  await type('1234');
  await screen.findByText(/Invalid PIN/);
  expect(read().passcodeEnabled).toBe(true);
  await type('135');
  await press('7', 2);
  await until(() => expect(read()).toMatchObject({ passcodeEnabled: false, passcodeLockHash: '' }));
  expect(getPage()).toBe('DeviceSecurity');
});

test('the phone stands in for the PIN once it has recognised its owner, and a late answer changes nothing', async () => {
  setBiometricAnswer('cancelled');
  const read = await open();
  await setPin('1357');
  await press('Ok');
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(read().localAuthentication).toBe(false);

  setBiometricAnswer('recognised');
  await press('Fingerprint login');
  await press('Ok');
  await until(() => expect(read().localAuthentication).toBe(true));

  await press('Fingerprint login');
  await waitForPage('Disable Passcode');
  await act(async () => mainNavRef.goBack());
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(read().localAuthentication).toBe(true);

  await press('Fingerprint login');
  await until(() => expect(read()).toMatchObject({ localAuthentication: false, passcodeEnabled: true }));
  await waitForPage('DeviceSecurity');
});

test('a phone that cannot store the PIN says so', async () => {
  await open();
  vi.spyOn(persistence, 'flush').mockResolvedValueOnce(false);
  await setPin('1357');
  await until(() => expect(getBanner()?.message).toContain('went wrong'));
});

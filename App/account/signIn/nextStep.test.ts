import { expect, test } from 'vitest';
import { tokenOf } from '../../core/tovraUser/testing.ts';
import { findStepAfterExchange, findStepAfterStatus, findStepAfterTracker } from './nextStep.ts';

const emailed = 'Check Email MFA';
const typed = 'Enter Login MFA Code';
const toApprove = { page: 'UnknownDeviceEmailSent' };

test.each([
  [{ twoFactorRequired: false }, null],
  [{ twoFactorRequired: true, twoFactorType: 'EMAIL' }, { page: emailed }],
  [
    { twoFactorRequired: true, twoFactorType: 'AUTHENTICATOR' },
    { page: typed, twoFactorType: 'totp' },
  ],
  [
    { twoFactorRequired: true, twoFactorType: 'SMS' },
    { page: typed, twoFactorType: 'sms' },
  ],
])('the tracker answers %o, and has sent its code itself', (answer, step) => {
  expect(findStepAfterTracker(answer)).toEqual(step);
});

test.each([
  [{ mfaRequired: false }, null],
  [
    { mfaRequired: true, mfaMethod: 'email' },
    { page: emailed, ask: 'email' },
  ],
  [
    { mfaRequired: true, mfaMethod: 'sms' },
    { page: typed, ask: 'sms', twoFactorType: 'sms' },
  ],
  [
    { mfaRequired: true, mfaMethod: 'totp' },
    { page: typed, twoFactorType: 'totp' },
  ],
  // The device comes first: its link asks for the code then.
  [{ token: tokenOf({ requiresEmailLink: true }), mfaRequired: true, mfaMethod: 'sms' }, toApprove],
] as const)('the exchange answers %o to a password', (answer, step) => {
  expect(findStepAfterExchange(answer)).toEqual(step);
});

test.each([
  [{ mfaRequired: '' }, null],
  [{ mfaRequired: 'email' }, { page: emailed, ask: 'email' }],
  [{ mfaRequired: 'totp' }, { page: typed }],
  [{ requiresEmailLink: true, mfaRequired: 'totp' }, toApprove],
] as const)('the login status says %o after Google or Apple', (status, step) => {
  expect(findStepAfterStatus(status)).toEqual(step);
});

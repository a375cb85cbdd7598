import { expect, test } from 'vitest';
import type { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { findChange, findFirstStep } from './roads.ts';

type Method = TOVRA_MFA | null;

test.each<[next: TOVRA_MFA, present: Method, hasFunds: boolean, step: object | undefined]>([
  ['sms', 'email', true, { mail: 'change', page: 'ChangeMFATypeCheckEmail' }],
  ['totp', 'email', false, { mail: 'change', page: 'ChangeMFATypeCheckEmail' }],
  ['totp', 'sms', true, { page: 'EnableAuthenticator' }],
  ['sms', 'totp', true, { page: 'SMS2faPhoneNumber' }],
  ['sms', null, true, { page: 'SMS2faPhoneNumber' }],
  ['totp', null, false, { page: 'EnableAuthenticator' }],
  ['totp', null, true, { mail: 'setUp', page: 'EmailEnterAuthCode' }],
  ['totp', 'totp', true, undefined],
])('to %s from %s, with money: %s', (next, present, hasFunds, step) => {
  expect(findFirstStep(next, present, hasFunds)).toEqual(step);
});

test.each<[next: TOVRA_MFA, present: Method, sent: object | undefined]>([
  ['sms', 'email', { method: 'sms', code: 'last', existingCode: 'earlier' }],
  ['totp', 'email', { method: 'totp', code: 'last', existingCode: 'earlier', seed: 'KEY' }],
  ['totp', 'sms', { method: 'totp', code: 'new', existingCode: 'last', seed: 'KEY' }],
  ['sms', 'totp', { method: 'sms', code: 'new', existingCode: 'last' }],
  ['totp', null, { method: 'totp', code: 'last', existingCode: 'earlier', seed: 'KEY' }],
  ['totp', 'totp', undefined],
])('what proves %s instead of %s', (newMFA, present, sent) => {
  const gathered = { newMFA, newCode: 'new', existingCode: 'earlier' };
  expect(findChange(present, 'last', { ...gathered, seed: 'KEY' })).toEqual(sent);
  if (newMFA === 'totp') expect(findChange(present, 'last', { ...gathered, seed: '' })).toBeUndefined();
});

import { expect, test } from 'vitest';
import { stateOf, tokenOf } from '../core/tovraUser/testing.ts';
import { selectMissingInvestStep } from './useInvestGate.ts';

const tracker = { accessToken: tokenOf({ roles: ['USER'] }) };
const confirmed = { email: 'ada@example.com', emailConfirmed: true };
const exchange = { tovraAccessToken: tokenOf({}) };

test.each<[string | null, Parameters<typeof stateOf>[0]]>([
  ['signIn', {}],
  ['email', { auth: { ...tracker, user: { email: 'ada@example.com' } } }],
  ['enableTrading', { auth: { ...tracker, user: confirmed } }],
  ['verification', { auth: { ...tracker, user: { ...confirmed, tovraTradingEnabled: true } } }],
  ['email', { tovraUser: exchange }],
  [
    'verificationInProgress',
    { tovraUser: { ...exchange, user: { email: 'a@b.c', kycLevel: 0, kycApplicationStatus: 'submitted' } } },
  ],
  [
    'verification',
    { tovraUser: { ...exchange, user: { email: 'a@b.c', kycLevel: 0, kycApplicationStatus: 'action_needed' } } },
  ],
  [null, { tovraUser: { ...exchange, user: { email: 'a@b.c', kycLevel: 1 } } }],
])('before a trade the user lacks: %s', (step, changes) => {
  expect(selectMissingInvestStep(stateOf(changes))).toBe(step);
});

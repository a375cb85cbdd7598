import { expect, test } from 'vitest';
import { type Changes, stateOf, tokenOf } from '../core/tovraUser/testing.ts';
import type { TovraUserRecord } from '../core/tovraUser/types.ts';
import { selectMissingInvestStep, selectMissingPaymentStep, selectMissingStockStep } from './readiness.ts';

const tracker = { accessToken: tokenOf({ roles: ['USER'] }) };
const confirmed = { email: 'ada@example.com', emailConfirmed: true };
const exchange = { tovraAccessToken: tokenOf({}) };
const user = (record: TovraUserRecord): Changes => ({
  tovraUser: { ...exchange, user: { email: 'a@b.c', ...record } },
});

/** A German, for whom tokenized stocks are switched on. */
const german = (record: TovraUserRecord, docs = {}, isOn = 'true'): Changes => ({
  tovraUser: {
    ...exchange,
    region: 'TOVRA_COM',
    country: 'DE',
    tokenizedStockAllowed: true,
    userKycDocStatus: docs,
    user: { email: 'a@b.c', ...record },
  },
  tovraCoins: { tovraCoinsMapBySymbol: { TSLA: { id: 'TSLA', tokenizedEquity: true }, BTC: { id: 'BTC' } } as never },
  firebase: { remoteConfigValues: { ...stateOf().firebase.remoteConfigValues, dagRequiredStonksEnabled: isOn } },
});

test.each<[string | null, Changes, string?]>([
  ['signIn', {}],
  ['email', { auth: { ...tracker, user: { email: 'ada@example.com' } } }],
  ['enableTrading', { auth: { ...tracker, user: confirmed } }],
  ['verification', { auth: { ...tracker, user: { ...confirmed, tovraTradingEnabled: true } } }],
  ['email', { tovraUser: exchange }],
  // The exchange knows the address that the tracker still waits for.
  [null, { ...user({ kycLevel: 1 }), auth: { ...tracker, user: { email: 'ada@example.com' } } }],
  ['verificationInProgress', user({ kycLevel: 0, kycApplicationStatus: 'submitted' })],
  ['verification', user({ kycLevel: 0, kycApplicationStatus: 'action_needed' })],
  [null, user({ kycLevel: 1 })],
  [null, german({ kycLevel: 1 }), 'BTC'],
  [null, german({ kycLevel: 1 }), 'UNKNOWN'],
  ['verification', german({ kycLevel: 1 }), 'TSLA'],
  ['verificationInProgress', german({ kycLevel: 1, kycApplicationStatus: 'submitted' }), 'TSLA'],
  ['stockVerification', german({ kycLevel: 2, dagStatus: 'accepted' }), 'TSLA'],
  [null, german({ kycLevel: 2, dagStatus: 'acceptedAndPassedQuestionnaire' }), 'TSLA'],
])('before a trade the user lacks: %s', (step, changes, assetSymbol) => {
  expect(selectMissingInvestStep(stateOf(changes), assetSymbol)).toBe(step);
});

const aDocIsMissing = { idDocFront: true, idSelfie: false };
test.each<[string | null, Changes]>([
  [null, german({ kycLevel: 2 }, {}, 'false')],
  ['verificationInProgress', german({ kycApplicationStatus: 'submitted' })],
  ['kycActionNeeded', german({ kycApplicationStatus: 'action_needed' })],
  ['verification', german({ kycLevel: 1 })],
  ['documents', german({ kycLevel: 2 }, aDocIsMissing)],
  ['kycActionNeeded', german({ kycLevel: 2, kycApplicationStatus: 'rejected' }, aDocIsMissing)],
  ['application', german({ kycLevel: 2 })],
  ['application', german({ kycLevel: 2 }, { idDocFront: true })],
  ['questionnaire', german({ kycLevel: 2, dagStatus: 'accepted' })],
  ['cmEquityVerificationInProgress', german({ kycLevel: 2, dagStatus: 'pending' })],
])('on the way to tokenized stocks the user lacks: %s', (step, changes) => {
  expect(selectMissingStockStep(stateOf(changes))).toBe(step);
});

test.each<[string | null, 1 | 2, Changes]>([
  ['signIn', 2, {}],
  // After a sign-in with Google there is no tracker account.
  [null, 2, user({ kycLevel: 2 })],
  ['verificationInProgress', 2, user({ kycLevel: 1, kycApplicationStatus: 'submitted' })],
  [null, 1, user({ kycLevel: 1, kycApplicationStatus: 'submitted' })],
  ['verificationInProgress', 1, user({ kycLevel: 0, kycApplicationStatus: 'submitted' })],
  ['kycActionNeeded', 1, user({ kycLevel: 1, kycApplicationStatus: 'action_needed' })],
  ['verification', 1, user({})],
])('before a payment the user lacks: %s (level %i)', (step, level, changes) => {
  expect(selectMissingPaymentStep(stateOf(changes), level)).toBe(step);
});

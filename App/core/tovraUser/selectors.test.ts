import { expect, test } from 'vitest';
import type { RootState } from '../store/rootReducer.ts';
import {
  selectIsUserPartiallyAuthenticated,
  selectIsUserTovraAuthenticated,
  selectIsUserTradingEnabled,
  selectSupportAuthenticated,
  selectTovraAccessToken,
  selectTovraRegion,
  selectUserDefaultFiat,
  selectUserMigratedToTovra,
} from './selectors.ts';
import { stateOf, tokenOf } from './testing.ts';

const seconds = Math.floor(Date.now() / 1000);
const plain = tokenOf({ exp: seconds + 1e6 });
const expired = tokenOf({ exp: seconds - 1 });
const proved = tokenOf({ exp: seconds + 1e6, mfa: 'totp' });
const linkedAccount = {
  accessToken: tokenOf({ roles: ['USER'] }),
  user: { tovraToken: plain, tovraTradingEnabled: false },
};

test.each<[string, Parameters<typeof stateOf>[0], string]>([
  ['nobody', {}, ''],
  ['an expired token, which can be renewed', { tovraUser: { tovraAccessToken: expired } }, 'signedIn trading support'],
  [
    'a password without the second factor',
    { tovraUser: { tovraAccessToken: plain, mfaRequired: true } },
    'halfWay trading',
  ],
  ['a second factor asked for, no token at all', { tovraUser: { mfaRequired: true } }, 'halfWay'],
  ['both factors', { tovraUser: { tovraAccessToken: proved, mfaRequired: true } }, 'signedIn trading support'],
  ['a tracker user with a linked account', { auth: linkedAccount }, 'signedIn support'],
  [
    'the same with trading',
    { auth: { ...linkedAccount, user: { tovraToken: plain, tovraTradingEnabled: true } } },
    'signedIn trading support',
  ],
  [
    'trading, but the tracker still asks for a second factor',
    { auth: { accessToken: tokenOf({ roles: ['USER'], needs2fa: true }), user: { tovraTradingEnabled: true } } },
    '',
  ],
  ['a token for the support alone', { tovraUser: { supportAccessToken: plain } }, 'support'],
  ['an old token for the support', { tovraUser: { supportAccessToken: expired } }, ''],
  ['a token that cannot be read', { tovraUser: { tovraAccessToken: 'nonsense' } }, 'trading'],
])('session of %s', (_who, changes, expected) => {
  const state = stateOf(changes);
  const session = {
    halfWay: selectIsUserPartiallyAuthenticated(state),
    signedIn: selectIsUserTovraAuthenticated(state),
    trading: selectIsUserTradingEnabled(state),
    support: selectSupportAuthenticated(state),
  };
  expect(
    Object.entries(session)
      .flatMap(([name, holds]) => (holds ? name : []))
      .join(' '),
  ).toBe(expected);
});

test('the exchange token of a linked account stands in for a missing one', () => {
  const state = stateOf({ auth: linkedAccount });
  expect(selectTovraAccessToken(state)).toBe(plain);
  expect(selectUserMigratedToTovra(state)).toBe(false);
});

test.each<[string, Parameters<typeof stateOf>[0]]>([
  ['TOVRA_US', { tovraUser: { region: 'TOVRA_US', country: 'DE' } }],
  ['TOVRA_COM', { tovraUser: { country: 'DE' }, region: { detectedRegion: 'TOVRA_US' } }],
  ['TOVRA_US', { tovraUser: { country: 'US' } }],
  ['TOVRA_US', { region: { detectedRegion: 'TOVRA_US' } }],
  ['TOVRA_COM', { region: { detectedRegion: 'TOVRA_COM' } }],
  // Newer than this app.
  ['TOVRA_COM', { tovraUser: { region: 'TOVRA_EU' as never, country: 'DE' } }],
  ['TOVRA_US', { tovraUser: { region: 'TOVRA_EU' as never }, region: { detectedRegion: 'TOVRA_US' } }],
])('platform %s', (region, changes) => {
  expect(selectTovraRegion(stateOf(changes))).toBe(region);
});

const coins = Object.fromEntries(
  ['USD', 'EUR', 'JPY'].map((id) => [
    id,
    { id, name: id, fiat: true, canDeposit: true, logoDarkUrl: '', logoLightUrl: '' },
  ]),
);
test.each<[string, Partial<RootState['tovraUser']>]>([
  ['JPY', { user: { isTovraJp: true, defaultFiat: 'EUR' } }],
  ['GBP', { user: { defaultFiat: 'GBP' }, userKycFields: { jurisdiction: 'DEU' } }],
  ['EUR', { userKycFields: { jurisdiction: 'DEU' } }],
  ['USD', { userKycFields: { jurisdiction: 'POL' } }],
])('default currency %s', (fiat, tovraUser) => {
  expect(selectUserDefaultFiat(stateOf({ tovraUser, tovraCoins: { tovraCoinsMapBySymbol: coins } }))).toBe(fiat);
});

import { expect, test } from 'vitest';
import { types as authTypes } from '../auth/types.ts';
import { initialState, reducer, type State } from './reducer.ts';
import { types } from './types.ts';

const user = { mid: '1', email: 'ada@example.com' };
const signedIn: Partial<State> = { tovraAccessToken: 'old', ssoAccessToken: 'sso', mfa: 'sms', user };

test.each<[string, Partial<State>, { type: string; payload?: object; meta?: object }, Partial<State>]>([
  [
    'a login status of a signed-out user marks the token and keeps the rest',
    signedIn,
    {
      type: types.GET_LOGIN_STATUS_SUCCESS,
      payload: { result: { loggedIn: false, country: 'DE', user: { mid: '2' } } },
    },
    { ...signedIn, accessTokenIsStale: true, country: 'DE' },
  ],
  [
    'a login status is laid over the stored user',
    signedIn,
    { type: types.GET_LOGIN_STATUS_SUCCESS, payload: { result: { loggedIn: true, user: { kycLevel: 2 } } } },
    { ...signedIn, user: { ...user, kycLevel: 2 } },
  ],
  [
    'a tracker sign-in without an exchange account ends the session of whoever was here',
    { ...signedIn, country: 'DE' },
    { type: authTypes.AUTH_LOGIN_SUCCESS, payload: { twoFactorType: 'AUTHENTICATOR' } },
    { country: 'DE' },
  ],
  [
    'a tracker sign-in brings the linked account',
    {},
    {
      type: authTypes.AUTH_LOGIN_SUCCESS,
      payload: { tovraToken: 'new', twoFactorRequired: true, twoFactorType: 'AUTHENTICATOR' },
    },
    { tovraAccessToken: 'new', mfaRequired: true, mfa: 'totp' },
  ],
  [
    'the first identity upload may bring a token',
    signedIn,
    { type: types.UPLOAD_KYC_LEVEL1_SUCCESS, payload: { result: { token: 'new', user: { mid: '1', kycLevel: 1 } } } },
    { ...signedIn, tovraAccessToken: 'new', user: { mid: '1', kycLevel: 1 } },
  ],
  [
    'an empty one leaves the old token',
    signedIn,
    { type: types.UPLOAD_KYC_LEVEL1_SUCCESS, payload: { result: { token: '', user } } },
    signedIn,
  ],
  [
    'without a token the answer is the user',
    signedIn,
    { type: types.UPLOAD_KYC_LEVEL1_SUCCESS, payload: { result: { mid: '1', kycLevel: 1 } } },
    { ...signedIn, user: { mid: '1', kycLevel: 1 } },
  ],
  ['an answer without a body takes nothing away', signedIn, { type: types.UPDATE_USER_SETTING_SUCCESS }, signedIn],
  [
    'signing out of the exchange takes the tokens only',
    { ...signedIn, region: 'TOVRA_US' },
    { type: types.LOGOUT_TOVRA_SUCCESS },
    { mfa: 'sms', user, region: 'TOVRA_US' },
  ],
  [
    'signing out of the tracker takes everything',
    { ...signedIn, stripeStatus: 'success' },
    { type: authTypes.AUTH_LOGOUT_SUCCESS },
    {},
  ],
])('%s', (_name, before, action, after) => {
  expect(reducer({ ...initialState, ...before }, action)).toEqual({ ...initialState, ...after });
});

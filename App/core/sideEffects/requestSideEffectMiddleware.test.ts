/*
 * Sends one action at a time through the real middleware and compares what follows with a list of
 * short strings. `pass` does the wiring: it hears the banner events, notes whatever is dispatched,
 * and lets the action go on. The big table pairs an action, and sometimes a state, with the
 * strings expected; the tests below it cover a request with its own side effect and sign-in pages
 * that are open. The state is a plain object and no reducer runs, so nothing that is dispatched
 * changes what the middleware reads.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import type { Action } from '../requests/types.ts';
import type { RootState } from '../store/rootReducer.ts';
import { stateOf, tokenOf } from '../tovraUser/testing.ts';
import { requestSideEffectMiddleware } from './requestSideEffectMiddleware.ts';

const fresh = stateOf();
/**
 * The role in the token decides between two dialogs: with the same foreign connection, this state
 * leads to the user dialog and `fresh` to the device dialog.
 */
const signedInUser = stateOf({ auth: { accessToken: tokenOf({ roles: ['USER'] }) } });
/**
 * In this state most failures end in the dialog about a half-finished sign-in, unless the failure
 * is itself a sign-in attempt or a sign-in page is open.
 */
const awaitingSecondFactor = stateOf({ tovraUser: { mfaRequired: true } });
/**
 * Adds a connection to a portfolio that the state does not have. The rest of the state stays, so
 * the token still tells user from device.
 */
const withForeignConnection = (state: RootState) =>
  ({
    ...state,
    exchangeIntegrations: { connections: { 1: { id: '1', portfolioIds: ['gone'] } } },
  }) as never as RootState;

/** What the user sees and what the store hears, in order, before the action itself goes on. */
function pass(action: Action, state: RootState = fresh): string[] {
  const told: string[] = [];
  const stop = bannerEvent.on(({ iconName }) => told.push(`${iconName} banner`));
  // A dialog is noted by its keys and any other action by its type, so the expected lists can name
  // both as plain strings.
  const dispatch = ({ type, payload }: Action) => {
    told.push(payload?.dialogKeys?.join() ?? type);
  };
  const next = () => told.push('passed on');
  requestSideEffectMiddleware({ dispatch: dispatch as never, getState: () => state })(next)(action);
  // Stops listening before the check below, which may throw. A listener left behind would go on
  // noting banners of later cases.
  stop();
  // Taking the last entry off proves that the action was passed on, and only after everything else
  // was told.
  expect(told.pop()).toBe('passed on');
  return told;
}

/**
 * The rows share one endpoint, so they differ by type, status, error text and meta. The error text
 * matters: "Not logged in" is what marks a session as ended.
 */
const failure = (type: string, status: number, error = 'No', meta: object = {}): Action => ({
  type,
  error: true,
  payload: { name: 'ApiError', status, message: '', response: { error } },
  meta: { request: { endpoint: 'https://platform.example/api' }, ...meta },
});
/**
 * The same type ends in three ways: 401 tells nothing, 403 shows a banner, and 403 with a foreign
 * connection opens a dialog instead.
 */
const SYNC = 'exchangeIntegrations/SYNC_TRANSACTIONS_FAILURE';
const PREVIEW = 'trading/GET_ORDER_PREVIEW_FAILURE';
const STALE = 'tovraUser/FLAG_TOVRA_ACCESS_TOKEN_AS_STALE';
const BANNER = 'Error banner';

afterEach(() => vi.restoreAllMocks());

// The lists are compared whole, so a banner too many fails as well. A missing second factor, for
// example, yields its dialog alone, because the middleware returns before it comes to the banner.
// The lost connection shows its banner at once, since no question about the network is pending
// here.
it.each<[string, Action, string[], RootState?]>([
  ['any other failure', failure('portfolios/GET_PORTFOLIOS_FAILURE', 500), [BANNER]],
  ['a lost connection', { type: 'coins/COINS_GET_FAILURE', error: true, payload: { name: 'RequestError' } }, [BANNER]],
  ['an error without a payload', { type: 'coins/COINS_GET_FAILURE', error: true }, [BANNER]],
  ['a failure of which the screen tells', failure('trading/CREATE_MARKET_ORDER_FAILURE', 500), []],
  ['a preview that the exchange refuses', failure(PREVIEW, 403), []],
  ['a preview that is wrong', failure(PREVIEW, 400), [BANNER]],
  [
    'a session that ended',
    failure('coins/COINS_GET_FAILURE', 401, 'Not logged in'),
    ['invalidSessionReauthenticationDialog'],
  ],
  ['a wrong password', failure('auth/AUTH_LOGIN_FAILURE', 401, 'Not logged in'), []],
  ['a wrong second factor', failure('auth/AUTH_LOGIN_WITH_TFA_FAILURE', 401), []],
  ['a count that nobody asked for', failure('signals/SIGNAL_COUNT_FAILURE', 401, 'Not logged in'), []],
  ['keys that an exchange refuses', failure(SYNC, 401), []],
  ['a sync that fails otherwise', failure(SYNC, 403), [BANNER]],
  [
    'connections of another device',
    failure(SYNC, 403),
    ['exchangeConnectionsFoundDeviceDialog'],
    withForeignConnection(fresh),
  ],
  [
    'connections of another user',
    failure(SYNC, 403),
    ['exchangeConnectionsFoundUserDialog'],
    withForeignConnection(signedInUser),
  ],
  ['a refused exchange token', failure('tovraWallets/GET_BALANCES_FAILURE', 401), [STALE, BANNER]],
  [
    'a missing second factor',
    failure('coins/COINS_GET_FAILURE', 500),
    ['partiallyAuthenticatedDialog'],
    awaitingSecondFactor,
  ],
  ['a wrong code', failure('tovraUser/LOGIN_WITH_TOVRA_MFA_FAILURE', 400), [BANNER], awaitingSecondFactor],
  ['another try with the password', failure('auth/AUTH_LOGIN_FAILURE', 400), [], awaitingSecondFactor],
  [
    'a new bank account',
    { type: 'tovraWallets/CREATE_CIRCLE_ACH_ACCOUNT_SUCCESS', payload: { result: {} } },
    ['Success banner'],
  ],
  [
    'one that lacks an address',
    { type: 'tovraWallets/CREATE_CIRCLE_ACH_ACCOUNT_SUCCESS', payload: { result: { needsBillingInfo: true } } },
    [],
  ],
  ['any other success', { type: 'coins/COINS_GET_SUCCESS', payload: {} }, []],
])('tells of %s', (_what, action, told, state = fresh) => expect(pass(action, state)).toEqual(told));

// Opting out is looked at only after the token was flagged and the request's own side effect was
// called. That is why the stale flag remains while the dialog and banner stay away.
it('leaves a failure to its own side effect, but still marks a refused exchange token', () => {
  const requestSideEffect = vi.fn();
  const action = failure('tovraUser/CREATE_USER_FAILURE', 401, 'Not logged in', {
    requestSideEffect,
    requestSideEffectOptOutOfDefaultCases: true,
  });
  expect(pass(action)).toEqual([STALE]);
  expect(requestSideEffect).toHaveBeenCalledExactlyOnceWith(
    action,
    expect.anything(),
    expect.anything(),
    expect.anything(),
  );
});

it.each(['LoginStack', 'RegistrationStack'])('does not ask somebody to sign in who is doing so in %s', (name) => {
  vi.spyOn(mainNavRef, 'isReady').mockReturnValue(true);
  // The sign-in stack lies above Home, as it does when it is opened over the running app.
  vi.spyOn(mainNavRef, 'getRootState').mockReturnValue({ routes: [{ name: 'Home' }, { name }] } as never);
  // The dialog is skipped but the failure is not: it falls through to the default banner.
  expect(pass(failure('coins/COINS_GET_FAILURE', 401, 'Not logged in'))).toEqual([BANNER]);
  // A code that could not be sent again, say. The code that has come can still be typed.
  expect(pass(failure('tovraUser/REQUEST_SMS_CODE_FAILURE', 429), awaitingSecondFactor)).toEqual([BANNER]);
});

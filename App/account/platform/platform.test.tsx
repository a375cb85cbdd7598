/*
 * Checks what becomes of the region when somebody looks at another platform in the sign-in flow
 * and leaves, and which region is used for trading. The first two tests walk through the real
 * screens, so they exercise the remembering and restoring in `useOwnPlatform`; the last one calls
 * a selector on a state made by hand.
 */
import { act } from '@testing-library/react';
import { expect, test } from 'vitest';
import { getUser } from '../../core/auth/actions.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { type Changes, stateOf, tokenOf } from '../../core/tovraUser/testing.ts';
import { goHome } from '../../shell/open/mainNav.ts';
import { selectTradingRegion } from '../readiness.ts';
import { LoginStack } from '../signIn/LoginStack.tsx';
import { press, until, waitForPage } from '../testing.ts';

// Mara is signed in on the exchange, so her region was remembered on opening. Without a person
// nothing is remembered, and the new choice stands.
test.each([
  ['mara', 'gets back her own', 'TOVRA_COM'],
  [undefined, 'keeps the new one', 'TOVRA_US'],
])('%s, who looks at another platform before a sign-in and leaves, %s', async (person, _, region) => {
  const { getState, ...app } = await startWithSandbox({ person, changes: { tovraUser: { region: 'TOVRA_COM' } } });
  await showScreen({ getState, ...app }, 'LoginStack', { LoginStack });
  await press('Tovra International');
  await press('Tovra US');
  // Names the platform as well.
  await press('Forgot password?');
  await waitForPage('Forgot Password');
  // The choice has to last while pages of the flow are open; it is taken back on leaving.
  expect(selectTovraRegion(getState())).toBe('TOVRA_US');
  await act(async () => goHome());
  expect(selectTovraRegion(getState())).toBe(region);
});

test('whose tracker session runs out meanwhile gets their own platform back, too, and what that knows of them', async () => {
  const { getState, ...app } = await startWithSandbox({
    person: 'kai',
    changes: { tovraUser: { region: 'TOVRA_COM' } },
  });
  await showScreen({ getState, ...app }, 'LoginStack', { LoginStack });
  await press('Tovra International');
  await press('Tovra US');
  app.sandbox.faults.push({ match: 'GET /platform/api/v1/users/self', kind: 'fail', status: 401 });
  await act(async () => {
    await app.dispatch(unasked(getUser()));
    await app.dispatch(getLoginStatus());
  });
  // Proves that the status was read on the other platform. Otherwise the `true` expected at the
  // end could simply be the old value.
  expect(getState().tovraUser.tokenizedStockAllowed).toBe(false);
  await act(async () => goHome());
  // The region returns at once, but the login status is asked for without being awaited, hence the
  // waiting.
  await until(() => expect(getState().tovraUser).toMatchObject({ region: 'TOVRA_COM', tokenizedStockAllowed: true }));
});

test.each<[string, Changes, string]>([
  ['on the exchange', { tovraUser: { region: 'TOVRA_COM', tovraAccessToken: tokenOf({}) } }, 'TOVRA_COM'],
  ['to the tracker alone', { tovraUser: { region: 'TOVRA_COM' } }, 'TOVRA_US'],
])('who is signed in %s trades on the platform that knows them', (_, changes, region) => {
  // The same in both rows and pointing to the US, so the exchange's access token alone decides
  // whether `TOVRA_COM` wins.
  const auth = { accessToken: tokenOf({ roles: ['USER'] }), user: { tovraRegion: 'TOVRA_US' } } as const;
  expect(selectTradingRegion(stateOf({ auth, ...changes }))).toBe(region);
});

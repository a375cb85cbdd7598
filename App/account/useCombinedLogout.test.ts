import { expect, test } from 'vitest';
import { registerDevice } from '../core/auth/actions.ts';
import { selectAccessTokenUser } from '../core/auth/selectors.ts';
import { asyncTimeout } from '../core/data.ts';
import { startWithSandbox } from '../core/store/startApp.ts';
import { selectIsUserTovraAuthenticated } from '../core/tovraUser/selectors.ts';
import { signIn } from '../shell/development/signIn.ts';
import { getBanner } from '../ui/banners/banner.ts';
import { getBalances } from '../wallet/wallets/actions.ts';
import { combinedLogout } from './useCombinedLogout.ts';

test.each([
  ['refuses', 'fail'],
  ['does not answer', 'hang'],
] as const)(
  'who has left the exchange is signed out of both, though the tracker %s',
  async (_, kind) => {
    const { dispatch, getState, sandbox } = await startWithSandbox();
    await dispatch(registerDevice({ deviceToken: 'phone' }));
    await dispatch(signIn('mara', sandbox.codeFor));
    await dispatch(getBalances());
    expect(selectAccessTokenUser(getState())?.email).toBe('mara@example.com');
    sandbox.faults.push({ match: 'DELETE /platform/api/v1/authenticate', kind });
    await dispatch(combinedLogout());
    expect([selectIsUserTovraAuthenticated(getState()), selectAccessTokenUser(getState())]).toEqual([false, null]);
    expect(getState().tovraWallets.balancesIds).toEqual([]);
    expect(getBanner()?.message).toBe('Signed out of mara@example.com');
  },
  10_000,
);

test('a sign-out that is answered late takes nobody along who has signed in since', async () => {
  const { dispatch, getState, sandbox } = await startWithSandbox();
  await dispatch(registerDevice({ deviceToken: 'phone' }));
  await dispatch(signIn('mara', sandbox.codeFor));
  sandbox.faults.push({ match: '/api/logout', kind: 'late', ms: 2500, times: 1 });
  const isOut = dispatch(combinedLogout());
  await asyncTimeout(500);
  await dispatch(signIn('nora', sandbox.codeFor));
  await isOut;
  expect([selectIsUserTovraAuthenticated(getState()), selectAccessTokenUser(getState())?.email]).toEqual([
    true,
    'nora@example.com',
  ]);
}, 10_000);

import { expect, onTestFinished, test, vi } from 'vitest';
import { holdAppState } from '../../device/testing.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { answer, startApp, tokenOf } from '../store/startApp.ts';
import { updateTovraAccessToken } from '../tovraUser/actions.ts';
import { networkTransport } from './executor.ts';

test('who comes back the next morning is not told to sign in again, because a read of the evening had an old token', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const come = holdAppState();
  const [old, renewed] = [tokenOf('old'), tokenOf('renewed')];
  let isDead = true;
  vi.stubGlobal('fetch', async (_: string, { headers, signal }: RequestInit) => {
    if (isDead) await new Promise((_resolve, reject) => signal?.addEventListener('abort', reject));
    const isValid = new Headers(headers).get('Authorization') === `Bearer ${renewed}`;
    return isValid ? answer({ result: [] }) : answer({ error: 'Not logged in' }, 401);
  });
  onTestFinished(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });
  const app = startApp(networkTransport, { tovraUser: { tovraAccessToken: old } });
  const reads = [app.dispatch(getBalances())];
  await come('active');
  app.dispatch(updateTovraAccessToken(renewed));
  await come('background');
  isDead = false;
  vi.setSystemTime(Date.now() + 9 * 3_600_000);
  await come('active');
  reads.push(app.dispatch(getBalances()));
  expect((await Promise.all(reads)).map(({ error }) => !error)).toEqual([false, true]);
  expect(app.getState().globalDialogs.invalidSessionReauthenticationDialog).toBe(false);
});

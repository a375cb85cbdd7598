import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, onTestFinished, test, vi } from 'vitest';
import { networkTransport } from '../core/requests/executor.ts';
import { answer, startApp, tokenOf } from '../core/store/startApp.ts';
import { holdAppState } from '../device/testing.ts';
import { useRefreshTovraUserOnActive } from '../shell/useAppActiveRefresh.ts';
import { useUpdateInvestPageData } from './pageData.ts';

/** Android sends five requests to a server at once, and the others wait. Those on a dead line end when they are given up. */
function likeAndroid(serve: () => Promise<Response>): typeof fetch {
  let open = 0;
  const waiting = new Set<() => void>();
  return (_, options) =>
    new Promise((resolve, reject) => {
      let isOpen = false;
      const end = () => {
        waiting.delete(begin);
        if (!isOpen) return;
        isOpen = false;
        open -= 1;
        for (const next of [...waiting].slice(0, 5 - open)) next();
      };
      const begin = () => {
        waiting.delete(begin);
        isOpen = true;
        open += 1;
        serve().then(resolve, reject).finally(end);
      };
      const giveUp = () => {
        end();
        reject(new Error('Aborted'));
      };
      if (options?.signal?.aborted) return giveUp();
      options?.signal?.addEventListener('abort', giveUp);
      if (open < 5) begin();
      else waiting.add(begin);
    });
}

test('who comes back to a phone that sends five requests at once sees the balances of now', async () => {
  const come = holdAppState();
  let isDead = true;
  vi.stubGlobal(
    'fetch',
    likeAndroid(async () => {
      if (isDead) await new Promise(() => undefined);
      return answer({ result: [] });
    }),
  );
  onTestFinished(() => void vi.unstubAllGlobals());
  const app = startApp(networkTransport, {
    auth: { accessToken: tokenOf('DEVICE') },
    tovraUser: { region: 'TOVRA_COM', tovraAccessToken: tokenOf(), user: {} as never },
  });
  const { result } = renderHook(
    () => {
      useRefreshTovraUserOnActive();
      return useUpdateInvestPageData();
    },
    {
      wrapper: ({ children }: PropsWithChildren) => <Provider store={app as unknown as Store}>{children}</Provider>,
    },
  );
  await come('active');
  await come('background');
  isDead = false;
  await come('active');
  await vi.waitFor(() => expect(result.current).toBe(false), { timeout: 3000 });
});

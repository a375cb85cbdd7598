import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, test, vi } from 'vitest';
import { startApp } from '../../core/store/startApp.ts';
import { fakeServers } from '../../core/tovraUser/testing.ts';
import { useMarketCandles } from './market.ts';

test('a late answer for another time frame does not leave the chart empty', async () => {
  const servers = fakeServers();
  const app = startApp(servers.fetch, { tovraUser: { region: 'TOVRA_COM' } });
  const { result, rerender } = renderHook(({ resolution }) => useMarketCandles('BTC/USD', resolution, 24), {
    initialProps: { resolution: 3600 },
    wrapper: ({ children }: PropsWithChildren) => <Provider store={app as unknown as Store}>{children}</Provider>,
  });
  const answer = (index: number, close: number, status?: number) =>
    act(async () => {
      await vi.waitFor(() => expect(servers.requests[index]).toBeDefined());
      servers.requests[index]?.answer({ success: true, result: [{ close }] }, status);
      await new Promise((resolve) => setTimeout(resolve, 10));
    });
  await answer(0, 1);
  expect(result.current).toEqual({ candles: [{ close: 1 }], isLoading: false, hasFailed: false });

  // There and back again, faster than the servers.
  await act(async () => rerender({ resolution: 60 }));
  expect(result.current).toEqual({ candles: [], isLoading: true, hasFailed: false });
  await act(async () => rerender({ resolution: 3600 }));
  await answer(2, 2);
  await answer(1, 3);
  expect(result.current).toEqual({ candles: [], isLoading: true, hasFailed: false });
  await answer(3, 4);
  expect(result.current).toEqual({ candles: [{ close: 4 }], isLoading: false, hasFailed: false });
  expect(servers.requests).toHaveLength(4);

  await act(async () => rerender({ resolution: 60 }));
  await answer(4, 5, 500);
  expect(result.current).toEqual({ candles: [], isLoading: false, hasFailed: true });
  expect(servers.requests).toHaveLength(5);
});

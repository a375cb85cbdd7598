import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, test, vi } from 'vitest';
import { startApp, tokenOf } from '../../core/store/startApp.ts';
import { type Changes, fakeServers } from '../../core/tovraUser/testing.ts';
import { useTimeFrame } from './useTimeFrame.ts';

function open(tovraWallets?: Changes['tovraWallets']) {
  const servers = fakeServers();
  const app = startApp(servers.fetch, { tovraUser: { tovraAccessToken: tokenOf('USER') }, tovraWallets });
  const { result } = renderHook(useTimeFrame, {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={app as unknown as Store}>{children}</Provider>,
  });
  return { servers, app, result };
}

test('the chart waits for the span that was chosen last, and goes back when it does not come', async () => {
  const { servers, app, result } = open();
  const shown = () => [result.current.timeframe, result.current.isLoading];
  const settle = (change: () => void) =>
    act(async () => {
      change();
      await new Promise((resolve) => setTimeout(resolve, 10));
    });
  const answer = (index: number, status = 200) =>
    settle(() => servers.requests[index]?.answer({ result: { records: [] } }, status));

  await settle(() => undefined);
  expect(shown()).toEqual(['1D', false]);
  await answer(0);

  await settle(() => result.current.choose('1W'));
  await settle(() => result.current.choose('1M'));
  await answer(1);
  expect(shown()).toEqual(['1M', true]);
  await answer(2);
  expect(shown()).toEqual(['1M', false]);

  await settle(() => result.current.choose('1Y'));
  await answer(3, 400);
  expect(shown()).toEqual(['1M', false]);
  await answer(4, 400);
  expect(shown()).toEqual(['1M', false]);
  expect(servers.requests).toHaveLength(5);

  // The app ends before the answer. What is stored are the values of a month.
  await settle(() => result.current.choose('1Y'));
  const later = open(app.getState().tovraWallets);
  expect([later.result.current.timeframe, later.result.current.isLoading]).toEqual(['1Y', true]);
});

test('values come also for a span that this version does not know', async () => {
  const { servers, app, result } = open({ portfolioTimeframe: '5Y' as never, portfolioValuesTimeframe: '1M' });
  await act(async () => void (await vi.waitFor(() => expect(servers.requests).toHaveLength(1))));
  await act(async () => {
    servers.requests[0]?.answer({ result: { records: [{ usdValue: 7 }] } });
    await vi.waitFor(() => expect(app.getState().tovraWallets.portfolioUSDValues).toEqual([{ usdValue: 7 }]));
  });
  expect([result.current.timeframe, result.current.isLoading]).toEqual(['1D', false]);
});

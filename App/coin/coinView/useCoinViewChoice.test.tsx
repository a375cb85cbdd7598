import { act, renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, test } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { types as exchanges } from '../../markets/exchanges/types.ts';
import { coinOf, portfolioOf, portfoliosArrived, watchesArrived, watchOf } from '../../track/coinWatches/testing.ts';
import { useCoinViewChoice } from './useCoinViewChoice.ts';

const pairsArrived = (exchangeId: string, ...baseCoinIds: string[]) => ({
  type: exchanges.FETCH_EXCHANGE_COIN_PAIRS_SUCCESS,
  payload: {
    requestParams: { coinId: 'btc', exchangeId },
    results: baseCoinIds.map((id) => ({ coin: coinOf('btc'), baseCoin: coinOf(id) })),
  },
});

/** A watched coin on a server that says `status` to every change. */
function openCoin(server: { status: number }, exchangeId?: string) {
  const sent: string[] = [];
  const store = startApp(async (address, { method }) => {
    sent.push(`${method} ${address.slice(address.indexOf('/watches'))}`);
    return answer({ coinWatches: [watchOf('btc')] }, server.status);
  });
  store.dispatch(portfoliosArrived(portfolioOf('p')));
  store.dispatch(watchesArrived('p', watchOf('btc')));
  let refreshes = 0;
  const hook = renderHook(() => useCoinViewChoice({ coinId: 'btc', exchangeId }, () => refreshes++), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store as unknown as Store}>{children}</Provider>
    ),
  });
  const shown = () => {
    const { coinWatchId, baseCoinId, exchangeId } = hook.result.current;
    return { coinWatchId, baseCoinId, exchangeId };
  };
  const update = (...fields: Parameters<typeof hook.result.current.update>) =>
    act(async () => hook.result.current.update(...fields));
  return { ...store, sent, shown, update, refreshes: () => refreshes };
}

test('a new exchange is saved once it is known to trade the pair', async () => {
  const { dispatch, refreshes, sent, update } = openCoin({ status: 200 });
  await update({ exchangeId: 'kraken' });
  expect([refreshes(), sent]).toEqual([0, []]);

  await act(async () => dispatch(pairsArrived('kraken', 'eur')));
  await update({ baseCoinId: 'eur', forceRefreshCounter: 1 }, true);
  expect(refreshes()).toBe(1);
  expect(sent).toEqual(['PUT /watches/watch-btc?exchangeId=kraken&preferredBaseCoinId=eur']);
});

test('the exchange of a link is in view, and saved only with what the user picks there', async () => {
  const { dispatch, refreshes, sent, shown, update } = openCoin({ status: 200 }, 'kraken');
  await act(async () => dispatch(pairsArrived('kraken', 'eur', 'usdt')));
  // The pair selector finds no dollars there.
  await update({ baseCoinId: 'eur', forceRefreshCounter: 1 }, true);
  expect(shown()).toMatchObject({ exchangeId: 'kraken', baseCoinId: 'eur' });
  expect([refreshes(), sent]).toEqual([1, []]);

  await update({ baseCoinId: 'usdt', forceRefreshCounter: 2 });
  expect(sent).toEqual(['PUT /watches/watch-btc?exchangeId=kraken&preferredBaseCoinId=usdt']);
});

test('what the server refuses is taken back, and not sent again', async () => {
  const server = { status: 500 };
  const { refreshes, sent, shown, update } = openCoin(server);
  await update({ baseCoinId: 'eur', forceRefreshCounter: 1 });
  await waitFor(() => expect(shown().baseCoinId).toBe('usd'));
  // The pair selector reports the pair that is back.
  await update({ baseCoinId: 'usd', forceRefreshCounter: 2 }, true);
  expect(sent).toHaveLength(1);
  expect(refreshes()).toBe(3);

  server.status = 200;
  await update({ baseCoinId: 'eur', forceRefreshCounter: 3 });
  await waitFor(() => expect(sent).toHaveLength(2));
  expect(shown().baseCoinId).toBe('eur');
});

test('a coin removed elsewhere is no longer watched, and nothing is saved on it', async () => {
  const { dispatch, refreshes, sent, shown, update } = openCoin({ status: 200 });
  await act(async () => dispatch(watchesArrived('p')));
  expect(shown().coinWatchId).toBe('');
  await update({ baseCoinId: 'eur', forceRefreshCounter: 1 });
  expect([refreshes(), sent]).toEqual([1, []]);

  // As after its next transaction.
  await act(async () => dispatch(watchesArrived('p', watchOf('btc'))));
  expect(shown()).toEqual({ coinWatchId: 'watch-btc', baseCoinId: 'eur', exchangeId: '' });
});

import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, render, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { afterEach, expect, test, vi } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { deleteCoinWatch, getCoinWatches } from '../coinWatches/actions.ts';
import { coinOf, portfolioOf, portfoliosArrived, watchesArrived, watchOf } from '../coinWatches/testing.ts';
import { setSelectedPortfolioId } from './actions.ts';
import { usePortfolioIdChange, useWatchCoinSymbolsParam } from './hooks.ts';

const banners: string[] = [];
const stop = bannerEvent.on(({ message }) => banners.push(message));
afterEach(() => stop());

function Hooks() {
  usePortfolioIdChange();
  useWatchCoinSymbolsParam();
  return null;
}

/** A screen that a link has opened. */
function Screen({ symbols }: { symbols: string }) {
  const [params, setParams] = useState<object | undefined>({ coinSymbols: symbols });
  return (
    <NavigationContext.Provider value={{ setParams } as never}>
      <NavigationRouteContext.Provider value={{ key: 'k', name: 'Track', params }}>
        <Hooks />
      </NavigationRouteContext.Provider>
    </NavigationContext.Provider>
  );
}

function returnToApp() {
  for (const visibility of ['hidden', 'visible']) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(visibility as DocumentVisibilityState);
    document.dispatchEvent(new Event('visibilitychange'));
  }
}

test('the coins of a link are added once, to the portfolio that is selected then', async () => {
  const sent: string[] = [];
  const store = startApp(async (address, { method }) => {
    const path = address.slice(address.indexOf('/api/v1') + 7);
    sent.push(`${method} ${path}`);
    if (path.startsWith('/coins')) return answer({ results: ['btc', 'eth', 'sol'].map((id) => coinOf(id)) });
    return answer(path.includes('/alerts') ? { results: [] } : { coinWatches: [watchOf('btc')] });
  });
  const { dispatch } = store;
  render(
    <Provider store={store as unknown as Store}>
      <Screen symbols="BTC,ETH,SOL" />
    </Provider>,
  );
  expect(sent).toEqual([]);

  dispatch(watchesArrived('p', watchOf('btc')));
  dispatch(portfoliosArrived(portfolioOf('p'), portfolioOf('q')));
  await waitFor(() => expect(sent).toContain('GET /coins?symbols=BTC&symbols=ETH&symbols=SOL'));
  dispatch(setSelectedPortfolioId('q'));
  await waitFor(() => expect(banners).toHaveLength(1));
  await waitFor(() => expect(sent).toContain('GET /portfolios/q/alerts?limit=100'));
  expect(sent.filter((request) => request.startsWith('PUT'))).toEqual([
    'PUT /portfolios/p/watches?coinId=eth',
    'PUT /portfolios/p/watches?coinId=sol',
  ]);
});

test('who comes back to the app finds the figures of now', async () => {
  const sent: string[] = [];
  const store = startApp(async (address) => {
    sent.push(address.slice(address.indexOf('/api/v1') + 7));
    return answer({ results: [], coinWatches: [] });
  });
  store.dispatch(portfoliosArrived(portfolioOf('p')));
  render(
    <Provider store={store as unknown as Store}>
      <Screen symbols="" />
    </Provider>,
  );
  const loads = ['/portfolios/p/watches', '/portfolios/p/alerts?limit=100'];
  await waitFor(() => expect(sent).toEqual(loads));
  returnToApp();
  await waitFor(() => expect(sent).toEqual([...loads, ...loads]));
});

test.each([
  ['leave no page behind', []],
  ['are asked for once each, though the list still has them', ['p', 'q']],
])('portfolios that were deleted on another phone %s', async (_, listed) => {
  let lists = 0;
  const store = startApp(async (address) => {
    if (address.includes('/watches')) return answer({ error: 'Portfolio not found' }, 404);
    if (address.endsWith('/portfolios')) lists += 1;
    return answer({ results: address.endsWith('/portfolios') ? listed.map((id) => portfolioOf(id)) : [] });
  });
  store.dispatch(portfoliosArrived(portfolioOf('p'), portfolioOf('q')));
  render(
    <Provider store={store as unknown as Store}>
      <Screen symbols="" />
    </Provider>,
  );
  await waitFor(() => expect(store.getState().portfolios.portfolioIds).toEqual(listed));
  await waitFor(() => expect(store.getState().portfolios.portfoliosMap).toEqual({}));
  await new Promise((done) => setTimeout(done, 100));
  expect(lists).toBeLessThanOrEqual(2);
});

test('the only portfolio comes back when just a coin of it was gone, and leaves no page behind when it was deleted', async () => {
  let listed = [portfolioOf('p')];
  const store = startApp(async (address, { method }) => {
    if (address.endsWith('/portfolios')) return answer({ results: listed });
    return answer({ results: [], coinWatches: [] }, method === 'DELETE' || !listed.length ? 404 : 200);
  });
  const { dispatch, getState } = store;
  dispatch(portfoliosArrived(...listed));
  render(
    <Provider store={store as unknown as Store}>
      <Screen symbols="" />
    </Provider>,
  );
  await act(() => dispatch(deleteCoinWatch({ coinWatchId: 'gone' })));
  await waitFor(() => expect(getState().portfolios.selectedPortfolioId).toBe('p'));

  listed = [];
  await act(() => dispatch(getCoinWatches()));
  returnToApp();
  await waitFor(() => expect(getState().portfolios.portfolioIds).toEqual([]));
});

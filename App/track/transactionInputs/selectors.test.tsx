import { NavigationContext, type StackActions } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { type ComponentType, useState } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, it, onTestFinished, test, vi } from 'vitest';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { enableDeviceRegistrationAwaiting, setDeviceRegistrationAttributes } from '../../core/auth/actions.ts';
import { Deferred } from '../../core/Deferred.ts';
import { asyncTimeout } from '../../core/data.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp, tokenOf } from '../../core/store/startApp.ts';
import { getExchangeIntegrationDetails } from '../../markets/exchanges/actions.ts';
import type { Exchange } from '../../markets/exchanges/types.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { coinOf, portfolioOf, portfoliosArrived, pricesArrived } from '../coinWatches/testing.ts';
import { SelectionSheet } from '../selection/SelectionSheet.tsx';
import type { SelectionSheetParams } from '../selection/types.ts';
import { BaseCoinSelector } from '../transactionForm/BaseCoinSelector.tsx';
import { BaseSelector } from './BaseSelector.tsx';
import { ExchangeSelector } from './ExchangeSelector.tsx';
import { getLoadedExchanges, isSameQuery } from './exchangeList.ts';

const pairsOn: Record<string, string[]> = { kraken: ['eur', 'usd'], binance: ['usdt', 'btc'] };

/** Draws the selector of SOL, with one exchange after the other, and tells what it chose and logged. */
async function choose(baseCoinId: string, exchanges: string[], autoSelectFirstValidBase: boolean) {
  const asked: string[] = [];
  const store = startApp(async (address) => {
    const exchangeId = /exchanges\/(\w+)\/coins/.exec(address)?.[1] ?? '';
    asked.push(exchangeId);
    const results = pairsOn[exchangeId]?.map((id) => ({
      id: `${exchangeId}-${id}`,
      coin: coinOf('sol'),
      baseCoin: coinOf(id),
      exchange: { id: exchangeId },
    }));
    return results ? answer({ results, cursor: {} }) : answer({ error: 'down' }, 500);
  });
  store.dispatch(portfoliosArrived(portfolioOf('p')));
  store.dispatch(pricesArrived({}));
  const logged = vi.spyOn(AnalyticsLegacy, 'logEvent').mockReset();
  const chosen: string[] = [];
  const draw = (exchangeId: string) => (
    <Provider store={store as unknown as Store}>
      <NavigationContext.Provider value={{} as never}>
        <BaseSelector
          coinId="sol"
          baseCoinId={chosen.at(-1) ?? baseCoinId}
          exchangeId={exchangeId}
          autoSelectFirstValidBase={autoSelectFirstValidBase}
          onSelectCoinPair={(id) => chosen.push(id)}
          renderControl={() => null}
        />
      </NavigationContext.Provider>
    </Provider>
  );
  const isAnswered = (exchangeId: string) =>
    waitFor(() => {
      expect(asked).toContain(exchangeId);
      expect(store.getState().exchanges.isLoading).toBe(false);
    });
  const { rerender, unmount } = render(draw(exchanges[0] ?? ''));
  for (const exchangeId of exchanges) {
    rerender(draw(exchangeId));
    await isAnswered(exchangeId);
  }
  // What would be chosen follows the answer.
  await new Promise((done) => setTimeout(done, 20));
  unmount();
  return {
    base: chosen.at(-1) ?? baseCoinId,
    logs: logged.mock.calls.filter(([name]) => name === 'Pair Selected').length,
  };
}

it.each([
  ['a new trade takes a base that the exchange has', 'usd', ['binance'], true, 'usdt', 1],
  ['a new trade keeps a base that the exchange has', 'usd', ['kraken'], true, 'usd', 0],
  ['a stored trade keeps its pair, listed or not', 'usd', ['binance'], false, 'usd', 0],
  ['another exchange changes the base of a stored trade', 'usd', ['kraken', 'binance'], false, 'usdt', 1],
  ['an exchange that cannot be asked changes nothing', 'btc', ['broken'], true, 'btc', 0],
])('%s', async (_name, base, exchanges, isNew, expected, logs) =>
  expect(await choose(base, exchanges, isNew)).toEqual({ base: expected, logs }),
);

function Host() {
  const [pair, setPair] = useState({ exchangeId: '', baseCoinId: 'usd' });
  return (
    <>
      <ExchangeSelector
        coinId="sol"
        exchangeId={pair.exchangeId}
        pairBaseId={pair.baseCoinId}
        updateExchangeId={(exchangeId) => setPair({ ...pair, exchangeId })}
        renderControl={({ onPress }) => <button type="button" onClick={onPress} />}
      />
      <BaseSelector
        allowAllBases={!pair.exchangeId}
        autoSelectFirstValidBase
        coinId="sol"
        {...pair}
        onSelectCoinPair={(baseCoinId) => setPair({ ...pair, baseCoinId })}
        renderControl={() => `${pair.exchangeId}:${pair.baseCoinId}`}
      />
    </>
  );
}

test('an exchange whose pairs cannot be loaded gives way to the one before, until it can be asked', async () => {
  const server = { status: 500 };
  const store = startApp(async (address) => {
    if (!address.includes('/coins')) return answer({ results: [{ id: 'kraken', name: 'Kraken' }], cursor: {} });
    const results = [{ id: '1', coin: coinOf('sol'), baseCoin: coinOf('eur'), exchange: { id: 'kraken' } }];
    return answer({ results, cursor: {} }, server.status);
  });
  store.dispatch(portfoliosArrived(portfolioOf('p')));
  let sheet: SelectionSheetParams<Exchange> | undefined;
  const navigation = {
    addListener: () => () => {},
    isFocused: () => true,
    dispatch: ({ payload }: ReturnType<typeof StackActions.push>) => {
      sheet = payload.params as typeof sheet;
    },
  };
  const { unmount } = render(
    <Provider store={store as unknown as Store}>
      <NavigationContext.Provider value={navigation as never}>
        <Host />
      </NavigationContext.Provider>
    </Provider>,
  );
  onTestFinished(unmount);
  const pick = () => {
    fireEvent.click(screen.getByRole('button'));
    act(() => void sheet?.onSelect({ id: 'kraken', name: 'Kraken' }));
  };
  pick();
  screen.getByText('kraken:usd');
  await screen.findByText(':usd');
  server.status = 200;
  pick();
  await screen.findByText('kraken:eur');
});

const exchangeList = (
  <ExchangeSelector
    coinId="sol"
    updateExchangeId={() => undefined}
    renderControl={({ onPress }) => <button type="button" onClick={onPress} />}
  />
);
const baseList = (
  <BaseCoinSelector
    onSelectBaseCoin={() => undefined}
    renderControl={({ onPress }) => <button type="button" onClick={onPress} />}
  />
);
test.each([
  ['exchanges', exchangeList, 'Select exchange', { id: 'kraken', name: 'Kraken' }, 'Kraken'],
  ['coins to pay with', baseList, 'Select coin', coinOf('btc'), 'BTC'],
])(
  'who opens the list of %s before the phone comes to rest sees it filled',
  async (_what, list, title, entry, text) => {
    const waiting = new Set<() => void>();
    vi.stubGlobal('requestIdleCallback', (task: () => void) => waiting.add(task) && task);
    vi.stubGlobal('cancelIdleCallback', (task: () => void) => waiting.delete(task));
    onTestFinished(() => void vi.unstubAllGlobals());
    const app = startApp(async () => answer({ results: [entry], cursor: {} }));
    await showScreen(app, 'Form', { Form: () => list, SelectionSheet: SelectionSheet as ComponentType });
    fireEvent.click(screen.getByRole('button'));
    await screen.findByText(title);
    for (const task of waiting) task();
    await screen.findByText(text);
  },
);

const ExchangeForm = () => (
  <ExchangeSelector
    coinId="sol"
    updateExchangeId={() => undefined}
    renderControl={({ onPress }) => <button type="button" onClick={onPress} />}
  />
);

test('a list of exchanges that is still on its way has not failed, whatever else has come meanwhile', async () => {
  const list = new Deferred<Response>();
  const app = startApp(async (address) =>
    new URL(address).pathname.endsWith('/exchanges') ? list.promise : answer({ results: [], cursor: {} }),
  );
  await showScreen(app, 'Form', { Form: ExchangeForm, SelectionSheet: SelectionSheet as ComponentType });
  fireEvent.click(screen.getByRole('button'));
  await screen.findByText('Select exchange');
  await act(async () => {
    await app.dispatch(getExchangeIntegrationDetails());
    await asyncTimeout(1200);
  });
  expect(screen.queryByText('Retry')).toBeNull();
  list.resolve(answer({ results: [{ id: 'kraken', name: 'Kraken' }], cursor: {} }));
  await screen.findByText('Kraken');
});

test('a list that waits until the phone is registered has not failed', async () => {
  const registration = new Deferred<Response>();
  const app = startApp(async (address) =>
    address.includes('/device?')
      ? registration.promise
      : answer({ results: [{ id: 'kraken', name: 'Kraken' }], cursor: {} }),
  );
  app.dispatch(setDeviceRegistrationAttributes({ deviceToken: 'phone' }));
  app.dispatch(enableDeviceRegistrationAwaiting());
  await showScreen(app, 'Form', { Form: ExchangeForm, SelectionSheet: SelectionSheet as ComponentType });
  fireEvent.click(screen.getByRole('button'));
  await screen.findByText('Select exchange');
  await act(() => asyncTimeout(1200));
  expect(screen.queryByText('Retry')).toBeNull();
  registration.resolve(answer({ accessToken: tokenOf() }));
  await screen.findByText('Kraken');
});

test('one complaint: a search that fails has its "Retry", and only pressing that is answered by a banner', async () => {
  const app = startApp(async (address) =>
    address.includes('searchTerm')
      ? answer({}, 500)
      : answer({ results: [{ id: 'kraken', name: 'Kraken' }], cursor: {} }),
  );
  const banners: string[] = [];
  onTestFinished(bannerEvent.on(({ message }) => banners.push(message)));
  await showScreen(app, 'Form', { Form: ExchangeForm, SelectionSheet: SelectionSheet as ComponentType });
  fireEvent.click(screen.getByRole('button'));
  await screen.findByText('Kraken');
  fireEvent.change(screen.getByRole('searchbox'), { target: { value: 'bi' } });
  const retry = await screen.findByText('Retry', undefined, { timeout: 3000 });
  expect(banners).toEqual([]);
  fireEvent.click(retry);
  await waitFor(() => expect(banners).toHaveLength(1));
});

test('exchanges found for one host are no answer for another', () => {
  const query = { allExchanges: false, coinId: 'sol', includeDisabledSymbols: true };
  const held = { query, cursor: {}, results: [{ id: 'kraken' }] };
  expect(getLoadedExchanges(held, { coinId: 'sol' })).toHaveLength(1);
  for (const other of [{ coinId: 'btc' }, { coinId: 'sol', baseCoinId: 'usd' }, { coinId: 'sol', allExchanges: true }])
    expect(getLoadedExchanges(held, other)).toEqual([]);
  expect(isSameQuery(query, { coinId: 'sol', includeDisabledSymbols: true })).toBe(true);
  expect(isSameQuery(query, { ...query, searchTerm: 'kra' })).toBe(false);
});

import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { selectCoinSearchMarkets } from '../coinSearch/selectors.ts';
import { MarketsScreen } from './MarketsScreen.tsx';

// Back in the app, the list is only read anew while its first screen is seen.
vi.mock('../../ui/theme/screen.ts', async (load) => ({ ...(await load<object>()), windowDimensions: { height: 800 } }));

const Stack = createNativeStackNavigator();

/** Answers wait until a test lets them go. */
function openMarkets() {
  const asked: { term: string; send: (response?: Response) => void }[] = [];
  const { dispatch, getState, subscribe } = startApp(
    (address) =>
      new Promise((resolve) => {
        const { pathname, searchParams } = new URL(address);
        const term = searchParams.get('searchTerm') ?? '';
        if (pathname === '/api/v1/coins')
          asked.push({ term, send: (response = answer({ results: [] })) => resolve(response) });
      }),
  );
  render(
    <Provider store={{ dispatch, getState, subscribe } as unknown as Store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Markets" component={MarketsScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return {
    asked,
    getState,
    waitForSearch: (count: number) => waitFor(() => expect(asked).toHaveLength(count)),
    arrive: (index: number, response?: Response) => act(async () => asked[index]?.send(response)),
    type: (value: string) => fireEvent.change(screen.getByRole('searchbox'), { target: { value } }),
  };
}

afterEach(cleanup);

test('a search from before the user typed does not end under the new term', async () => {
  const { asked, getState, waitForSearch, arrive, type } = openMarkets();
  await waitForSearch(1);
  await arrive(0);
  for (const visibility of ['hidden', 'visible'] as const) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(visibility);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  }
  await waitForSearch(2);
  type('eth');
  await waitForSearch(3);
  await arrive(2);
  await arrive(1);
  await waitForSearch(4);
  await arrive(3);
  expect(asked.map(({ term }) => term)).toEqual(['', '', 'eth', 'eth']);
  expect(selectCoinSearchMarkets(getState()).searchTerm).toBe('eth');
});

test('only an answer to the typed term says that there is no such coin', async () => {
  const { waitForSearch, arrive, type } = openMarkets();
  await waitForSearch(1);
  await arrive(0);
  type('abc');
  await waitForSearch(2);
  await arrive(1, answer({}, 503));
  expect(screen.queryByText('No Coins Found')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Retry' }));
  await waitForSearch(3);
  await arrive(2);
  expect(screen.getByText('No Coins Found')).toBeTruthy();
  type('abcd');
  expect(screen.queryByText('No Coins Found')).toBeNull();
});

test('a list that is on its way again is no longer called failed', async () => {
  const tell = vi.fn();
  onTestFinished(bannerEvent.on(tell));
  const { waitForSearch, arrive, type } = openMarkets();
  await waitForSearch(1);
  await arrive(0, answer({}, 503));
  expect(tell).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole('button', { name: 'Retry' }));
  await waitForSearch(2);
  expect(screen.queryByText('Retry')).toBeNull();
  await arrive(1, answer({}, 503));
  screen.getByText('Retry');
  type('abc');
  await waitForSearch(3);
  await arrive(2, answer({}, 503));
  fireEvent.click(screen.getByRole('button', { name: 'Retry' }));
  await waitForSearch(4);
  expect(screen.queryByText('Retry')).toBeNull();
});

test('whoever types before the first list has come sees that his search is on its way', async () => {
  const { waitForSearch, type } = openMarkets();
  await waitForSearch(1);
  type('abc');
  await waitForSearch(2);
  screen.getByLabelText('Loading...');
});

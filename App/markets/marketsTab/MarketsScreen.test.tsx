import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, test, vi } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { selectCoinSearchMarkets } from '../coinSearch/selectors.ts';
import { MarketsScreen } from './MarketsScreen.tsx';

// Back in the app, the list is only read anew while its first screen is seen.
vi.mock('../../ui/theme/screen.ts', async (load) => ({ ...(await load<object>()), windowDimensions: { height: 800 } }));

const Stack = createNativeStackNavigator();

test('a search from before the user typed does not end under the new term', async () => {
  const asked: { term: string; send: () => void }[] = [];
  const { dispatch, getState, subscribe } = startApp(
    (address) =>
      new Promise((resolve) => {
        const { pathname, searchParams } = new URL(address);
        const term = searchParams.get('searchTerm') ?? '';
        if (pathname === '/api/v1/coins') asked.push({ term, send: () => resolve(answer({ results: [] })) });
      }),
  );
  const waitForSearch = (count: number) => waitFor(() => expect(asked).toHaveLength(count));
  const arrive = (index: number) => act(async () => asked[index]?.send());
  render(
    <Provider store={{ dispatch, getState, subscribe } as unknown as Store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Markets" component={MarketsScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await waitForSearch(1);
  await arrive(0);
  for (const visibility of ['hidden', 'visible'] as const) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(visibility);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  }
  await waitForSearch(2);
  fireEvent.change(screen.getByRole('searchbox'), { target: { value: 'eth' } });
  await waitForSearch(3);
  await arrive(2);
  await arrive(1);
  await waitForSearch(4);
  await arrive(3);
  expect(asked.map(({ term }) => term)).toEqual(['', '', 'eth', 'eth']);
  expect(selectCoinSearchMarkets(getState()).searchTerm).toBe('eth');
});

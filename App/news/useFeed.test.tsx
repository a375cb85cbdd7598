import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, test } from 'vitest';
import { answer, startApp } from '../core/store/startApp.ts';
import { NewsFeed } from './more/NewsFeed.tsx';
import { SignalsFeed } from './signalItem/SignalsFeed.tsx';

const Stack = createNativeStackNavigator();

test.each([
  { Feed: NewsFeed, empty: "There's nothing to see here" },
  { Feed: SignalsFeed, empty: 'No Signals yet' },
])('a feed that did not come is no empty one, and comes with a second attempt: $empty', async ({ Feed, empty }) => {
  const answers = [answer({}, 500), answer({ results: [] })];
  const store = startApp(async () => answers.shift() as Response);
  const { unmount } = render(
    <Provider store={store as unknown as Store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Feed" component={Feed} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const retry = await screen.findByText('Retry');
  expect(screen.queryByText(empty)).toBeNull();
  fireEvent.click(retry);
  await screen.findByText(empty);
  expect(answers).toEqual([]);
  unmount();
});

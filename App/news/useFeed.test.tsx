import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, onTestFinished, test, vi } from 'vitest';
import { setAccessToken } from '../core/auth/actions.ts';
import { Deferred } from '../core/Deferred.ts';
import { showScreen } from '../core/store/showScreen.tsx';
import { answer, startApp, tokenOf } from '../core/store/startApp.ts';
import * as notifications from '../device/notifications.web.ts';
import { mainNavRef } from '../shell/open/mainNav.ts';
import { NewsFeed } from './more/NewsFeed.tsx';
import { SignalsFeed } from './signalItem/SignalsFeed.tsx';
import { getUnreadSignalCount } from './signals/actions.ts';
import { selectUnreadSignalCount } from './signals/selectors.ts';

const Stack = createNativeStackNavigator();

function show(app: ReturnType<typeof startApp>, Feed: ComponentType) {
  const view = render(
    <Provider store={app as unknown as Store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Feed" component={Feed} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  onTestFinished(view.unmount);
}

test.each([
  { Feed: NewsFeed, empty: "There's nothing to see here" },
  { Feed: SignalsFeed, empty: 'No Signals yet' },
])('a feed that did not come is no empty one, and comes with a second attempt: $empty', async ({ Feed, empty }) => {
  const answers = [answer({}, 500), answer({ results: [] })];
  show(
    startApp(async () => answers.shift() as Response),
    Feed,
  );
  const retry = await screen.findByText('Retry');
  expect(screen.queryByText(empty)).toBeNull();
  fireEvent.click(retry);
  await screen.findByText(empty);
  expect(answers).toEqual([]);
});

test('a feed that is on its way again, because somebody has come back to it, is no longer called failed', async () => {
  const second = new Deferred<Response>();
  const answers = [Promise.resolve(answer({}, 500)), second.promise];
  const app = startApp(async () => answers.shift() as Promise<Response>);
  await showScreen(app, 'Feed', { Feed: NewsFeed, Other: () => null });
  await screen.findByText('Retry');
  await act(async () => mainNavRef.dispatch(CommonActions.navigate('Other')));
  await act(async () => mainNavRef.dispatch(CommonActions.goBack()));
  expect(answers).toEqual([]);
  expect(screen.queryByText('Retry')).toBeNull();
  second.resolve(answer({ results: [] }));
  await screen.findByText("There's nothing to see here");
});

test('news that are there stay while they load again, also when the first load after a sign-in has failed', async () => {
  const first = answer({ results: [{ id: '1', title: 'Bitcoin climbs', dateCreated: '2027-01-01T00:00:00' }] });
  const answers = [Promise.resolve(first), Promise.resolve(answer({}, 500)), new Deferred<Response>().promise];
  const app = startApp(async () => answers.shift() as Promise<Response>);
  await showScreen(app, 'Feed', { Feed: NewsFeed, Other: () => null });
  await screen.findByText('Bitcoin climbs');
  act(() => void app.dispatch(setAccessToken(tokenOf('USER'))));
  await screen.findByText('Bitcoin climbs');
  await act(async () => mainNavRef.dispatch(CommonActions.navigate('Other')));
  await act(async () => mainNavRef.dispatch(CommonActions.goBack()));
  expect(answers).toEqual([]);
  screen.getByText('Bitcoin climbs');
});

test('news of a source without a name are shown', async () => {
  const article = { id: '1', title: 'Bitcoin climbs', imageUrl: 'https://example.com/1.png' };
  const results = [{ ...article, dateCreated: '2027-01-01T00:00:00', newsSource: { id: 'new', name: null } }];
  show(
    startApp(async () => answer({ results })),
    NewsFeed,
  );
  await screen.findByText('Bitcoin climbs');
});

test('signals that come while somebody looks at them are loaded, and do not stay unread', async () => {
  const badge = vi.spyOn(notifications, 'setBadge');
  const asked = vi.fn();
  const app = startApp(
    async (address) => {
      if (address.includes('unread_count')) return answer({ unreadFeedCount: 2 });
      asked();
      return answer({ results: [] });
    },
    { signals: { unreadFeedCount: 1 } },
  );
  show(app, SignalsFeed);
  for (const times of [1, 2]) {
    await screen.findByText('No Signals yet');
    await vi.waitFor(() => expect(asked).toHaveBeenCalledTimes(times));
    expect(selectUnreadSignalCount(app.getState())).toBe(0);
    badge.mockClear();
    await act(() => app.dispatch(getUnreadSignalCount()));
    expect(badge).toHaveBeenCalledWith(0);
  }
  await vi.waitFor(() => expect(asked).toHaveBeenCalledTimes(3));
});

test('whoever signs in is not told that there are no signals before theirs have come', async () => {
  const answers = [new Deferred<Response>(), new Deferred<Response>()];
  const asked = [...answers];
  const app = startApp(async () => asked.shift()?.promise ?? answer({}));
  show(app, SignalsFeed);
  answers[0]?.resolve(answer({ results: [] }));
  await screen.findByText('No Signals yet');
  act(() => void app.dispatch(setAccessToken(tokenOf('USER'))));
  expect(screen.queryByText('No Signals yet')).toBeNull();
  answers[1]?.resolve(answer({ results: [] }));
  await screen.findByText('No Signals yet');
});

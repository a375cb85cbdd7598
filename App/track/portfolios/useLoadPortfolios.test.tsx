/*
 * Checks when the hook asks for the portfolios, by mounting it in a component that renders
 * nothing, over a store whose requests are answered by a counting function. One test varies the
 * access token, the other sends the app to the background and back after a failed load.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, render, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, test } from 'vitest';
import { setAccessToken } from '../../core/auth/actions.ts';
import { answer, startApp, tokenOf } from '../../core/store/startApp.ts';
import { holdAppState } from '../../device/testing.ts';
import { portfolioOf } from '../coinWatches/testing.ts';
import { useLoadPortfolios } from './useLoadPortfolios.ts';

function Screen() {
  useLoadPortfolios();
  return null;
}

function open(store: object) {
  // Stands in for a screen that is always focused; addListener has to return a function, which is
  // called to unsubscribe.
  const screen = { isFocused: () => true, addListener: () => () => undefined };
  render(
    <NavigationContext.Provider value={screen as never}>
      <Provider store={store as Store}>
        <Screen />
      </Provider>
    </NavigationContext.Provider>,
  );
}
/**
 * Leaves time for an unwanted second load to show up; waiting only until the count is 1 could end
 * too early.
 */
const settled = () => new Promise((done) => setTimeout(done, 20));

test('a token that the portfolios themselves bring does not start them again; any other one does', async () => {
  let loads = 0;
  const store = startApp(async () => {
    // The count goes into the token of each answer, so every load brings a token not seen before.
    loads += 1;
    return answer({ results: [portfolioOf('p')] }, 200, { 'x-vellarin-refreshtoken': tokenOf('DEVICE', `${loads}`) });
  });
  open(store);
  expect(loads).toBe(0);
  await act(async () => {
    store.dispatch(setAccessToken(tokenOf('DEVICE')));
    await settled();
  });
  expect(loads).toBe(1);
  expect(store.getState().portfolios.portfolioIds).toEqual(['p']);
  act(() => void store.dispatch(setAccessToken(tokenOf('DEVICE', 'other'))));
  await waitFor(() => expect(loads).toBe(2));
});

test('what failed is asked for once more when the user comes back', async () => {
  let loads = 0;
  const come = holdAppState();
  const store = startApp(async () => {
    loads += 1;
    return loads === 1 ? answer({}, 503) : answer({ results: [portfolioOf('p')] });
  });
  store.dispatch(setAccessToken(tokenOf('DEVICE')));
  open(store);
  await come('background');
  await come('active');
  // The second return finds nothing missing and must add no load: one failure and one retry make
  // 2.
  await come('background');
  await come('active');
  expect(loads).toBe(2);
  expect(store.getState().portfolios.portfolioIds).toEqual(['p']);
});

/*
 * Mounts the hook in an empty screen and counts the requests that reach the fake server. Every
 * answer renews the token, which is the case that could make the hook load without end.
 */
import { act, render, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, test } from 'vitest';
import { setAccessToken } from '../../core/auth/actions.ts';
import { answer, createTestStore, tokenOf } from '../../core/store/createTestStore.ts';
import { portfolioOf } from '../coinWatches/testing.ts';
import { useLoadPortfolios } from './useLoadPortfolios.ts';

function Screen() {
  useLoadPortfolios();
  return null;
}

test('a token that the portfolios themselves bring does not start them again; any other one does', async () => {
  let loads = 0;
  const store = createTestStore(async () => {
    loads += 1;
    // The token differs with each load, so a hook that took it for a new session would keep
    // raising the count.
    return answer({ results: [portfolioOf('p')] }, 200, { 'x-vellarin-refreshtoken': tokenOf('DEVICE', `${loads}`) });
  });
  render(
    <Provider store={store as unknown as Store}>
      <Screen />
    </Provider>,
  );
  // Without an access token nothing is requested.
  expect(loads).toBe(0);
  // Twenty real milliseconds leave room for an unwanted second load to show up before the count is
  // checked.
  const settled = () => new Promise((done) => setTimeout(done, 20));
  await act(async () => {
    store.dispatch(setAccessToken(tokenOf('DEVICE')));
    await settled();
  });
  expect(loads).toBe(1);
  act(() => void store.dispatch(setAccessToken(tokenOf('USER'))));
  expect(loads).toBe(1);
  await waitFor(() => expect(store.getState().portfolios.portfolioIds).toEqual(['p']));
});

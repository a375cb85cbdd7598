/*
 * Runs the poller against a fake server and a real app store, with fake timers in place of
 * waiting. The server answers from a mutable object, so a test can finish the import or break the
 * connection between two polls. Addresses are recorded in order, which proves what was asked for
 * and also that nothing more was asked.
 */
import { act, cleanup, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { appEvents } from '../../shell/open/events.ts';
import { portfolioOf, portfoliosArrived, watchOf } from '../coinWatches/testing.ts';
import type { PortfolioSync } from '../portfolios/types.ts';
import { PortfolioSyncPoller } from './PortfolioSyncPoller.tsx';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

/**
 * Without a lastSyncDate this counts as a first import; the second test adds one to get a
 * connection that is already known.
 */
const importing: PortfolioSync = { uid: '7', status: 'SYNCING' };
const indicator = () => screen.queryByText('Establishing exchange connection');
/**
 * The async variant also lets promises settle between timers, so an answer is in the store before
 * the next expectation.
 */
const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));

function open(sync: PortfolioSync) {
  const server = { sync, isDown: false };
  const sent: string[] = [];
  const store = startApp(async (address) => {
    // Cut down to the part from "/portfolios" on, so that the expectations do not depend on host
    // or version.
    sent.push(address.slice(address.indexOf('/portfolios')));
    if (server.isDown) return answer({}, 503);
    if (address.endsWith('/watches')) return answer({ coinWatches: [watchOf('btc')] });
    return answer({ portfolio: portfolioOf('p', { portfolioSyncs: [server.sync] }) });
  });
  store.dispatch(portfoliosArrived(portfolioOf('p', { portfolioSyncs: [sync] })));
  const view = render(
    <Provider store={store as unknown as Store}>
      <PortfolioSyncPoller portfolioId="p" />
    </Provider>,
  );
  return { server, sent, unmount: view.unmount };
}

test('a first import is followed to its end, and what it brought is loaded', async () => {
  const { server, sent } = open(importing);
  const completed: string[] = [];
  const stop = appEvents.on('completedPortfolioSync', ({ portfolioId }) => completed.push(portfolioId));
  expect(indicator()).toBeTruthy();
  // At 9 s nothing has been sent; at 11 s the poll of the 10 s mark has.
  await pass(9);
  expect(sent).toEqual([]);
  await pass(2);
  expect(sent).toEqual(['/portfolios/p']);
  server.sync = { ...importing, status: 'COMPLETE', lastSyncDate: '2024-01-01' };
  // The poll at 20 s sees COMPLETE and loads the watches. The marks at 30 s and 40 s also pass,
  // and no request for them shows that polling has stopped.
  await pass(30);
  expect(sent).toEqual(['/portfolios/p', '/portfolios/p', '/portfolios/p/watches']);
  expect([completed, indicator()]).toEqual([['p'], null]);
  stop();
});

test('a later import of a known connection is followed only when it was just asked for', async () => {
  const { server, sent, unmount } = open({ ...importing, lastSyncDate: '2024-01-01' });
  expect(indicator()).toBeNull();
  act(() => appEvents.emit('newExchangeConnection', { portfolioId: 'other' }));
  expect(indicator()).toBeNull();
  act(() => appEvents.emit('newExchangeConnection', { portfolioId: 'p' }));
  // Who hears nothing of it does not know that it is over.
  server.isDown = true;
  await pass(11);
  expect(indicator()).toBeTruthy();
  unmount();
  // Sixty more seconds without a request show that unmounting ends the poll.
  await pass(60);
  expect(sent).toEqual(['/portfolios/p']);
});

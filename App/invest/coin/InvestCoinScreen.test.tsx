/*
 * Runs the whole coin screen against the sandbox to check two things that change while it stays
 * mounted: the notices when the market changes, and the chart's retry button while a new request
 * is under way.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { PortalProvider } from '../../ui/utils/Portal.tsx';
import { getCoinsAndStonks } from '../coins/actions.ts';
import { getMarketSummaries } from '../markets/actions.ts';
import { InvestCoinScreen } from './InvestCoinScreen.tsx';

const Page = () => (
  <PortalProvider>
    <InvestCoinScreen />
  </PortalProvider>
);

test('a link to another market brings the notices of that coin', async () => {
  const app = await startWithSandbox({ changes: { tovraUser: { region: 'TOVRA_COM' } } });
  // Coins' logos.
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  // Both must be in the store before the screen shows, because the notices read it once on
  // mounting and don't follow later changes.
  await Promise.all([app.dispatch(getCoinsAndStonks()), app.dispatch(getMarketSummaries())]);
  await showScreen(app, 'Invest Coin Screen', { 'Invest Coin Screen': Page }, { marketName: 'BTC/USD' });
  await screen.findByRole('heading', { name: 'Bitcoin' });
  expect(screen.queryByText(/not be allowed to trade/)).toBeNull();
  // Changes the params of the mounted screen instead of opening a new one, so the notice can come
  // only if that part of the page starts afresh.
  await act(async () => mainNavRef.setParams({ marketName: 'ACME/USD' } as never));
  await screen.findByText(/not be allowed to trade ACME/);
});

test('a chart that is read again is no longer called failed', async () => {
  const app = await startWithSandbox({ changes: { tovraUser: { region: 'TOVRA_COM' } } });
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  // Fails one request, which is enough to bring up the retry button.
  app.sandbox.faults.push({ match: '/markets/BTC/USD/candles', kind: 'fail', times: 1 });
  await showScreen(app, 'Invest Coin Screen', { 'Invest Coin Screen': Page }, { marketName: 'BTC/USD' });
  const retry = await screen.findByText('Retry');
  // Set before the click, so that the second request stays open. The button must then go because
  // of the loading state and not because candles arrived.
  app.sandbox.faults.push({ match: '/markets/BTC/USD/candles', kind: 'hang' });
  fireEvent.click(retry);
  await waitFor(() => expect(screen.queryByText('Retry')).toBeNull());
});

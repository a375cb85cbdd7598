import { fireEvent, screen, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { coinOf, portfolioOf, portfoliosArrived } from '../coinWatches/testing.ts';
import { DefaultFiatCurrencySetting } from '../portfolioSettings/DefaultFiatCurrencySetting.tsx';
import { AddCoinWatchView } from './AddCoinWatchView.tsx';
import { WatchPair } from './WatchPair.tsx';

/** Opens a page that lists coins. Answers come from `server`; while it is down, there are none. */
async function open(page: ComponentType, params?: object) {
  const server = { isDown: true, found: ['eth', 'sol'] };
  const asked: string[] = [];
  const app = startApp(async (address) => {
    const { pathname, searchParams } = new URL(address);
    const isPairs = pathname.endsWith('/kraken/coins');
    if (!isPairs && !pathname.endsWith('/api/v1/coins')) return answer({ results: [] });
    asked.push(searchParams.get('searchTerm') ?? '');
    if (server.isDown) return answer({}, 503);
    const pairOf = (id: string) => ({ id, coin: coinOf('sol'), baseCoin: coinOf(id), exchange: { id: 'kraken' } });
    return answer({ results: server.found.map((id) => (isPairs ? pairOf(id) : coinOf(id))), cursor: {} });
  });
  app.dispatch(portfoliosArrived(portfolioOf('p')));
  await showScreen(app, 'Page', { Page: page }, params);
  return { asked, server };
}

test.each([
  ['coins to add', AddCoinWatchView, undefined, 'eth'],
  ['currencies', DefaultFiatCurrencySetting, { coin: coinOf('usd') }, 'eth'],
  ['pairs', WatchPair, { coinId: 'sol' }, 'SOL/ETH'],
  ['pairs of an exchange', WatchPair, { coinId: 'sol', exchangeId: 'kraken' }, 'SOL/ETH'],
])('a list of %s that did not come can be asked for again', async (_name, page, params, entry) => {
  const { server } = await open(page as ComponentType, params);
  const retry = await screen.findByRole('button', { name: 'Retry' });
  expect(screen.queryByText('No trading pair')).toBeNull();
  server.isDown = false;
  fireEvent.click(retry);
  await screen.findByText(entry);
  expect(screen.queryByText('Retry')).toBeNull();
});

test('only an answer to the typed term says that there is no such coin', async () => {
  const { asked, server } = await open(AddCoinWatchView);
  server.isDown = false;
  server.found = [];
  const type = async (value: string) => {
    fireEvent.change(screen.getByRole('searchbox'), { target: { value } });
    await waitFor(() => expect(asked.at(-1)).toBe(value));
  };
  await type('xyz');
  await screen.findByText('No Coins Found');
  server.isDown = true;
  await type('bitcoin');
  await screen.findByText('Retry');
  expect(screen.queryByText('No Coins Found')).toBeNull();
});

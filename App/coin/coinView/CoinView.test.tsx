import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, onTestFinished, test } from 'vitest';
import { asyncTimeout } from '../../core/data.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { getCoinPriceMatrix } from '../../markets/coins/actions.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { CoinView } from './CoinView.tsx';

async function openCoin(faults: Awaited<ReturnType<typeof startWithSandbox>>['sandbox']['faults'], params?: object) {
  const app = await startWithSandbox({ person: 'mara' });
  // Tells in which currency coins are priced.
  await app.dispatch(getCoinPriceMatrix({ pairIds: [] }));
  app.sandbox.faults.push(...faults);
  app.actions.length = 0;
  await showScreen(app, 'CoinView', { CoinView } as never, { coinId: 'btc', ...params });
  const end = (type: string) => waitFor(() => expect(app.actions.map((action) => action.type)).toContain(type));
  return { ...app, end };
}

test('whoever opens a coin is told nothing of a wallet that could not be read', async () => {
  const banners: string[] = [];
  onTestFinished(bannerEvent.on(({ message }) => banners.push(message)));
  const { end } = await openCoin([{ match: '/wallet/', kind: 'fail' }]);
  await end('tovraWallets/GET_BALANCES_FAILURE');
  expect(banners).toEqual([]);
});

test('the profile of a coin whose record got lost comes with a second attempt', async () => {
  const { sandbox } = await openCoin([{ match: 'GET ', kind: 'fail' }], { initialTabIndex: 1 });
  const retry = await screen.findByText('Retry');
  sandbox.faults.length = 0;
  fireEvent.click(retry);
  await screen.findByText('Incorporated In', { exact: false });
});

test('an exchange has no data only once it has told what it trades', async () => {
  const none = 'No exchange data available for the time period selected';
  const { end } = await openCoin(
    [
      { match: '/candles/', kind: 'fail', status: 200, body: { results: [] } },
      { match: '/exchanges/kraken/coins', kind: 'late', ms: 1000 },
    ],
    { exchangeId: 'kraken' },
  );
  await end('candles/GET_CANDLES_SUCCESS');
  await act(() => asyncTimeout(200));
  expect(screen.queryByText(none)).toBeNull();
  await screen.findByText(none, undefined, { timeout: 3000 });
});

test('a book without orders on one side shows the other', async () => {
  const book = { asks: null, bids: [{ price: 60000, size: 12.34, type: 'BUY' }], recent: [] };
  await openCoin([{ match: '/orderbook/', kind: 'fail', status: 200, body: { book } }], {
    baseCoinId: 'usd',
    exchangeId: 'kraken',
    initialTabIndex: 5,
  });
  await screen.findByText('12.34', { exact: false });
});

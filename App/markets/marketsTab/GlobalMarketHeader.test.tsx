import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, test } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { coinOf, portfolioOf, portfoliosArrived } from '../../track/coinWatches/testing.ts';
import { GlobalMarketHeader } from './GlobalMarketHeader.tsx';
import { MarketRow } from './MarketRow.tsx';

test('the figures never stand under the sign of a currency that they are not in', async () => {
  const caps: Record<string, number> = { USD: 2.45e12, JPY: 385e12 };
  let send = () => {};
  const store = startApp(
    (address) =>
      new Promise((resolve) => {
        const totalMarketCap = caps[new URL(address).searchParams.get('fiat') ?? ''];
        send = () => resolve(answer({ current: { totalMarketCap } }));
      }),
  );
  const header = (currencySign: string) => (
    <Provider store={store as unknown as Store}>
      <GlobalMarketHeader
        displayCoin={coinOf('fiat', { fiat: true, currencySign })}
        fiatToExchangeCurrencyRate={1}
        toggleBitcoinPrices={() => {}}
      />
    </Provider>
  );
  const arrive = () => act(() => new Promise((done) => setTimeout(() => done(send()), 200)));

  const { rerender } = render(header('$'));
  await arrive();
  expect(await screen.findByText('$2.45T')).toBeDefined();

  act(() => void store.dispatch(portfoliosArrived(portfolioOf('mine', { defaultFiatCoin: coinOf('jpy') }))));
  rerender(header('¥'));
  expect(screen.queryByText(/¥/)).toBeNull();
  await arrive();
  expect(await screen.findByText('¥385.00T')).toBeDefined();
});

test('what the server does not know, neither of the market nor of a coin, is no 0', async () => {
  const current = { totalMarketCap: null, totalVolume24h: 5e9, btcDominance: null };
  const store = startApp(async () => answer({ current, twentyFourHour: null }));
  const coin = coinOf('new', { marketCapExc: null, circulatingSupply: null, volume24hr: null });
  render(
    <Provider store={store as unknown as Store}>
      <GlobalMarketHeader displayCoin={coinOf('usd')} fiatToExchangeCurrencyRate={1} toggleBitcoinPrices={() => {}} />
      <MarketRow coin={coin} coinPrice={2} coinPrice24h={1} fiatToExchangeCurrencyRate={1} />
    </Provider>,
  );
  await screen.findByText(/5\.00B/);
  expect(screen.queryByText(/^\W*0/)).toBeNull();
});

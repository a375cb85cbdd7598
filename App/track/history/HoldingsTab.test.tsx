import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { expect, test, vi } from 'vitest';
import { CoinViewContext } from '../../coin/coinView/CoinViewContext.ts';
import { useCoinViewChoice } from '../../coin/coinView/useCoinViewChoice.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { coinOf, portfolioOf, portfoliosArrived, pricesArrived } from '../coinWatches/testing.ts';
import { HoldingsTab } from './HoldingsTab.tsx';

const Coin = () => (
  <CoinViewContext value={useCoinViewChoice({ coinId: 'sol' }, () => undefined)}>
    <HoldingsTab navigation={useNavigation<NavigationProp<ParamListBase>>()} tabAnalyticsFunc={() => undefined} />
  </CoinViewContext>
);

test('who comes back to the transactions of a coin edits them as another phone has left them', async () => {
  const trade = { id: 't', transactionType: 'BUY', coin: coinOf('sol'), baseCoin: coinOf('usd'), price: 100 };
  let quantity = 2;
  const app = startApp(async () =>
    answer({ results: [{ ...trade, quantity, dateTransacted: '2026-03-05T10:20:30' }], coinWatches: [] }),
  );
  app.dispatch(portfoliosArrived(portfolioOf('p')));
  app.dispatch(pricesArrived({ 'sol-usd': 100 }));
  await showScreen(app, 'Coin', { Coin });
  await vi.waitFor(() => expect(document.body.textContent).toContain('2 SOL'));
  quantity = 7;
  for (const visibility of ['hidden', 'visible']) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(visibility as DocumentVisibilityState);
    document.dispatchEvent(new Event('visibilitychange'));
  }
  await vi.waitFor(() => expect(document.body.textContent).toContain('7 SOL'));
});

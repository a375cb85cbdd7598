import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { expect, test, vi } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { coinOf, portfolioOf, portfoliosArrived } from '../../track/coinWatches/testing.ts';
import { getPortfolioAlerts } from '../alerts/actions.ts';
import { CoinViewContext } from '../coinView/CoinViewContext.ts';
import { useCoinViewChoice } from '../coinView/useCoinViewChoice.ts';
import { CoinAlertsTab } from './CoinAlertsTab.tsx';

const Coin = () => (
  <CoinViewContext value={useCoinViewChoice({ coinId: 'sol' }, () => undefined)}>
    <CoinAlertsTab navigation={useNavigation<NavigationProp<ParamListBase>>()} tabAnalyticsFunc={() => undefined} />
  </CoinViewContext>
);

test('a coin keeps its alerts when those of the portfolio end before them', async () => {
  const alertOf = (coinId: string) => ({
    id: coinId,
    coin: coinOf(coinId),
    base: coinOf('usd'),
    dateCreated: '2026-03-05T10:20:30',
    triggerCondition: { type: 'GreaterThanAlertCondition', thresholdPrice: 512 },
  });
  const app = startApp(async (address) =>
    address.includes('coinId=sol')
      ? answer({ results: [alertOf('sol')], cursor: { hasMore: false } })
      : answer({ results: [alertOf('btc')], cursor: { next: '100', hasMore: true } }),
  );
  app.dispatch(portfoliosArrived(portfolioOf('p')));
  const seesAlert = () => vi.waitFor(() => expect(document.body.textContent).toContain('512'));

  await showScreen(app, 'Coin', { Coin });
  await seesAlert();
  // As whenever somebody comes back to the app.
  await app.dispatch(getPortfolioAlerts({ portfolioId: 'p' }));
  await seesAlert();
});

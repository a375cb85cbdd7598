import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startApp } from '../../core/store/startApp.ts';
import { tokenOf } from '../../core/tovraUser/testing.ts';
import { PortalProvider } from '../../ui/utils/Portal.tsx';
import { YieldEarnedSummary } from './YieldEarnedSummary.tsx';

const Page = () => (
  <PortalProvider>
    <YieldEarnedSummary />
  </PortalProvider>
);
const earn = (coin: string, size: number) => ({ coin, size, sizeUsd: 0 });
const dollar = { id: 'USD', name: 'US Dollar', fiat: true, canDeposit: true, currencySign: '$' };

test.each([
  // Nobody earned dollars with a coin that nobody prices.
  ['150,031.50', { SOL: 150, USD: 1 }],
  ['—', {}],
])('all that was earned reads %s with the prices %o', async (total, pricesInUSD) => {
  const app = startApp(() => new Promise(() => undefined), {
    tovraUser: { tovraAccessToken: tokenOf({}), user: { defaultFiat: 'USD' } },
    tovraPrices: { pricesInUSD },
    tovraCoins: { tovraCoinsMapBySymbol: { USD: dollar } as never },
    tovraMarkets: { areAllKnown: true },
    yield: { accrued: { SOL: earn('SOL', 1000), USD: earn('USD', 31.5), NIX: earn('NIX', 12) } },
  });
  const { container } = await showScreen(app, 'YieldEarnedSummary', { YieldEarnedSummary: Page });
  expect(container.textContent).toContain(`Total earned${total === '—' ? '' : '$'}${total}`);
  expect(container.textContent).toContain('NIXNIX—12');
  // Balances and rates have not come.
  expect(container.textContent).not.toContain('0.0%');
});

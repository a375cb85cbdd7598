import { expect, test } from 'vitest';
import type { InvestTabDenominationModes } from '../../core/appSettings/types.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startApp } from '../../core/store/startApp.ts';
import { zeroBalanceOf } from '../../wallet/wallets/zeroBalance.ts';
import { CoinRowWithBalance } from './CoinRowWithBalance.tsx';

const currency = (id: string, currencySign: string) => ({ id, name: id, fiat: true, currencySign, canDeposit: true });
const changes = {
  tovraUser: { user: { defaultFiat: 'EUR' } },
  tovraCoins: { tovraCoinsMapBySymbol: { EUR: currency('EUR', '€'), USD: currency('USD', '$') } as never },
  tovraPrices: { pricesInUSD: { EUR: 1.1, USD: 1 } },
  // The exchange's own values go by a price of their own.
  tovraWallets: { balancesMap: { EUR: { ...zeroBalanceOf('EUR'), total: 1000, usdValue: 1100.08 } } },
};
const Row = () => <CoinRowWithBalance symbol="EUR" />;

test.each<[string, InvestTabDenominationModes, boolean, string]>([
  ['euros', 0, false, '€1,000.00'],
  ['dollars', 1, false, '€1,000.00 = $1,100.08'],
  ['dollars, and balances are hidden', 1, true, '—'],
])(
  'of €1,000 the exact amount shows while values stand in %s',
  async (_, investTabDenomination, hideBalancesMode, shown) => {
    const app = startApp(() => new Promise(() => undefined), {
      ...changes,
      settings: { hideBalancesMode },
      appSettings: { investTabDenomination },
    });
    const { container } = await showScreen(app, 'List', { List: Row });
    expect(container.textContent).toContain(`EUR${shown}`);
  },
);

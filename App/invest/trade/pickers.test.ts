import { expect, test } from 'vitest';
import { zeroBalanceOf } from '../../wallet/wallets/zeroBalance.ts';
import type { TovraCoin } from '../coins/types.ts';
import type { TovraMarket } from '../markets/types.ts';
import { listPayers, listProceeds } from './pickers.ts';

const balance = (coin: string, usdValue: number, availableWithoutBorrow = 1) => ({
  ...zeroBalanceOf(coin),
  usdValue,
  availableWithoutBorrow,
});

test('an asset is paid with what can be spent, the own currency first', () => {
  const balances = [
    balance('SOL', 5),
    balance('BTC', 900),
    balance('EUR', 1),
    balance('ETH', 70),
    balance('XRP', 80, 0),
  ];
  const coins = (assetSymbol: string) =>
    listPayers(balances, { assetSymbol, ownCurrency: 'EUR' }).map(({ coin }) => coin);
  expect(coins('BTC')).toEqual(['EUR', 'ETH', 'SOL']);
  expect(coins('EUR')).toEqual(['BTC', 'ETH', 'SOL']);
});

test('a sale brings the own currency, or what is traded or can be deposited', () => {
  const markets = ['SOL', 'BTC', 'EUR'].map((baseCurrency) => ({ baseCurrency }) as TovraMarket);
  const currencies = ['GBP', 'EUR'].map((id) => ({ id }) as TovraCoin);
  const ids = (assetSymbol: string) => listProceeds(markets, currencies, { assetSymbol, ownCurrency: 'USD' });
  expect(ids('BTC')).toEqual(['USD', 'EUR', 'GBP', 'SOL']);
  expect(ids('USD')).toEqual(['BTC', 'EUR', 'GBP', 'SOL']);
});

import { expect, test } from 'vitest';
import { type Changes, stateOf, tokenOf } from '../core/tovraUser/testing.ts';
import { zeroBalanceOf } from '../wallet/wallets/zeroBalance.ts';
import { selectTotalPortfolioValue } from './portfolioValue.ts';

const held = (coin: string, availableWithoutBorrow: number) => ({ ...zeroBalanceOf(coin), availableWithoutBorrow });
const holding = (...balances: ReturnType<typeof held>[]) => ({
  areBalancesKnown: true,
  balancesMap: Object.fromEntries(balances.map((one) => [one.coin, one])),
});
const tovraUser = { tovraAccessToken: tokenOf({}) };
const tovraCoins = { tovraCoinsMapBySymbol: { EUR: { fiat: true }, USD: { fiat: true } } as never };
const tovraPrices = { pricesInUSD: { EUR: 1.1 } };
const bitcoin = { 'BTC/USD': { price: 100 } } as never;

test.each<[string, Changes, number | undefined]>([
  ['nobody is signed in', {}, 0],
  ['the balances have not come', { tovraUser, tovraCoins, tovraPrices }, undefined],
  ['there are none', { tovraUser, tovraWallets: holding() }, 0],
  ['the kinds of what is held are unknown', { tovraUser, tovraWallets: holding(held('BTC', 2)) }, undefined],
  ['dollars need no price', { tovraUser, tovraCoins, tovraWallets: holding(held('USD', 2)) }, 2],
  ['euros do', { tovraUser, tovraCoins, tovraWallets: holding(held('USD', 2), held('EUR', 2)) }, undefined],
  [
    'one market has come, and not that of all that is held',
    {
      tovraUser,
      tovraCoins,
      tovraMarkets: { marketsMap: bitcoin },
      tovraWallets: holding(held('BTC', 2), held('ETH', 1)),
    },
    undefined,
  ],
  [
    'a coin has no market',
    {
      tovraUser,
      tovraCoins,
      tovraPrices,
      tovraMarkets: { marketsMap: bitcoin, areAllKnown: true },
      tovraWallets: holding(held('BTC', 2), held('EUR', 10), held('ETH', 1)),
    },
    211,
  ],
])('what a wallet is worth while %s', (_, changes, total) => {
  expect(selectTotalPortfolioValue(stateOf(changes))).toBe(total);
});

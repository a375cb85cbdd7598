import { expect, test } from 'vitest';
import { withoutRoute } from './withoutRoute.ts';

const home = { name: 'Home', key: 'h', state: { index: 1, routes: [{ name: 'InvestTab' }, { name: 'More' }] } };
const coin = { name: 'CoinView', key: 'c', params: { coinId: 'btc' } };
const signIn = { name: 'LoginStack', key: 'l', state: { index: 0, routes: [{ name: 'Sign In Home' }] } };

test.each([
  ['the one in front', 'LoginStack', [home, coin, signIn], 2, ['Home', 'CoinView'], 1],
  ['one below', 'LoginStack', [home, signIn, coin], 2, ['Home', 'CoinView'], 1],
  ['one inside, which leaves its stack empty', 'Sign In Home', [home, coin, signIn], 2, ['Home', 'CoinView'], 1],
  ['none', 'PromoCodeEntry', [home, coin], 1, ['Home', 'CoinView'], 1],
])('drops %s, and keeps the place in front', (_, name, routes, index, left, focus) => {
  const state = withoutRoute({ routes, index }, name);
  expect([state?.routes.map((route) => route.name), state?.index]).toEqual([left, focus]);
  expect(state?.routes[1]).toEqual(coin);
});

import { expect, test } from 'vitest';
import { verifyIban } from '../../deposit/nuvei/actions.ts';
import { createPortfolio, getPortfolios } from '../../track/portfolios/actions.ts';
import { getBalances, validateWalletAddress } from '../../wallet/wallets/actions.ts';
import { injectCustomFetch } from '../config/actions.ts';
import { startApp, startWithSandbox } from '../store/startApp.ts';

test.each([
  ['is empty', ''],
  ['was cut short', '{"success":true,"result":[{"coin":"BTC","tot'],
])('an answer that %s takes neither balances nor portfolios away', async (_name, body) => {
  const { dispatch, getState } = await startWithSandbox({ person: 'mara' });
  await dispatch(getBalances());
  await dispatch(createPortfolio({ name: 'Savings', defaultFiatCoinId: 'usd' }));
  const known = () => [getState().tovraWallets.balancesIds, getState().portfolios.portfolioIds];
  const before = known();
  expect(before).not.toContainEqual([]);

  dispatch(injectCustomFetch(async () => new Response(body)));
  expect((await dispatch(getBalances())).error).toBe(true);
  expect((await dispatch(getPortfolios())).error).toBe(true);
  expect(known()).toEqual(before);
});

test.each([
  ['address', validateWalletAddress('BTC', 'mine')],
  ['IBAN', verifyIban('DE00')],
])('an %s that the exchange accepts without a word is right', async (_name, question) => {
  const { dispatch } = startApp(async () => new Response(null, { status: 204 }));
  expect((await dispatch(question)).error).toBeUndefined();
});

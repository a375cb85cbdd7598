import { expect, test } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { fakeServers, stateOf } from '../../core/tovraUser/testing.ts';
import { holdAppState } from '../../device/testing.ts';
import { deleteCircleCard, getCircleCards } from '../rails/cards.ts';
import {
  addWithdrawalAddressTovra,
  getBalances,
  getPortfolioSnapShot,
  getTransactions,
  getWhitelistedAddresses,
  updatePortfolioTimeframe,
} from './actions.ts';
import { thinOut } from './history.ts';
import type { WalletTransaction } from './records.ts';
import {
  selectBalancesMap,
  selectCircleCards,
  selectEarliestTransactionTimeBySymbol,
  selectPortfolioUSDValues,
  selectSavedAddresses,
  selectSavedAddressesIdList,
  selectTransactionsBySymbolThunk,
} from './selectors.ts';

/** Answers each request with the next of these results. */
const appWith = (...results: unknown[]) => startApp(async () => answer({ success: true, result: results.shift() }));

const deposit = (id: number, status: string, time = `2024-01-0${id}T00:00:00.5+00:00`): WalletTransaction => ({
  type: 'deposit',
  time,
  data: { id, coin: 'BTC', size: id, status },
});

test('a history grows by older pages, and starts anew with a first one', async () => {
  const changed = { type: 'deposit', time: deposit(8, '').time, data: { id: 8, status: 'confirmed' } };
  const withdrawal = { ...deposit(8, 'sent'), type: 'withdrawal' };
  const { dispatch, getState } = appWith(
    [deposit(9, 'unconfirmed'), deposit(8, 'unconfirmed')],
    [changed, withdrawal, deposit(7, 'confirmed', '2024-01-07T00:00:00.25')],
    [],
    [deposit(9, 'confirmed')],
  );
  const held = () =>
    selectTransactionsBySymbolThunk(getState())('BTC').map(({ data }) => `${data.size} ${data.status}`);
  const cursor = () => selectEarliestTransactionTimeBySymbol(getState()).BTC;

  await dispatch(getTransactions('BTC', 50));
  expect(cursor()).toBe(Date.UTC(2024, 0, 8) / 1000 + 0.5);
  await dispatch(getTransactions('BTC', 50, cursor()));
  expect(held()).toEqual(['9 unconfirmed', '8 confirmed', '8 sent', '7 confirmed']);
  expect(cursor()).toBe(Date.UTC(2024, 0, 7) / 1000 + 0.25);

  const before = getState().tovraWallets;
  await dispatch(getTransactions('BTC', 50, cursor()));
  expect(getState().tovraWallets).toBe(before);
  await dispatch(getTransactions('BTC', 50));
  expect(held()).toEqual(['9 confirmed']);
});

test.each([
  [25, 25],
  [99, 99],
  [100, 51],
  [169, 57],
  [731, 54],
  [8761, 52],
])('of %d values a chart keeps %d, the first and the last among them', (count, kept) => {
  const values = Array.from({ length: count }, (_, usdValue) => ({ usdValue }));
  const thinned = thinOut(values);
  expect(thinned).toHaveLength(kept);
  expect([thinned[0], thinned.at(-1)]).toEqual([values[0], values.at(-1)]);
});

test('values of a time frame that is no longer chosen are dropped', async () => {
  const servers = fakeServers();
  const { dispatch, getState } = startApp(servers.fetch);
  const day = dispatch(getPortfolioSnapShot());
  await new Promise((resolve) => setTimeout(resolve));
  dispatch(updatePortfolioTimeframe('1M'));
  const month = dispatch(getPortfolioSnapShot());
  await new Promise((resolve) => setTimeout(resolve));

  const [first, second] = servers.to('usd_value_snapshots');
  expect([first?.address, second?.address]).toEqual([
    expect.stringMatching(/limit=25$/),
    expect.stringMatching(/limit=731$/),
  ]);
  second?.answer({ result: { records: [{ usdValue: 31 }] } });
  await month;
  first?.answer({ result: { records: [{ usdValue: 1 }] } });
  await day;
  expect(selectPortfolioUSDValues(getState())).toEqual([{ usdValue: 31 }]);
});

test('balances that were read before others do not take their place', async () => {
  const servers = fakeServers();
  const { dispatch, getState } = startApp(servers.fetch);
  const reads = [dispatch(getBalances()), dispatch(getBalances())];
  await new Promise((resolve) => setTimeout(resolve));
  const [before, after] = servers.to('balances');
  after?.answer({ result: [{ coin: 'EUR', total: 1500 }] });
  await reads[1];
  before?.answer({ result: [{ coin: 'EUR', total: 2500 }] });
  await reads[0];
  expect(selectBalancesMap(getState()).EUR?.total).toBe(1500);
});

test('balances that are read again after a return take the place of those that came before it', async () => {
  const come = holdAppState();
  let total = 2500;
  let isCut = true;
  const { dispatch, getState } = startApp((_, { signal }) => {
    if (!isCut) return Promise.resolve(answer({ result: [{ coin: 'EUR', total }] }));
    isCut = false;
    return new Promise((_resolve, reject) => signal?.addEventListener('abort', () => reject(new Error('Cut'))));
  });
  const read = dispatch(getBalances());
  await new Promise((resolve) => setTimeout(resolve));
  await dispatch(getBalances());
  await come('background');
  total = 1500;
  await come('active');
  await read;
  expect(selectBalancesMap(getState()).EUR?.total).toBe(1500);
});

test('the address book keeps one entry an id, and none that is missing', async () => {
  const stored = stateOf({ tovraWallets: { whitelistedAddresses: [null, { id: 7 }] as never } });
  expect(selectSavedAddressesIdList(stored)).toEqual([7]);
  const { dispatch, getState } = appWith(
    [{ id: 1, name: 'Old' }, null],
    { id: 1, name: 'New' },
    { id: 2, name: 'Two' },
  );
  await dispatch(getWhitelistedAddresses());
  await dispatch(addWithdrawalAddressTovra({ coin: 'BTC', address: 'a' }));
  await dispatch(addWithdrawalAddressTovra({ coin: 'BTC', address: 'b' }));
  expect(selectSavedAddresses(getState()).map(({ name }) => name)).toEqual(['Old', 'Two']);
});

test('a card that was deleted is gone, whatever the answer holds', async () => {
  const { dispatch, getState } = appWith([{ id: 'a' }, { id: 'b' }], undefined);
  await dispatch(getCircleCards());
  await dispatch(deleteCircleCard('a'));
  expect(selectCircleCards(getState())).toEqual({ b: { id: 'b' } });
});

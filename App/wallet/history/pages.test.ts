import { expect, test } from 'vitest';
import { startApp } from '../../core/store/startApp.ts';
import { fakeServers } from '../../core/tovraUser/testing.ts';
import { loadLatestTransactions, loadOlderTransactions } from './pages.ts';

const moment = () => new Promise((resolve) => setTimeout(resolve));

test('a first and an older page of one coin take turns; other pages do not wait', async () => {
  const servers = fakeServers();
  const { dispatch } = startApp(servers.fetch);
  const asked = () =>
    servers.requests.map(({ address }) => {
      const { searchParams } = new URL(address, 'https://exchange.test');
      return `${searchParams.get('coin')} ${searchParams.get('end_time') ?? 'latest'}`;
    });
  const page = (day: number) => ({
    result: [{ type: 'deposit', time: `1970-01-0${day}T00:00:00`, data: { id: day } }],
  });
  const answer = (index: number, json: object) => {
    servers.requests[index]?.answer(json);
    return moment();
  };

  dispatch(loadLatestTransactions('BTC'));
  dispatch(loadOlderTransactions('BTC'));
  dispatch(loadOlderTransactions('BTC'));
  dispatch(loadLatestTransactions('ETH'));
  await moment();
  expect(asked()).toEqual(['BTC latest', 'ETH latest']);

  // Where the older pages begin is only known now.
  await answer(0, page(3));
  expect(asked().slice(2)).toEqual(['BTC 172800', 'BTC 172800']);
  dispatch(loadLatestTransactions('BTC'));
  await answer(2, page(2));
  expect(asked()).toHaveLength(4);
  await answer(3, page(2));
  expect(asked().slice(4)).toEqual(['BTC latest']);
});

import { expect, test, vi } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import type { CredentialParameter } from '../../markets/exchanges/types.ts';
import { syncExchangeTransactions } from '../connections/actions.ts';
import { dynamicAndClause } from './dynamicAndClause.ts';
import { generateIntId } from './generateIntId.ts';
import { fillFromQr, readQrText } from './qrText.ts';
import { submitConnection } from './submitConnection.ts';

const parameters: CredentialParameter[] = [
  { key: 'API_KEY', name: 'API Key', required: true, qrEnabled: true, qrCodeKey: 'key' },
  { key: 'SECRET', name: 'Secret', required: true, qrEnabled: true, qrCodeKey: 'secret' },
  { key: 'SUB_ACCOUNT', name: 'Subaccount', qrCodeKey: 'name' },
];
const typed = { API_KEY: 'typed', SUB_ACCOUNT: 'mine' };

test.each([
  ['bitfinex', 'key:abc-secret:x/y', 'abc', 'x/y'],
  ['hitbtc', 'key-a-b secret-c--d', 'a-b', 'c--d'],
  ['kraken', 'kraken://add?id=1&key=a%2Bb&secret=c+d==', 'a%2Bb', 'c+d=='],
  ['kraken', 'key=a&secret=b', 'typed', undefined],
  ['kucoin', 'all of it', 'typed', 'all of it'],
  ['binance', '{"key":"a","secret":"b","name":"not asked for"}', 'a', 'b'],
  ['binance', '{"key":"","secret":null}', 'typed', undefined],
  ['binance', 'https://example.com', 'typed', undefined],
])('the QR code of %s with "%s"', (slug, text, API_KEY, SECRET) => {
  expect(fillFromQr(parameters, typed, readQrText(slug, text))).toEqual({ ...typed, API_KEY, SECRET });
});

test('lists and ids', () => {
  expect([[], ['A'], ['A', 'B'], ['A', 'B', 'C']].map((items) => dynamicAndClause(items))).toEqual([
    '',
    'A',
    'A and B',
    'A, B and C',
  ]);
  const random = vi
    .spyOn(Math, 'random')
    .mockReturnValueOnce(5 / 8)
    .mockReturnValueOnce(7.5 / 8)
    .mockReturnValue(0.5);
  expect(generateIntId(3, [5, 7])).toBe('4');
  random.mockRestore();
});

const connectionOf = (connectionId: string) => ({
  connectionId,
  connectionName: `Account ${connectionId}`,
  credentials: { API_KEY: connectionId },
  exchangeId: 'kraken',
});

test('a connection that works makes room only for one that works in its place', async () => {
  const refused = new Set<string>();
  const { dispatch, getState } = startApp(async (address) =>
    [...refused].some((id) => address.includes(`/${id}/`)) ? answer({ error: 'Invalid credentials' }, 401) : answer({}),
  );
  const links = () =>
    Object.fromEntries(
      Object.values(getState().exchangeIntegrations.connections).map(({ id, portfolioIds }) => [id, portfolioIds]),
    );
  for (const portfolioId of ['a', 'b', 'c']) {
    await dispatch(syncExchangeTransactions({ ...connectionOf('1'), portfolioId }));
  }

  refused.add('b');
  const submission = {
    connection: connectionOf('2'),
    portfolioIds: ['a', 'b'],
    // The user took "c" back out of the choice.
    replaced: ['a', 'b', 'c'].map((portfolioId) => ({ connectionId: '1', portfolioId })),
  };
  const failure = await dispatch(submitConnection(submission));
  expect(failure?.payload).toMatchObject({ status: 401 });
  expect(links()).toEqual({ 1: ['b', 'c'], 2: ['a'] });

  // A second attempt goes on with the same connection, which leaves what is no longer chosen whatever the server says.
  expect(await dispatch(submitConnection({ ...submission, portfolioIds: ['b'] }))).toBeDefined();
  expect(links()).toEqual({ 1: ['b', 'c'], 2: [] });
  refused.clear();
  expect(await dispatch(submitConnection({ ...submission, portfolioIds: ['b'] }))).toBeUndefined();
  expect(links()).toEqual({ 1: ['c'], 2: ['b'] });
});

import { expect, test } from 'vitest';
import { answer, createTestStore } from '../core/store/createTestStore.ts';
import { types } from '../track/connections/types.ts';
import { syncStaleConnections } from './useAppActiveRefresh.ts';
import { deviceSettings } from './useRegisterTovraDevice.ts';

const HOUR = 3_600_000;

test('a connection is synced into each of its portfolios once its last sync is older than an hour', async () => {
  const asked: string[] = [];
  const { dispatch } = createTestStore(async (address) => {
    asked.push(new URL(address).pathname);
    return answer({ success: true });
  });
  for (const [connectionId, portfolioId, receivedAt] of [
    ['1', 'a', 0],
    ['1', 'b', 0],
    ['2', 'c', 1],
  ] as const) {
    const requestParams = { connectionId, connectionName: 'Mine', credentials: {}, exchangeId: 'kraken', portfolioId };
    dispatch({
      type: types.SYNC_TRANSACTIONS_SUCCESS,
      payload: { success: true, requestParams },
      meta: { receivedAt },
    });
  }
  dispatch(syncStaleConnections(HOUR));
  dispatch(syncStaleConnections(HOUR + 1));
  await new Promise((resolve) => setTimeout(resolve));
  expect(asked).toEqual(['/api/v1/portfolios/a/exchanges/kraken/sync', '/api/v1/portfolios/b/exchanges/kraken/sync']);
});

const advertising = { advertisingId: 'id', isAdTrackingLimited: false, trackingPermission: 'granted' } as const;
test.each([
  ['android', '14', { advertising_id: 'id', aie: true }],
  ['ios', '13.7', { idfa: 'id', aie: true }],
  ['ios', '14.0', { idfa: 'id', att: 3 }],
])('%s %s tells the exchange of its user what it knows', (os, version, facts) =>
  expect(deviceSettings(os, version, '1.0', 'af', advertising)).toEqual({
    app_version_name: '1.0',
    appsflyer_id: 'af',
    ...facts,
  }),
);

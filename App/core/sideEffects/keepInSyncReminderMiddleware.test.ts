import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { getReminders } from '../../device/notifications.web.ts';
import type { Action } from '../requests/types.ts';
import { stateOf } from '../tovraUser/testing.ts';
import { keepInSyncReminderMiddleware } from './keepInSyncReminderMiddleware.ts';

const HOUR = 3_600_000;
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const supportedExchangesMap = Object.fromEntries(
  [30, 1, -1].map((days) => [`ex${days}`, { exchangeIntegration: { transactionPastDaysMax: days } }]),
);
const state = stateOf({ exchanges: { supportedExchangesMap: supportedExchangesMap as never } });
const pass = (action: Action) =>
  keepInSyncReminderMiddleware({ dispatch: vi.fn(), getState: () => state })((passed) => passed)(action);
const sync = (connectionId: string, exchangeId: string) =>
  pass({
    type: 'exchangeIntegrations/SYNC_TRANSACTIONS_SUCCESS',
    payload: { requestParams: { connectionId, exchangeId } },
  });
/** Hours until each reminder, by connection. */
const planned = () =>
  Object.fromEntries(getReminders().map(({ id, date }) => [id, (date.getTime() - Date.now()) / HOUR]));

it('reminds of each connection once, before its exchange forgets what was traded', async () => {
  await sync('a', 'ex30');
  await sync('b', 'ex1');
  await sync('c', 'ex-1');
  await sync('d', 'unknown');
  expect(planned()).toEqual({ a: 29 * 24, b: 6 });

  vi.setSystemTime(Date.now() + HOUR);
  await sync('a', 'ex30');
  await sync('b', 'ex-1');
  expect(planned()).toEqual({ a: 29 * 24, b: 5 });

  await pass({ type: 'exchangeIntegrations/REMOVE_INTEGRATION', payload: { connectionId: 'a' } });
  expect(planned()).toEqual({ b: 5 });
});

/*
 * Runs the real store with a standing clock and reads the planned reminders back from the web
 * version of the device's notifications. Successful syncs, removals and a late answer follow one
 * another on the same store, so each expectation builds on the steps before it.
 */
import { setImmediate as nextTurn } from 'node:timers/promises';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { getReminders } from '../../device/notifications.web.ts';
import { removeAllIntegrations, removeExchangeIntegration } from '../../track/connections/actions.ts';
import { startApp } from '../store/startApp.ts';

const HOUR = 3_600_000;
// setImmediate stays real, or the wait in planned() would never end.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] }));
afterEach(() => void vi.useRealTimers());

const supportedExchangesMap = Object.fromEntries(
  [30, 1, -1].map((days) => [`ex${days}`, { exchangeIntegration: { transactionPastDaysMax: days } }]),
);
/** Hours until each reminder, by connection. */
async function planned() {
  // Gives pending promises a turn to settle before the list is read.
  await nextTurn();
  return Object.fromEntries(getReminders().map(({ id, date }) => [id, (date.getTime() - Date.now()) / HOUR]));
}

it('reminds of each connection once, before its exchange forgets what was traded, and only while it is there', async () => {
  const { dispatch } = startApp(undefined, { exchanges: { supportedExchangesMap: supportedExchangesMap as never } });
  const sync = (connectionId: string, exchangeId: string) =>
    dispatch({
      type: 'exchangeIntegrations/SYNC_TRANSACTIONS_SUCCESS',
      payload: { requestParams: { connectionId, exchangeId, portfolioId: 'p' } },
      meta: { receivedAt: Date.now(), turn: 1 },
    });
  sync('a', 'ex30');
  sync('b', 'ex1');
  sync('c', 'ex-1');
  sync('d', 'unknown');
  // 30 days give 29 days, and 1 day gives a quarter, 6 hours. The limit -1 and an unknown exchange
  // plan nothing.
  expect(await planned()).toEqual({ a: 29 * 24, b: 6 });

  vi.setSystemTime(Date.now() + HOUR);
  sync('a', 'ex30');
  sync('b', 'ex-1');
  // The new sync of a replaces its reminder. The one of b plans nothing, so the old reminder
  // stays, an hour nearer.
  expect(await planned()).toEqual({ a: 29 * 24, b: 5 });

  dispatch(removeExchangeIntegration({ connectionId: 'a' }));
  expect(await planned()).toEqual({ b: 5 });
  dispatch(removeAllIntegrations());
  expect(await planned()).toEqual({});
  // The answer to a sync that was under way.
  sync('b', 'ex1');
  expect(await planned()).toEqual({});
});

import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { tokenOf } from '../../core/tovraUser/testing.ts';
import { TovraTransactionType } from '../../wallet/enums.ts';
import { loadRewardHistory } from '../rewards/loadRewardHistory.ts';
import { selectRewardHistory } from '../rewards/selectors.ts';
import { VL_POINTS_ID } from '../rewards/types.ts';
import { RewardHistory } from './RewardHistory.tsx';

const newest = Date.parse('2027-01-01T12:30:00Z');
const entries = Array.from({ length: 200 }, (_, id) => ({
  type: TovraTransactionType.INCOMING_TRANSFER,
  // The exchange names no zone, and means UTC.
  time: new Date(newest - id * 1_200_000).toISOString().replace('Z', ''),
  data: { id, size: 10, coin: VL_POINTS_ID },
}));

test.each([
  ['Pacific/Auckland', 'Jan 2, 2027'],
  ['Pacific/Honolulu', 'Jan 1, 2027'],
])('in %s the history of points has each entry once, under its day there', async (zone, day) => {
  process.env.TZ = zone;
  const app = startApp(
    async (address) => {
      const query = new URL(address).searchParams;
      const end = Number(query.get('end_time') ?? Number.POSITIVE_INFINITY) * 1000;
      const before = entries.filter(({ time }) => Date.parse(`${time}Z`) <= end);
      return answer({ success: true, result: query.has('coin') ? before.slice(0, Number(query.get('limit'))) : [] });
    },
    { tovraUser: { tovraAccessToken: tokenOf({}) } },
  );
  await app.dispatch(loadRewardHistory());
  for (let page = 0; page < 5; page += 1) await app.dispatch(loadRewardHistory({ older: true }));
  expect(selectRewardHistory(app.getState()).map(({ data }) => data.id)).toEqual(entries.map(({ data }) => data.id));

  await showScreen(app, 'RewardHistory', { RewardHistory });
  expect((await screen.findAllByText(/, 2027$/))[0]?.textContent).toBe(day);
});

/*
 * Sends the four plan and purchase actions through a store with prepared answers and checks how
 * the reducer files the results.
 */
import { expect, test } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { createRecurringPlan, getRecurringBuyHistory, getRecurringPlans, updateRecurringPlan } from './actions.ts';

test('plans lie by the coin that they buy, and purchases by their plan', async () => {
  const plan = (id: number, convert_to_coin?: string) => ({ id, convert_to_coin, status: 'enabled' });
  // Handed out one per request, so their order must be that of the dispatches below: list, create,
  // update, history.
  const results: unknown[] = [
    [plan(1, 'BTC'), plan(2), plan(3, 'BTC')],
    plan(4, 'BTC'),
    { ...plan(1, 'BTC'), status: 'deleted' },
    [
      { id: 9, plan: { id: 1 } },
      { id: 8, plan: { id: 3 } },
      { id: 7, plan: { id: 1 } },
    ],
  ];
  const { dispatch, getState } = startApp(async () => answer({ result: results.shift() }));
  await dispatch(getRecurringPlans());
  await dispatch(createRecurringPlan({ name: 'n', coin: 'USD', size: 5, period: 86_400, convertToCoin: 'BTC' }));
  await dispatch(updateRecurringPlan({ recurringPlanId: 1, status: 'deleted' }));
  await dispatch(getRecurringBuyHistory());
  // Plan 4 joins the end of the BTC list, plan 1 stays there though deleted, and plan 2, which
  // names no coin, lies under "".
  expect(getState().recurringBuys).toMatchObject({
    recurringPlansById: { 1: { status: 'deleted' }, 4: { status: 'enabled' } },
    recurringPlansByCoin: { BTC: [1, 3, 4], '': [2] },
    recurringBuyHistoryByPlanId: { 1: [9, 7], 3: [8] },
  });
});

import { quietly } from '../../core/requests/exchange.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { getRecurringPlans, updateRecurringPlan } from './actions.ts';
import { RecurringPlanStatus } from './types.ts';

/**
 * When a connection breaks, phones and browsers may send a request again by themselves, and the exchange makes the plan a
 * second time: each of them would buy. Plans share no name, so those that do are one.
 */
export const endRepeatedPlans =
  (name: string): Thunk<Promise<void>> =>
  async (dispatch) => {
    const { error, payload } = await dispatch(quietly(getRecurringPlans()));
    if (error) return;
    const made = (payload?.result ?? []).filter(
      (plan) => plan.name === name && plan.status !== RecurringPlanStatus.DELETED,
    );
    for (const { id } of made.slice(1))
      await dispatch(updateRecurringPlan({ recurringPlanId: id, status: RecurringPlanStatus.DELETED }));
  };

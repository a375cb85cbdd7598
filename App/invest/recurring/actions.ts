import { createTovraRSAA, quietly, requestOf, type TovraAnswer, withoutBanner } from '../../core/requests/exchange.ts';
import { decisive } from '../../core/requests/outcome.ts';
import { pathOf } from '../../core/requests/path.ts';
import type { Dispatch } from '../../core/requests/types.ts';
import { type RecurringBuyAttempt, type RecurringPlan, RecurringPlanStatus, types } from './types.ts';

const path = '/api/ach/recurring_plans';

export interface NewPlan {
  /** The app's own mark: no two plans share it. */
  name: string;
  coin: string;
  size: number;
  period: number;
  /** The linked bank account that pays, in dollars. */
  achAccountId?: string;
  convertToCoin: string;
}

/** Whoever sends it looks whether the plan stands after a refusal, and tells. */
export const createRecurringPlan = (plan: NewPlan) =>
  createTovraRSAA<TovraAnswer<RecurringPlan>>({
    endpoint: path,
    method: 'POST',
    body: {
      achAccountId: plan.achAccountId,
      convertToCoin: plan.convertToCoin,
      name: plan.name,
      coin: plan.coin,
      size: plan.size,
      period: plan.period,
    },
    types: requestOf(types, 'CREATE_RECURRING_PLAN', { failure: { ...decisive, ...withoutBanner } }),
  });

/** Whoever sends it looks how the plan stands after a failure, and tells. */
export const updateRecurringPlan = ({
  recurringPlanId,
  status,
  size,
  period,
}: {
  recurringPlanId: RecurringPlan['id'];
  status?: RecurringPlanStatus;
  size?: number;
  period?: number;
}) =>
  createTovraRSAA<TovraAnswer<RecurringPlan>>({
    endpoint: `${path}${pathOf`/${recurringPlanId}`}`,
    method: 'POST',
    body: { status, size, period },
    types: requestOf(types, 'UPDATE_RECURRING_PLAN', { failure: withoutBanner }),
  });

const readPlans = (query: object, success: object) =>
  createTovraRSAA<TovraAnswer<RecurringPlan[]>>({
    endpoint: path,
    query,
    types: requestOf(types, 'GET_RECURRING_PLANS', { success }),
  });

/** The names that `toPlan` gives end with the moment. */
const isOwnName = (name = '') => /-\d{13}$/.test(name);

/**
 * When a connection breaks, phones and browsers may send a request again by themselves, and the exchange makes the plan a
 * second time: each of them would buy. Where ending the second one fails, the next reading does it; or the network has
 * repeated that as well, and the plan is gone: who still sees two of them would end the other one.
 */
const endRepeatedPlans = ({ payload }: { payload?: TovraAnswer<RecurringPlan[]> }, dispatch: Dispatch) => {
  const names = new Set<string | undefined>();
  const end = async (recurringPlanId: RecurringPlan['id']) => {
    const ended = await dispatch(
      quietly(updateRecurringPlan({ recurringPlanId, status: RecurringPlanStatus.DELETED })),
    );
    if (ended.error) await dispatch(quietly(readPlans({}, {})));
  };
  for (const { id, name, status } of payload?.result ?? []) {
    if (status === RecurringPlanStatus.DELETED || !isOwnName(name)) continue;
    if (names.has(name)) void end(id);
    names.add(name);
  }
};

export const getRecurringPlans = (limit?: number, start_time?: number, end_time?: number) =>
  readPlans({ limit, start_time, end_time }, { requestSideEffect: endRepeatedPlans });

export const getRecurringDepositHistory = (limit?: number, start_time?: number, end_time?: number) =>
  createTovraRSAA<TovraAnswer<unknown[]>>({
    endpoint: `${path}/recurring_deposit_history`,
    query: { limit, start_time, end_time },
    types: requestOf(types, 'GET_RECURRING_DEPOSIT_HISTORY'),
  });

/** The latest purchase of each plan first. */
export const getRecurringBuyHistory = (limit?: number, start_time?: number, end_time?: number) =>
  createTovraRSAA<TovraAnswer<RecurringBuyAttempt[]>>({
    endpoint: `${path}/recurring_buy_history`,
    query: { limit, start_time, end_time },
    types: requestOf(types, 'GET_RECURRING_BUY_HISTORY'),
  });

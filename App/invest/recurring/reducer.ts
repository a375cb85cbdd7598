/*
 * Keeps the recurring plans, their purchases and the deposit history as the exchange last told
 * them. Records lie by id, and separate lists of ids group plans by coin and purchases by plan, so
 * a reading has to replace both together. Logging out clears everything.
 */
import { types as authTypes } from '../../core/auth/types.ts';
import { createReducer } from '../../core/createReducer.ts';
import { keyBy } from '../../core/data.ts';
import { type RecurringBuyAttempt, type RecurringPlan, types } from './types.ts';

type Id = RecurringPlan['id'];

/** Lists of ids are in the server's order. What names no coin or plan lies under "". */
export interface State {
  recurringPlansById: Record<string, RecurringPlan>;
  /** By the coin that is bought. A plan that was deleted stays until all plans are read again. */
  recurringPlansByCoin: Record<string, Id[]>;
  recurringDepositHistory: unknown[];
  recurringBuyHistoryById: Record<string, RecurringBuyAttempt>;
  /** The latest purchase first. */
  recurringBuyHistoryByPlanId: Record<string, Id[]>;
}

export const initialState: State = {
  recurringPlansById: {},
  recurringPlansByCoin: {},
  recurringDepositHistory: [],
  recurringBuyHistoryById: {},
  recurringBuyHistoryByPlanId: {},
};

/**
 * Groups ids by a key and keeps the order of the items: purchases 9, 8 and 7 of the plans 1, 3 and
 * 1 become 1: [9, 7] and 3: [8]. A missing key becomes "".
 */
const idsBy = <Item extends { id: Id }>(items: Item[], keyOf: (item: Item) => Id | null | undefined) =>
  keyBy<Item, Id[]>(
    items,
    (item) => keyOf(item) ?? '',
    ({ id }, key, lists) => {
      lists[key] = [...(lists[key] ?? []), id];
    },
  );

export const reducer = createReducer<State>(initialState, {
  [types.GET_RECURRING_PLANS_SUCCESS]: (state, { payload }) => {
    const plans: RecurringPlan[] = payload?.result ?? [];
    return {
      ...state,
      recurringPlansById: keyBy(plans, 'id'),
      recurringPlansByCoin: idsBy(plans, (plan) => plan.convert_to_coin),
    };
  },
  // Adds the plan to both indexes without a new reading; its id goes to the end of its coin's
  // list. An answer without a plan changes nothing.
  [types.CREATE_RECURRING_PLAN_SUCCESS]: (state, { payload }) => {
    const plan: RecurringPlan | undefined = payload?.result;
    if (!plan) return state;
    const coin = plan.convert_to_coin ?? '';
    return {
      ...state,
      recurringPlansById: { ...state.recurringPlansById, [plan.id]: plan },
      recurringPlansByCoin: {
        ...state.recurringPlansByCoin,
        [coin]: [...(state.recurringPlansByCoin[coin] ?? []), plan.id],
      },
    };
  },
  // The lists by coin can stay as they are, since an update sends only status, size and period.
  [types.UPDATE_RECURRING_PLAN_SUCCESS]: (state, { payload }) => ({
    ...state,
    recurringPlansById: { ...state.recurringPlansById, ...keyBy([payload?.result], 'id') },
  }),
  [types.GET_RECURRING_DEPOSIT_HISTORY_SUCCESS]: (state, { payload }) => ({
    ...state,
    recurringDepositHistory: payload?.result ?? [],
  }),
  [types.GET_RECURRING_BUY_HISTORY_SUCCESS]: (state, { payload }) => {
    const attempts: RecurringBuyAttempt[] = payload?.result ?? [];
    return {
      ...state,
      recurringBuyHistoryById: keyBy(attempts, 'id'),
      recurringBuyHistoryByPlanId: idsBy(attempts, (attempt) => attempt.plan?.id),
    };
  },
  [authTypes.AUTH_LOGOUT_SUCCESS]: () => initialState,
});

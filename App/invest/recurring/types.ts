import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'recurringBuys';

export const types = requestTypes(
  'recurringPlans',
  'CREATE_RECURRING_PLAN',
  'GET_RECURRING_BUY_HISTORY',
  'GET_RECURRING_DEPOSIT_HISTORY',
  'GET_RECURRING_PLANS',
  'UPDATE_RECURRING_PLAN',
);

export const RecurringPlanStatus = { ENABLED: 'enabled', DISABLED: 'disabled', DELETED: 'deleted' } as const;
export type RecurringPlanStatus = (typeof RecurringPlanStatus)[keyof typeof RecurringPlanStatus];

/** The exchange buys a coin regularly. */
export interface RecurringPlan {
  id: number | string;
  name?: string;
  status: RecurringPlanStatus;
  /** What is bought. */
  convert_to_coin?: string;
  /** What pays, and how much of it each time. */
  coin: string;
  size: number;
  /** Seconds from one purchase to the next: one of `periodsInSeconds`. */
  period: number;
  /** When it was made. A text, in UTC where it names no zone. */
  time: string;
  /** The linked bank account that pays, if one does; `achAccount` is its name, should the user have unlinked it. */
  achAccountId?: string | null;
  achAccount?: string | null;
}

/** A purchase that a plan has made, or tried to make. */
export interface RecurringBuyAttempt {
  id: number | string;
  time: string;
  plan?: { id: RecurringPlan['id'] };
}

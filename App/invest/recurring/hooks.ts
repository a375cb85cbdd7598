import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { useMappedSelector } from '../../core/useMappedSelector.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { getRecurringBuyHistory, getRecurringPlans } from './actions.ts';
import {
  selectRecurringBuyHistoryById,
  selectRecurringBuyHistoryByPlanId,
  selectRecurringPlanIdsByCoin,
  selectRecurringPlansById,
} from './selectors.ts';
import { type RecurringPlan, RecurringPlanStatus } from './types.ts';

type Id = RecurringPlan['id'] | null | undefined;

export const useSelectRecurringPlanById = (id: Id) => useMappedSelector(selectRecurringPlansById, id);
export const useSelectRecurringPlanIdsByCoin = (coin: string) => useMappedSelector(selectRecurringPlanIdsByCoin, coin);
/** The ids of a plan's purchases, the latest first. */
export const useSelectBuyHistoryByPlanId = (id: Id) => useMappedSelector(selectRecurringBuyHistoryByPlanId, id);
export const useSelectBuyAttemptByAttemptId = (id: Id) => useMappedSelector(selectRecurringBuyHistoryById, id);

/** All plans that buy a coin, deleted ones included. */
export function useSelectRecurringPlansByCoin(coin: string): RecurringPlan[] {
  const plans = useAppSelector(selectRecurringPlansById);
  const ids = useSelectRecurringPlanIdsByCoin(coin);
  return (ids ?? []).flatMap((id) => plans[id] ?? []);
}

/** Those that still exist; a disabled one does. */
export const useSelectEnabledRecurringPlansByCoin = (coin: string) =>
  useSelectRecurringPlansByCoin(coin).filter(({ status }) => status !== RecurringPlanStatus.DELETED);

/** Reads the plans. Who is told that there are none, because an answer got lost, makes another one. */
export function useLoadRecurringPlans() {
  const dispatch = useAppDispatch();
  return usePersonalLoad(() => {
    void dispatch(unasked(getRecurringBuyHistory()));
    return [getRecurringPlans()];
  });
}

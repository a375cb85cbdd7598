import { quietly } from '../../core/requests/exchange.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { createRecurringPlan, getRecurringPlans, type NewPlan } from './actions.ts';
import { isMade } from './plan.ts';
import { selectRecurringPlansById } from './selectors.ts';

/**
 * Makes a plan, once. When the answer is lost, the exchange's list of plans tells. So it does after a refusal, for the
 * network may have sent the plan twice.
 */
export function useCreatePlan() {
  const { dispatch, getState } = useAppStore();
  const { send, isSending } = useDecisiveRequest();

  const create = async (plan: NewPlan): Promise<boolean> => {
    const watch = () => {
      const known = new Set(Object.keys(selectRecurringPlansById(getState())));
      return async () => {
        const read = await dispatch(quietly(getRecurringPlans()));
        return read.error ? read : isMade(plan, read.payload?.result ?? [], known);
      };
    };
    const subject = { kind: 'trade', coin: plan.convertToCoin } as const;
    const { outcome, result } = await send(createRecurringPlan(plan), { subject, watch });
    if (outcome === 'refused' && result?.error) showFailure(result);
    // The network may have made two of it, of which this ends one.
    if (outcome === 'accepted') void dispatch(quietly(getRecurringPlans()));
    return outcome === 'accepted';
  };
  return { create, isSending };
}

import { optOut } from '../../core/requests/exchange.ts';
import { withFailureMeta } from '../../core/requests/failureMeta.ts';
import { hasNoAnswer } from '../../core/requests/outcome.ts';
import { type Dispatch, type RequestAction, type ResultAction, RSAA } from '../../core/requests/types.ts';

/**
 * A phone that was just woken by a link often has no network yet: one more try, and that answer stands. `onRetry` hears
 * that the first may have come through all the same. After a fault of the server nothing is sent again.
 */
export async function dispatchActionWithRetryOnNetworkFail<Answer>(
  dispatch: Dispatch,
  action: RequestAction<Answer>,
  onRetry?: () => void,
): Promise<ResultAction<Answer>> {
  const result = await dispatch(action);
  if (!result.error || !hasNoAnswer(result.payload) || 'status' in result.payload) return result;
  onRetry?.();
  // A refusal of the second try may only mean that the first has used up the mailed code: nobody shall read it.
  return dispatch(action[RSAA].isDecisive ? withFailureMeta(action, optOut) : action);
}

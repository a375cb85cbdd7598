import type { Dispatch, RequestAction, ResultAction } from '../../core/requests/types.ts';

/**
 * A phone that was just woken by a link often has no network yet: one more try, and that answer stands. `onRetry` hears
 * that the first may have come through all the same.
 */
export async function dispatchActionWithRetryOnNetworkFail<Answer>(
  dispatch: Dispatch,
  action: RequestAction<Answer>,
  onRetry?: () => void,
): Promise<ResultAction<Answer>> {
  const result = await dispatch(action);
  const isOffline =
    result.error && result.payload.name === 'RequestError' && result.payload.message === 'Network request failed';
  if (!isOffline) return result;
  onRetry?.();
  return dispatch(action);
}

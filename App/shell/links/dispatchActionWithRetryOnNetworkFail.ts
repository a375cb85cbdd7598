import type { Dispatch, RequestAction, ResultAction } from '../../core/requests/types.ts';

/** A phone that was just woken by a link often has no network yet: one more try, and that answer stands. */
export async function dispatchActionWithRetryOnNetworkFail<Answer>(
  dispatch: Dispatch,
  action: RequestAction<Answer>,
): Promise<ResultAction<Answer>> {
  const result = await dispatch(action);
  const isOffline =
    result.error && result.payload.name === 'RequestError' && result.payload.message === 'Network request failed';
  return isOffline ? dispatch(action) : result;
}

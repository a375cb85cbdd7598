import { asDescriptor, part } from './executor.ts';
import { type Dispatch, type RequestAction, type RequestRecord, type ResultAction, RSAA, type Thunk } from './types.ts';

/** A request as the app sends it: files go as a thunk. */
export type Sendable<Answer> = RequestAction<Answer> | Thunk<Promise<ResultAction<Answer>>>;

type Sent = RequestAction | Thunk<unknown>;

/** The same request, or all requests of a thunk, whose failures carry these wishes as well. `own` goes into their records. */
export function withFailureMeta<One extends Sent>(sent: One, wishes: object, own?: Partial<RequestRecord>): One;
export function withFailureMeta(sent: Sent, wishes: object, own?: Partial<RequestRecord>): Sent {
  if (typeof sent === 'function')
    return (dispatch, getState) => {
      const mark = (action: Sent | { error?: boolean; meta?: object }) => {
        if (typeof action === 'function' || RSAA in action)
          return dispatch(withFailureMeta(action, wishes, own) as never);
        return dispatch((action.error ? { ...action, meta: { ...action.meta, ...wishes } } : action) as never);
      };
      return sent(mark as Dispatch, getState);
    };
  const record = sent[RSAA];
  const [request, success, last] = record.types;
  const failure = asDescriptor(last);
  const meta = async (...words: [RequestAction, never, Response?]) => ({
    ...((await part(failure.meta, ...words)) as object),
    ...wishes,
  });
  return { ...sent, [RSAA]: { ...record, ...own, types: [request, success, { ...failure, meta }] } };
}

import { selectAccessTokenIsUser, selectUser } from '../auth/selectors.ts';
import type { RootState } from '../store/rootReducer.ts';
import { asDescriptor, evaluate, part, readJson } from './executor.ts';
import { type RequestAction, RSAA } from './types.ts';

/** Who the tracker token stands for: the device alone, or a user, whose id may not be known yet. */
export interface TokenHolder {
  isUser: boolean;
  id: string | undefined;
}

export const selectTokenHolder = (state: RootState): TokenHolder => {
  const isUser = selectAccessTokenIsUser(state);
  return { isUser, id: isUser ? selectUser(state)?.id : undefined };
};

/** Whether somebody signed in or out since. */
export const hasChangedHands = (before: TokenHolder | undefined, state: RootState): boolean => {
  if (!before) return false;
  const now = selectTokenHolder(state);
  return before.isUser !== now.isUser || (!!before.id && !!now.id && before.id !== now.id);
};

/**
 * For requests whose success changes who is signed in: when somebody signed in or out before the answer came, the
 * request ends as a silent failure. Otherwise a late answer would bring the user who left back in.
 */
export function forSameHolder<Answer>(request: RequestAction<Answer>): RequestAction<Answer> {
  const record = request[RSAA];
  const [started, success, failure] = record.types;
  const succeeded = asDescriptor(success);
  const failed = asDescriptor(failure);
  let sentBy: TokenHolder | undefined;
  return {
    [RSAA]: {
      ...record,
      headers: (state) => {
        sentBy = selectTokenHolder(state);
        return evaluate(record.headers, state) as Promise<Record<string, string>>;
      },
      types: [
        started,
        {
          ...succeeded,
          payload: async (action: RequestAction, state: RootState, response: Response) => {
            if (hasChangedHands(sentBy, state)) throw new Error('The answer belongs to a session that has ended');
            return 'payload' in succeeded ? part(succeeded.payload, action, state, response) : readJson(response);
          },
        },
        {
          ...failed,
          meta: async (action: RequestAction, state: RootState, response?: Response) => {
            const meta = (await part(failed.meta, action, state, response)) as object;
            return hasChangedHands(sentBy, state) ? { ...meta, requestSideEffectOptOutOfDefaultCases: true } : meta;
          },
        },
      ],
    },
  };
}

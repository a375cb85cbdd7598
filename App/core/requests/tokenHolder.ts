import { selectAccessTokenIsUser, selectUser } from '../auth/selectors.ts';
import type { RootState } from '../store/rootReducer.ts';
import { selectTovraAccessToken, selectTovraUser } from '../tovraUser/selectors.ts';
import { asDescriptor, part, readJson } from './executor.ts';
import type { RequestAction, TypeDescriptor } from './types.ts';

/** Whom a token stands for: the device alone, or a user, whose id may not be known yet. */
export interface TokenHolder {
  isUser: boolean;
  id: string | undefined;
}

export const selectTokenHolder = (state: RootState): TokenHolder => {
  const isUser = selectAccessTokenIsUser(state);
  return { isUser, id: isUser ? selectUser(state)?.id : undefined };
};

export const selectExchangeTokenHolder = (state: RootState): TokenHolder => ({
  isUser: !!selectTovraAccessToken(state),
  id: selectTovraUser(state)?.mid,
});

/** Whether somebody signed in or out since. */
export const hasChangedHands = (before: TokenHolder | undefined, now: TokenHolder): boolean =>
  !!before && (before.isUser !== now.isUser || (!!before.id && !!now.id && before.id !== now.id));

/** Whether the user who asked has signed out since. */
export const hasLeft = (before: TokenHolder | undefined, now: TokenHolder): boolean =>
  !!before?.isUser && hasChangedHands(before, now);

const OUTDATED = 'The answer belongs to a session that has ended';

type HasEnded = (state: RootState) => boolean;

/** An answer that comes too late is dropped: the request fails, and nobody is told. It may tell of the user who left. */
export function dropOutdated(type: TypeDescriptor, hasEnded: HasEnded): TypeDescriptor {
  const descriptor = asDescriptor(type);
  return {
    ...descriptor,
    payload: async (action: RequestAction, state: RootState, response: Response) => {
      if (hasEnded(state)) throw new Error(OUTDATED);
      return 'payload' in descriptor ? part(descriptor.payload, action, state, response) : readJson(response);
    },
  };
}

/** That the token of an ended session is refused says nothing about the one that runs now, and is no news to anybody. */
export function forgiveOutdated(type: TypeDescriptor, hasEnded: HasEnded): TypeDescriptor {
  const descriptor = asDescriptor(type);
  const isForgiven = (state: RootState, response?: Response) =>
    !!response && (response.ok || response.status === 401 || response.status === 403) && hasEnded(state);
  return {
    ...descriptor,
    payload: (action: RequestAction, state: RootState, response?: Response) =>
      isForgiven(state, response)
        ? { name: 'RequestError', message: OUTDATED }
        : part(descriptor.payload, action, state, response),
    meta: async (action: RequestAction, state: RootState, response?: Response) => {
      const meta = (await part(descriptor.meta, action, state, response)) as object;
      return isForgiven(state, response) ? { ...meta, requestSideEffectOptOutOfDefaultCases: true } : meta;
    },
  };
}

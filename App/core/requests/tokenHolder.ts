import { selectAccessTokenIsUser } from '../auth/selectors.ts';
import { selectExchangeSession, selectTrackerSession } from '../sessions/sessions.ts';
import { signIns } from '../sessions/signIns.ts';
import type { RootState } from '../store/rootReducer.ts';
import { selectTovraAccessToken } from '../tovraUser/selectors.ts';
import { isGivenUp } from './beginSignIn.ts';
import { asDescriptor, part } from './executor.ts';
import type { FailureAction, RequestAction, TypeDescriptor } from './types.ts';

/** Whom a token stands for: the device alone or a user, in the how-manieth session. */
export interface TokenHolder {
  isUser: boolean;
  session: number;
}

export const selectTokenHolder = (state: RootState): TokenHolder => ({
  isUser: selectAccessTokenIsUser(state),
  session: selectTrackerSession(state),
});

export const selectExchangeTokenHolder = (state: RootState): TokenHolder => ({
  isUser: !!selectTovraAccessToken(state),
  session: selectExchangeSession(state),
});

/** Whether somebody signed in or out since. */
export const hasChangedHands = (before: TokenHolder | undefined, now: TokenHolder): boolean =>
  !!before && (before.session !== now.session || before.isUser !== now.isUser);

/** Whether the user who asked has signed out since. What was asked for while nobody was signed in still counts. */
export const hasLeft = (before: TokenHolder | undefined, now: TokenHolder): boolean =>
  !!before?.isUser && hasChangedHands(before, now);

/** The answer brings a session of its own, whatever has become of the one before. */
export const startsSession = (success: TypeDescriptor) => signIns.has(asDescriptor(success).type);

export const OUTDATED = 'The answer belongs to a session that has ended';

export const isOutdated = ({ payload }: FailureAction) => 'message' in payload && payload.message === OUTDATED;

type HasEnded = (state: RootState) => boolean;

/** The request leaves only while its sign-in is the last one. Its mere beginning would change what the phone knows. */
export function unlessGivenUp(type: TypeDescriptor): TypeDescriptor {
  const descriptor = asDescriptor(type);
  return {
    ...descriptor,
    payload: (action: RequestAction, state: never) => {
      if (isGivenUp(action)) throw new Error(OUTDATED);
      return part(descriptor.payload, action, state);
    },
  };
}

/** An answer that comes too late is dropped: the request fails, and nobody is told. It may tell of the user who left. */
export function dropOutdated(type: TypeDescriptor, hasEnded: HasEnded): TypeDescriptor {
  const descriptor = asDescriptor(type);
  return {
    ...descriptor,
    // Worked out after the payload: on a slow line an answer ends long after it has begun.
    meta: async (action: RequestAction, state: RootState, response: Response) => {
      if (isGivenUp(action) || hasEnded(state)) throw new Error(OUTDATED);
      return part(descriptor.meta, action, state, response);
    },
  };
}

/** How a request of an ended session fails says nothing about the one that runs now, and is no news to anybody. */
export function forgiveOutdated(type: TypeDescriptor, hasEnded: HasEnded): TypeDescriptor {
  const descriptor = asDescriptor(type);
  const isOver = (action: RequestAction, state: RootState) => isGivenUp(action) || hasEnded(state);
  return {
    ...descriptor,
    payload: (action: RequestAction, state: RootState, response?: Response) =>
      isOver(action, state)
        ? { name: 'RequestError', message: OUTDATED }
        : part(descriptor.payload, action, state, response),
    meta: async (action: RequestAction, state: RootState, response?: Response) => {
      const meta = (await part(descriptor.meta, action, state, response)) as object;
      return isOver(action, state) ? { ...meta, requestSideEffectOptOutOfDefaultCases: true } : meta;
    },
  };
}

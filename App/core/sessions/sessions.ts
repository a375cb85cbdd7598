import { selectAccessTokenIsUser } from '../auth/selectors.ts';
import { types as authTypes } from '../auth/types.ts';
import type { Action } from '../requests/types.ts';
import type { RootState } from '../store/rootReducer.ts';
import { selectIsUserTovraAuthenticated, selectTovraAccessToken } from '../tovraUser/selectors.ts';
import { types as tovraUserTypes } from '../tovraUser/types.ts';
import { signIns } from './signIns.ts';

/**
 * Counts who comes and goes, on each of the two servers. Tokens are renewed and user records arrive late; this number
 * alone tells whether two moments belong to the same person.
 */
export interface State {
  tracker: number;
  exchange: number;
}

const initialState: State = { tracker: 0, exchange: 0 };

/** Raised by the root reducer, which sees whose token is held before and after an action. */
export const reducer = (state: State = initialState): State => state;

export const selectTrackerSession = (state: RootState) => state.sessions.tracker;
export const selectExchangeSession = (state: RootState) => state.sessions.exchange;
/** Null while nobody is signed in. What loads for a person who is loads again when this changes, not the token. */
export const selectSignedInExchangeSession = (state: RootState) =>
  selectIsUserTovraAuthenticated(state) ? selectExchangeSession(state) : null;

const isTrackerUser = (state: RootState) => !!state.auth.accessToken && selectAccessTokenIsUser(state);

function changesTracker(before: RootState, after: RootState, { type, payload }: Action) {
  if (type === authTypes.AUTH_LOGIN_SUCCESS) return true;
  if (before.auth.accessToken === after.auth.accessToken) return false;
  // An exchange sign-in that signs in to the tracker, too.
  return !!payload?.result?.vlToken || isTrackerUser(before) !== isTrackerUser(after);
}

const changesExchange = (before: RootState, after: RootState, { type }: Action) =>
  signIns.has(type) || (!!selectTovraAccessToken(before) && !selectTovraAccessToken(after));

/**
 * Whether portfolios, alerts and signals on the phone are somebody else's from now on. They go with the session, not
 * after it: an app that ends in between would come back with those of the former user. A new account takes over what its
 * phone has gathered without one.
 */
export const endsTrackerData = (before: RootState, after: RootState, { type }: Action) =>
  before.sessions.tracker !== after.sessions.tracker &&
  (type !== tovraUserTypes.CREATE_USER_SUCCESS || isTrackerUser(before));

export function countSessions(before: RootState, after: RootState, action: Action): RootState {
  if (before.auth === after.auth && before.tovraUser === after.tovraUser) return after;
  const isTracker = changesTracker(before, after, action);
  const isExchange = changesExchange(before, after, action);
  if (!isTracker && !isExchange) return after;
  const { tracker, exchange } = after.sessions;
  return { ...after, sessions: { tracker: tracker + Number(isTracker), exchange: exchange + Number(isExchange) } };
}

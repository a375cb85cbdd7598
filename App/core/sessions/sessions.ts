import { selectAccessTokenIsUser } from '../auth/selectors.ts';
import { types as authTypes } from '../auth/types.ts';
import type { Action } from '../requests/types.ts';
import type { RootState } from '../store/rootReducer.ts';
import {
  selectIsUserTovraAuthenticated,
  selectSsoToken,
  selectTovraAccessToken,
  selectTovraUser,
} from '../tovraUser/selectors.ts';
import { types as tovraUserTypes } from '../tovraUser/types.ts';
import { signIns } from './signIns.ts';

/**
 * Counts who comes and goes, on each of the two servers. Tokens are renewed and user records arrive late; this number
 * alone tells whether two moments belong to the same person.
 */
export interface State {
  tracker: number;
  exchange: number;
  /** How often somebody left for good. Who only signs in anew, and is the same, has not left. */
  departures: { tracker: number; exchange: number };
}

const initialState: State = { tracker: 0, exchange: 0, departures: { tracker: 0, exchange: 0 } };

/** Raised by the root reducer, which sees whose token is held before and after an action. */
export const reducer = (state: State = initialState): State => state;

export const selectTrackerSession = (state: RootState) => state.sessions.tracker;
export const selectExchangeSession = (state: RootState) => state.sessions.exchange;
export const selectDepartures = (state: RootState) => state.sessions.departures;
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

/** Also while a second factor, or the approval of a new phone, is still missing. */
export const selectHasExchangeSession = (state: RootState) =>
  !!(selectTovraAccessToken(state) || selectSsoToken(state));

/** The tracker forgets its user at each wrong password, and when it refuses a session: that is no departure. */
const leavesTracker = ({ type }: Action) => type === authTypes.AUTH_LOGOUT_SUCCESS;

const leavesExchange = (before: RootState, after: RootState, { type }: Action) =>
  (selectHasExchangeSession(before) && !selectHasExchangeSession(after)) ||
  // Of whom no record ever came, nobody can tell whether it is the same who signs in next.
  (signIns.has(type) && selectIsUserTovraAuthenticated(before) && !selectTovraUser(before)?.mid);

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
  const tracker = changesTracker(before, after, action);
  const exchange = changesExchange(before, after, action);
  const leavers = { tracker: leavesTracker(action), exchange: leavesExchange(before, after, action) };
  // Who compares this record wants to know whether anybody came or went.
  if (!tracker && !exchange && !leavers.tracker && !leavers.exchange) return after;
  const { sessions } = after;
  return {
    ...after,
    sessions: {
      tracker: sessions.tracker + Number(tracker),
      exchange: sessions.exchange + Number(exchange),
      departures: {
        tracker: sessions.departures.tracker + Number(leavers.tracker),
        exchange: sessions.departures.exchange + Number(leavers.exchange),
      },
    },
  };
}

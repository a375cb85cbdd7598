import type { VLUserRecord } from '../auth/types.ts';
import { hasPassed } from '../data.ts';
import type { RootState } from '../store/rootReducer.ts';
import { refreshToken, updateTovraAccessTokenHold } from '../tovraUser/actions.ts';
import {
  selectIsUserTovraAuthenticated,
  selectParsedTovraAccessToken,
  selectTovraAccessToken,
  selectTovraAccessTokenHold,
} from '../tovraUser/selectors.ts';
import { refreshTovraTokenTypes, types } from '../tovraUser/types.ts';
import { isRequestAction } from './executor.ts';
import { createPlatformRSAA } from './platform.ts';
import { type AppMiddleware, RSAA } from './types.ts';

const REFRESH_MARGIN_SECONDS = 12 * 60 * 60;

/** A token on its way out is not renewed, and the renewal does not start another one. */
const WITHOUT_REFRESH: ReadonlySet<string> = new Set([
  types.REFRESH_TOKEN_REQUEST,
  types.LOGOUT_TOVRA_REQUEST,
  types.DELETE_ACCOUNT_REQUEST,
]);

const HOUR = 3_600_000;

/** Says of a token whether it came within the last hour. The one that a run begins with may be of any age. */
function createArrivals() {
  let last: { token: string | null; at: number } | undefined;
  return (token: string | null) => {
    if (!last || last.token !== token) last = { token, at: last ? Date.now() : Number.NEGATIVE_INFINITY };
    return !hasPassed(HOUR, last.at);
  };
}

function needsRefresh(state: RootState) {
  if (selectTovraAccessTokenHold(state) || !selectIsUserTovraAuthenticated(state)) return false;
  const expiry = selectParsedTovraAccessToken(state)?.exp;
  return !!expiry && expiry - REFRESH_MARGIN_SECONDS < Math.floor(Date.now() / 1000);
}

/** Renews the exchange token in good time, one renewal at once. The request that noticed it never waits for that. */
export const refreshTovraTokenMiddleware: AppMiddleware = (store) => {
  const hasJustCome = createArrivals();
  return (next) => (action) => {
    if (!isRequestAction(action)) return next(action);
    const [request] = action[RSAA].types;
    const mayRefresh = !WITHOUT_REFRESH.has(typeof request === 'string' ? request : request.type);
    // To a clock that stands ahead, even a new token looks old.
    const isNew = hasJustCome(selectTovraAccessToken(store.getState()));
    if (mayRefresh && !isNew && needsRefresh(store.getState())) {
      const { dispatch } = store;
      const hold = dispatch(refreshToken());
      dispatch(updateTovraAccessTokenHold(hold));
      const release = () => {
        // After a sign-out and a new sign-in, another renewal may be under way.
        if (selectTovraAccessTokenHold(store.getState()) === hold) dispatch(updateTovraAccessTokenHold(null));
      };
      hold.then(release, release);
    }
    return next(action);
  };
};

/** Renews the exchange token of the linked account through the tracker's servers. */
export const refreshTovraToken = () =>
  createPlatformRSAA<{ accessToken?: string; user?: VLUserRecord }>({
    endpoint: '/api/v1/balance/refresh-token',
    method: 'POST',
    types: [
      refreshTovraTokenTypes.REFRESH_TOVRA_TOKEN_REQUEST,
      refreshTovraTokenTypes.REFRESH_TOVRA_TOKEN_SUCCESS,
      refreshTovraTokenTypes.REFRESH_TOVRA_TOKEN_FAILURE,
    ],
  });

import type { VLUserRecord } from '../auth/types.ts';
import type { RootState } from '../store/rootReducer.ts';
import { refreshToken, updateTovraAccessTokenHold } from '../tovraUser/actions.ts';
import {
  selectIsUserTovraAuthenticated,
  selectParsedTovraAccessToken,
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

function needsRefresh(state: RootState) {
  if (selectTovraAccessTokenHold(state) || !selectIsUserTovraAuthenticated(state)) return false;
  const expiry = selectParsedTovraAccessToken(state)?.exp;
  return !!expiry && expiry - REFRESH_MARGIN_SECONDS < Math.floor(Date.now() / 1000);
}

/** Renews the exchange token in good time, one renewal at once. The request that noticed it never waits for that. */
export const refreshTovraTokenMiddleware: AppMiddleware = (store) => (next) => (action) => {
  if (!isRequestAction(action)) return next(action);
  const [request] = action[RSAA].types;
  if (!WITHOUT_REFRESH.has(typeof request === 'string' ? request : request.type) && needsRefresh(store.getState())) {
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

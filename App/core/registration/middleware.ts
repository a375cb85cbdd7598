/*
 * Steps that requests and their results pass on the way through the store. The first two change
 * the request's own record in place before handing the action on, so they have to come before
 * whatever carries the request out. The third looks at any action whose meta has a rotated token.
 */
import { setAccessToken } from '../auth/actions.ts';
import { selectCustomFetch } from '../config/selectors.ts';
import { createSafeFetch } from '../requests/augment.ts';
import { isRequestAction, networkTransport } from '../requests/executor.ts';
import { ROTATED_TOKEN_HEADER } from '../requests/platform.ts';
import { type AppMiddleware, RSAA } from '../requests/types.ts';
import { selectShouldAwaitDeviceRegistration, waitForDeviceRegistration } from './run.ts';

export const customFetchMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    if (isRequestAction(action)) {
      const customFetch = selectCustomFetch(getState());
      const record = action[RSAA];
      if (customFetch) {
        // An earlier `fetch` on the record is not lost: the custom one gets it as its third
        // argument and may call it.
        const transport = record.fetch ?? networkTransport;
        record.fetch = createSafeFetch(async (address, options) => customFetch(address, options, transport));
      }
    }
    return next(action);
  };

/** Holds requests to the platform until the device is registered, and fails them when that is given up. */
export const deviceRegistrationMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    if (!isRequestAction(action)) return next(action);
    const record = action[RSAA];
    const mayGo = record._skipDeviceRegistration || !selectShouldAwaitDeviceRegistration(getState());
    // Read above before it is deleted, so the mark ends here and does not travel on with the
    // record.
    delete record._skipDeviceRegistration;
    if (mayGo) return next(action);
    // A failed registration does not stop the action: it goes on with a `fetch` that rejects, so
    // the request fails in its usual way, with the registration's message. Requests that wait
    // together share one promise but each changes only its own record.
    return dispatch(waitForDeviceRegistration())
      .catch((error) => {
        record.fetch = () => Promise.reject(error);
      })
      .then(() => next(action));
  };

/** The new token is in place before anyone hears of the success that brought it. */
export const refreshVellarinTokenHeaderMiddleware: AppMiddleware =
  ({ dispatch }) =>
  (next) =>
  (action) => {
    const accessToken = action?.meta?.request?.headers?.[ROTATED_TOKEN_HEADER];
    if (accessToken) dispatch(setAccessToken(accessToken));
    return next(action);
  };

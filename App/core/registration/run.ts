import { dropRefusedUser, holdDeviceRegistration, registerDevice, resetAccessToken } from '../auth/actions.ts';
import {
  selectAccessToken,
  selectAccessTokenIsUser,
  selectDeviceAttributes,
  selectDeviceHasRegistered,
  selectDeviceRegistrationAwaitingEnabled,
  selectDeviceRegistrationCallCount,
  selectDeviceRegistrationHold,
} from '../auth/selectors.ts';
import {
  selectRegistrationRetryCooldown,
  selectRegistrationRetryLimit,
  selectRegistrationThresholdForWipingAccessToken,
} from '../config/selectors.ts';
import { asyncTimeout } from '../data.ts';
import { showGlobalDialog } from '../globalDialogs/actions.ts';
import { healthCheck } from '../health/actions.ts';
import { selectPlatformStatus } from '../health/selectors.ts';
import { PLATFORM_STATUSES } from '../health/types.ts';
import { unasked } from '../requests/exchange.ts';
import { isRefusal } from '../requests/outcome.ts';
import type { Dispatch, GetState, ResultAction, Thunk } from '../requests/types.ts';
import type { RootState } from '../store/rootReducer.ts';

interface Details {
  /** Attempts, as counted after the last one. */
  count: number;
  hasWipedAccessToken: boolean;
}

export class DeviceRegistrationError extends Error {
  override readonly name = 'DeviceRegistrationError';
  readonly details: Details;

  constructor(message: string, cause: ResultAction, details: Details) {
    super(message, { cause });
    this.details = details;
  }
}

export const selectShouldAwaitDeviceRegistration = (state: RootState) =>
  selectDeviceRegistrationAwaitingEnabled(state) && !(selectAccessToken(state) && selectDeviceHasRegistered(state));

/** Tried often enough; it goes on when somebody asks for it. */
export const selectHasGivenUpRegistration = (state: RootState) =>
  selectShouldAwaitDeviceRegistration(state) &&
  !selectDeviceRegistrationHold(state) &&
  selectDeviceRegistrationCallCount(state) > 0;

/** An outage is no reason to sign somebody out. A device gets another token without a word. */
const mayRefuseToken = (state: RootState, { error, payload }: ResultAction) =>
  !selectAccessTokenIsUser(state) ||
  (error === true && isRefusal(payload) && 'status' in payload && payload.status !== 408 && payload.status !== 429);

async function register(dispatch: Dispatch, getState: GetState): Promise<null> {
  const cooldown = selectRegistrationRetryCooldown(getState());
  const limit = selectRegistrationRetryLimit(getState());
  const wipeThreshold = selectRegistrationThresholdForWipingAccessToken(getState());
  let hasWipedAccessToken = false;

  for (let attempts = 1; ; attempts += 1) {
    const result = await dispatch(unasked(registerDevice(selectDeviceAttributes(getState()))));
    if (selectDeviceHasRegistered(getState())) return null;

    const count = selectDeviceRegistrationCallCount(getState());
    if (count > limit || attempts > limit) {
      const message = 'Too many failed device registration requests!';
      console.debug(message);
      throw new DeviceRegistrationError(message, result, { count, hasWipedAccessToken });
    }
    // Something reset the registration meanwhile and its count with it, so the count says nothing about the platform.
    if (count === 0) {
      await asyncTimeout(cooldown);
      continue;
    }
    await dispatch(unasked(healthCheck()));
    const isUp = selectPlatformStatus(getState()) === PLATFORM_STATUSES.UP;
    if (!isUp) {
      await asyncTimeout(cooldown);
    } else if (count > wipeThreshold && mayRefuseToken(getState(), result)) {
      // A platform that is up and still refuses may refuse the token that is sent along.
      if (selectAccessTokenIsUser(getState())) {
        dispatch(dropRefusedUser());
        dispatch(showGlobalDialog('invalidSessionReauthenticationDialog'));
      } else {
        dispatch(resetAccessToken());
      }
      hasWipedAccessToken = true;
    }
  }
}

/** Settles once the device is registered in this run of the app; everyone who waits shares one registration. */
export const waitForDeviceRegistration = (): Thunk<Promise<unknown>> => (dispatch, getState) => {
  if (!selectShouldAwaitDeviceRegistration(getState())) return Promise.resolve(null);
  const hold = selectDeviceRegistrationHold(getState());
  if (hold) return hold;
  // It begins only after the hold is stored: that sets the count of attempts to 0.
  const run = Promise.resolve().then(() => register(dispatch, getState));
  return dispatch(holdDeviceRegistration(run));
};

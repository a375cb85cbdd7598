import { withoutBanner, withoutSignInDialog } from '../requests/exchange.ts';
import { decisive } from '../requests/outcome.ts';
import { createPlatformRSAA } from '../requests/platform.ts';
import { mergeRSAASuccessType } from '../requests/success.ts';
import { isOutdated } from '../requests/tokenHolder.ts';
import type { Action, RequestAction, Thunk, TypeDescriptor } from '../requests/types.ts';
import type { RootState } from '../store/rootReducer.ts';
import type { TOVRA_REGIONS } from '../tovraUser/enums.ts';
import {
  selectAccessTokenIsUser,
  selectDeviceHasRegistered,
  selectDeviceRegistrationAwaitingEnabled,
} from './selectors.ts';
import { type DeviceAttributes, type TermsStatus, types, type VLUserRecord } from './types.ts';

interface TokenAnswer {
  accessToken?: string | null;
}
interface UserAnswer extends TokenAnswer {
  user?: VLUserRecord;
}
export interface LoginAnswer extends UserAnswer {
  twoFactorRequired?: boolean;
  /** "EMAIL" or "AUTHENTICATOR"; anything else is a text message. */
  twoFactorType?: string;
  tovraToken?: string | null;
}

/** The screen shows these failures itself. */
const silent = (type: string): TypeDescriptor => ({ type, meta: { requestSideEffectOptOutOfDefaultCases: true } });

export const checkAvailability = ({ email, username }: { email?: string; username?: string }) =>
  createPlatformRSAA<{ email?: boolean; username?: boolean }>({
    endpoint: '/api/v1/users/availability',
    query: { email, username },
    types: [types.AVAILABILITY_CHECK_REQUEST, types.AVAILABILITY_CHECK_SUCCESS, types.AVAILABILITY_CHECK_FAILURE],
  });

export interface NewUser {
  /** The link in the e-mail that the server sends. */
  deeplink?: string;
  displayName?: string;
  email?: string;
  password?: string;
  nonce?: string;
  username?: string;
  reCaptchaResponse?: string;
  action?: string;
  /** Runs with the failure, in place of its default handling. */
  requestSideEffect?: (...args: never[]) => unknown;
}

export const createUser = ({ requestSideEffect, ...user }: NewUser) => {
  const { deeplink, displayName, email, password, nonce, username, reCaptchaResponse, action } = user;
  return createPlatformRSAA<UserAnswer>({
    endpoint: '/api/v1/users',
    method: 'POST',
    body: { deeplink, displayName, email, password, nonce, username, reCaptchaResponse, action },
    types: [
      types.CREATE_USER_REQUEST,
      types.CREATE_USER_SUCCESS,
      {
        type: types.CREATE_USER_FAILURE,
        meta: { requestSideEffect, requestSideEffectOptOutOfDefaultCases: !!requestSideEffect },
      },
    ],
  });
};

export interface Credentials {
  username: string;
  password: string;
  reCaptchaResponse?: string;
  action?: string;
}

const loginTypes: [string, string, string] = [
  types.AUTH_LOGIN_REQUEST,
  types.AUTH_LOGIN_SUCCESS,
  types.AUTH_LOGIN_FAILURE,
];

export const login = ({ username, password, reCaptchaResponse, action }: Credentials) =>
  createPlatformRSAA<LoginAnswer>({
    endpoint: '/api/v1/authenticate',
    method: 'POST',
    body: { username, password, reCaptchaResponse, action },
    types: loginTypes,
    isStoredFirst: true,
  });

export const loginV2 = ({
  username,
  password,
  reCaptchaResponse,
  region,
  action,
}: Credentials & { region?: TOVRA_REGIONS }) =>
  createPlatformRSAA<LoginAnswer>({
    endpoint: '/api/v2/authenticate',
    method: 'POST',
    body: { username, password, reCaptchaResponse, region, action },
    types: loginTypes,
    isStoredFirst: true,
  });

export const loginWithTwoFactor = ({ region, tfa }: { region?: TOVRA_REGIONS; tfa: string }) =>
  createPlatformRSAA<UserAnswer>({
    endpoint: '/api/v2/authenticate',
    method: 'POST',
    body: { region, tfa },
    types: [types.AUTH_LOGIN_WITH_TFA_REQUEST, types.AUTH_LOGIN_WITH_TFA_SUCCESS, types.AUTH_LOGIN_WITH_TFA_FAILURE],
    isStoredFirst: true,
  });

const isTokenRefused = (status: number | undefined) => status === 401 || status === 403;

/** Nothing is sent before the device is registered. When that is given up, what waited for it fails. */
const isHeldBack = (state: RootState) =>
  selectDeviceRegistrationAwaitingEnabled(state) && !selectDeviceHasRegistered(state);

const requestLogout = () =>
  createPlatformRSAA<TokenAnswer>({
    endpoint: '/api/v1/authenticate',
    method: 'DELETE',
    types: [
      types.AUTH_LOGOUT_REQUEST,
      types.AUTH_LOGOUT_SUCCESS,
      {
        type: types.AUTH_LOGOUT_FAILURE,
        meta: (_action: RequestAction, state: RootState, response?: Response) =>
          isTokenRefused(response?.status) || isHeldBack(state) ? { requestSideEffectOptOutOfDefaultCases: true } : {},
      },
    ],
    isStoredFirst: true,
  });

let signOutsUnderWay = 0;
/** The server may have ended the session already, and refuse what is asked until its answer is here. */
export const isSigningOut = () => signOutsUnderWay > 0;

/** Signs out on this phone alone, whatever the servers still hold. */
export const signOutHere = (): Thunk<Promise<Action>> => async (dispatch) => {
  await dispatch({ type: types.AUTH_LOGOUT_SUCCESS, payload: { accessToken: null } });
  return dispatch(clearUserData());
};

/** Signs out of the tracker. A failed request leaves everything in place and comes back with its error mark. */
export const logout = (): Thunk<Promise<Action>> => async (dispatch, getState) => {
  if (!selectAccessTokenIsUser(getState())) return dispatch(signOutHere());
  signOutsUnderWay += 1;
  const outcome = await dispatch(requestLogout());
  signOutsUnderWay -= 1;
  if (!outcome.error) return dispatch(clearUserData());
  // The server no longer knows the token: there is nothing left to sign out of. And nobody is locked in with one on which
  // it always fails. Whoever is here after a sign-out that did not wait for the answer stays.
  const isRefused = outcome.payload.name === 'ApiError' && isTokenRefused(outcome.payload.status);
  const mayStay = isOutdated(outcome) || !(isRefused || isHeldBack(getState()));
  return mayStay ? outcome : dispatch(signOutHere());
};

const SECRET_HEADER = 'X-Vellarin-TFASecret';

const readAsDataUri = (blob: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });

/** `qrBlob` is the picture of the QR code as a data address. */
export const getTwoFactorSecret = () =>
  createPlatformRSAA<{ qrBlob: string; tfaSecret: string | null }>({
    endpoint: '/api/v1/authenticate',
    query: { qr: 'true' },
    headers: { Accept: 'image/png, application/json' },
    types: [
      types.AUTH_GET_TFA_SECRET_REQUEST,
      {
        type: types.AUTH_GET_TFA_SECRET_SUCCESS,
        payload: async (_action: RequestAction, _state: unknown, response: Response) => ({
          qrBlob: await readAsDataUri(await response.blob()),
          tfaSecret: response.headers.get(SECRET_HEADER),
        }),
      },
      types.AUTH_GET_TFA_SECRET_FAILURE,
    ],
  });

const AUTHENTICATOR = '/api/v1/authenticate/tfa/authenticator';

export const requestNewAuthenticator = (tfa: string) =>
  createPlatformRSAA<{ secret: string }>({
    endpoint: AUTHENTICATOR,
    method: 'POST',
    body: { tfa },
    types: [
      types.REQUEST_NEW_AUTHENTICATOR_REQUEST,
      mergeRSAASuccessType(types.REQUEST_NEW_AUTHENTICATOR_SUCCESS, undefined, undefined, (headers) => ({
        secret: headers.get(SECRET_HEADER) ?? '',
      })),
      silent(types.REQUEST_NEW_AUTHENTICATOR_FAILURE),
    ],
  });

export const confirmNewAuthenticator = (tfa: string) =>
  createPlatformRSAA<UserAnswer>({
    endpoint: AUTHENTICATOR,
    method: 'PUT',
    body: { tfa },
    types: [
      types.CONFIRM_NEW_AUTHENTICATOR_REQUEST,
      types.CONFIRM_NEW_AUTHENTICATOR_SUCCESS,
      silent(types.CONFIRM_NEW_AUTHENTICATOR_FAILURE),
    ],
  });

export const revertToEmailTwoFactorAuth = (tfa: string) =>
  createPlatformRSAA<UserAnswer>({
    endpoint: AUTHENTICATOR,
    method: 'DELETE',
    body: { tfa },
    types: [
      types.REVERT_TO_EMAIL_TWO_FACTOR_REQUEST,
      types.REVERT_TO_EMAIL_TWO_FACTOR_SUCCESS,
      silent(types.REVERT_TO_EMAIL_TWO_FACTOR_FAILURE),
    ],
  });

/** `isSilent` is for whoever only wants to know whether the server still knows the user. */
export const getUser = (isSilent = false) =>
  createPlatformRSAA<UserAnswer>({
    endpoint: '/api/v1/users/self',
    types: [
      types.AUTH_GET_USER_REQUEST,
      types.AUTH_GET_USER_SUCCESS,
      isSilent ? silent(types.AUTH_GET_USER_FAILURE) : types.AUTH_GET_USER_FAILURE,
    ],
  });

/**
 * Reads the record of a user who has yet to confirm an address: that may happen on another device. It changes nothing by
 * itself, and signs nobody out when it is refused.
 */
export const checkEmailConfirmation = () =>
  createPlatformRSAA<UserAnswer>({
    endpoint: '/api/v1/users/self',
    types: [
      types.CHECK_EMAIL_CONFIRMATION_REQUEST,
      types.CHECK_EMAIL_CONFIRMATION_SUCCESS,
      types.CHECK_EMAIL_CONFIRMATION_FAILURE,
    ],
  });

export interface UserChanges {
  deeplink?: string;
  username?: string;
  displayName?: string;
  email?: string;
  password?: string;
}

export const patchUser = ({ deeplink, username, displayName, email, password }: UserChanges) =>
  createPlatformRSAA<UserAnswer>({
    endpoint: '/api/v1/users/self',
    method: 'PATCH',
    body: { deeplink, username, displayName, email, password },
    types: [types.AUTH_PATCH_USER_REQUEST, types.AUTH_PATCH_USER_SUCCESS, types.AUTH_PATCH_USER_FAILURE],
  });

export const patchUserSettings = (key: string, value: unknown) =>
  createPlatformRSAA<UserAnswer>({
    endpoint: '/api/v1/users/self/settings',
    method: 'PATCH',
    body: { key, value },
    types: [
      types.AUTH_PATCH_USER_SETTINGS_REQUEST,
      types.AUTH_PATCH_USER_SETTINGS_SUCCESS,
      types.AUTH_PATCH_USER_SETTINGS_FAILURE,
    ],
  });

export const sendConfirmationEmail = (deeplink?: string) =>
  createPlatformRSAA({
    endpoint: '/api/v1/users/self/confirm-email',
    method: 'POST',
    body: { deeplink },
    types: [
      types.SEND_EMAIL_CONFIRMATION_REQUEST,
      types.SEND_EMAIL_CONFIRMATION_SUCCESS,
      types.SEND_EMAIL_CONFIRMATION_FAILURE,
    ],
  });

/** `token` is the code that the e-mailed link brought back. */
export const confirmEmailAddress = ({ token }: { token: string }) =>
  createPlatformRSAA<UserAnswer>({
    endpoint: '/api/v1/users/self/confirm-email',
    method: 'PUT',
    query: { token },
    types: [types.CONFIRM_EMAIL_REQUEST, types.CONFIRM_EMAIL_SUCCESS, types.CONFIRM_EMAIL_FAILURE],
  });

export const changePassword = ({ newPassword, oldPassword }: { newPassword: string; oldPassword: string }) =>
  createPlatformRSAA<UserAnswer>({
    endpoint: '/api/v1/users/self/password',
    method: 'PUT',
    body: { newPassword, oldPassword },
    types: [
      types.CHANGE_PASSWORD_REQUEST,
      types.CHANGE_PASSWORD_SUCCESS,
      { type: types.CHANGE_PASSWORD_FAILURE, meta: { ...decisive, ...withoutBanner } },
    ],
  });

export interface ForgottenPassword {
  deepLink?: string;
  email: string;
  reCaptchaResponse?: string;
  action?: string;
}

export const forgotPassword = ({ deepLink, email, reCaptchaResponse, action }: ForgottenPassword) =>
  createPlatformRSAA({
    endpoint: '/api/v1/users/self/forgot-password',
    method: 'POST',
    body: { deepLink, login: email, reCaptchaResponse, action },
    types: [types.FORGOT_PASSWORD_REQUEST, types.FORGOT_PASSWORD_SUCCESS, types.FORGOT_PASSWORD_FAILURE],
  });

export const resetPassword = ({ password, token }: { password: string; token: string }) =>
  createPlatformRSAA({
    endpoint: '/api/v1/users/self/reset-password',
    method: 'PUT',
    body: { password, token },
    types: [
      types.RESET_PASSWORD_REQUEST,
      types.RESET_PASSWORD_SUCCESS,
      { type: types.RESET_PASSWORD_FAILURE, meta: decisive },
    ],
  });

export const deleteUser = () =>
  createPlatformRSAA<TokenAnswer>({
    endpoint: '/api/v1/users/self',
    method: 'DELETE',
    types: [types.DELETE_USER_REQUEST, types.DELETE_USER_SUCCESS, { type: types.DELETE_USER_FAILURE, meta: decisive }],
  });

export const enableTrading = (region: TOVRA_REGIONS) =>
  createPlatformRSAA<UserAnswer>({
    endpoint: '/api/v1/balance/users',
    method: 'POST',
    body: { region },
    types: [
      types.ENABLE_TRADING_REQUEST,
      types.ENABLE_TRADING_SUCCESS,
      { type: types.ENABLE_TRADING_FAILURE, meta: decisive },
    ],
  });

export const acceptTermsConditions = () =>
  createPlatformRSAA<TermsStatus>({
    endpoint: '/api/v1/trading/terms-conditions',
    method: 'POST',
    types: [
      types.ACCEPT_TERMS_REQUEST,
      types.ACCEPT_TERMS_SUCCESS,
      // Accepted at the first start, before anybody has signed in.
      { type: types.ACCEPT_TERMS_FAILURE, meta: withoutSignInDialog },
    ],
  });

export const getLastAcceptedTermsConditions = () =>
  createPlatformRSAA<TermsStatus>({
    endpoint: '/api/v1/trading/terms-conditions/latest',
    types: [
      types.GET_LAST_ACCEPTED_TERMS_REQUEST,
      types.GET_LAST_ACCEPTED_TERMS_SUCCESS,
      types.GET_LAST_ACCEPTED_TERMS_FAILURE,
    ],
  });

export const getProfile = () =>
  createPlatformRSAA<{ id: string }>({
    endpoint: '/api/v1/profile',
    types: [types.GET_PROFILE_REQUEST, types.GET_PROFILE_SUCCESS, types.GET_PROFILE_FAILURE],
  });

/** One attempt; `waitForDeviceRegistration` is what makes sure of it. */
export const registerDevice = (deviceAttributes: DeviceAttributes) => {
  const { deviceToken, manufacturer, model, platform, osVersion, appVersion } = deviceAttributes;
  // An exchange sign-in, which does not wait for the registration, may bring a user's token while this is under way.
  return createPlatformRSAA<TokenAnswer>({
    endpoint: '/api/v1/device',
    method: 'PUT',
    query: { token: deviceToken, manufacturer, model, platform, osVersion, appVersion },
    // Half the app waits for it.
    isRepeatable: true,
    _skipDeviceRegistration: true,
    types: [
      {
        type: types.REGISTER_DEVICE_REQUEST,
        payload: { deviceAttributes: { deviceToken, manufacturer, model, platform, osVersion, appVersion } },
      },
      types.REGISTER_DEVICE_SUCCESS,
      types.REGISTER_DEVICE_FAILURE,
    ],
    isForAsker: true,
  });
};

/** Stores the run that every request waits for, and lets go of it when it settles. */
export const holdDeviceRegistration =
  (run: Promise<unknown>): Thunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: types.HOLD_DEVICE_REGISTRATION, payload: { deviceRegistrationHold: run } });
    try {
      await run;
    } finally {
      dispatch({ type: types.RELEASE_DEVICE_REGISTRATION });
    }
  };

export const clearUserData = () => ({ type: types.CLEAR_USER_DATA });

export const setAccessToken = (accessToken: string | null) => ({
  type: types.SET_ACCESS_TOKEN,
  payload: { accessToken },
});

export const resetAccessToken = () => ({ type: types.RESET_ACCESS_TOKEN });

/** The server no longer accepts the user's token. The next request registers the device anew. */
export const dropRefusedUser = () => ({
  type: types.AUTH_LOGIN_WITH_ACCESS_TOKEN,
  payload: { accessToken: null, deviceHasRegistered: false },
});

export const loginWithAccessToken = ({
  accessToken,
  deviceHasRegistered = true,
}: {
  accessToken: string;
  deviceHasRegistered?: boolean;
}) => ({ type: types.AUTH_LOGIN_WITH_ACCESS_TOKEN, payload: { accessToken, deviceHasRegistered } });

export const enableDeviceRegistrationAwaiting = (deviceRegistrationAwaitingEnabled = true) => ({
  type: types.ENABLE_DEVICE_REGISTRATION_AWAITING,
  payload: { deviceRegistrationAwaitingEnabled },
});

export const setDeviceRegistrationAttributes = (deviceAttributes: DeviceAttributes) => ({
  type: types.REGISTER_DEVICE_SET_ATTRIBUTES,
  payload: { deviceAttributes },
});

export const resetDeviceRegistration = () => ({ type: types.RESET_DEVICE_REGISTRATION });

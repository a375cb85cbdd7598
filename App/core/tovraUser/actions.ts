import { deviceInfo } from '../../device/info';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { environment } from '../environment.ts';
import { createTovraRSAA, optOut, requestOf, type TovraAnswer, withoutBanner } from '../requests/exchange.ts';
import { readJson } from '../requests/executor.ts';
import { decisive } from '../requests/outcome.ts';
import { createPlatformRSAA } from '../requests/platform.ts';
import { mergeRSAASuccessType } from '../requests/success.ts';
import type { FailureAction, ResultAction, Thunk } from '../requests/types.ts';
import { persistence } from '../store/persistence.ts';
import { type MFACodePurpose, type TOVRA_MFA, type TOVRA_REGIONS, TOVRA_WHITELABEL } from './enums.ts';
import { selectTovraAccessToken } from './selectors.ts';
import {
  captchaTypes,
  deviceTypes,
  getLoginStatusTypes,
  getMFACodeTypes,
  type LoginStatus,
  mfaSetupTypes,
  passwordResetTypes,
  type TovraUserRecord,
  types,
} from './types.ts';

// What an account's data needs stands in the rooms that show it; here is what signs in, keeps signed in and signs out.

/** The answer of a captcha, passed on as its screen built it. */
type Captcha = unknown;

interface SignInAnswer {
  token?: string;
  /** Signs in to the tracker as well. */
  vlToken?: object;
  captchaSubstitute?: string;
}

const { vellarin: whitelabel } = TOVRA_WHITELABEL;

export const getCanSkipCaptcha = (region: TOVRA_REGIONS) =>
  createTovraRSAA<TovraAnswer<boolean>>({
    endpoint: '/api/users/c_status',
    region,
    types: requestOf(captchaTypes, 'GET_CAN_SKIP_CAPTCHA'),
  });

export const getCaptchaChallenge = (region: TOVRA_REGIONS) =>
  createTovraRSAA<TovraAnswer<{ challenge: string; gt: string }>>({
    endpoint: '/api/geetest/challenge',
    method: 'POST',
    body: { deviceId: deviceInfo.uniqueId },
    region,
    types: requestOf(captchaTypes, 'GET_CAPTCHA_CHALLENGE'),
  });

export const createUser = (fields: {
  captcha: Captcha;
  email: string;
  password: string;
  region: TOVRA_REGIONS;
  referralCode?: string;
}) =>
  createTovraRSAA<TovraAnswer<SignInAnswer & { user?: TovraUserRecord }>>({
    endpoint: '/api/users/create',
    method: 'POST',
    // The campaign that an install link told of travels with the registration.
    body: ({ onboarding }) => ({
      captcha: fields.captcha,
      deviceId: deviceInfo.uniqueId,
      email: fields.email,
      password: fields.password,
      referralCode: fields.referralCode,
      utmMedium: onboarding.utmMedium ?? undefined,
      utmSource: onboarding.utmSource ?? undefined,
      utmCampaign: onboarding.utmCampaign ?? undefined,
    }),
    region: fields.region,
    types: requestOf(types, 'CREATE_USER', { success: { region: fields.region }, failure: optOut }),
    isStoredFirst: true,
  });

/** The sign-in screen tells of everything else, and asks for another captcha where one was refused. */
const showRefusedSignIn = (action: FailureAction) => {
  const { payload } = action;
  const status = 'status' in payload ? payload.status : undefined;
  const isCaptchaRefused = payload.name === 'ApiError' && !!payload.response.error?.includes('Invalid captcha');
  if ((status === 429 || status === 400) && !isCaptchaRefused) showVLErrorBanner({ action });
};

export const loginWithTovra = (fields: {
  captcha?: Captcha;
  captchaSubstitute?: string | null;
  email: string;
  password: string;
  region: TOVRA_REGIONS;
}) =>
  createTovraRSAA<TovraAnswer<SignInAnswer & { mfaRequired?: boolean; mfaMethod?: TOVRA_MFA }>>({
    endpoint: '/api/users/login',
    method: 'POST',
    body: {
      captcha: fields.captcha,
      captchaSubstitute: fields.captchaSubstitute,
      deviceId: deviceInfo.uniqueId,
      email: fields.email,
      password: fields.password,
      persistLogin: true,
      sendMfaEmail: true,
      whitelabel,
    },
    region: fields.region,
    types: requestOf(types, 'LOGIN_WITH_TOVRA', {
      success: { region: fields.region },
      failure: { requestSideEffect: showRefusedSignIn, ...optOut },
    }),
    isStoredFirst: true,
  });

export const loginWithTovraMFA = ({ code }: { code: string }) =>
  createTovraRSAA<TovraAnswer<{ token?: string; vlToken?: object; target?: TovraUserRecord }>>({
    endpoint: '/api/login_with_mfa',
    method: 'POST',
    body: { code, deviceId: deviceInfo.uniqueId, persistLogin: true },
    types: requestOf(types, 'LOGIN_WITH_TOVRA_MFA'),
    isStoredFirst: true,
  });

export const doGoogleLogin = (googleIdToken: string, region: TOVRA_REGIONS, referralCode?: string) =>
  createTovraRSAA<TovraAnswer<SignInAnswer>>({
    endpoint: '/api/users/google_login',
    method: 'POST',
    body: { googleIdToken, deviceId: deviceInfo.uniqueId, referralCode },
    region,
    types: requestOf(types, 'DO_GOOGLE_LOGIN', { success: { region } }),
    isStoredFirst: true,
  });

/** `appleIdToken` is all that Apple gave. */
export const doAppleLogin = (fields: {
  appleIdToken: object;
  nonce: string;
  region: TOVRA_REGIONS;
  referralCode?: string;
}) =>
  createTovraRSAA<TovraAnswer<SignInAnswer>>({
    endpoint: '/api/users/apple_signin',
    method: 'POST',
    body: {
      deviceId: deviceInfo.uniqueId,
      appleIdToken: fields.appleIdToken,
      nonce: fields.nonce,
      referralCode: fields.referralCode,
    },
    region: fields.region,
    types: requestOf(types, 'DO_APPLE_LOGIN', { success: { region: fields.region } }),
    isStoredFirst: true,
  });

export const getLoginStatus = () =>
  createTovraRSAA<TovraAnswer<LoginStatus>>({
    endpoint: '/api/login_status',
    types: requestOf(getLoginStatusTypes, 'GET_LOGIN_STATUS'),
    isForAsker: true,
  });

/** Renews the exchange token. An answer that comes after a sign-out or another sign-in brings no token back. */
export const refreshToken =
  (): Thunk<Promise<ResultAction<TovraAnswer<{ token?: string }>>>> => (dispatch, getState) => {
    const renewed = selectTovraAccessToken(getState());
    return dispatch(
      createTovraRSAA<TovraAnswer<{ token?: string }>>({
        endpoint: '/api/users/refresh-token',
        method: 'POST',
        types: [
          types.REFRESH_TOKEN_REQUEST,
          {
            type: types.REFRESH_TOKEN_SUCCESS,
            payload: async (_action: unknown, _state: unknown, response?: Response) => {
              const answer = response && (await readJson(response));
              return selectTovraAccessToken(getState()) === renewed ? answer : {};
            },
          },
          types.REFRESH_TOKEN_FAILURE,
        ],
      }),
    );
  };

export const logoutTovra = () =>
  createTovraRSAA({
    endpoint: '/api/logout',
    method: 'POST',
    types: requestOf(types, 'LOGOUT_TOVRA'),
    isSignOut: true,
    isStoredFirst: true,
  });

export const deleteAccount = () =>
  createTovraRSAA({
    endpoint: '/api/users/',
    method: 'DELETE',
    types: requestOf(types, 'DELETE_ACCOUNT', { failure: decisive }),
  });

export const updateTovraAccessToken = (token: string | null) => ({
  type: types.UPDATE_TOVRA_ACCESS_TOKEN,
  payload: { token },
});
/** The token of a sign-in that a later answer has completed: stored first, as those are that come with their token. */
export const takeUpTovraToken =
  (token: string): Thunk<Promise<void>> =>
  (dispatch) => {
    const update = updateTovraAccessToken(token);
    return persistence.storeFirst(update, async () => {
      dispatch(update);
    });
  };
/** The renewal under way; null when it has ended. */
export const updateTovraAccessTokenHold = (hold: Promise<unknown> | null) => ({
  type: types.UPDATE_TOVRA_ACCESS_TOKEN_HOLD,
  payload: { hold },
});
export const flagTovraAccessTokenAsStale = () => ({ type: types.FLAG_TOVRA_ACCESS_TOKEN_AS_STALE });
export const updateRegion = (region: TOVRA_REGIONS) => ({ type: types.UPDATE_REGION, payload: { region } });

/** Has the server mail instructions. */
export const resetPassword = (fields: { captcha: Captcha; email: string; region: TOVRA_REGIONS }) =>
  createTovraRSAA({
    endpoint: '/api/users/public_change_password',
    method: 'POST',
    body: { captcha: fields.captcha, deviceId: deviceInfo.uniqueId, email: fields.email, whitelabel },
    region: fields.region,
    types: requestOf(passwordResetTypes, 'RESET_PASSWORD', { failure: optOut }),
  });

export const completePasswordReset = (fields: {
  captcha: Captcha;
  code: string;
  email: string;
  password: string;
  region: TOVRA_REGIONS;
}) =>
  createTovraRSAA({
    endpoint: '/api/users/complete_password_reset',
    method: 'POST',
    body: {
      captcha: fields.captcha,
      code: fields.code,
      deviceId: deviceInfo.uniqueId,
      email: fields.email,
      password: fields.password,
      whitelabel,
    },
    region: fields.region,
    types: requestOf(passwordResetTypes, 'COMPLETE_PASSWORD_RESET', { failure: { ...decisive, ...withoutBanner } }),
  });

/** `code` comes from the link that was mailed because of a sign-in on an unknown device. */
export const approveDevice = (code: string) =>
  createTovraRSAA<TovraAnswer<{ token?: string }>>({
    endpoint: '/api/users/approve_device',
    method: 'POST',
    body: { code },
    types: requestOf(deviceTypes, 'APPROVE_DEVICE'),
  });

export const createTovraDevice = (fields: {
  pushToken: string;
  platform: string;
  name: string;
  settings: object;
  replace: boolean;
}) =>
  createTovraRSAA({
    endpoint: '/api/devices',
    method: 'POST',
    body: {
      token: fields.pushToken,
      platform: fields.platform,
      name: fields.name,
      settings: fields.settings,
      replace: fields.replace,
    },
    types: requestOf(deviceTypes, 'CREATE_DEVICE'),
  });

/** `result` is the secret for the user's authenticator. The server gives it as `secret`; older ones as `result`. */
export const generateTotpSeed = () =>
  createTovraRSAA<TovraAnswer<string>>({
    endpoint: '/api/mfa/generate_totp_seed',
    method: 'POST',
    types: [
      mfaSetupTypes.GENERATE_TOTP_SEED_REQUEST,
      mergeRSAASuccessType(mfaSetupTypes.GENERATE_TOTP_SEED_SUCCESS, (json) => ({
        ...json,
        result: json.secret ?? json.result,
      })),
      mfaSetupTypes.GENERATE_TOTP_SEED_FAILURE,
    ],
  });

/** `existingCode` proves the second factor held until now; empty for a user without one. */
export const setMFATotp = ({ code, existingCode, seed }: { code: string; existingCode: string; seed: string }) =>
  createTovraRSAA<TovraAnswer<{ token?: string }>>({
    endpoint: '/api/mfa/set_totp_mfa',
    method: 'POST',
    body: { code, existingCode, seed },
    types: requestOf(mfaSetupTypes, 'SET_MFA_TOTP', { failure: decisive }),
    // From now on only the new token gets in.
    isStoredFirst: true,
  });

/** `phoneNumber` with its dialling code, "+1..." */
export const setupSMS = (phoneNumber: string) =>
  createTovraRSAA({
    endpoint: '/api/mfa/sms/setup',
    method: 'POST',
    body: { phoneNumber },
    types: requestOf(types, 'SETUP_SMS', { request: { phoneNumber } }),
  });

export const verifySmsMfaSetup = (fields: { code: string; phoneNumber: string; existingCode: string }) =>
  createTovraRSAA<TovraAnswer<{ token?: string }>>({
    endpoint: '/api/mfa/sms/setup/verify',
    method: 'POST',
    body: { code: fields.code, existingCode: fields.existingCode, phoneNumber: fields.phoneNumber },
    types: requestOf(mfaSetupTypes, 'SET_MFA_SMS', { failure: decisive }),
    isStoredFirst: true,
  });

export const requestSmsCode = () =>
  createTovraRSAA({
    endpoint: '/api/mfa/sms/request',
    method: 'POST',
    types: requestOf(types, 'REQUEST_SMS_CODE'),
  });

/** `deeplink` is the link that the server puts into the e-mail, with "@code@" where the code goes. */
export const sendMFAEmail = (deeplink: string = environment.dotComUrl) =>
  createTovraRSAA({
    endpoint: '/api/mfa/email/request',
    method: 'POST',
    body: { deeplink },
    types: requestOf(mfaSetupTypes, 'SEND_MFA_EMAIL'),
  });

export const setUpMFAEmail = () =>
  createTovraRSAA({
    endpoint: '/api/mfa/email/setup',
    method: 'POST',
    types: requestOf(mfaSetupTypes, 'SEND_EMAIL_SETUP'),
  });

export const getMFACode = (deeplink: string, purpose: MFACodePurpose) =>
  createPlatformRSAA({
    endpoint: '/api/v1/balance/mfa',
    method: 'POST',
    body: { deeplink, purpose },
    types: requestOf(getMFACodeTypes, 'GET_MFA_CODE'),
  });

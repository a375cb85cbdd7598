import type { SwipeCardDetailsRecord, SwipeStatusRecord } from '../../card/types.ts';
import { types as supportTypes } from '../../settings/support/types.ts';
import { types as accountMergeTypes } from '../accountMerge/types.ts';
import { types as authTypes } from '../auth/types.ts';
import { createReducer, type Handlers } from '../createReducer.ts';
import { hasProperty, lookUp } from '../data.ts';
import type { Action } from '../requests/types.ts';
import { types as settingsTypes } from '../settings/types.ts';
import { TOVRA_MFA, type TOVRA_REGIONS } from './enums.ts';
import {
  type ApiKeyRecord,
  type KycDocStatuses,
  type KycFields,
  type KycPhoneFields,
  type LoginStatus,
  refreshTovraTokenTypes,
  type TovraAccountRecord,
  type TovraUserRecord,
  types,
} from './types.ts';

export interface State {
  /** The renewal of the exchange token under way. Of this run only, never restored. */
  accessTokenHold: Promise<unknown> | null;
  /** The exchange has refused the token, or says that its user is signed out. */
  accessTokenIsStale: boolean;
  account: TovraAccountRecord | null;
  canChangeReferrer: boolean;
  /** Lets this device sign in once more without a captcha. */
  captchaSubstitute: string | null;
  /** Two letters; empty until a login status arrives. */
  country: string;
  tovraAccessToken: string | null;
  /** For a user who has only proved himself to the support. */
  supportAccessToken: string | null;
  /** When it was asked for, by the phone's clock. */
  supportTokenAskedAt: number;
  /** From a sign-in with Apple or Google. */
  ssoAccessToken: string | null;
  mfa: TOVRA_MFA | null;
  /** When set, the exchange token counts only once it proves the second factor. */
  mfaRequired: boolean | TOVRA_MFA | null;
  needsMfaReset: boolean;
  needsPasswordReset: boolean;
  /** The platform on which the user signed up or in. */
  region: TOVRA_REGIONS | null;
  /** Of whoever looks at another platform while they are signed in. A sign-in ends it, and so does a restart. */
  ownRegion: TOVRA_REGIONS | null;
  tokenizedStockAllowed: boolean;
  state: string;
  user: TovraUserRecord | null;
  userKycDocStatus: KycDocStatuses;
  userKycFields: KycFields;
  userPhoneFields: KycPhoneFields;
  userPreferredDepositFiat: string;
  stripeStatus: string;
  /** Number and CVV. Never written to the device. */
  swipeCardDetails: SwipeCardDetailsRecord;
  swipeCardLockedStatus: boolean | null;
  swipeStatus: SwipeStatusRecord | null;
  allApiKeys: ApiKeyRecord[] | null;
  /** With its secret. Never written to the device. */
  newApiKey: ApiKeyRecord | null;
}

export const initialState: State = {
  accessTokenHold: null,
  accessTokenIsStale: false,
  account: null,
  canChangeReferrer: false,
  captchaSubstitute: null,
  country: '',
  tovraAccessToken: null,
  supportAccessToken: null,
  supportTokenAskedAt: 0,
  ssoAccessToken: null,
  mfa: null,
  mfaRequired: null,
  needsMfaReset: false,
  needsPasswordReset: false,
  region: null,
  ownRegion: null,
  tokenizedStockAllowed: false,
  state: '',
  user: null,
  userKycDocStatus: {},
  userKycFields: {},
  userPhoneFields: {},
  userPreferredDepositFiat: '',
  stripeStatus: 'not_started',
  swipeCardDetails: {},
  swipeCardLockedStatus: null,
  swipeStatus: null,
  allApiKeys: null,
  newApiKey: null,
};

const mfaByTrackerType: Record<string, TOVRA_MFA> = {
  AUTHENTICATOR: TOVRA_MFA.TOTP,
  EMAIL: TOVRA_MFA.EMAIL,
  SMS: TOVRA_MFA.SMS,
};

type Handler = Handlers<State>[string];

/** Keeps the answer's `result` in one field; null empties it, and an answer without a result leaves it alone. */
const keepResult =
  (field: keyof State): Handler =>
  (state, { payload }) =>
    payload?.result === undefined ? state : { ...state, [field]: payload.result ?? initialState[field] };

/** A new token takes the old one's place. An answer without one must not sign the user out. */
const renewToken =
  (changes?: Partial<State>): Handler =>
  (state, { payload }) => ({
    ...state,
    ...changes,
    tovraAccessToken: payload?.result?.token ?? state.tovraAccessToken,
  });

const keepLocked: Handler = (state, { payload }) => ({ ...state, swipeCardLockedStatus: !!payload?.result?.locked });

/** Before a sign-in's answer is taken up: of whoever was here before, only where the phone is stays. */
const startAnew = ({ region, country, state }: State): State => ({ ...initialState, region, country, state });

const keepSso: Handler = (state, { payload, meta }) => ({
  ...startAnew(state),
  region: meta?.region ?? state.region,
  ssoAccessToken: payload?.result?.token ?? null,
  captchaSubstitute: payload?.result?.captchaSubstitute ?? null,
});

const markFresh: Handler = (state) => ({ ...state, accessTokenIsStale: false });
/** The tracker knows on which platform its user has an account. Without one the phone goes on guessing. */
const regionOf = (payload: Action['payload'], otherwise: State['region']): State['region'] =>
  payload?.user?.tovraRegion ?? otherwise;
const takeTrackerUser: Handler = (state, { payload }) => ({
  ...state,
  accessTokenIsStale: false,
  region: regionOf(payload, state.region),
});
const reset: Handler = () => initialState;

function keepLoginStatus(state: State, status: LoginStatus): State {
  const next: State = {
    ...state,
    account: status.account ?? null,
    country: status.country ?? '',
    mfa: status.mfa === undefined ? state.mfa : status.mfa,
    mfaRequired: status.mfaRequired || null,
    needsMfaReset: !!status.needsMfaReset,
    needsPasswordReset: !!status.needsPasswordReset,
    state: status.state ?? '',
    tokenizedStockAllowed: !!status.tokenizedStockAllowed,
  };
  return status.loggedIn
    ? { ...next, user: state.user ? { ...state.user, ...status.user } : (status.user ?? null) }
    : { ...next, accessTokenIsStale: true };
}

export const reducer = createReducer<State>(initialState, {
  [authTypes.AUTH_LOGIN_SUCCESS]: (state, { payload }) => ({
    ...startAnew(state),
    region: regionOf(payload, state.region),
    ...(payload?.tovraToken && {
      tovraAccessToken: payload.tovraToken,
      mfaRequired: payload.twoFactorRequired ?? null,
      mfa: lookUp(mfaByTrackerType, payload.twoFactorType) ?? null,
    }),
  }),
  [types.CREATE_USER_SUCCESS]: (state, { payload, meta }) => ({
    ...startAnew(state),
    captchaSubstitute: payload?.result?.captchaSubstitute ?? null,
    tovraAccessToken: payload?.result?.token ?? null,
    region: meta?.region ?? state.region,
    user: payload?.result?.user ?? null,
  }),
  [types.LOGIN_WITH_TOVRA_SUCCESS]: (state, { payload, meta }) => ({
    ...startAnew(state),
    captchaSubstitute: payload?.result?.captchaSubstitute ?? null,
    tovraAccessToken: payload?.result?.token ?? null,
    mfa: payload?.result?.mfaMethod ?? null,
    mfaRequired: payload?.result?.mfaRequired ?? null,
    region: meta?.region ?? state.region,
  }),
  [types.LOGIN_WITH_TOVRA_MFA_SUCCESS]: (state, { payload }) => ({
    ...state,
    tovraAccessToken: payload?.result?.token ?? state.tovraAccessToken,
    user: payload?.result?.target ?? state.user,
  }),
  [types.DO_APPLE_LOGIN_SUCCESS]: keepSso,
  [types.DO_GOOGLE_LOGIN_SUCCESS]: keepSso,
  [types.REFRESH_TOKEN_SUCCESS]: renewToken(),
  [types.SET_MFA_TOTP_SUCCESS]: renewToken({ mfa: TOVRA_MFA.TOTP }),
  [types.SET_MFA_SMS_SUCCESS]: renewToken({ mfa: TOVRA_MFA.SMS }),
  [types.UPDATE_TOVRA_ACCESS_TOKEN]: (state, { payload }) => ({ ...state, tovraAccessToken: payload.token }),
  [types.UPDATE_TOVRA_ACCESS_TOKEN_HOLD]: (state, { payload }) => ({ ...state, accessTokenHold: payload.hold }),
  [types.FLAG_TOVRA_ACCESS_TOKEN_AS_STALE]: (state) => ({ ...state, accessTokenIsStale: true }),
  [authTypes.AUTH_LOGIN_WITH_TFA_SUCCESS]: takeTrackerUser,
  [authTypes.ENABLE_TRADING_SUCCESS]: takeTrackerUser,
  // Who signed in when no platform was kept yet.
  [authTypes.AUTH_GET_USER_SUCCESS]: (state, { payload }) =>
    state.region ? state : { ...state, region: regionOf(payload, null) },
  [refreshTovraTokenTypes.REFRESH_TOVRA_TOKEN_SUCCESS]: markFresh,
  [types.UPDATE_REGION]: (state, { payload }) => ({ ...state, region: payload.region, captchaSubstitute: null }),
  [types.KEEP_OWN_REGION]: (state, { payload }) => ({ ...state, ownRegion: payload.region }),
  [types.GET_LOGIN_STATUS_SUCCESS]: (state, { payload }) =>
    payload?.result ? keepLoginStatus(state, payload.result) : state,
  [supportTypes.GET_SUPPORT_ONLY_TOKEN_SUCCESS]: (state, { type, payload, meta }) =>
    keepResult('supportAccessToken')({ ...state, supportTokenAskedAt: meta?.askedAt ?? 0 }, { type, payload }),

  [types.LOGOUT_TOVRA_SUCCESS]: (state) => ({
    ...state,
    supportAccessToken: null,
    ssoAccessToken: null,
    tovraAccessToken: null,
  }),
  [types.DELETE_ACCOUNT_SUCCESS]: reset,
  [authTypes.AUTH_LOGOUT_SUCCESS]: reset,
  [settingsTypes.REFRESH_DEVICE]: reset,

  [types.UPLOAD_KYC_LEVEL1_SUCCESS]: (state, { payload }) => {
    const result = payload?.result;
    if (!hasProperty(result, 'token')) return keepResult('user')(state, { type: '', payload });
    return { ...state, tovraAccessToken: payload.result.token || state.tovraAccessToken, user: payload.result.user };
  },
  [types.UPLOAD_KYC_LEVEL2_SUCCESS]: keepResult('user'),
  [types.UPLOAD_EU_KYC_SUCCESS]: keepResult('user'),
  [types.UPDATE_REFERRAL_CODE_SUCCESS]: keepResult('user'),
  [types.UPDATE_USER_SETTING_SUCCESS]: keepResult('user'),
  [accountMergeTypes.CONVERT_TO_TOVRA_TENANT_SUCCESS]: keepResult('user'),
  [types.GET_DAG_STATUS_SUCCESS]: (state, { payload }) =>
    state.user ? { ...state, user: { ...state.user, dagStatus: payload?.result } } : state,
  [types.GET_CUSTOM_REFERRAL_CODES_SUCCESS]: (state, { payload }) =>
    state.user && payload?.result?.length
      ? { ...state, user: { ...state.user, customReferralCode: payload.result[0] } }
      : state,
  // Friends who were still given it would bring nobody anything. The exchange's own code always counts.
  [types.DELETE_CUSTOM_REFERRAL_CODE_SUCCESS]: (state, { meta }) =>
    state.user?.customReferralCode && state.user.customReferralCode.id === meta?.id
      ? { ...state, user: { ...state.user, customReferralCode: undefined } }
      : state,

  [types.GET_ALL_API_KEYS_SUCCESS]: keepResult('allApiKeys'),
  [types.CREATE_NEW_API_KEY_SUCCESS]: keepResult('newApiKey'),
  [types.CLEAR_NEW_API_KEY]: (state) => ({ ...state, newApiKey: null }),
  [types.GET_CAN_CHANGE_REFERRER_SUCCESS]: keepResult('canChangeReferrer'),
  [types.GET_KYC_DOCS_STATUS_SUCCESS]: keepResult('userKycDocStatus'),
  [types.GET_USER_KYC_FIELDS_SUCCESS]: keepResult('userKycFields'),
  [types.GET_USER_PHONE_FIELDS_SUCCESS]: keepResult('userPhoneFields'),
  [types.GET_STRIPE_STATUS_SUCCESS]: keepResult('stripeStatus'),
  [types.UPDATE_USER_PREFERRED_DEPOSIT_FIAT]: (state, { payload }) => ({
    ...state,
    userPreferredDepositFiat: payload.fiat,
  }),

  [types.GET_SWIPE_CARD_DETAILS_SUCCESS]: keepResult('swipeCardDetails'),
  [types.GET_SWIPE_STATUS_SUCCESS]: keepResult('swipeStatus'),
  [types.ACTIVATE_SWIPE_CARD_SUCCESS]: keepResult('swipeStatus'),
  [types.UPDATE_SWIPE_CARD_NUM_SUCCESS]: keepResult('swipeStatus'),
  [types.GET_SWIPE_CARD_LOCKED_STATUS_SUCCESS]: keepResult('swipeCardLockedStatus'),
  [types.DO_LOCK_SWIPE_CARD_SUCCESS]: keepLocked,
  [types.DO_UNLOCK_SWIPE_CARD_SUCCESS]: keepLocked,
});

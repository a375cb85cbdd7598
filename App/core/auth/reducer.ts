import { types as portfolioTypes } from '../../track/portfolios/types.ts';
import { createReducer, type Handlers } from '../createReducer.ts';
import type { Action } from '../requests/types.ts';
import { types as settingsTypes } from '../settings/types.ts';
import { REHYDRATE } from '../store/persistence.ts';
import { types as tovraUserTypes } from '../tovraUser/types.ts';
import { type State, types, type VLUserRecord } from './types.ts';

export type { State };

export const initialState: State = {
  accessToken: null,
  deviceAttributes: {},
  deviceHasRegistered: false,
  deviceRegistrationAwaitingEnabled: false,
  deviceRegistrationCallCount: 0,
  deviceRegistrationHold: null,
  hasErrored: false,
  haveErrored: {},
  isLoading: false,
  isPasswordAuthenticated: false,
  isTwoFactorAuthenticated: false,
  isTwoFactorEnabled: false,
  profileId: null,
  termsStatus: {},
  user: null,
};

type Handler = (state: State, action: Action) => State;

/** Every outcome is booked under the type of the request that it belongs to. */
const requestType = (type: string) => type.replace(/(SUCCESS|FAILURE)$/, 'REQUEST');

function withoutError(haveErrored: Record<string, boolean>, type: string) {
  const { [requestType(type)]: _cleared, ...others } = haveErrored;
  return others;
}

const start: Handler = (state, { type }) => ({
  ...state,
  hasErrored: false,
  haveErrored: withoutError(state.haveErrored, type),
  isLoading: true,
});

const end: Handler = (state, { type }) => ({
  ...state,
  hasErrored: false,
  haveErrored: withoutError(state.haveErrored, type),
  isLoading: false,
});

const fail: Handler = (state, { type }) => ({
  ...state,
  hasErrored: true,
  haveErrored: { ...state.haveErrored, [requestType(type)]: true },
  isLoading: false,
});

const signedOut = {
  isPasswordAuthenticated: false,
  isTwoFactorAuthenticated: false,
  isTwoFactorEnabled: false,
  user: null,
};

const isRefused = (action: Action) => action.payload?.status === 401 || action.payload?.status === 403;

/** Refused means that the server no longer accepts the token: the next request registers the device anew. */
const failAndWipeWhenRefused: Handler = (state, action) => {
  const failed = fail(state, action);
  if (!isRefused(action)) return failed;
  return {
    ...failed,
    ...signedOut,
    accessToken: null,
    deviceHasRegistered: false,
    deviceRegistrationCallCount: 0,
    profileId: null,
  };
};

const withUser = (state: State, action: Action): State => {
  const user: VLUserRecord = { ...state.user, ...action.payload?.user };
  const isTwoFactorEnabled = !!user.twoFactorEnabled;
  return {
    ...end(state, action),
    isPasswordAuthenticated: true,
    isTwoFactorAuthenticated: isTwoFactorEnabled,
    isTwoFactorEnabled,
    user,
  };
};

const updateUser: Handler = (state, action) => {
  const accessToken = action.payload?.accessToken;
  return {
    ...withUser(state, action),
    accessToken: accessToken || state.accessToken,
    deviceHasRegistered: !!accessToken || state.deviceHasRegistered,
    deviceRegistrationCallCount: 0,
  };
};

/** Signing in to the exchange, or registering there, may sign in to the tracker as well. */
const takeTrackerSignIn: Handler = (state, action) => {
  const signIn = action.payload?.result?.vlToken;
  if (!signIn) return state;
  return {
    ...state,
    accessToken: signIn.accessToken ?? null,
    profileId: signIn.profileId ?? null,
    user: signIn.user ?? null,
    isPasswordAuthenticated: true,
    isTwoFactorAuthenticated: true,
  };
};

/** Google and Apple may name somebody else: the exchange must not go on knowing him by the linked account's token. */
const dropLinkedAccount: Handler = (state) =>
  state.user?.tovraToken ? { ...state, user: { ...state.user, tovraToken: null } } : state;

const takeTermsStatus: Handler = (state, action) => ({ ...end(state, action), termsStatus: action.payload ?? {} });

const forEach = (handler: Handler, ...names: string[]): Handlers<State> =>
  Object.fromEntries(names.map((name) => [name, handler]));

export const reducer = createReducer<State>(initialState, {
  ...forEach(
    takeTrackerSignIn,
    tovraUserTypes.CREATE_USER_SUCCESS,
    tovraUserTypes.LOGIN_WITH_TOVRA_SUCCESS,
    tovraUserTypes.LOGIN_WITH_TOVRA_MFA_SUCCESS,
  ),
  ...forEach(dropLinkedAccount, tovraUserTypes.DO_APPLE_LOGIN_SUCCESS, tovraUserTypes.DO_GOOGLE_LOGIN_SUCCESS),

  // The token and the user come back; the device registers anew in every run.
  [REHYDRATE]: (state, action) => {
    if (action.key !== 'root') return state;
    const stored: Partial<State> | undefined = action.payload?.auth;
    return {
      ...state,
      ...stored,
      deviceAttributes: {
        ...state.deviceAttributes,
        deviceToken: stored?.deviceAttributes?.deviceToken || state.deviceAttributes.deviceToken,
      },
      deviceHasRegistered: state.deviceHasRegistered,
      deviceRegistrationAwaitingEnabled: state.deviceRegistrationAwaitingEnabled,
      deviceRegistrationCallCount: state.deviceRegistrationCallCount,
      deviceRegistrationHold: null,
      hasErrored: false,
      haveErrored: {},
      isLoading: false,
    };
  },
  [portfolioTypes.GET_PORTFOLIOS_SUCCESS]: (state, action) => ({
    ...state,
    profileId: action.payload?.profileId || null,
  }),
  [settingsTypes.REFRESH_DEVICE]: (state) => ({ ...state, hasErrored: false, haveErrored: {}, isLoading: false }),
  [settingsTypes.SAVE_PUSH_TOKEN_SUCCESS]: (state, action) => ({
    ...state,
    accessToken: action.payload?.accessToken || state.accessToken,
  }),

  [types.SET_ACCESS_TOKEN]: (state, action) => ({ ...state, accessToken: action.payload.accessToken }),
  [types.RESET_ACCESS_TOKEN]: (state) => ({ ...state, accessToken: null }),
  [types.AUTH_LOGIN_WITH_ACCESS_TOKEN]: (state, action) => {
    const deviceHasRegistered = !!action.payload.deviceHasRegistered;
    return {
      ...state,
      ...signedOut,
      accessToken: action.payload.accessToken,
      deviceHasRegistered,
      deviceRegistrationHold: deviceHasRegistered ? null : state.deviceRegistrationHold,
      deviceRegistrationCallCount: 0,
      profileId: null,
    };
  },

  [types.ENABLE_DEVICE_REGISTRATION_AWAITING]: (state, action) => ({
    ...state,
    deviceRegistrationAwaitingEnabled: action.payload.deviceRegistrationAwaitingEnabled,
  }),
  [types.HOLD_DEVICE_REGISTRATION]: (state, action) => ({
    ...state,
    deviceHasRegistered: false,
    deviceRegistrationCallCount: 0,
    deviceRegistrationHold: action.payload.deviceRegistrationHold ?? null,
  }),
  [types.RELEASE_DEVICE_REGISTRATION]: (state) => ({ ...state, deviceRegistrationHold: null }),
  [types.REGISTER_DEVICE_SET_ATTRIBUTES]: (state, action) => ({
    ...state,
    deviceAttributes: action.payload.deviceAttributes ?? {},
  }),
  [types.RESET_DEVICE_REGISTRATION]: (state) => ({
    ...state,
    deviceHasRegistered: false,
    deviceRegistrationCallCount: 0,
    deviceRegistrationHold: null,
  }),
  [types.REGISTER_DEVICE_REQUEST]: (state, action) => ({
    ...start(state, action),
    deviceAttributes: { ...state.deviceAttributes, ...action.payload?.deviceAttributes },
    deviceRegistrationCallCount: state.deviceRegistrationCallCount + 1,
  }),
  [types.REGISTER_DEVICE_SUCCESS]: (state, action) => ({
    ...end(state, action),
    accessToken: action.payload?.accessToken || state.accessToken,
    deviceHasRegistered: true,
    deviceRegistrationCallCount: 0,
    deviceRegistrationHold: null,
  }),
  [types.REGISTER_DEVICE_FAILURE]: (state, action) => ({ ...fail(state, action), deviceHasRegistered: false }),

  ...forEach(
    start,
    types.ACCEPT_TERMS_REQUEST,
    types.AUTH_GET_TFA_SECRET_REQUEST,
    types.AUTH_GET_USER_REQUEST,
    types.AUTH_LOGIN_WITH_TFA_REQUEST,
    types.AUTH_LOGOUT_REQUEST,
    types.AUTH_PATCH_USER_REQUEST,
    types.CONFIRM_EMAIL_REQUEST,
    types.CREATE_USER_REQUEST,
    types.DELETE_USER_REQUEST,
    types.GET_LAST_ACCEPTED_TERMS_REQUEST,
    types.GET_PROFILE_REQUEST,
    types.RESET_PASSWORD_REQUEST,
  ),
  [types.AUTH_LOGIN_REQUEST]: (state, action) => ({ ...start(state, action), ...signedOut, profileId: null }),

  ...forEach(end, types.CREATE_USER_SUCCESS, types.AUTH_GET_TFA_SECRET_SUCCESS, types.RESET_PASSWORD_SUCCESS),
  [types.AUTH_LOGIN_SUCCESS]: (state, action) => ({
    ...end(state, action),
    accessToken: action.payload?.accessToken ?? null,
    deviceHasRegistered: true,
    deviceRegistrationCallCount: 0,
    isPasswordAuthenticated: true,
    isTwoFactorAuthenticated: false,
    isTwoFactorEnabled: !!action.payload?.twoFactorRequired,
    user: action.payload?.user ?? null,
  }),
  [types.AUTH_LOGIN_WITH_TFA_SUCCESS]: (state, action) => ({
    ...end(state, action),
    accessToken: action.payload?.accessToken ?? null,
    deviceHasRegistered: true,
    deviceRegistrationCallCount: 0,
    isPasswordAuthenticated: true,
    isTwoFactorAuthenticated: true,
    isTwoFactorEnabled: true,
    user: action.payload?.user ?? null,
  }),
  [types.CONFIRM_EMAIL_SUCCESS]: (state, action) => {
    const confirmed: VLUserRecord | undefined = action.payload?.user;
    const user = confirmed && confirmed.id === state.user?.id ? confirmed : state.user;
    const isTwoFactorEnabled = !!user?.twoFactorEnabled;
    return { ...end(state, action), isTwoFactorAuthenticated: isTwoFactorEnabled, isTwoFactorEnabled, user };
  },
  ...forEach(
    updateUser,
    types.CONFIRM_NEW_AUTHENTICATOR_SUCCESS,
    types.REVERT_TO_EMAIL_TWO_FACTOR_SUCCESS,
    types.ENABLE_TRADING_SUCCESS,
    types.AUTH_PATCH_USER_SUCCESS,
    types.AUTH_PATCH_USER_SETTINGS_SUCCESS,
    types.CHANGE_PASSWORD_SUCCESS,
    types.REFRESH_TOVRA_TOKEN_SUCCESS,
  ),
  [types.AUTH_GET_USER_SUCCESS]: withUser,
  [types.AUTH_LOGOUT_SUCCESS]: (state, action) => ({
    ...end(state, action),
    ...signedOut,
    accessToken: action.payload?.accessToken ?? null,
    deviceHasRegistered: !!action.payload?.accessToken,
    deviceRegistrationCallCount: 0,
  }),
  [types.DELETE_USER_SUCCESS]: (state, action) => ({
    ...end(state, action),
    accessToken: action.payload?.accessToken ?? null,
    user: null,
  }),
  ...forEach(takeTermsStatus, types.ACCEPT_TERMS_SUCCESS, types.GET_LAST_ACCEPTED_TERMS_SUCCESS),
  [types.GET_PROFILE_SUCCESS]: (state, action) => ({ ...end(state, action), profileId: action.payload?.id ?? null }),

  ...forEach(
    failAndWipeWhenRefused,
    types.ACCEPT_TERMS_FAILURE,
    types.AUTH_GET_TFA_SECRET_FAILURE,
    types.AUTH_GET_USER_FAILURE,
    types.AUTH_LOGIN_FAILURE,
    types.AUTH_LOGOUT_FAILURE,
    types.AUTH_PATCH_USER_FAILURE,
    types.CONFIRM_EMAIL_FAILURE,
    types.CREATE_USER_FAILURE,
    types.DELETE_USER_FAILURE,
    types.GET_LAST_ACCEPTED_TERMS_FAILURE,
    types.GET_PROFILE_FAILURE,
    types.RESET_PASSWORD_FAILURE,
  ),
  [types.AUTH_LOGIN_WITH_TFA_FAILURE]: (state, action) => ({
    ...fail(state, action),
    isTwoFactorAuthenticated: isRefused(action) ? false : state.isTwoFactorAuthenticated,
  }),
});

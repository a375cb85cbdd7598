import { requestTypes } from '../requests/types.ts';
import type { TOVRA_REGIONS } from '../tovraUser/enums.ts';

export const STATE_KEY = 'auth';

const own = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, `auth/${name}`])) as { [N in Name]: `auth/${N}` };

export const types = {
  ...requestTypes(
    'auth',
    'ACCEPT_TERMS',
    'AVAILABILITY_CHECK',
    'AUTH_GET_TFA_SECRET',
    'AUTH_LOGIN',
    'AUTH_LOGIN_WITH_TFA',
    'AUTH_LOGOUT',
    'AUTH_GET_USER',
    'AUTH_PATCH_USER',
    'AUTH_PATCH_USER_SETTINGS',
    'CHANGE_PASSWORD',
    'CHECK_EMAIL_CONFIRMATION',
    'CONFIRM_EMAIL',
    'CONFIRM_NEW_AUTHENTICATOR',
    'CREATE_USER',
    'DELETE_USER',
    'ENABLE_TRADING',
    'FORGOT_PASSWORD',
    'GET_LAST_ACCEPTED_TERMS',
    'GET_PROFILE',
    'REGISTER_DEVICE',
    'RESET_PASSWORD',
    'REQUEST_NEW_AUTHENTICATOR',
    'REVERT_TO_EMAIL_TWO_FACTOR',
    'SEND_EMAIL_CONFIRMATION',
  ),
  ...own(
    'AUTH_LOGIN_WITH_ACCESS_TOKEN',
    'CLEAR_USER_DATA',
    'ENABLE_DEVICE_REGISTRATION_AWAITING',
    'HOLD_DEVICE_REGISTRATION',
    'RELEASE_DEVICE_REGISTRATION',
    'REGISTER_DEVICE_SET_ATTRIBUTES',
    'RESET_ACCESS_TOKEN',
    'RESET_DEVICE_REGISTRATION',
    'SET_ACCESS_TOKEN',
  ),
  ...requestTypes('tovraUser', 'REFRESH_TOVRA_TOKEN'),
};

/** What a tracker token stands for, as its `roles` claim says. */
export const SECURITY_ROLES = {
  DEVICE: 'DEVICE',
  /** Signed out again once the e-mail address is confirmed. */
  TEMP_USER: 'TEMP_USER',
  USER: 'USER',
} as const;

export interface DeviceAttributes {
  /** The device's unique id. */
  deviceToken?: string;
  manufacturer?: string;
  model?: string;
  platform?: 'IOS' | 'ANDROID';
  osVersion?: string;
  appVersion?: string;
}

/** The tracker's user as the server sends it; further fields are kept with it. */
export interface VLUserRecord {
  id?: string;
  email?: string;
  emailConfirmed?: boolean;
  username?: string;
  displayName?: string;
  twoFactorEnabled?: boolean;
  tovraRegion?: TOVRA_REGIONS;
  tovraTradingEnabled?: boolean;
  /** The exchange token of the linked exchange account. */
  tovraToken?: string | null;
  [field: string]: unknown;
}

/** Both dates sort chronologically as they come. */
export interface TermsStatus {
  dateAccepted?: string | number | null;
  datePublished?: string | number | null;
  [field: string]: unknown;
}

export interface State {
  accessToken: string | null;
  deviceAttributes: DeviceAttributes;
  /** In this run of the app. */
  deviceHasRegistered: boolean;
  /** Requests wait for the registration. */
  deviceRegistrationAwaitingEnabled: boolean;
  deviceRegistrationCallCount: number;
  /** The one registration that all requests wait for. Never stored. */
  deviceRegistrationHold: Promise<unknown> | null;
  hasErrored: boolean;
  /** By request type: that request failed and has not succeeded or started since. */
  haveErrored: Record<string, boolean>;
  isLoading: boolean;
  isPasswordAuthenticated: boolean;
  isTwoFactorAuthenticated: boolean;
  isTwoFactorEnabled: boolean;
  /** The profile that owns the portfolios. */
  profileId: string | null;
  termsStatus: TermsStatus;
  user: VLUserRecord | null;
}

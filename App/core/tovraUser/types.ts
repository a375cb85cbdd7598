import { swipeTypes } from '../../card/types.ts';
import { UploadEUKycTypes, UploadKycDocsTypes, UploadKycLevel1Types, UploadKycLevel2Types } from '../../kyc/types.ts';
import { requestTypes } from '../requests/types.ts';
import type { DagStatus, KYCApplicationStatus, KYCLevel, TOVRA_MFA } from './enums.ts';

export const STATE_KEY = 'tovraUser';

export const captchaTypes = requestTypes('captcha', 'GET_CAN_SKIP_CAPTCHA', 'GET_CAPTCHA_CHALLENGE');
export const passwordResetTypes = requestTypes(STATE_KEY, 'COMPLETE_PASSWORD_RESET', 'RESET_PASSWORD');
export const getLoginStatusTypes = requestTypes(STATE_KEY, 'GET_LOGIN_STATUS');
export const getMFACodeTypes = requestTypes(STATE_KEY, 'GET_MFA_CODE');
export const mfaSetupTypes = requestTypes(
  STATE_KEY,
  'GENERATE_TOTP_SEED',
  'SEND_EMAIL_SETUP',
  'SEND_MFA_EMAIL',
  'SET_MFA_EMAIL',
  'SET_MFA_TOTP',
  'SET_MFA_SMS',
);
export const updateLanguageTypes = requestTypes(STATE_KEY, 'UPDATE_LANGUAGE');
export const deviceTypes = requestTypes('tovraDevices', 'APPROVE_DEVICE', 'CREATE_DEVICE');

/** The renewal through the tracker's servers. It belongs to the tracker account's table, not to the one below. */
export const refreshTovraTokenTypes = requestTypes(STATE_KEY, 'REFRESH_TOVRA_TOKEN');

export const types = {
  ...requestTypes(
    STATE_KEY,
    'CREATE_USER',
    'LOGIN_WITH_TOVRA',
    'LOGIN_WITH_TOVRA_MFA',
    'LOGOUT_TOVRA',
    'REFRESH_TOKEN',
    'DO_APPLE_LOGIN',
    'DO_GOOGLE_LOGIN',
    'DELETE_ACCOUNT',
    'REQUEST_SMS_CODE',
    'SETUP_SMS',
  ),
  UPDATE_TOVRA_ACCESS_TOKEN: 'tovraUser/UPDATE_TOVRA_ACCESS_TOKEN',
  UPDATE_TOVRA_ACCESS_TOKEN_HOLD: 'tovraUser/UPDATE_TOVRA_ACCESS_TOKEN_HOLD',
  FLAG_TOVRA_ACCESS_TOKEN_AS_STALE: 'tovraUser/FLAG_TOVRA_ACCESS_TOKEN_AS_STALE',
  UPDATE_REGION: 'tovraUser/UPDATE_REGION',
  KEEP_OWN_REGION: 'tovraUser/KEEP_OWN_REGION',
  ...requestTypes(
    STATE_KEY,
    'GET_CAN_CHANGE_REFERRER',
    'UPDATE_REFERRAL_CODE',
    'GET_CUSTOM_REFERRAL_CODES',
    'UPDATE_CUSTOM_REFERRAL_CODE',
    'DELETE_CUSTOM_REFERRAL_CODE',
  ),
  ...requestTypes(STATE_KEY, 'GET_ALL_API_KEYS', 'CREATE_NEW_API_KEY', 'DELETE_API_KEY'),
  CLEAR_NEW_API_KEY: 'tovraUser/CLEAR_NEW_API_KEY',
  ...requestTypes(
    STATE_KEY,
    'GET_KYC_DOCS_STATUS',
    'GET_KYC_DOCS',
    'GET_USER_KYC_FIELDS',
    'GET_USER_PHONE_FIELDS',
    'VALIDATE_PHONE_NUMBER',
    'GET_JUMIO_STATUS',
    'GET_STRIPE_STATUS',
    'CREATE_STRIPE_SESSION',
    'GET_DAG_STATUS',
    'REQUEST_DAG_SUBMISSION',
    'SUBMIT_DAG_QUESTIONNAIRE',
    'GET_JAPAN_KYC_DATA',
    'GET_TIN_UPDATES_NEEDED',
    'UPDATE_TIN',
    'SUBMIT_ADDITIONAL_KYC',
  ),
  ...requestTypes(STATE_KEY, 'SET_WITHDRAWAL_PASSWORD', 'DELETE_WITHDRAWAL_PASSWORD', 'WITHDRAWAL_PASSWORD_RESET'),
  ...requestTypes(STATE_KEY, 'UPDATE_USER_SETTING'),
  UPDATE_USER_PREFERRED_DEPOSIT_FIAT: 'tovraUser/UPDATE_USER_PREFERRED_DEPOSIT_FIAT',
  ...requestTypes(
    STATE_KEY,
    'GET_SWIPE_PARAMS',
    'GET_SWIPE_STATUS',
    'GET_SWIPE_CARD_DETAILS',
    'GET_SWIPE_CARD_LOCKED_STATUS',
    'DO_LOCK_SWIPE_CARD',
    'DO_UNLOCK_SWIPE_CARD',
    'CHANGE_SWIPE_PIN',
  ),
  ...captchaTypes,
  ...passwordResetTypes,
  ...getLoginStatusTypes,
  ...getMFACodeTypes,
  ...mfaSetupTypes,
  ...updateLanguageTypes,
  ...UploadKycDocsTypes,
  ...UploadKycLevel1Types,
  ...UploadKycLevel2Types,
  ...UploadEUKycTypes,
  ...swipeTypes,
} as const;

/** The exchange user as the server sends him, kept whole; these are the fields that the app reads. */
export interface TovraUserRecord {
  mid?: string;
  email?: string;
  displayName?: string;
  kycLevel?: KYCLevel;
  kycApplicationStatus?: KYCApplicationStatus;
  needsKyc2?: boolean;
  /** Country codes of three letters. */
  jurisdiction?: string;
  appliedJurisdiction?: string;
  isTovraJp?: boolean;
  isTovraEu?: boolean;
  dagStatus?: DagStatus;
  defaultFiat?: string;
  referralCode?: string;
  referred?: boolean;
  customReferralCode?: CustomReferralCode;
  requireWhitelistedWithdrawals?: boolean;
  requireWithdrawalPassword?: boolean;
  /** Requests must name the app's own sub-account. */
  requireZarorIriSub?: boolean;
  /** The account still belongs to the app's own tenant on the exchange. */
  vellarinMigrationNeeded?: boolean;
  needsValidTin?: boolean;
  mobileHasDeposited?: boolean;
  mobileHasTraded?: boolean;
  monthlyVolume?: number;
  verifiedPhone?: boolean;
  hkStatus?: string;
  mfa?: TOVRA_MFA | null;
}

export interface CustomReferralCode {
  id: string | number;
  code: string;
}

/** `result` of the login status. */
export interface LoginStatus {
  account?: TovraAccountRecord | null;
  country?: string;
  loggedIn?: boolean;
  mfa?: TOVRA_MFA | null;
  /** The second factor that is still owed; empty when none is. */
  mfaRequired?: TOVRA_MFA | '';
  needsMfaReset?: boolean;
  needsPasswordReset?: boolean;
  requiresEmailLink?: boolean;
  state?: string;
  tokenizedStockAllowed?: boolean;
  user?: TovraUserRecord;
}

export interface TovraAccountRecord {
  spotMarginEnabled?: boolean;
}

/** True for each document that the exchange holds. */
export interface KycDocStatuses {
  idDocFront?: boolean;
  idDocBack?: boolean;
  idSelfie?: boolean;
  proofOfAddress?: boolean;
}

export interface KycFields {
  jurisdiction?: string;
  jurisdictionState?: string;
  dateOfBirth?: string;
  dateOfBirthYear?: number;
  verifiedPhoneNumberCountry?: string;
  fullLegalName?: string;
  streetAddress?: string;
  stateProvinceRegion?: string;
  parsedAddress?: { streetAddress?: string; city?: string; stateProvinceRegion?: string; postalCode?: string };
}

export interface KycPhoneFields {
  fullPhone?: string;
  phoneCountry?: string;
}

export interface ApiKeyRecord {
  key: string;
  /** Only in the answer to a create. */
  secret?: string;
  createdAt: string;
  readOnly: boolean;
}

/** The claims of the exchange's own tokens. */
export interface TovraTokenClaims {
  exp?: number;
  /** Of its holder. */
  mid?: string | number;
  /** Present once its holder has passed the second factor. */
  mfa?: unknown;
  requiresEmailLink?: boolean;
}

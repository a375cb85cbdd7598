import type { SwipeCardDetailsRecord, SwipeStatusRecord } from '../../card/types.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { createTovraRSAA, optOut, requestOf, type TovraAnswer } from '../requests/exchange.ts';
import { pathOf } from '../requests/path.ts';
import type { FailureAction } from '../requests/types.ts';
import { createTovraXHR } from '../requests/upload.ts';
import type { DagStatus, JumioStatus } from './enums.ts';
import {
  type ApiKeyRecord,
  type CustomReferralCode,
  type KycDocStatuses,
  type KycFields,
  type KycPhoneFields,
  type TovraUserRecord,
  types,
  updateLanguageTypes,
} from './types.ts';

// Identity

export const getJumioStatus = (lang: string) =>
  createTovraRSAA<TovraAnswer<{ status: JumioStatus; url?: string }>>({
    endpoint: '/api/kyc/jumio',
    query: { lang },
    types: requestOf(types, 'GET_JUMIO_STATUS', { failure: optOut }),
  });

export const getStripeStatus = () =>
  createTovraRSAA<TovraAnswer<string>>({
    endpoint: '/api/kyc/stripe_verification_status',
    types: requestOf(types, 'GET_STRIPE_STATUS', { failure: optOut }),
  });

export const createStripeSession = () =>
  createTovraRSAA<TovraAnswer<{ url?: string; status?: string }>>({
    endpoint: '/api/kyc/create_stripe_session',
    types: requestOf(types, 'CREATE_STRIPE_SESSION', { failure: optOut }),
  });

export const getKycDocsStatus = () =>
  createTovraRSAA<TovraAnswer<KycDocStatuses>>({
    endpoint: '/api/kyc/docs',
    types: requestOf(types, 'GET_KYC_DOCS_STATUS'),
  });

export const getUserKycFields = () =>
  createTovraRSAA<TovraAnswer<KycFields>>({
    endpoint: '/api/kyc/fields',
    types: requestOf(types, 'GET_USER_KYC_FIELDS'),
  });

export const getUserPhoneFields = () =>
  createTovraRSAA<TovraAnswer<KycPhoneFields>>({
    endpoint: '/api/kyc/phone',
    types: requestOf(types, 'GET_USER_PHONE_FIELDS'),
  });

/** `unique`: refuse a number that another account has. */
export const validatePhoneNumber = ({
  phoneNumber,
  smsCode,
  country,
  unique = true,
}: {
  phoneNumber: string;
  smsCode: string;
  country: string;
  unique?: boolean;
}) =>
  createTovraRSAA({
    endpoint: '/api/kyc/validate_phone_number',
    method: 'POST',
    body: { phoneNumber, smsCode, country, unique },
    types: requestOf(types, 'VALIDATE_PHONE_NUMBER', { request: { phoneNumber } }),
  });

export const submitAdditionalKyc = (fields: {
  argentinianCbuCvu?: string;
  argentinianCuitCuil?: string;
  phoneInfo?: unknown;
  addressInfo?: unknown;
  dateOfBirth?: string;
  proofOfAddressFile?: unknown;
}) =>
  createTovraRSAA({
    endpoint: '/api/users/additional_kyc_info',
    method: 'POST',
    body: {
      argentinianCbuCvu: fields.argentinianCbuCvu,
      argentinianCuitCuil: fields.argentinianCuitCuil,
      phoneInfo: fields.phoneInfo,
      addressInfo: fields.addressInfo,
      dateOfBirth: fields.dateOfBirth,
      proofOfAddressFile: fields.proofOfAddressFile,
    },
    ignoreSubAccount: true,
    types: requestOf(types, 'SUBMIT_ADDITIONAL_KYC'),
  });

export const getTINUpdatesNeeded = () =>
  createTovraRSAA<TovraAnswer<{ need?: ('ssn' | 'kyc1' | 'support')[] }>>({
    endpoint: '/api/kyc/check_need_kyc',
    types: requestOf(types, 'GET_TIN_UPDATES_NEEDED'),
  });

export const updateTIN = (socialSecurityNumber: string) => {
  const formData = new FormData();
  formData.append('socialSecurityNumber', socialSecurityNumber);
  return createTovraXHR({
    endpoint: '/api/kyc/level_1_add_tin',
    formData,
    types: [types.UPDATE_TIN_REQUEST, types.UPDATE_TIN_SUCCESS, types.UPDATE_TIN_FAILURE],
  });
};

export const getJapanKycData = () =>
  createTovraRSAA<TovraAnswer<Record<string, unknown>>>({
    endpoint: '/api/kyc/japan_kyc_data',
    types: requestOf(types, 'GET_JAPAN_KYC_DATA'),
  });

export const getDagStatus = () =>
  createTovraRSAA<TovraAnswer<DagStatus>>({
    endpoint: '/api/kyc/dag',
    types: requestOf(types, 'GET_DAG_STATUS', { failure: optOut }),
  });

/** Neither of these two changes the stored status: ask for it again with `getDagStatus`. */
export const requestDagSubmission = () =>
  createTovraRSAA({
    endpoint: '/api/kyc/dag',
    method: 'POST',
    types: requestOf(types, 'REQUEST_DAG_SUBMISSION'),
  });
export const submitDagQuestionnaire = (data: Record<string, unknown>) =>
  createTovraRSAA({
    endpoint: '/api/kyc/dag/questionnaire',
    method: 'POST',
    body: { data },
    types: requestOf(types, 'SUBMIT_DAG_QUESTIONNAIRE'),
  });

// Referral codes

export const getCanChangeReferrer = () =>
  createTovraRSAA<TovraAnswer<boolean>>({
    endpoint: '/api/user/can_change_referrer',
    types: requestOf(types, 'GET_CAN_CHANGE_REFERRER', { failure: optOut }),
  });

/** Screens have a text of their own for a code that does not exist. */
const showRefusedReferral = (action: FailureAction) => {
  const { payload } = action;
  const isUnknownCode = payload.name === 'ApiError' && /invalid referral code/i.test(payload.response.error ?? '');
  if (!isUnknownCode) showVLErrorBanner({ action });
};

export const updateReferralCode = (referralCode: string) =>
  createTovraRSAA<TovraAnswer<TovraUserRecord>>({
    endpoint: '/api/user/referral_code',
    method: 'POST',
    body: { referralCode },
    types: requestOf(types, 'UPDATE_REFERRAL_CODE', { failure: { requestSideEffect: showRefusedReferral, ...optOut } }),
  });

export const getCustomReferralCodes = () =>
  createTovraRSAA<TovraAnswer<CustomReferralCode[]>>({
    endpoint: '/api/custom_referral_codes',
    types: requestOf(types, 'GET_CUSTOM_REFERRAL_CODES'),
  });

export const updateCustomReferralCode = (code: string) =>
  createTovraRSAA({
    endpoint: '/api/custom_referral_codes',
    method: 'POST',
    body: { code },
    types: requestOf(types, 'UPDATE_CUSTOM_REFERRAL_CODE'),
  });

export const deleteCustomReferralCode = (id: string | number) =>
  createTovraRSAA({
    endpoint: pathOf`/api/custom_referral_codes/${id}`,
    method: 'DELETE',
    types: requestOf(types, 'DELETE_CUSTOM_REFERRAL_CODE'),
  });

// API keys

export const getAllApiKeys = () =>
  createTovraRSAA<TovraAnswer<ApiKeyRecord[]>>({
    endpoint: '/api/api_keys',
    types: requestOf(types, 'GET_ALL_API_KEYS'),
  });

/** Read-only, and bound to the app's own sub-account for a user who trades through it. */
export const createNewApiKey = () =>
  createTovraRSAA<TovraAnswer<ApiKeyRecord>>({
    endpoint: '/api/api_keys',
    method: 'POST',
    body: ({ tovraUser }) => ({ readOnly: true, subaccountSpecific: !!tovraUser.user?.requireZarorIriSub }),
    types: requestOf(types, 'CREATE_NEW_API_KEY'),
  });

export const clearNewApiKey = () => ({ type: types.CLEAR_NEW_API_KEY });

export const deleteApiKey = (key: string) =>
  createTovraRSAA({
    endpoint: pathOf`/api/api_keys/${key}`,
    method: 'DELETE',
    types: requestOf(types, 'DELETE_API_KEY'),
  });

// Withdrawal password

export const setWithdrawalPassword = ({ password, newPassword }: { password?: string; newPassword: string }) =>
  createTovraRSAA({
    endpoint: '/api/wallet/withdrawal_password',
    method: 'POST',
    body: { password, newPassword },
    types: requestOf(types, 'SET_WITHDRAWAL_PASSWORD'),
  });

export const requestWithdrawalPasswordReset = () =>
  createTovraRSAA({
    endpoint: '/api/wallet/withdrawal_password_reset',
    method: 'POST',
    types: requestOf(types, 'WITHDRAWAL_PASSWORD_RESET'),
  });

/** `reset_token` is the code of the mailed reset link. */
export const removeWithdrawalPassword = ({ password, reset_token }: { password?: string; reset_token?: string }) =>
  createTovraRSAA({
    endpoint: '/api/wallet/withdrawal_password',
    method: 'DELETE',
    body: { password, reset_token },
    types: requestOf(types, 'DELETE_WITHDRAWAL_PASSWORD'),
  });

// Debit card

export const getSwipeParams = () =>
  createTovraRSAA<TovraAnswer<Record<string, unknown>>>({
    endpoint: '/api/swipe/signup/params',
    types: requestOf(types, 'GET_SWIPE_PARAMS', { failure: optOut }),
  });

export const getSwipeStatus = () =>
  createTovraRSAA<TovraAnswer<SwipeStatusRecord>>({
    endpoint: '/api/swipe/status',
    types: requestOf(types, 'GET_SWIPE_STATUS'),
  });

export const getSwipeCardDetails = () =>
  createTovraRSAA<TovraAnswer<SwipeCardDetailsRecord>>({
    endpoint: '/api/swipe/show_number',
    method: 'POST',
    types: requestOf(types, 'GET_SWIPE_CARD_DETAILS'),
  });

export const getSwipeCardLockedStatus = () =>
  createTovraRSAA<TovraAnswer<boolean>>({
    endpoint: '/api/swipe/locked',
    types: requestOf(types, 'GET_SWIPE_CARD_LOCKED_STATUS'),
  });

export const doLockSwipeCard = () =>
  createTovraRSAA<TovraAnswer<{ locked?: boolean }>>({
    endpoint: '/api/swipe/lock_card',
    method: 'POST',
    types: requestOf(types, 'DO_LOCK_SWIPE_CARD'),
  });

export const doUnlockSwipeCard = () =>
  createTovraRSAA<TovraAnswer<{ locked?: boolean }>>({
    endpoint: '/api/swipe/unlock_card',
    method: 'POST',
    types: requestOf(types, 'DO_UNLOCK_SWIPE_CARD'),
  });

/** `code` proves the second factor. */
export const changeSwipePin = ({ code, password, pin }: { code: string; password: string; pin: string }) =>
  createTovraRSAA({
    endpoint: '/api/swipe/set_card_pin',
    method: 'POST',
    body: { code, password, pin },
    types: requestOf(types, 'CHANGE_SWIPE_PIN'),
  });

// Settings

export const updateUserSetting = ({ setting, value }: { setting: string; value: unknown }) =>
  createTovraRSAA<TovraAnswer<TovraUserRecord>>({
    endpoint: '/api/user/settings',
    method: 'POST',
    body: { setting, value },
    types: requestOf(types, 'UPDATE_USER_SETTING'),
  });

/** Kept by the app alone; the exchange's own setting is "defaultFiat". */
export const updateUserPreferredFiat = (fiat: string) => ({
  type: types.UPDATE_USER_PREFERRED_DEPOSIT_FIAT,
  payload: { fiat },
});

/** Tells the exchange in which language to write to the user. The app's own language is a matter of its settings. */
export const updateLanguage = (language: string) =>
  createTovraRSAA({
    endpoint: '/api/user/language',
    method: 'POST',
    body: { language: language === 'zh-Hans' ? 'zh' : language },
    types: requestOf(updateLanguageTypes, 'UPDATE_LANGUAGE', { request: { language } }),
  });

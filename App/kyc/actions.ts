/*
 * Builds the requests of the identity flows; nothing is sent until a caller dispatches the result.
 * Nearly all go through `createTovraRSAA`, which gets an endpoint, perhaps a body, and the action
 * types derived from one name; the tax number goes as form data instead. The status reads that
 * pages repeat are marked quiet, and the options given to `requestOf` decide how a failure is
 * treated.
 */
import { createTovraRSAA, optOut, requestOf, type TovraAnswer, withoutBanner } from '../core/requests/exchange.ts';
import { createTovraXHR } from '../core/requests/upload.ts';
import type { BrindleEKycStatus, DagStatus, JumioStatus } from '../core/tovraUser/enums.ts';
import { type KycDocStatuses, type KycFields, type KycPhoneFields, types } from '../core/tovraUser/types.ts';

// The pages that read these over and over say themselves when something is wrong.
const isQuiet = () => true;

/**
 * `lang` travels as a query parameter, and the answer may lack `url`, so check for it before
 * opening anything.
 */
export const getJumioStatus = (lang: string) =>
  createTovraRSAA<TovraAnswer<{ status: JumioStatus; url?: string }>>({
    endpoint: '/api/kyc/jumio',
    isQuiet,
    query: { lang },
    types: requestOf(types, 'GET_JUMIO_STATUS', { failure: optOut }),
  });

/**
 * The result is a bare string here, not an object with a `status` as in `getJumioStatus`.
 */
export const getStripeStatus = () =>
  createTovraRSAA<TovraAnswer<string>>({
    endpoint: '/api/kyc/stripe_verification_status',
    isQuiet,
    types: requestOf(types, 'GET_STRIPE_STATUS', { failure: optOut }),
  });

/**
 * Not quiet, unlike the status read above: it is meant for a single step of the user, not for
 * repeated asking. All three fields of the answer are optional.
 */
export const createStripeSession = () =>
  createTovraRSAA<TovraAnswer<{ url?: string; return_url?: string; status?: string }>>({
    endpoint: '/api/kyc/create_stripe_session',
    types: requestOf(types, 'CREATE_STRIPE_SESSION', { failure: optOut }),
  });

/**
 * Uses the default failure handling, with neither `isQuiet` nor `optOut`.
 */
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

/**
 * Reads the phone fields alone, from an endpoint apart from the other identity fields.
 */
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
  /**
   * Left out, it counts as true, so a caller has to pass false to allow a number that another
   * account has.
   */
  unique?: boolean;
}) =>
  createTovraRSAA({
    endpoint: '/api/kyc/validate_phone_number',
    method: 'POST',
    body: { phoneNumber, smsCode, country, unique },
    types: requestOf(types, 'VALIDATE_PHONE_NUMBER', { request: { phoneNumber } }),
  });

/**
 * Every field is optional, so a caller sends just what was asked of the user. The body is put
 * together by name: a new field must be added both to this type and to the body below, or it will
 * not be sent.
 */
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

/**
 * `need` may be missing, which is not the same as an empty list to code that reads its length. The
 * entries name what is still wanted, and several can come at once.
 */
export const getTINUpdatesNeeded = () =>
  createTovraRSAA<TovraAnswer<{ need?: ('ssn' | 'kyc1' | 'support')[] }>>({
    endpoint: '/api/kyc/check_need_kyc',
    types: requestOf(types, 'GET_TIN_UPDATES_NEEDED'),
  });

/**
 * The string is appended exactly as given, so any grouping from the input field has to be dealt
 * with before the call.
 */
export const updateTIN = (socialSecurityNumber: string) => {
  const formData = new FormData();
  formData.append('socialSecurityNumber', socialSecurityNumber);
  // `createTovraXHR` takes the three action types written out, in the order request, success,
  // failure.
  return createTovraXHR({
    endpoint: '/api/kyc/level_1_add_tin',
    formData,
    types: [types.UPDATE_TIN_REQUEST, types.UPDATE_TIN_SUCCESS, types.UPDATE_TIN_FAILURE],
  });
};

/**
 * Quiet like the other repeated reads, but a failure is handled the default way, as no `optOut` is
 * given. `eKycStatus` may be absent from the answer.
 */
export const getJapanKycData = () =>
  createTovraRSAA<TovraAnswer<{ eKycStatus?: BrindleEKycStatus }>>({
    endpoint: '/api/kyc/japan_kyc_data',
    isQuiet,
    types: requestOf(types, 'GET_JAPAN_KYC_DATA'),
  });

/**
 * The one read for this flow. After either of the two posts below, dispatch it again to see the
 * new status.
 */
export const getDagStatus = () =>
  createTovraRSAA<TovraAnswer<DagStatus>>({
    endpoint: '/api/kyc/dag',
    isQuiet,
    types: requestOf(types, 'GET_DAG_STATUS', { failure: optOut }),
  });

/**
 * Neither of these two changes the stored status: ask for it again with `getDagStatus`. It also tells what has arrived
 * although the answer was lost, so nobody reads of a failure before.
 */
export const requestDagSubmission = () =>
  createTovraRSAA({
    endpoint: '/api/kyc/dag',
    method: 'POST',
    types: requestOf(types, 'REQUEST_DAG_SUBMISSION', { failure: withoutBanner }),
  });
/**
 * The answers are wrapped, so the body is `{ data: { ... } }` and not the answers themselves.
 * Their keys are not checked here; the caller must use those the exchange expects.
 */
export const submitDagQuestionnaire = (data: Record<string, unknown>) =>
  createTovraRSAA({
    endpoint: '/api/kyc/dag/questionnaire',
    method: 'POST',
    body: { data },
    types: requestOf(types, 'SUBMIT_DAG_QUESTIONNAIRE', { failure: withoutBanner }),
  });

import {
  createTovraRSAA,
  optOut,
  requestOf,
  type TovraAnswer,
  unasked,
  withoutBanner,
} from '../core/requests/exchange.ts';
import type { ResultAction, Thunk } from '../core/requests/types.ts';
import { createTovraXHR } from '../core/requests/upload.ts';
import type { TovraUserRecord } from '../core/tovraUser/types.ts';
import { createForm } from '../device/files.ts';
import { getKycDocsStatus } from './actions.ts';
import {
  type IntlLevel1,
  type IntlLevel2,
  intlLevel1,
  intlLevel2,
  type KycDocs,
  kycDocs,
  type UsLevel1,
  type UsLevel2,
  usLevel1,
  usLevel2,
} from './fields.ts';
import { UploadEUKycTypes, UploadKycDocsTypes, UploadKycLevel1Types, UploadKycLevel2Types } from './types.ts';

type Fields = Parameters<typeof createForm>[0];

const headers = { 'Content-Type': 'multipart/form-data' };

/** The user; or a new token (perhaps an empty one) and the user. */
export type Level1Answer = TovraUserRecord | { token: string; user: TovraUserRecord };
export const userOf = (answer: Level1Answer | null | undefined): TovraUserRecord =>
  (answer && 'token' in answer ? answer.user : answer) ?? {};

const uploadLevel1 = (fields: Fields) =>
  createTovraRSAA<TovraAnswer<Level1Answer>>({
    endpoint: '/api/kyc/level_1',
    method: 'POST',
    body: () => createForm(fields),
    headers,
    types: requestOf(UploadKycLevel1Types, 'UPLOAD_KYC_LEVEL1', { failure: optOut }),
  });

export const uploadKycLevel1 = (form: UsLevel1) => uploadLevel1(usLevel1(form));
export const uploadKycLevel1Intl = (form: IntlLevel1) => uploadLevel1(intlLevel1(form));

/** Every answer under its own name. */
export const uploadEUKyc = (answers: Fields) =>
  createTovraRSAA<TovraAnswer<TovraUserRecord>>({
    endpoint: '/api/kyc/europe',
    method: 'POST',
    body: () => createForm(answers),
    headers,
    types: requestOf(UploadEUKycTypes, 'UPLOAD_EU_KYC', { failure: optOut }),
  });

const uploadLevel2 = (fields: Fields) =>
  createTovraXHR<TovraAnswer<TovraUserRecord>>({
    endpoint: '/api/kyc/level_3',
    formData: createForm(fields),
    // The page finds out first whether the exchange has it all the same.
    types: requestOf(UploadKycLevel2Types, 'UPLOAD_KYC_LEVEL2', { failure: withoutBanner }),
  });

export const uploadKycLevel2US = (form: UsLevel2) => uploadLevel2(usLevel2(form));
export const uploadKycLevel2Intl = (form: IntlLevel2) => uploadLevel2(intlLevel2(form));

/** Documents that were missing. Those that are not given stay as the exchange has them. */
export const uploadKycDocs =
  (form: KycDocs): Thunk<Promise<ResultAction>> =>
  async (dispatch) => {
    const result = await dispatch(
      createTovraXHR({
        endpoint: '/api/kyc/docs',
        formData: createForm(kycDocs(form)),
        types: requestOf(UploadKycDocsTypes, 'UPLOAD_KYC_DOCS'),
      }),
    );
    // Also after a lost answer: nobody is asked again for what the exchange has.
    void dispatch(unasked(getKycDocsStatus()));
    return result;
  };

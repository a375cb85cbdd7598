import { requestOf } from '../core/requests/exchange.ts';
import { createTovraXHR } from '../core/requests/upload.ts';
import { createForm } from '../device/files.ts';
import type { SwipeSignupForm } from './signup/application.ts';
import { UploadSwipeKycDocsTypes } from './types.ts';

type Photos = Pick<SwipeSignupForm, 'frontIdImage' | 'backIdImage' | 'selfieImage' | 'proofOfAddressImage'>;

/** What the form holds: the exchange keeps what it has already. */
export const uploadSwipeKycDocs = (photos: Photos) =>
  createTovraXHR({
    endpoint: '/api/kyc/docs',
    formData: createForm({
      idDocFront: photos.frontIdImage,
      idDocBack: photos.backIdImage,
      idSelfie: photos.selfieImage,
      proofOfAddress: photos.proofOfAddressImage,
    }),
    types: requestOf(UploadSwipeKycDocsTypes, 'UPLOAD_SWIPE_KYC_DOCS'),
  });

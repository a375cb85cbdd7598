import { requestTypes } from '../core/requests/types.ts';

// Part of the exchange user's own table: his slice keeps what the uploads answer.
export const UploadKycLevel1Types = requestTypes('tovraUser', 'UPLOAD_KYC_LEVEL1');
export const UploadKycLevel2Types = requestTypes('tovraUser', 'UPLOAD_KYC_LEVEL2');
export const UploadEUKycTypes = requestTypes('tovraUser', 'UPLOAD_EU_KYC');
export const UploadKycDocsTypes = requestTypes('tovraUser', 'UPLOAD_KYC_DOCS');

/** The exchange has two platforms: one for the United States, one for everybody else. */
export const TOVRA_REGIONS = { TOVRA_COM: 'TOVRA_COM', TOVRA_US: 'TOVRA_US' } as const;
export type TOVRA_REGIONS = (typeof TOVRA_REGIONS)[keyof typeof TOVRA_REGIONS];

export const TOVRA_MFA = { EMAIL: 'email', SMS: 'sms', TOTP: 'totp', WEBAUTHN: 'webauthn' } as const;
export type TOVRA_MFA = (typeof TOVRA_MFA)[keyof typeof TOVRA_MFA];

/** What an e-mailed confirmation code is for. */
export const MFACodePurpose = {
  ADD_ADDRESS: 'add_address',
  CHANGE_MFA: 'change_mfa',
  ENABLE_WHITELIST: 'enable_whitelist',
  Login: 'login',
  Withdrawal: 'withdrawal',
  ADD_CARD: 'add_card',
} as const;
export type MFACodePurpose = (typeof MFACodePurpose)[keyof typeof MFACodePurpose];

/** How far the user's identity is verified. Ordered: a higher level includes the lower ones. */
export const KYCLevel = { ZERO: 0, ONE: 1, TWO: 2 } as const;
export type KYCLevel = (typeof KYCLevel)[keyof typeof KYCLevel];

export const KYCApplicationStatus = {
  NOT_STARTED: 'not_started',
  SUBMITTED: 'submitted',
  REJECTED: 'rejected',
  ACTION_NEEDED: 'action_needed',
} as const;
export type KYCApplicationStatus = (typeof KYCApplicationStatus)[keyof typeof KYCApplicationStatus];

export const KYCType = { INDIVIDUAL: 'individual', INSTITUTION: 'institution' } as const;
export type KYCType = (typeof KYCType)[keyof typeof KYCType];

export const BrindleEKycStatus = { PENDING: 'pending', COMPLETE: 'complete', FAILED: 'failed' } as const;
export type BrindleEKycStatus = (typeof BrindleEKycStatus)[keyof typeof BrindleEKycStatus];

export const JapanMigrationStatus = {
  INCOMPLETE: 'incomplete',
  REJECTED: 'rejected',
  ACTION_NEEDED: 'action_needed',
  APPROVED: 'approved',
} as const;
export type JapanMigrationStatus = (typeof JapanMigrationStatus)[keyof typeof JapanMigrationStatus];

export const TOVRA_WHITELABEL = { vellarin: 'vellarin' } as const;

export const JumioStatus = { PENDING: 'pending', SUCCESS: 'success', ERROR: 'error' } as const;
export type JumioStatus = (typeof JumioStatus)[keyof typeof JumioStatus];

/** Where a European user stands on the way to trading tokenized stocks. */
export const DagStatus = {
  ACCEPTED: 'accepted',
  ACCEPTED_AND_PASSED_QUESTIONNAIRE: 'acceptedAndPassedQuestionnaire',
  NEEDS_REVIEW: 'needsReview',
  NOT_STARTED: 'notStarted',
  PENDING: 'pending',
  REJECTED: 'rejected',
} as const;
export type DagStatus = (typeof DagStatus)[keyof typeof DagStatus];

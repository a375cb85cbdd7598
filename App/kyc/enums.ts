/** What proves where somebody lives. */
export const ProofOfAddress = {
  BANK_STATEMENT: 'bank statement',
  LEASE_AGREEMENT: 'lease agreement',
  UTILITY_BILL: 'utility bill',
  GOVERNAMENT_ID: 'government id',
} as const;
export type ProofOfAddress = (typeof ProofOfAddress)[keyof typeof ProofOfAddress];

/** What proves who somebody is. */
export const GovIdDoc = {
  DRIVERS_LICENSE: 'drivers license',
  GOVERNAMENT_ID: 'government id',
  PASSPORT: 'passport',
} as const;
export type GovIdDoc = (typeof GovIdDoc)[keyof typeof GovIdDoc];

export const SourceOfFunds = {
  OCCUPATION: 'OCCUPATION',
  INVESTMENTS: 'INVESTMENTS',
  INHERITANCE: 'INHERITANCE',
  MINING: 'MINING',
} as const;
export type SourceOfFunds = (typeof SourceOfFunds)[keyof typeof SourceOfFunds];

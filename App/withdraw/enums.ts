// The texts are those of the exchange and of the links that it mails.

/** The ways in which money leaves. */
export const FiatWithdrawalType = {
  ACH_TRANSFER: 'ach_transfer',
  PAYSAFE_TRANSFER: 'paysafe_transfer',
  JAPAN_TRANSFER: 'japan_transfer',
  CRYPTO: 'crypto',
  INTERNATIONAL_WIRE: 'international_wire',
  DOMESTIC_WIRE: 'domestic_wire',
  BRAZILIAN_WIRE: 'brazilian_wire',
} as const;
export type FiatWithdrawalType = (typeof FiatWithdrawalType)[keyof typeof FiatWithdrawalType];

/** What is wrong with an amount of a currency. */
export const WithdrawFiatError = {
  MAX_LIMIT: 'MAX_LIMIT',
  MAX_LIMIT_PAYSAFE: 'MAX_LIMIT_PAYSAFE',
  MIN_REQUIREMENT: 'MIN_REQUIREMENT',
  INSUFFICIENT_FUNDS: 'INSUFFICIENT_FUNDS',
} as const;
export type WithdrawFiatError = (typeof WithdrawFiatError)[keyof typeof WithdrawFiatError];

/** What is wrong with an amount on the way to its destination. */
export const WithdrawCryptoError = {
  MIN_REQUIREMENT: 'MIN_REQUIREMENT',
  INSUFFICIENT_FUNDS: 'INSUFFICIENT_FUNDS',
} as const;
export type WithdrawCryptoError = (typeof WithdrawCryptoError)[keyof typeof WithdrawCryptoError];

/** Why less can leave than there is. */
export const WithdrawLimitError = {
  MAX_SINGLE_WITHDRAW: 'MAX_SINGLE_WITHDRAW',
  PENDING_DEPOSIT: 'PENDING_DEPOSIT',
  THRESHOLD: 'THRESHOLD',
} as const;
export type WithdrawLimitError = (typeof WithdrawLimitError)[keyof typeof WithdrawLimitError];

/** The smallest wire, in US dollars. */
export const INTL_USD_WITHDRAWAL_MIN = 100;
export const DOMESTIC_USD_WITHDRAWAL_MIN = 100;

/** A domestic wire costs at least this, in its own currency: from a smaller balance nothing would arrive. */
export const BRL_DOMESTIC_BASE_FEE = 10.06;
export const ARS_DOMESTIC_BASE_FEE = 10.06;
export const BRL_INTL_BASE_FEE = 10.06;

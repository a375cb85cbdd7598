import { requestTypes } from '../../core/requests/types.ts';
import type { WalletMethod } from '../enums.ts';

export const STATE_KEY = 'tovraWallets';

export const circleACHTypes = requestTypes(
  STATE_KEY,
  'CIRCLE_ACH_DEPOSIT',
  'CIRCLE_ACH_WITHDRAWAL_TOVRA',
  'CONFIRM_CIRCLE_DEPOSIT',
  'CREATE_CIRCLE_ACH_ACCOUNT',
);

export const types = {
  ...requestTypes(
    STATE_KEY,
    'ADD_WITHDRAWAL_ADDRESS_TOVRA',
    'DEPOSIT_FIAT',
    'DEPOSIT_USD_ON_TOVRAUS',
    'ENABLE_WHITELIST',
    'FIAT_WIRE_WITHDRAW_TOVRA',
    'GET_BALANCES',
    'GET_PAYPAL_ENABLED',
    'GET_WHITELISTED_ADDRESSES',
    'VALIDATE_ADDRESS',
    'WHITELIST_TOVRACARD',
    'WITHDRAW_CRYPTO_TOVRA',
  ),
  ...circleACHTypes,
} as const;

export interface WalletBalance {
  coin: string;
  total: number;
  free: number;
  spotBorrow: number;
  /** What can be sold, sent or withdrawn without borrowing. */
  availableWithoutBorrow: number;
  usdValue: number;
}

/** An entry of the withdrawal address book: a crypto address, a bank account or the debit card. */
export interface SavedAddress {
  id: number;
  coin: string;
  name: string;
  address: string | Record<string, unknown>;
  tag?: string;
  wallet?: WalletMethod;
  whitelisted: boolean;
  /** When a new entry may be used. */
  whitelistedAfter?: string;
}

import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { deviceInfo } from '../../device/info';
import type { WalletMethod } from '../enums.ts';
import type { SavedAddress, WalletBalance } from './records.ts';
import { types } from './types.ts';

// `code` proves the second factor, `password` is the withdrawal password of a user who has set one.

export const getBalances = () =>
  createTovraRSAA<TovraAnswer<WalletBalance[]>>({
    endpoint: '/api/wallet/balances',
    types: requestOf(types, 'GET_BALANCES'),
  });

export const getPayPalEnabled = () =>
  createTovraRSAA<TovraAnswer<boolean>>({
    endpoint: '/api/paypal/enabled',
    types: requestOf(types, 'GET_PAYPAL_ENABLED'),
  });

export const getWhitelistedAddresses = () =>
  createTovraRSAA<TovraAnswer<SavedAddress[]>>({
    endpoint: '/api/wallet/saved_addresses',
    types: requestOf(types, 'GET_WHITELISTED_ADDRESSES'),
  });

export const addWithdrawalAddressTovra = (fields: {
  address: SavedAddress['address'];
  code?: string;
  coin: string;
  name?: string;
  tag?: string;
  wallet?: string;
  password?: string;
}) =>
  createTovraRSAA<TovraAnswer<SavedAddress>>({
    endpoint: '/api/wallet/saved_addresses',
    method: 'POST',
    body: {
      address: fields.address,
      coin: fields.coin,
      code: fields.code,
      addressName: fields.name,
      tag: fields.tag,
      wallet: fields.wallet,
      password: fields.password,
      whitelist: true,
    },
    types: requestOf(types, 'ADD_WITHDRAWAL_ADDRESS_TOVRA'),
  });

export const whitelistCard = (code: string, password?: string) =>
  createTovraRSAA<TovraAnswer<SavedAddress>>({
    endpoint: '/api/wallet/saved_addresses/card',
    method: 'POST',
    body: { code, password, whitelist: true },
    types: requestOf(types, 'WHITELIST_TOVRACARD'),
  });

export const enableWhitelistingTovra = (code: string, password?: string) =>
  createTovraRSAA({
    endpoint: '/api/wallet/whitelisted_withdrawal_settings',
    method: 'POST',
    body: { code, password, updateExistingAddresses: true, whitelistDelayDays: 2 },
    types: requestOf(types, 'ENABLE_WHITELIST'),
  });

export const withdrawCryptoTovra = (fields: {
  address?: string;
  coin: string;
  code?: string;
  size?: number | string;
  tag?: string;
  nftId?: string | number;
  method?: WalletMethod | string;
  /** Stands for address, name and tag. */
  savedAddressId?: number;
  saveAddress?: boolean;
  addressName?: string;
  password?: string;
  travelRuleInfo?: Record<string, unknown>;
}) =>
  createTovraRSAA({
    endpoint: '/api/wallet/withdrawals',
    method: 'POST',
    body: {
      coin: fields.coin,
      code: fields.code,
      size: fields.size,
      nftId: fields.nftId,
      password: fields.password,
      method: fields.method,
      travelRuleInfo: fields.travelRuleInfo,
      ...(fields.savedAddressId
        ? { savedAddressId: fields.savedAddressId }
        : {
            address: fields.address,
            addressName: fields.addressName,
            saveAddress: fields.saveAddress,
            tag: fields.tag,
          }),
    },
    types: requestOf(types, 'WITHDRAW_CRYPTO_TOVRA'),
  });

export const fiatWireWithdrawTovra = (fields: {
  coin: string;
  size: number | string;
  code?: string;
  /** The wire instructions. */
  address?: Record<string, unknown>;
  savedAddressId?: number;
  saveAddress?: boolean;
  password?: string;
}) =>
  createTovraRSAA({
    endpoint: '/api/wallet/fiat_withdrawals',
    method: 'POST',
    body: {
      coin: fields.coin,
      size: fields.size,
      code: fields.code,
      address: fields.address,
      savedAddressId: fields.savedAddressId,
      saveAddress: fields.saveAddress,
      password: fields.password,
    },
    types: requestOf(types, 'FIAT_WIRE_WITHDRAW_TOVRA'),
  });

export const circleAchWithdrawalTovra = (
  achAccountId: string,
  coin: string,
  code: string,
  size: number | string,
  password?: string,
) =>
  createTovraRSAA({
    endpoint: '/api/wallet/circle_ach_withdrawals',
    method: 'POST',
    body: { code, achAccountId, coin, size, password },
    types: requestOf(types, 'CIRCLE_ACH_WITHDRAWAL_TOVRA'),
  });

/** `code` comes from the link that the exchange mailed. */
export const confirmCircleDeposit = (code: string) =>
  createTovraRSAA({
    endpoint: '/api/wallet/approve_circle_deposit',
    method: 'POST',
    body: { code, deviceId: deviceInfo.uniqueId },
    types: requestOf(types, 'CONFIRM_CIRCLE_DEPOSIT'),
  });

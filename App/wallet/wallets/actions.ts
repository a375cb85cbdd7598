import type { SwipeTransactionRecord } from '../../card/types.ts';
import { createTovraRSAA, requestOf, type TovraAnswer, withoutBanner } from '../../core/requests/exchange.ts';
import { decisive } from '../../core/requests/outcome.ts';
import { pathOf } from '../../core/requests/path.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import {
  type CirclePaymentStatus,
  PortfolioTimeframeLimit,
  type PortfolioTimeframes,
  type WalletMethod,
} from '../enums.ts';
import type {
  CirclePaymentRecord,
  DepositAddress,
  DepositLimitsRecord,
  PortfolioSnapshot,
  SavedAddress,
  TravelRuleInfo,
  WalletBalance,
  WalletTransaction,
  WithdrawalLimitsRecord,
} from './records.ts';
import { selectPortfolioTimeframe } from './selectors.ts';
import { types } from './types.ts';

// `code` proves the second factor, `password` is the withdrawal password of a user who has set one.

// Balances and histories

/** The latest read of the balances that was sent, and the latest that was answered. */
let asked = 0;
let answered = 0;

/** On a slow line, what was read before a payment may come after what was read behind it. */
export const getBalances = () => {
  let turn = 0;
  return createTovraRSAA<TovraAnswer<WalletBalance[]>>({
    endpoint: '/api/wallet/balances',
    // Worked out each time that it is sent: what is sent again after a return brings the latest.
    headers: () => {
      asked += 1;
      turn = asked;
      return {};
    },
    types: requestOf(types, 'GET_BALANCES', {
      success: () => {
        const isOvertaken = turn < answered;
        answered = Math.max(turn, answered);
        return { isOvertaken };
      },
    }),
  });
};

/** Newest first. `endTime`, in seconds, asks for what happened until then; without it the history starts anew. */
export const getTransactions = (coin: string, limit?: number, endTime?: number) =>
  createTovraRSAA<TovraAnswer<WalletTransaction[]>>({
    endpoint: '/api/wallet/transactions',
    query: { coin, end_time: endTime, limit },
    types: requestOf(types, 'GET_TRANSACTIONS', { success: { assetSymbol: coin, endTime } }),
  });

/** What the wallet was worth, hour by hour, over the chosen time frame. */
export const getPortfolioSnapShot = () => {
  // The frame may change before the answer comes.
  let timeframe: PortfolioTimeframes | undefined;
  return createTovraRSAA<TovraAnswer<{ records: PortfolioSnapshot[] }>>({
    endpoint: '/api/wallet/usd_value_snapshots',
    query: (state: RootState) => {
      timeframe = selectPortfolioTimeframe(state);
      return { limit: PortfolioTimeframeLimit[timeframe] };
    },
    types: requestOf(types, 'GET_PORTFOLIO_SNAPSHOT', { success: () => ({ timeframe }) }),
  });
};

export const updatePortfolioTimeframe = (timeframe: PortfolioTimeframes) => ({
  type: types.UPDATE_PORTFOLIO_TIMEFRAME,
  payload: { timeframe },
});

export const getSwipeTransactions = () =>
  createTovraRSAA<TovraAnswer<SwipeTransactionRecord[]>>({
    endpoint: '/api/swipe/transactions',
    types: requestOf(types, 'GET_SWIPE_TRANSACTIONS'),
  });

// Addresses of coins

export const getWalletAddress = (coin: string, method?: WalletMethod) =>
  createTovraRSAA<TovraAnswer<DepositAddress>>({
    endpoint: pathOf`/api/wallet/deposit_address/${coin}`,
    query: { method },
    types: requestOf(types, 'GET_WALLET_ADDRESS', { success: { assetSymbol: coin } }),
  });

/** A failure means that the exchange refuses the address. Nothing else is read: success may come without content. */
export const validateWalletAddress = (coin: string, address: string, tag?: string, method?: string) =>
  createTovraRSAA({
    endpoint: '/api/wallet/validate_address',
    query: { address, coin, tag, method },
    isWrapped: false,
    types: requestOf(types, 'VALIDATE_ADDRESS'),
  });

export const getTravelRuleInfo = ({ address }: { address: string }) =>
  createTovraRSAA<TovraAnswer<TravelRuleInfo | null>>({
    endpoint: '/api/users/travel_rule_info',
    query: { address },
    types: requestOf(types, 'GET_TRAVEL_RULE_INFO'),
  });

// Limits, fees, and numbers that the user has given

export const getDepositLimits = () =>
  createTovraRSAA<TovraAnswer<DepositLimitsRecord>>({
    endpoint: '/api/wallet/deposit_limits',
    types: requestOf(types, 'GET_DEPOSIT_LIMITS'),
  });

export const getWithdrawalLimits = () =>
  createTovraRSAA<TovraAnswer<WithdrawalLimitsRecord>>({
    endpoint: '/api/wallet/withdrawal_limits',
    types: requestOf(types, 'GET_WITHDRAWAL_LIMITS'),
  });

export const getWithdrawalFee = ({
  coin,
  address,
  size,
  method,
}: {
  coin: string;
  address?: string;
  size?: number;
  method?: string;
}) =>
  createTovraRSAA<TovraAnswer<{ fee: number }>>({
    endpoint: '/api/wallet/withdrawal_fee',
    query: { coin, address, size, method },
    types: requestOf(types, 'GET_CRYPTO_WITHDRAWAL_FEE'),
  });

export const getReturnedWireFees = () =>
  createTovraRSAA<TovraAnswer<Record<string, number>>>({
    endpoint: '/api/wallet/returned_wire_fees',
    types: requestOf(types, 'GET_RETURNED_WIRE_FEES'),
  });

export const getWireVideoRequired = () =>
  createTovraRSAA<TovraAnswer<boolean>>({
    endpoint: '/api/wallet/video_required_for_deposit',
    types: requestOf(types, 'GET_WIRE_VIDEO_REQUIRED'),
  });

export const getTaxId = () =>
  createTovraRSAA<TovraAnswer<string | null>>({
    endpoint: '/api/wallet/tax_id',
    types: requestOf(types, 'GET_TAX_ID'),
  });

export const getArgentinianCbuCvu = () =>
  createTovraRSAA<TovraAnswer<{ cbuCvu?: string } | null>>({
    endpoint: '/api/wallet/argentinian_cbu_cvu',
    types: requestOf(types, 'GET_ARGENTINIAN_CBU_CVU'),
  });

export const getArgentinianCuitCuil = () =>
  createTovraRSAA<TovraAnswer<{ cuitCuil?: string } | null>>({
    endpoint: '/api/wallet/argentinian_cuit_cuil',
    types: requestOf(types, 'GET_ARGENTINIAN_CUIT_CUIL'),
  });

// Crypto withdrawals and the address book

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
    types: requestOf(types, 'WITHDRAW_CRYPTO_TOVRA', { failure: { ...decisive, ...withoutBanner } }),
  });

/** The whole address book, whitelisted or not. */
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
    types: requestOf(types, 'ADD_WITHDRAWAL_ADDRESS_TOVRA', { failure: decisive }),
  });

/** Ask for the address book again afterwards: the entry stays in the stored one. */
export const removeAddress = (id: number) =>
  createTovraRSAA({
    endpoint: pathOf`/api/wallet/saved_addresses/${id}`,
    method: 'DELETE',
    types: requestOf(types, 'REMOVE_ADDRESS'),
  });

export const whitelistAddress = (id: number, code: string, password?: string) =>
  createTovraRSAA({
    endpoint: pathOf`/api/wallet/whitelisted_addresses/${id}`,
    method: 'POST',
    body: { code, password },
    types: requestOf(types, 'WHITELIST_ADDRESS'),
  });

export const whitelistCard = (code: string, password?: string) =>
  createTovraRSAA<TovraAnswer<SavedAddress>>({
    endpoint: '/api/wallet/saved_addresses/card',
    method: 'POST',
    body: { code, password, whitelist: true },
    types: requestOf(types, 'WHITELIST_TOVRACARD', { failure: decisive }),
  });

export const enableWhitelistingTovra = (code: string, password?: string) =>
  createTovraRSAA({
    endpoint: '/api/wallet/whitelisted_withdrawal_settings',
    method: 'POST',
    body: { code, password, updateExistingAddresses: true, whitelistDelayDays: 2 },
    types: requestOf(types, 'ENABLE_WHITELIST', { failure: decisive }),
  });

// Deposits under way. Whoever cancels one reads the history after a failure, and tells.

export const cancelFiatDeposit = (id: number | string) =>
  createTovraRSAA({
    endpoint: pathOf`/api/wallet/fiat_deposits/${id}`,
    method: 'DELETE',
    types: requestOf(types, 'CANCEL_FIAT_DEPOSIT', { failure: withoutBanner }),
  });

/** Card deposits, too. */
export const cancelAchDeposit = (id: number | string) =>
  createTovraRSAA({
    endpoint: '/api/wallet/circle_deposit',
    method: 'DELETE',
    body: { id },
    types: requestOf(types, 'CANCEL_ACH_DEPOSIT', { failure: withoutBanner }),
  });

export const getCirclePayments = (status: CirclePaymentStatus, credited?: boolean) =>
  createTovraRSAA<TovraAnswer<CirclePaymentRecord[]>>({
    endpoint: '/api/wallet/circle_payments',
    query: { credited, status },
    types: requestOf(types, 'GET_CIRCLE_DEPOSITS', { success: { status } }),
  });

export const getAllCirclePayments = () =>
  createTovraRSAA<TovraAnswer<CirclePaymentRecord[]>>({
    endpoint: '/api/wallet/circle_payments',
    types: requestOf(types, 'GET_ALL_CIRCLE_DEPOSITS'),
  });

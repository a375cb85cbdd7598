import { createTovraRSAA, requestOf, type TovraAnswer, withoutBanner } from '../../core/requests/exchange.ts';
import { decisive } from '../../core/requests/outcome.ts';
import { pathOf } from '../../core/requests/path.ts';
import { deviceInfo } from '../../device/info';
import type { BillingInfo, CircleAchAccountRecord, CirclePaymentRecord } from '../wallets/records.ts';
import { circleACHTypes as types } from '../wallets/types.ts';

// Dollars from and to bank accounts that the user has linked.

type AccountAnswer = TovraAnswer<CircleAchAccountRecord>;

export const getCircleACHAccounts = () =>
  createTovraRSAA<TovraAnswer<CircleAchAccountRecord[]>>({
    endpoint: '/api/ach/accounts',
    types: requestOf(types, 'GET_CIRCLE_ACH_ACCOUNTS'),
  });

/** What the linking service tells of the account: `data` holds the end of its number and the bank's name. */
export const createCircleACHAccount = (
  accountId: string,
  publicToken: string,
  name: string,
  data: { mask: string; institutionName: string },
  pendingManualVerification = false,
) =>
  createTovraRSAA<AccountAnswer>({
    endpoint: '/api/ach/accounts',
    method: 'POST',
    body: { accountId, blockForApproval: true, data, pendingManualVerification, publicToken, name },
    types: requestOf(types, 'CREATE_CIRCLE_ACH_ACCOUNT', { failure: decisive }),
  });

export const updateCircleACHAccountBillingInfo = (id: string, billingInfo: BillingInfo) =>
  createTovraRSAA<AccountAnswer>({
    endpoint: pathOf`/api/ach/accounts/${id}/billing_info`,
    method: 'POST',
    body: { billingInfo, blockForApproval: true },
    types: requestOf(types, 'UPDATE_CIRCLE_ACH_BILLING_INFO'),
  });

export const reauthorizeCircleACHAccount = (id: string) =>
  createTovraRSAA<AccountAnswer>({
    endpoint: pathOf`/api/ach/accounts/${id}/mark_reauthorized`,
    method: 'POST',
    types: requestOf(types, 'REAUTHORIZE_CIRCLE_ACH_ACCOUNT'),
  });

export const updateCircleAchManuallyVerified = (id: string) =>
  createTovraRSAA<AccountAnswer>({
    endpoint: pathOf`/api/ach/accounts/${id}/manually_verified`,
    method: 'POST',
    types: requestOf(types, 'UPDATE_CIRCLE_ACH_MANUALLY_VERIFIED'),
  });

export const deleteCircleACHAccount = (id: string) =>
  createTovraRSAA({
    endpoint: pathOf`/api/ach/accounts/${id}`,
    method: 'DELETE',
    types: requestOf(types, 'DELETE_CIRCLE_ACH_ACCOUNT', { success: { id } }),
  });

/** The way back into the app from a bank's page: on Android by the package's name, on iOS by an address. */
interface ReturnFromBank {
  androidPackageName?: string;
  redirectUri?: string;
}

export const getPlaidLinkToken = ({
  androidPackageName,
  products,
  redirectUri,
}: ReturnFromBank & { products: string[] }) =>
  createTovraRSAA<TovraAnswer<{ link_token: string }>>({
    endpoint: '/api/ach/accounts/link_token',
    method: 'POST',
    body: { androidPackageName, products, redirectUri },
    types: requestOf(types, 'GET_PLAID_LINK_TOKEN'),
  });

/** For an account that its bank asks the user to confirm again. */
export const getUpdatePlaidLinkToken = ({ id, androidPackageName, redirectUri }: ReturnFromBank & { id: string }) =>
  createTovraRSAA<TovraAnswer<{ link_token: string }>>({
    endpoint: pathOf`/api/ach/accounts/${id}/link_token`,
    method: 'POST',
    body: { androidPackageName, redirectUri },
    types: requestOf(types, 'GET_UPDATE_PLAID_LINK_TOKEN'),
  });

export const circleAchDeposit = (achAccountId: string, coin: string, size: number) =>
  createTovraRSAA<TovraAnswer<CirclePaymentRecord>>({
    endpoint: '/api/wallet/circle_ach_deposit',
    method: 'POST',
    body: { achAccountId, coin, deviceId: deviceInfo.uniqueId, size },
    types: requestOf(types, 'CIRCLE_ACH_DEPOSIT', { failure: decisive }),
  });

export const getCircleACHDeposit = (id: string | number) =>
  createTovraRSAA<TovraAnswer<CirclePaymentRecord>>({
    endpoint: pathOf`/api/wallet/circle_payments/${id}`,
    // Read over and over while the user waits, who is told how it ends.
    types: requestOf(types, 'GET_CIRCLE_ACH_DEPOSIT', { failure: withoutBanner }),
  });

/** `code` comes from the link that the exchange mailed; card deposits are confirmed so, too. */
export const confirmCircleDeposit = (code: string) =>
  createTovraRSAA({
    endpoint: '/api/wallet/approve_circle_deposit',
    method: 'POST',
    body: { code, deviceId: deviceInfo.uniqueId },
    types: requestOf(types, 'CONFIRM_CIRCLE_DEPOSIT', { failure: decisive }),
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
    types: requestOf(types, 'CIRCLE_ACH_WITHDRAWAL_TOVRA', { failure: { ...decisive, ...withoutBanner } }),
  });

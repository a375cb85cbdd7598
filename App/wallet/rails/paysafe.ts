/*
 * Builds the requests for two kinds of bank account: a single offline one, created without any
 * details, and a list of rapid transfer ones, added by IBAN and BIC. Deposits and withdrawals name
 * their account by paysafeAccountId, so an account has to exist before money can move. Calling a
 * function only describes the request, and dispatching the result sends it.
 */
import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { decisive } from '../../core/requests/outcome.ts';
import type { PaySafeOfflineAccount, PaySafeRealTimeAccount } from '../wallets/records.ts';
import { types } from '../wallets/types.ts';

// Euros by SEPA, to an account of the user's own, and from linked banks in real time.

export const getOfflinePaySafeAccounts = () =>
  createTovraRSAA<TovraAnswer<PaySafeOfflineAccount | null>>({
    endpoint: '/api/paysafe/offline/accounts',
    types: requestOf(types, 'GET_OFFLINE_PAYSAFE_ACCOUNTS'),
  });

export const createPaySafeOfflineAccount = () =>
  createTovraRSAA({
    endpoint: '/api/paysafe/offline/accounts',
    method: 'POST',
    types: requestOf(types, 'CREATE_PAYSAFE_OFFLINE_ACCOUNT'),
  });

/**
 * The id travels in the body here and not in the path, so it needs no escaping by pathOf.
 */
export const updatePaySafeOfflineAccount = (paysafeAccountId: string | number) =>
  createTovraRSAA({
    endpoint: '/api/paysafe/offline/update_account',
    method: 'POST',
    body: { paysafeAccountId },
    types: requestOf(types, 'UPDATE_PAYSAFE_OFFLINE_ACCOUNT'),
  });

/**
 * Answers with a list, where the offline request gives one account or null, so the caller has to
 * choose which account a payment uses.
 */
export const getPaySafeRapidTransferAccounts = () =>
  createTovraRSAA<TovraAnswer<PaySafeRealTimeAccount[]>>({
    endpoint: '/api/paysafe/rapid_transfer/accounts',
    types: requestOf(types, 'GET_PAYSAFE_RAPID_TRANSFER_ACCOUNTS'),
  });

export const createPaysafeRapidTransferAccount = ({ iban, bic }: { iban: string; bic: string }) =>
  createTovraRSAA({
    endpoint: '/api/paysafe/rapid_transfer/accounts',
    method: 'POST',
    body: { bic, iban },
    types: requestOf(types, 'CREATE_PAYSAFE_RAPID_TRANSFER_ACCOUNT', { failure: decisive }),
  });

/** The bank's page, where the user pays, leads back to one of the two addresses. */
export const initiatePaysafeRTDeposit = (deposit: {
  paysafeAccountId: string | number;
  size: number;
  /**
   * Neither address has a default, so the caller must supply both.
   */
  linkSuccess: string;
  linkFailure: string;
}) =>
  createTovraRSAA<TovraAnswer<{ data?: { status?: string; notes?: { note?: string }[] }[] }>>({
    endpoint: '/api/paysafe/deposits',
    method: 'POST',
    body: {
      paysafeAccountId: deposit.paysafeAccountId,
      size: deposit.size,
      linkSuccess: deposit.linkSuccess,
      linkFailure: deposit.linkFailure,
    },
    types: requestOf(types, 'INITIATE_PAYSAFE_RAPID_TRANSFER_DEPOSIT'),
  });

/**
 * The password may be left out, the code may not. A 502 or a dropped connection leaves the outcome
 * unknown, because the withdrawal may have been taken on all the same.
 */
export const initiatePaysafeWithdrawal = (withdrawal: {
  paysafeAccountId: string | number;
  code: string;
  size: number;
  password?: string;
}) =>
  createTovraRSAA({
    endpoint: '/api/paysafe/withdrawals',
    method: 'POST',
    body: {
      paysafeAccountId: withdrawal.paysafeAccountId,
      code: withdrawal.code,
      size: withdrawal.size,
      password: withdrawal.password,
    },
    types: requestOf(types, 'INITIATE_PAYSAFE_RAPID_TRANSFER_WITHDRAWAL', { failure: decisive }),
  });

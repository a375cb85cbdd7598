/*
 * Builds the requests that read the deposit details, list and add Japanese bank accounts and
 * withdraw yen to one of them. Calling a function sends nothing yet: the action it returns has to
 * be dispatched. Adding an account goes through createTovraXHR because it carries a form.
 */
import { createTovraRSAA, requestOf, type TovraAnswer, withoutBanner } from '../../core/requests/exchange.ts';
import { decisive } from '../../core/requests/outcome.ts';
import { createTovraXHR } from '../../core/requests/upload.ts';
import type { JapanBankAccount, JapanDepositInfo } from '../wallets/records.ts';
import { types } from '../wallets/types.ts';

export const getJapanDepositInfo = () =>
  createTovraRSAA<TovraAnswer<JapanDepositInfo>>({
    endpoint: '/api/wallet/japan_deposit_info',
    types: requestOf(types, 'GET_JAPAN_DEPOSIT_INFO'),
  });

export const getJapanBankAccounts = () =>
  createTovraRSAA<TovraAnswer<JapanBankAccount[]>>({
    endpoint: '/api/wallet/japan_bank_accounts',
    types: requestOf(types, 'GET_JAPAN_BANK_ACCOUNTS'),
  });

/** The form holds the account's fields and a picture that proves it. Whoever gets no answer looks into the list. */
export const createJapanBankAccount = (formData: FormData | Promise<FormData>) =>
  createTovraXHR({
    endpoint: '/api/wallet/japan_bank_accounts',
    formData,
    types: requestOf(types, 'CREATE_JAPAN_BANK_ACCOUNT', { failure: decisive }),
  });

/**
 * A lost connection or an unreadable answer must not count as a refusal, since the money may
 * already be on its way. In the merged failure options, withoutBanner would win over decisive on a
 * shared key.
 */
export const withdrawToJapanBankAccount = (withdrawal: {
  accountId: string | number;
  code: string;
  password?: string;
  size: number;
}) =>
  createTovraRSAA({
    endpoint: '/api/wallet/jpy_withdrawals',
    method: 'POST',
    body: {
      accountId: withdrawal.accountId,
      code: withdrawal.code,
      password: withdrawal.password,
      size: withdrawal.size,
    },
    types: requestOf(types, 'WITHDRAW_TO_JAPAN_BANK_ACCOUNT', { failure: { ...decisive, ...withoutBanner } }),
  });

/**
 * A plain action without an endpoint. The withdrawal does not read this choice and must be given
 * its own accountId.
 */
export const updateJapanSelectedWithdrawalAccountId = (accountId: string | number) => ({
  type: types.UPDATE_JAPAN_SELECTED_ACCOUNT_ID,
  payload: { accountId },
});

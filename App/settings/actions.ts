import { createTovraRSAA, requestOf, type TovraAnswer, withoutBanner } from '../core/requests/exchange.ts';
import { decisive } from '../core/requests/outcome.ts';
import { type TovraUserRecord, types, updateLanguageTypes } from '../core/tovraUser/types.ts';

export const updateUserSetting = ({ setting, value }: { setting: string; value: unknown }) =>
  createTovraRSAA<TovraAnswer<TovraUserRecord>>({
    endpoint: '/api/user/settings',
    method: 'POST',
    body: { setting, value },
    types: requestOf(types, 'UPDATE_USER_SETTING'),
  });

/** Kept by the app alone; the exchange's own setting is "defaultFiat". */
export const updateUserPreferredFiat = (fiat: string) => ({
  type: types.UPDATE_USER_PREFERRED_DEPOSIT_FIAT,
  payload: { fiat },
});

/** Tells the exchange in which language to write to the user. The app's own language is a matter of its settings. */
export const updateLanguage = (language: string) =>
  createTovraRSAA({
    endpoint: '/api/user/language',
    method: 'POST',
    body: { language: language === 'zh-Hans' ? 'zh' : language },
    types: requestOf(updateLanguageTypes, 'UPDATE_LANGUAGE', { request: { language } }),
  });

// Withdrawal password

export const setWithdrawalPassword = ({ password, newPassword }: { password?: string; newPassword: string }) =>
  createTovraRSAA({
    endpoint: '/api/wallet/withdrawal_password',
    method: 'POST',
    body: { password, newPassword },
    types: requestOf(types, 'SET_WITHDRAWAL_PASSWORD', { failure: { ...decisive, ...withoutBanner } }),
  });

export const requestWithdrawalPasswordReset = () =>
  createTovraRSAA({
    endpoint: '/api/wallet/withdrawal_password_reset',
    method: 'POST',
    types: requestOf(types, 'WITHDRAWAL_PASSWORD_RESET', { failure: withoutBanner }),
  });

/** `reset_token` is the code of the mailed reset link. */
export const removeWithdrawalPassword = ({ password, reset_token }: { password?: string; reset_token?: string }) =>
  createTovraRSAA({
    endpoint: '/api/wallet/withdrawal_password',
    method: 'DELETE',
    body: { password, reset_token },
    types: requestOf(types, 'DELETE_WITHDRAWAL_PASSWORD', { failure: { ...decisive, ...withoutBanner } }),
  });

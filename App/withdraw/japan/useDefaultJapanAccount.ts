import { useAppSelector } from '../../core/store/hooks.ts';
import { JapanBankStatus } from '../../wallet/enums.ts';
import type { JapanBankAccount } from '../../wallet/wallets/records.ts';
import { selectJapanBankAccounts } from '../../wallet/wallets/selectors.ts';

/** Where yen go unless told: the first account that may be paid, else the first one. */
export const findDefaultJapanAccount = (accounts: readonly JapanBankAccount[]): JapanBankAccount | undefined =>
  accounts.find(({ approvalStatus }) => approvalStatus === JapanBankStatus.APPROVED) ?? accounts[0];

export const useDefaultJapanAccount = () => findDefaultJapanAccount(useAppSelector(selectJapanBankAccounts));

import { useAppSelector } from '../../core/store/hooks.ts';
import { JapanBankStatus } from '../../wallet/enums.ts';
import { selectJapanBankAccounts } from '../../wallet/wallets/selectors.ts';

/** Where yen go unless told: the first account that may be paid, else the first one. */
export function useDefaultJapanAccount() {
  const accounts = useAppSelector(selectJapanBankAccounts);
  return accounts.find(({ approvalStatus }) => approvalStatus === JapanBankStatus.APPROVED) ?? accounts[0];
}

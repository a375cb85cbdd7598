import { useAppSelector } from '../../core/store/hooks.ts';
import { JapanBankStatus } from '../../wallet/enums.ts';
import { selectJapanBankAccounts } from '../../wallet/wallets/selectors.ts';

const { APPROVED, REQUESTED } = JapanBankStatus;

/** Where yen go unless told: the first account that may be paid, else one that may be soon, else the first one. */
export function useDefaultJapanAccount() {
  const accounts = useAppSelector(selectJapanBankAccounts);
  const findOne = (wanted: JapanBankStatus) => accounts.find(({ approvalStatus }) => approvalStatus === wanted);
  return findOne(APPROVED) ?? findOne(REQUESTED) ?? accounts[0];
}

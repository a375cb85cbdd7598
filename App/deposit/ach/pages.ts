import { useAppSelector } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';
import type { CircleAchAccountRecord } from '../../wallet/wallets/records.ts';
import { selectCircleAchAccounts } from '../../wallet/wallets/selectors.ts';
import type { TypedAmount } from '../amount/typed.ts';
import { selectFirstAchAccount } from './accounts.ts';

export interface AchDepositForm extends TypedAmount {
  /** Linked banks pay in dollars, whatever the user's own currency is. */
  assetSymbol: string;
  /** Of the linked account that pays. */
  sourceId: string;
}

export interface AchDepositPages {
  DepositFiatACHFormView: undefined;
  DepositFiatACHReview: undefined;
  DepositFiatACHConfirmNeeded: undefined;
  DepositFiatProcessingDeposit: { id: string | number };
  DepositFiatACHConfirmation: { instantDeposit: boolean; pending: boolean };
}
export const useAchDepositNavigation = useFormStackNavigation<AchDepositPages>;

/** The account that pays: the first that can, in place of one that is not there. */
export const selectAchSource = (state: RootState, sourceId: string): CircleAchAccountRecord | undefined =>
  selectCircleAchAccounts(state)[sourceId] ?? selectFirstAchAccount(state);

export function useAchSource() {
  const [sourceId] = useForm<string>('sourceId');
  return useAppSelector((state) => selectAchSource(state, sourceId));
}

export const nameAccount = ({ data, name }: CircleAchAccountRecord) => data?.institutionName || name;

import { useAppSelector } from '../../core/store/hooks.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';
import type { CircleAchAccountRecord } from '../../wallet/wallets/records.ts';
import { selectCircleAchAccounts } from '../../wallet/wallets/selectors.ts';

export interface AchDepositForm {
  assetSymbol: string;
  /** As the region writes it. */
  size: string;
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

/** The account that pays: the first of the list in place of one that is no longer there. */
export function useAchSource(): CircleAchAccountRecord | undefined {
  const [sourceId] = useForm<string>('sourceId');
  const accounts = useAppSelector(selectCircleAchAccounts);
  return accounts[sourceId] ?? Object.values(accounts)[0];
}

export const nameAccount = ({ data, name }: CircleAchAccountRecord) => data?.institutionName || name;

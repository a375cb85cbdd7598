import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';

export interface MobileMoneyPages {
  MobileMoneyDepositAmountForm: undefined;
  MobileMoneyDepositInfoPage: undefined;
}
export const useMobileMoneyNavigation = useFormStackNavigation<MobileMoneyPages>;

export const fiat = 'GHS';

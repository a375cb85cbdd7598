import { StackActions, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useDismiss } from '../../ui/utils/DismissContext.ts';

export interface WithdrawalPasswordPages {
  WithdrawalPassword: undefined;
  CreateWithdrawalPassword: undefined;
  ChangeWithdrawalPassword: undefined;
  WithdrawalPasswordDisable: undefined;
  WithdrawalPasswordResetConfirmation: undefined;
  /** The code of the mailed link. */
  WithdrawalPasswordResetPage: { reset_token?: string } | undefined;
}

export const useWithdrawalPasswordNavigation = () =>
  useNavigation<
    NativeStackNavigationProp<{ [Page in keyof WithdrawalPasswordPages]: WithdrawalPasswordPages[Page] }>
  >();

/** Back to the page of the settings that led here. Where a mailed link landed there is none: then the flow closes. */
export function useLeaveWithdrawalPassword() {
  const settings = useWithdrawalPasswordNavigation().getParent();
  const dismiss = useDismiss();
  return () => {
    if (settings?.getState()?.routeNames.includes('Security')) settings.dispatch(StackActions.popTo('Security'));
    else dismiss?.(true);
  };
}

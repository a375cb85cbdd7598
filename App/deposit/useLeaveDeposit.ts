import { mainNav, mainNavRef } from '../shell/open/mainNav.ts';
import { useDismiss } from '../ui/utils/DismissContext.ts';

/**
 * Leaves a deposit that is made, and the ways to deposit beneath it: they would ask for more money. Newcomers have chosen
 * from them on the last page of the identity check, which closes as well.
 */
export function useLeaveDeposit() {
  const dismiss = useDismiss();
  return () => {
    dismiss?.(true);
    const page: string | undefined = mainNavRef.getCurrentRoute()?.name;
    if (page === 'DepositPage') mainNav.pop();
  };
}

import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';

/** After the link that confirms a deposit. */
export const DepositConfirmationSuccess = () => (
  <DismissContext value={useLeaveScreen()}>
    <ConfirmationPage textTranslationKey="deposit.hasBeenConfirmed" />
  </DismissContext>
);

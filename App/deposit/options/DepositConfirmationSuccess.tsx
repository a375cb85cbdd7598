import { useEffect } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { useLeaveDeposit } from '../useLeaveDeposit.ts';

/** After the link that confirms a deposit. */
export function DepositConfirmationSuccess() {
  const dispatch = useAppDispatch();
  // The app read them when it came to the front, before the link had done its work.
  useEffect(() => {
    dispatch(getBalances());
  }, [dispatch]);
  return (
    <DismissContext value={useLeaveScreen()}>
      <Confirmation />
    </DismissContext>
  );
}

const Confirmation = () => (
  <ConfirmationPage textTranslationKey="deposit.hasBeenConfirmed" onDone={useLeaveDeposit()} />
);

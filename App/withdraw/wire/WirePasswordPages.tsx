import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { FiatWireWithdraws } from '../../wallet/enums.ts';
import { WithdrawalPasswordPage } from '../WithdrawalPasswordPage.tsx';
import { useSaveWireWithdraw, useSubmitWireWithdraw, type WireSubmission } from './useWireSubmission.ts';

type Route = RouteProp<RootRoutes, 'WireWithdrawEnterPassword' | 'SaveWireWithdrawEnterPassword'>;

/**
 * The last step of those who protect withdrawals with a password. It lies outside the flow, so that a mailed link can
 * open it, too: the way back leads to whatever is beneath, where another code can be had.
 */
function PasswordPage({
  submission: [submit, isSubmitting],
  buttonText,
}: {
  submission: WireSubmission;
  buttonText: string;
}) {
  const { authCode, formDataParam } = useRoute<Route>().params;
  const [password, setPassword] = useState('');
  const [isMissed, setIsMissed] = useState(false);
  return (
    <DismissContext value={useLeaveScreen()}>
      <WithdrawalPasswordPage
        password={password}
        setPassword={setPassword}
        nextPressed={isMissed}
        loading={isSubmitting}
        buttonTextKey={buttonText}
        onSubmit={() => (password ? void submit({ code: authCode, password }, formDataParam) : setIsMissed(true))}
      />
    </DismissContext>
  );
}

export function WireWithdrawEnterPassword() {
  const { assetSymbol, transferType = FiatWireWithdraws.WIRE } = useRoute<Route>().params;
  return (
    <PasswordPage submission={useSubmitWireWithdraw(assetSymbol, transferType)} buttonText="wireTransfers.submitWire" />
  );
}

export function SaveWireWithdrawEnterPassword() {
  const { assetSymbol, transferType = FiatWireWithdraws.WIRE } = useRoute<Route>().params;
  return (
    <PasswordPage submission={useSaveWireWithdraw(assetSymbol, transferType)} buttonText="wireTransfers.saveWire" />
  );
}

import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { judgeCode } from '../../ui/pages/codeVerdict.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { FiatWireWithdraws } from '../../wallet/enums.ts';
import { ProofByPassword } from '../ProofPages.tsx';
import { wireStacks } from './stacks.ts';
import { useSaveWireWithdraw, useSubmitWireWithdraw, type WireSubmission } from './useWireSubmission.ts';

type Route = RouteProp<RootRoutes, 'WireWithdrawEnterPassword' | 'SaveWireWithdrawEnterPassword'>;

/**
 * The last step of those who protect withdrawals with a password. It lies outside the flow, so that a mailed link can
 * open it, too. Where the flow lies beneath, the way back leads to another code, and the cross closes both.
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
  const navigation = useNavigation();
  const [hasFlow] = useState(() => {
    const { routes = [], index = 0 } = navigation.getState() ?? {};
    return Object.hasOwn(wireStacks, routes[index - 1]?.name ?? '');
  });
  return (
    <DismissContext value={() => navigation.dispatch(StackActions.pop(hasFlow ? 2 : 1))}>
      <ProofByPassword
        password={password}
        setPassword={setPassword}
        showBackArrow={hasFlow}
        isSubmitting={isSubmitting}
        buttonTextKey={buttonText}
        submit={async () => judgeCode(await submit({ code: authCode, password }, formDataParam))}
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

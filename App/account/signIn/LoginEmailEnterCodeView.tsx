import { type RouteProp, useRoute } from '@react-navigation/native';
import { getOutcome } from '../../core/requests/outcome.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { loginWithTovraMFA } from '../../core/tovraUser/actions.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { judgeCode } from '../../ui/pages/codeVerdict.ts';
import { EnterAuthCode } from '../../ui/pages/EnterAuthCode.tsx';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useMFAType } from '../useMFAType.ts';
import type { CodePages } from './pages.ts';

/** The last step of a sign-in with a second factor. */
export function LoginEmailEnterCodeView() {
  const dispatch = useAppDispatch();
  const dismiss = useDismiss();
  const isSms = useMFAType() === TOVRA_MFA.SMS;
  const { attribution, twoFactorType } = useRoute<RouteProp<Pick<CodePages, 'Enter Login MFA Code'>>>().params ?? {};

  const submit = async (code: string) => {
    if (!code) return false;
    const result = await dispatch(loginWithTovraMFA({ code }));
    return judgeCode({ outcome: getOutcome(result), result });
  };
  return (
    <EnterAuthCode
      twoFactorTypeOverride={twoFactorType}
      resendSMS={isSms}
      onSubmit={submit}
      onSubmitSuccess={() => {
        dismiss?.(true);
        if (attribution === 'referral') mainNav.navigate('RewardsStack');
      }}
    />
  );
}

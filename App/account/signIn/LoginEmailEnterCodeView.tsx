import { type RouteProp, useRoute } from '@react-navigation/native';
import { withoutBanner } from '../../core/requests/exchange.ts';
import { withFailureMeta } from '../../core/requests/failureMeta.ts';
import { getOutcome } from '../../core/requests/outcome.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { loginWithTovraMFA } from '../../core/tovraUser/actions.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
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
    // Why a code was refused stands below it, in the user's language.
    const result = await dispatch(withFailureMeta(loginWithTovraMFA({ code }), withoutBanner));
    const verdict = judgeCode({ outcome: getOutcome(result), result });
    if (result.error && verdict === undefined) showFailure(result);
    return verdict;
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

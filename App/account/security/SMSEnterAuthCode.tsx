import { useAppDispatch } from '../../core/store/hooks.ts';
import { setUpMFAEmail } from '../../core/tovraUser/actions.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { judgeCode } from '../../ui/pages/codeVerdict.ts';
import { EnterAuthCode } from '../../ui/pages/EnterAuthCode.tsx';
import { useIsInFront } from '../../ui/utils/useIsInFront.ts';
import { useMFAType } from '../useMFAType.ts';
import { checkFunds } from './checkFunds.ts';
import { useSecurityForm, useSecurityNavigation } from './pages.ts';
import { isWholeCode } from './roads.ts';
import { useFactorChange } from './useFactorChange.ts';

/** Takes the code that was texted to the new phone. */
export function SMSEnterAuthCode() {
  const dispatch = useAppDispatch();
  const { navigate } = useSecurityNavigation();
  const isInFront = useIsInFront();
  const present = useMFAType();
  const [{ telCountryCode, phoneNumber }, replace] = useSecurityForm();
  const { change } = useFactorChange();

  const submit = async (code: string) => {
    if (!isWholeCode(code)) return false;
    if (present) {
      replace({ newCode: code });
      navigate('AuthenticatorCodeEntry');
      return true;
    }
    if (!(await dispatch(checkFunds())))
      return judgeCode(await change({ method: TOVRA_MFA.SMS, code, existingCode: '' }));
    if ((await dispatch(setUpMFAEmail())).error || !isInFront()) return undefined;
    replace({ existingCode: code });
    navigate('ChangeMFATypeCheckEmail');
    return true;
  };
  return (
    <EnterAuthCode
      subtextTranslationKey="account.enterCodeFromPhone"
      sentTo={`${telCountryCode} ${phoneNumber}`}
      onSubmit={submit}
      onSubmitSuccess={() => undefined}
    />
  );
}

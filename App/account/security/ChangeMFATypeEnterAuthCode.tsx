import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { generateTotpSeed, requestSmsCode } from '../../core/tovraUser/actions.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { judgeCode } from '../../ui/pages/codeVerdict.ts';
import { EnterAuthCode } from '../../ui/pages/EnterAuthCode.tsx';
import { useIsInFront } from '../../ui/utils/useIsInFront.ts';
import { useMFAType } from '../useMFAType.ts';
import { type SecurityPages, useSecurityForm, useSecurityNavigation } from './pages.ts';
import { isWholeCode } from './roads.ts';
import { useFactorChange } from './useFactorChange.ts';

/** Takes the mailed code, or the first one of a new authenticator that is to replace a phone. */
export function ChangeMFATypeEnterAuthCode() {
  const dispatch = useAppDispatch();
  const { navigate } = useSecurityNavigation();
  const isInFront = useIsInFront();
  const { secret } = useRoute<RouteProp<Pick<SecurityPages, 'ChangeMFATypeEnterAuthCode'>>>().params ?? {};
  const present = useMFAType();
  const [{ newMFA, existingCode, refusal, refusals }, replace] = useSecurityForm();
  const { change } = useFactorChange();
  const [isTexted, setIsTexted] = useState(false);

  /** Once: whoever comes back with a newer code holds a text by then, which another one would end. */
  const sendText = async () => {
    if (isTexted) return;
    setIsTexted(true);
    if ((await dispatch(requestSmsCode())).error) setIsTexted(false);
  };

  const submit = async (code: string) => {
    if (!isWholeCode(code)) return false;
    if (present === TOVRA_MFA.SMS) {
      void sendText();
      replace({ newCode: code, refusal: '' });
      navigate('AuthenticatorCodeEntry', { secret });
      return true;
    }
    // The phone has been proved before; its code waits in the form.
    if (!present) return judgeCode(await change({ method: TOVRA_MFA.SMS, code: existingCode, existingCode: code }));
    if (newMFA === TOVRA_MFA.SMS) {
      replace({ existingCode: code });
      navigate('SMS2faPhoneNumber');
      return true;
    }
    const answer = await dispatch(generateTotpSeed());
    if (answer.error || !isInFront()) return undefined;
    navigate('EnableAuthenticator', { code, secret: answer.payload.result });
    return true;
  };
  return (
    <EnterAuthCode
      // Whoever is led back here has the keyboard at once.
      key={refusals}
      subtextTranslationKey={
        !present || present === TOVRA_MFA.EMAIL ? 'account.enterCodeFromEmail' : 'security.enterMFAToken'
      }
      errorFromApi={refusal}
      onSubmit={submit}
      onSubmitSuccess={() => undefined}
    />
  );
}

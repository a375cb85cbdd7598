/*
 * Sends the code that was typed, together with existingCode from the form, to renew the
 * authenticator. judgeCode turns the answer into the verdict that the code page expects, and
 * showDone runs once that page reports success.
 */
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { judgeCode } from '../../ui/pages/codeVerdict.ts';
import { EnterAuthCode } from '../../ui/pages/EnterAuthCode.tsx';
import { useMFAType } from '../useMFAType.ts';
import { useRenewAuthenticator } from './useRenewAuthenticator.ts';

/** The first code that the new key gives. */
export function AuthenticatorInput() {
  const [existingCode = ''] = useForm<string | undefined>('existingCode');
  const { renew, showDone } = useRenewAuthenticator();
  return (
    <EnterAuthCode
      subtextTranslationKey="security.enterNewMFAToken"
      resendSMS={useMFAType() === TOVRA_MFA.SMS}
      onSubmit={async (code) => judgeCode(await renew({ code, existingCode }))}
      onSubmitSuccess={showDone}
    />
  );
}

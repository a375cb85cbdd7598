import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { useForm } from '../../ui/form/useForm.ts';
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
      onSubmit={async (code) => {
        const outcome = await renew({ code, existingCode });
        if (outcome === 'unknown' || outcome === 'unsent') throw new Error('Nobody has judged the code');
        return outcome === 'accepted';
      }}
      onSubmitSuccess={showDone}
    />
  );
}

import { EnterAuthCode } from '../../ui/pages/EnterAuthCode.tsx';
import { useSecurityForm, useSecurityNavigation } from './pages.ts';
import { isWholeCode } from './roads.ts';

/** Before a first authenticator, for who has money to lose. The code is judged at the end of the road. */
export function EmailEnterAuthCode() {
  const { navigate } = useSecurityNavigation();
  const [, replace] = useSecurityForm();
  return (
    <EnterAuthCode
      subtextTranslationKey="account.enterCodeFromEmail"
      onSubmit={async (code) => {
        if (!isWholeCode(code)) return false;
        replace({ existingCode: code });
        navigate('EnableAuthenticator');
        return true;
      }}
      onSubmitSuccess={() => undefined}
    />
  );
}

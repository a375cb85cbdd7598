import { useAppDispatch } from '../../core/store/hooks.ts';
import { sendMFAEmail, setUpMFAEmail } from '../../core/tovraUser/actions.ts';
import { RequestNewAuthenticatorDeepLink } from '../../shell/open/linkFormats.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { CheckVerificationEmail } from '../../ui/pages/CheckVerificationEmail.tsx';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useMFAType } from '../useMFAType.ts';
import { useSecurityNavigation } from './pages.ts';

export function CheckEmailForAuthenticator() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useSecurityNavigation();
  const present = useMFAType();
  const resend = useAsyncCallbackWithLock(async () => {
    const request = present ? sendMFAEmail(RequestNewAuthenticatorDeepLink) : setUpMFAEmail();
    if (!(await dispatch(request)).error) showVLSuccessBanner(t('emailSent'));
  });
  return (
    <CheckVerificationEmail
      textTranslationKey="security.toChangeTwoFactorCheckEmail"
      enterCodeManually={() => navigate('ChangeMFATypeEnterAuthCode')}
      resendEmail={() => void resend()}
    />
  );
}

import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { CheckVerificationEmail } from '../../ui/pages/CheckVerificationEmail.tsx';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { sendLoginEmail } from './actions.ts';
import type { CodePages } from './pages.ts';

export function LoginEmailSentView() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useNavigation<NavigationProp<Pick<CodePages, keyof CodePages>>>();
  const { attribution } = useRoute<RouteProp<Pick<CodePages, 'Check Email MFA'>>>().params ?? {};
  const resend = useAsyncCallbackWithLock(async () => {
    if (!(await dispatch(sendLoginEmail())).error) showVLSuccessBanner(t('emailSent'));
  });
  return (
    <CheckVerificationEmail
      textTranslationKey="weSentAOneTimeLinkToAuth"
      enterCodeManually={() => navigate('Enter Login MFA Code', { attribution })}
      resendEmail={resend}
    />
  );
}

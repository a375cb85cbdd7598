import { clearFirstOpenReferralCode, setOnboardingKey } from '../../core/onboarding/actions.ts';
import { selectFirstOpenReferralCode } from '../../core/onboarding/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { mainNav } from '../open/mainNav.ts';
import { SignInSheet } from './SignInSheet.tsx';

/** For who came through a friend's link. A code that came with the install counts only for a new account. */
export function CompleteReferralModal({ visible, dismiss }: { visible: boolean; dismiss: () => void }) {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const code = useAppSelector(selectFirstOpenReferralCode);
  const attribution = 'referral';

  const register = () => {
    mainNav.navigate('RegistrationStack', { attribution });
    if (!code) return;
    dispatch(setOnboardingKey('localReferralCode', code));
    dispatch(clearFirstOpenReferralCode());
  };
  return (
    <SignInSheet
      visible={visible}
      dismiss={dismiss}
      title={t('rewards.completeReferral')}
      onSignIn={code ? undefined : () => mainNav.navigate('LoginStack', { attribution })}
      onRegister={register}
    />
  );
}

/*
 * Shows the sign-in sheet when the referral flag is up in the store and the notification question
 * is out of the way. Registering carries a stored install code over to the onboarding values.
 * While such a code exists the sheet gets no sign-in action.
 */
import { hideGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { selectGlobalDialogsVisibilityMap } from '../../core/globalDialogs/selectors.ts';
import { clearFirstOpenReferralCode, setOnboardingKey } from '../../core/onboarding/actions.ts';
import { selectFirstOpenReferralCode } from '../../core/onboarding/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { mainNav } from '../open/mainNav.ts';
import { useNotifPermissionStatus } from '../open/notificationPermission.ts';
import { SignInSheet } from './SignInSheet.tsx';

/** For who came through a friend's link. A code that came with the install counts only for a new account. */
export function CompleteReferralModal() {
  const dispatch = useAppDispatch();
  const flags = useAppSelector(selectGlobalDialogsVisibilityMap);
  // Once permission is granted, a notification flag that is still raised no longer holds this
  // sheet back.
  const mayNotify = useNotifPermissionStatus() === 'granted';
  const { t } = useLocale();
  const code = useAppSelector(selectFirstOpenReferralCode);
  const attribution = 'referral';

  // The code is copied to its new key before the first-open one is cleared, so it is held
  // somewhere throughout. Without a code only the navigation happens, with the same attribution.
  const register = () => {
    mainNav.navigate('RegistrationStack', { attribution });
    if (!code) return;
    dispatch(setOnboardingKey('localReferralCode', code));
    dispatch(clearFirstOpenReferralCode());
  };
  return (
    <SignInSheet
      // One question at a time.
      visible={flags.completeReferralModalVisible && (mayNotify || !flags.notificationsPermissionModal)}
      dismiss={() => dispatch(hideGlobalDialog('completeReferralModalVisible'))}
      title={t('rewards.completeReferral')}
      onSignIn={code ? undefined : () => mainNav.navigate('LoginStack', { attribution })}
      onRegister={register}
    />
  );
}

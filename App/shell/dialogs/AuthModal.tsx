/*
 * Fills the shared sign-in sheet with the texts for investing and sends the user to the login or
 * registration stack. Whether it is open is decided by the parent.
 */
import { useEffect } from 'react';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { mainNav } from '../open/mainNav.ts';
import { SignInSheet } from './SignInSheet.tsx';

/** Comes up where a signed-out user wants what needs an account. */
export function AuthModal({ visible, dismiss }: { visible: boolean; dismiss: () => void }) {
  const { t } = useLocale();
  // Depends on visibility, so one view is logged per opening and none while the sheet is mounted
  // but closed.
  useEffect(() => {
    if (visible) AnalyticsLegacy.logEvent('Bottom Modal View', { Screen: 'Registration Start' });
  }, [visible]);
  return (
    <SignInSheet
      visible={visible}
      dismiss={dismiss}
      title={t('startInvesting')}
      text={t('createYourFreeAccount')}
      onSignIn={() => mainNav.navigate('LoginStack')}
      onRegister={() => mainNav.navigate('RegistrationStack', { attribution: 'invest' })}
    />
  );
}

/*
 * Asks a new user for leave to send notifications and then opens the identity check that fits the
 * platform. The permission already known decides what is shown: the two choices, or a page about
 * the system settings. Both choices end in the same step onwards, one after a grant, the other at
 * once. The region comes from the registration form, so the page has to be shown inside that
 * form's provider.
 */
import { StyleSheet, View } from 'react-native';
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { requestNotifications, useKnownNotifPermission } from '../../shell/open/notificationPermission.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModalTextButton } from '../../ui/modals/PromptModalTextButton.tsx';
import { TurnOnSystemNotifications } from '../../ui/pages/TurnOnSystemNotifications.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useRegistrationNavigation } from './pages.ts';

/** Between the new account and the identity check. */
export function PushNotificationsPrompt() {
  const { t } = useLocale();
  const { foreground, text2 } = useThemeColors();
  const dispatch = useAppDispatch();
  const { navigate } = useRegistrationNavigation();
  const [region] = useForm<TOVRA_REGIONS>('region');
  const permission = useKnownNotifPermission();
  // In these two states the page offers the system settings in place of its own buttons, so
  // neither ask nor postpone can be reached.
  const isBlocked = permission === 'blocked' || permission === 'limited';

  // The American platform has its own identity check; each other region goes to the international
  // one.
  const goOn = () => navigate(region === TOVRA_REGIONS.TOVRA_US ? 'KycStack' : 'IntlKycStack');
  // Only a grant leads on. After any other answer the page stays, and what it shows then follows
  // from permission. The lock keeps a double press from asking twice.
  const ask = useAsyncCallbackWithLock(async () => {
    if ((await requestNotifications()) === 'granted') goOn();
  });
  // Notes the refusal under its onboarding key before leaving, and goes on without asking the
  // system.
  const postpone = () => {
    dispatch(enableOnboardingKey('dismissedNotifPrompt'));
    goOn();
  };
  return (
    <SafeAreaScreen setInsets={{ top: true, bottom: 40 }}>
      <ScreenHeader showBackArrow={false} showDismiss />
      {isBlocked ? (
        <TurnOnSystemNotifications />
      ) : (
        <>
          <View style={styles.texts}>
            <VLText role="heading" textStyle="H3" color={foreground} textAlign="center">
              {t('neverMissBuyingOpportunity')}
            </VLText>
            <VLText textStyle="p" color={text2} textAlign="center">
              {t('wellNotifyAboutSignificantChanges')}
            </VLText>
          </View>
          <PromptModalTextButton text={t('remindMeLater')} onPress={postpone} />
          <View style={styles.button}>
            <Button onPress={() => void ask()}>{t('notifyMe')}</Button>
          </View>
        </>
      )}
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, justifyContent: 'center', gap: space[16], marginHorizontal: 40 },
  button: { height: 64, marginTop: space[16], marginHorizontal: 40 },
});

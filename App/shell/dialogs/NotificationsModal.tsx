/*
 * Shows the app's own card about notifications and decides when it is due. A caller has to be
 * known first: the effect on the permission and the stored answers names the app, an event names
 * the user. The card then waits for its turn, and for a permission that is known and not granted.
 * Both buttons lead to finish, which takes the dialog down and stores that the question was put.
 */
import { useEffect, useState } from 'react';
import { hideGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { openSettings } from '../../device/links';
import { useTurn } from '../../rewards/modals/useTurn.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { createMounts } from '../../ui/utils/createMounts.ts';
import { appEvents } from '../open/events.ts';
import { forgetIntention, requestNotifications, useKnownNotifPermission } from '../open/notificationPermission.ts';
import { useIsAtHome } from '../open/useIsAtHome.ts';

const useIsMounted = createMounts();

const ASK_DELAY = 400;

/**
 * Explains what notifications are for before the phone asks. It comes up a second time for who declined at first, and
 * for anyone who sets an alert without them.
 */
export function NotificationsModal() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const isFirst = useIsMounted('first');
  const status = useKnownNotifPermission();
  const isSignedIn = useAppSelector(selectIsUserTovraAuthenticated);
  const wasAsked = useOnboardingValue('dismissedNotifPrompt');
  // Whoever wants to be reminded later has not just said so.
  const [wasAskedBefore] = useState(wasAsked);
  const hasDeclined = useOnboardingValue('dismissedNotifPromptFinal');
  const isFirstStart = useOnboardingValue('firstOpen');
  // Who has brought it up.
  const [caller, setCaller] = useState<'user' | 'app'>();
  const isAtHome = useIsAtHome();

  useEffect(() => {
    // Until the permission is known nothing is decided and no flag is written.
    if (!status) return;
    if (status === 'granted') {
      // Whoever has the permission counts as asked. If it is withdrawn later, a new mount finds
      // the flag and may bring up the card; this mount keeps the value that it began with.
      if (!wasAsked) dispatch(enableOnboardingKey('dismissedNotifPrompt'));
    } else if (isSignedIn && wasAskedBefore && !hasDeclined && !isFirstStart) setCaller((known) => known ?? 'app');
  }, [dispatch, status, isSignedIn, wasAsked, wasAskedBefore, hasDeclined, isFirstStart]);
  // The user's wish replaces the app's, while the effect above leaves a known caller as it is.
  useEffect(() => appEvents.on('showNotificationsModal', () => setCaller('user')), []);

  // A user who asks for the card gets it on any page; the app's own call waits for the home page.
  const isWanted = caller === 'user' || (caller === 'app' && isAtHome);
  const isItsTurn = useTurn(isFirst && isWanted && !!status && status !== 'granted');

  const finish = () => {
    dispatch(hideGlobalDialog('notificationsPermissionModal'));
    if (!wasAsked) dispatch(enableOnboardingKey('dismissedNotifPrompt'));
  };
  const notifyMe = async () => {
    const mayAsk = status !== 'blocked' && status !== 'limited';
    if (mayAsk) {
      // The card stays for 400 ms after the press, and is taken down before the request goes out.
      setTimeout(() => {
        finish();
        requestNotifications();
      }, ASK_DELAY);
      return;
    }
    if (!(await openSettings())) showVLErrorBanner({ message: t('unableToOpenSettings') });
    finish();
  };
  const decline = () => {
    // Without this the card would still count as wanted while the component stays mounted.
    setCaller(undefined);
    forgetIntention();
    finish();
    // From here on the app no longer raises the card by itself. The event still does, as it does
    // not look at this flag.
    if (!hasDeclined) dispatch(enableOnboardingKey('dismissedNotifPromptFinal'));
  };

  return (
    <PromptModal
      visible={isItsTurn}
      titleText={t('neverMissBuyingOpportunity')}
      subText={t('wellNotifyAboutSignificantChanges')}
      buttonText={t('notifyMe')}
      onButtonPress={notifyMe}
      textOptionText={t('noThanks')}
      onTextOptionPress={decline}
    />
  );
}

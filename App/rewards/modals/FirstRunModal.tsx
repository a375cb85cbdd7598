import { useEffect, useState } from 'react';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { setUserAsNotNewlyOnboarding } from '../../core/onboarding/actions.ts';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { selectDismissedDialogs } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { useNotifPermissionStatus } from '../../shell/open/notificationPermission.ts';
import { AnnouncementModal } from './AnnouncementModal.tsx';
import { OnboardingModal } from './OnboardingModal.tsx';
import { useIsFirstRun } from './useIsFirstRun.ts';

/** What a new user sees first, and whoever has used the app without the exchange. It stays until it is answered. */
export function FirstRunModal() {
  const dispatch = useAppDispatch();
  const isPast = useOnboardingValue('dismissedOnboardingPrompt');
  const dismissedDialogs = useAppSelector(selectDismissedDialogs);
  // Decided once: closing a dialog does not make an old user of a new one.
  const [isNew] = useState(!Object.keys(dismissedDialogs ?? {}).length);
  useEffect(() => {
    if (isPast) dispatch(setUserAsNotNewlyOnboarding());
  }, [dispatch, isPast]);

  const wasAsked = useOnboardingValue('dismissedNotifPrompt');
  const status = useNotifPermissionStatus();
  const isReferred = useAppSelector((state) => state.globalDialogs.completeReferralModalVisible);
  const isToBeAsked = !wasAsked && !['granted', 'blocked', 'limited'].includes(status);
  useEffect(() => {
    // A friend's link comes first: its sheet would wait while this is up.
    if (isToBeAsked && !isReferred) dispatch(showGlobalDialog('notificationsPermissionModal'));
  }, [dispatch, isToBeAsked, isReferred]);

  const visible = useIsFirstRun();
  return isNew ? <OnboardingModal visible={visible} /> : <AnnouncementModal visible={visible} />;
}

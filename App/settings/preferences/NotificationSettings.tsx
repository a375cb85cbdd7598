import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { getSignalNotificationStatus, updateSignalNotificationStatus } from '../../core/settings/actions.ts';
import { selectSignalNotificationStatus } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { requestNotifications, useKnownNotifPermission } from '../../shell/open/notificationPermission.ts';
import { useSettingsNavigation } from '../../shell/open/settingsPages.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { TurnOnSystemNotifications } from '../../ui/pages/TurnOnSystemNotifications.tsx';
import { HeadingRow } from '../../ui/rows/HeadingRow.tsx';
import { SettingsRow } from '../../ui/rows/SettingsRow.tsx';
import { SettingsToggleRow } from '../../ui/rows/SettingsToggleRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';

/** Whether, and for which coins, posts of coin teams are announced. */
export function NotificationSettings() {
  const { t, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useSettingsNavigation();
  const permission = useKnownNotifPermission();
  const isOn = !!useAppSelector(selectSignalNotificationStatus) && permission === 'granted';
  useEffect(() => {
    void dispatch(getSignalNotificationStatus());
  }, [dispatch]);

  const change = (next: boolean) =>
    permission === 'granted' ? void dispatch(updateSignalNotificationStatus(next)) : void requestNotifications();
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('account.notifications')} />
      {permission === 'blocked' || permission === 'limited' ? (
        <TurnOnSystemNotifications />
      ) : (
        <ScrollView>
          <HeadingRow title={tLegacy('signal_title')} />
          <SettingsToggleRow text={t('allowNotifications')} value={isOn} onValueChange={change} />
          {isOn && (
            <SettingsRow
              border={false}
              text={t('manageNotifications')}
              onPress={() => navigate('Manage Signal Notifications')}
            />
          )}
        </ScrollView>
      )}
    </SafeAreaScreen>
  );
}

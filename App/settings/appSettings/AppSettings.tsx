import { ScrollView } from 'react-native';
import { TovraPlatformSelectorModal } from '../../account/platform/TovraPlatformSelectorModal.tsx';
import { usePlatforms } from '../../account/platform/usePlatforms.ts';
import { environment } from '../../core/environment.ts';
import { toggleHapticFeedback } from '../../core/settings/actions.ts';
import { selectHapticFeedbackEnabled } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated, selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useSettingsNavigation } from '../../shell/open/settingsPages.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { useAppSetting } from '../../ui/price/useAppSetting.ts';
import { SettingsRow } from '../../ui/rows/SettingsRow.tsx';
import { SettingsToggleRow } from '../../ui/rows/SettingsToggleRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { AlphaTestingSettings } from './AlphaTestingSettings.tsx';
import { useForceCodePushUpdate } from './useForceCodePushUpdate.ts';

/** What concerns the app, whoever uses it. */
export function AppSettings() {
  const { t, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useSettingsNavigation();
  const isOnExchange = useAppSelector(selectIsUserTovraAuthenticated);
  const hasHaptics = useAppSelector(selectHapticFeedbackEnabled) ?? false;
  const [prefersReader, setPrefersReader] = useAppSetting('iosPreferSafariReaderView');
  const [checkForUpdates, status, isUpToDate, needsRestart, restart] = useForceCodePushUpdate();
  const [isUpdateShown, showUpdate, hideUpdate] = useModalState();
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('appSettings')} />
      <ScrollView showsVerticalScrollIndicator={false}>
        {!isOnExchange && <PlatformRow />}
        <SettingsRow
          border={false}
          iconDescriptor="NewsSettings"
          text={tLegacy('news_news_sources')}
          onPress={() => navigate('NewsSources')}
        />
        <SettingsRow
          border={false}
          iconDescriptor="TrackerSettings"
          text={t('settings.tracker')}
          onPress={() => navigate('TrackSettings')}
        />
        <SettingsRow
          border={false}
          iconDescriptor="Alerts"
          text={t('account.notifications')}
          onPress={() => navigate('Notifications Settings')}
        />
        <SettingsRow
          border={false}
          iconDescriptor="sync"
          text={t('settings.updates')}
          subText={isUpToDate ? t('youAreAlreadyUpToDate') : undefined}
          onPress={() => {
            void checkForUpdates();
            showUpdate();
          }}
        />
        <SettingsToggleRow
          iconName="haptic_feedback"
          text={tLegacy('navigation_bar_settings_haptic_feedback')}
          value={hasHaptics}
          onValueChange={() => dispatch(toggleHapticFeedback())}
        />
        <SettingsToggleRow
          iconName="ReaderSettings"
          text={t('readerView')}
          value={!!prefersReader}
          onValueChange={setPrefersReader}
        />
        {environment.isDevOrStaging && <AlphaTestingSettings />}
      </ScrollView>
      <PromptModal
        visible={isUpdateShown}
        titleText={t('checkingForUpdates')}
        subText={status ? t(status) : undefined}
        buttonText={t('form.done')}
        onButtonPress={hideUpdate}
        textOptionText={needsRestart ? t('restartNow') : undefined}
        onTextOptionPress={() => void restart()}
      />
    </SafeAreaScreen>
  );
}

function PlatformRow() {
  const { t } = useLocale();
  const { name } = usePlatforms()[useAppSelector(selectTovraRegion)];
  const [isOpen, open, close] = useModalState();
  return (
    <>
      <SettingsRow
        border={false}
        iconDescriptor="Global"
        text={t('profile.tovraPlatform')}
        subText={name}
        onPress={open}
      />
      <TovraPlatformSelectorModal
        visible={isOpen}
        dismiss={close}
        subtext="settings.thisShouldBeTheTovraPlatformYouWouldLikeToInteractWith"
      />
    </>
  );
}

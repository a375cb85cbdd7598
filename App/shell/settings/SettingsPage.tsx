import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useCombinedLogout } from '../../account/useCombinedLogout.ts';
import { selectAuthenticatedUser } from '../../core/auth/selectors.ts';
import { environment } from '../../core/environment.ts';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { codePushVersion } from '../../core/requests/exchange.ts';
import { changeAppTheme, toggleHapticFeedback, updateHideBalancesMode } from '../../core/settings/actions.ts';
import { selectHapticFeedbackEnabled, selectHideBalancesMode, selectTheme } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { deviceInfo } from '../../device/info';
import { selectAllExchangeIntegrations } from '../../track/connections/selectors.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { SignInButtons } from '../../ui/buttons/SignInButtons.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useAppSetting } from '../../ui/price/useAppSetting.ts';
import { SettingsRow } from '../../ui/rows/SettingsRow.tsx';
import { SettingsToggleRow } from '../../ui/rows/SettingsToggleRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { mainNav } from '../open/mainNav.ts';
import { useRateUsPrompt } from '../open/ratePrompt.ts';

type Routes = {
  SecurityStack: undefined;
  'Language Setting': undefined;
  TrackSettings: undefined;
  NewsSources: undefined;
  Development: undefined;
};

export function SettingsPage() {
  const dispatch = useAppDispatch();
  const { navigate } = useNavigation<NavigationProp<Routes>>();
  const { appLanguageName, t, tLegacy } = useLocale();
  const { text3 } = useThemeColors();
  const hidesBalances = useAppSelector(selectHideBalancesMode);
  const [roundsValue, , toggleRoundsValue] = useAppSetting('roundPortfolioValue');
  const isNight = useAppSelector(selectTheme) === 'night';
  const hasHaptics = useAppSelector(selectHapticFeedbackEnabled);
  const askForRating = useRateUsPrompt();
  const { appVersion: version, buildNumber: build } = deviceInfo;

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('account.settings')} showBackArrow={false} showDismiss />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <SettingsToggleRow
          iconName="Hide"
          text={tLegacy('navigation_bar_settings_hide_balance')}
          value={hidesBalances}
          onValueChange={() => dispatch(updateHideBalancesMode())}
        />
        <SettingsToggleRow
          iconName="Ruler"
          text={t('roundPortfolioValue')}
          value={!!roundsValue}
          onValueChange={toggleRoundsValue}
        />
        <SettingsToggleRow
          iconName="night_mode"
          text={tLegacy('night_mode')}
          value={isNight}
          onValueChange={(night) => dispatch(changeAppTheme(night ? 'night' : 'light'))}
        />
        <SettingsToggleRow
          iconName="haptic_feedback"
          text={tLegacy('navigation_bar_settings_haptic_feedback')}
          value={hasHaptics}
          onValueChange={() => dispatch(toggleHapticFeedback())}
        />
        <SettingsRow
          border={false}
          iconDescriptor="Language"
          text={t('profile.language')}
          subText={appLanguageName}
          onPress={() => navigate('Language Setting')}
        />
        <SettingsRow
          border={false}
          iconDescriptor="Security"
          text={t('security.security')}
          onPress={() => navigate('SecurityStack')}
        />
        <SettingsRow
          border={false}
          iconDescriptor="TrackerSettings"
          text={t('settings.trackSettings')}
          onPress={() => navigate('TrackSettings')}
        />
        <SettingsRow
          border={false}
          iconDescriptor="NewsSettings"
          text={t('settings.newsSources')}
          onPress={() => navigate('NewsSources')}
        />
        <SettingsRow
          border={false}
          iconDescriptor="rate_review"
          text={tLegacy('rate_and_review')}
          onPress={() => askForRating('User')}
        />
        {environment.isDevelopment && (
          <SettingsRow
            border={false}
            iconDescriptor="AccSettings"
            text="Development"
            onPress={() => navigate('Development')}
          />
        )}
        <AccountButtons />
        <VLText textStyle="xs" color={text3} textAlign="center">
          {t('appVersionBuildCPVersion', { version, build, cp: codePushVersion })}
        </VLText>
      </ScrollView>
    </SafeAreaScreen>
  );
}

function AccountButtons() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const { down } = useThemeColors();
  const signOut = useCombinedLogout();
  const isSignedIn = useAppSelector(
    (state) => !!selectAuthenticatedUser(state) || selectIsUserTovraAuthenticated(state),
  );
  const hasConnections = useAppSelector((state) => selectAllExchangeIntegrations(state).length > 0);

  return (
    <View style={styles.buttons}>
      {isSignedIn ? (
        <Button
          size={ButtonSize.medium}
          variant={ButtonVariant.flat}
          textColor={down}
          onPress={() =>
            hasConnections ? dispatch(showGlobalDialog('signOutWithExchangeConnectionsDialog')) : signOut()
          }
        >
          {t('account.signOut')}
        </Button>
      ) : (
        <SignInButtons
          onSignIn={() => mainNav.navigate('LoginStack')}
          onRegister={() => mainNav.navigate('RegistrationStack')}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: space[32] },
  buttons: { marginHorizontal: edge.text, marginVertical: space[24] },
});

/*
 * Puts together the first settings page: the account's rows on top, then the switches for how the
 * app looks, then the ways to other pages, and the version at the foot. The page itself has the
 * user's documents loaded and, on focus, asks for the card's swipe status. Its local parts take no
 * props: each gets its values from hooks, and most changes go through the store or the app
 * settings. `useIsSignedIn` decides which rows are drawn, while the swipe status depends on the
 * exchange session, a separate check.
 */
import { type NavigationProp, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getSwipeStatus } from '../../card/actions.ts';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { VLEvent } from '../../core/analytics/events.ts';
import { InvestTabDenominationModes } from '../../core/appSettings/types.ts';
import { APP_STORE_URL } from '../../core/constants.ts';
import { environment } from '../../core/environment.ts';
import { codePushVersion, unasked } from '../../core/requests/exchange.ts';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { changeAppTheme, updateHideBalancesMode } from '../../core/settings/actions.ts';
import { selectHideBalancesMode, selectTheme } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { deviceInfo } from '../../device/info';
import { openUrl } from '../../device/links';
import { SocialLinks } from '../../rewards/cards/SocialLinks.tsx';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useRateUsPrompt } from '../../shell/open/ratePrompt.ts';
import { type DevelopmentPages, useSettingsNavigation } from '../../shell/open/settingsPages.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useAppSetting } from '../../ui/price/useAppSetting.ts';
import { useTovraUserFiatCoin } from '../../ui/price/useTovraUserFiatCoin.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SettingsRow } from '../../ui/rows/SettingsRow.tsx';
import { SettingsToggleRow } from '../../ui/rows/SettingsToggleRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { useLoadUserDocuments } from '../documents/useLoadUserDocuments.ts';
import { SupportModal } from '../support/SupportModal.tsx';
import { AccountSettingsOptions } from './AccountSettingsOptions.tsx';
import { Promotions } from './Promotions.tsx';
import { SignOutButton } from './SignOutButton.tsx';
import { useIsSignedIn } from './useIsSignedIn.ts';

/** The first page of the settings. */
export function AccountSettings() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const isSignedIn = useIsSignedIn();
  const session = useAppSelector(selectSignedInExchangeSession);

  // Hooks cannot stand behind a condition, so this one is also called for a user who is signed
  // out.
  useLoadUserDocuments();
  // Runs on every focus and not just on mount, so the status is asked for again when the user
  // comes back from another page. `useCallback` is needed: the effect runs again whenever its
  // function changes, and a new function in each render would send the request each time.
  useFocusEffect(
    useCallback(() => {
      // As `session` is a dependency, a session that begins while the page is in focus also sends
      // the request. `void` lets the promise go, since the effect does not wait for it.
      if (session !== null) void dispatch(unasked(getSwipeStatus()));
    }, [dispatch, session]),
  );
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('account.settings')} showBackArrow={false} showDismiss />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <AccountSettingsOptions />
        <Divider />
        <Look />
        <Divider />
        <Places />
        <Promotions />
        {isSignedIn && <SignOutButton />}
        <SocialLinks />
        <Colophon />
      </ScrollView>
    </SafeAreaScreen>
  );
}

/** How the app shows what it shows. */
function Look() {
  const { appLanguageName, t, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useSettingsNavigation();
  // A mode that is not set counts as off. The action behind this switch is given no target value,
  // unlike the one for the theme.
  const hidesBalances = useAppSelector(selectHideBalancesMode) ?? false;
  // Any theme other than 'night' shows the switch as off; turning it off stores 'light'.
  const isNight = useAppSelector(selectTheme) === 'night';
  // The setter in the middle is skipped, because the switch needs only the toggle that comes
  // third.
  const [roundsValue, , toggleRoundsValue] = useAppSetting('roundPortfolioValue');
  const [denomination, setDenomination] = useAppSetting('investTabDenomination');
  // Someone whose own currency is USD gets no switch for prices in dollars, as both of its
  // positions would show the same. With EUR, on stores `USD` and off stores `USER_FIAT`.
  const [, ownCurrency] = useTovraUserFiatCoin();
  const { USD, USER_FIAT } = InvestTabDenominationModes;
  return (
    <>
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
      {ownCurrency !== 'USD' && (
        <SettingsToggleRow
          iconName="Currency"
          text={t('showPricesInUSD')}
          value={denomination === USD}
          onValueChange={(inDollars) => setDenomination(inDollars ? USD : USER_FIAT)}
        />
      )}
      <SettingsToggleRow
        iconName="night_mode"
        text={tLegacy('night_mode')}
        value={isNight}
        onValueChange={(night) => dispatch(changeAppTheme(night ? 'night' : 'light'))}
      />
      <SettingsRow
        border={false}
        iconDescriptor="Language"
        text={t('profile.language')}
        subText={appLanguageName}
        onPress={() => navigate('Language Setting')}
      />
    </>
  );
}

/**
 * The rows that lead somewhere else: settings pages, support, a rating, the code scanner.
 * Documents are offered only to a signed-in user, and the development page only in a development
 * environment.
 */
function Places() {
  const { t, tLegacy } = useLocale();
  const { navigate } = useSettingsNavigation();
  // Typed by `DevelopmentPages` so that 'Development' is accepted as a route name. The type
  // changes nothing at run time.
  const development = useNavigation<NavigationProp<DevelopmentPages>>();
  const isSignedIn = useIsSignedIn();
  const askForRating = useRateUsPrompt();
  // The modal stays among the rows all the time, and this flag alone decides whether it is
  // visible.
  const [isSupportShown, showSupport, hideSupport] = useModalState();

  // A tap is logged each time before the modal is shown; closing it logs nothing here.
  const openSupport = () => {
    AnalyticsLegacy.logEvent(VLEvent.SUPPORT_TAPPED);
    showSupport();
  };
  // On iOS the store page opens directly, elsewhere the rating prompt decides what follows. Expo
  // fills in `EXPO_OS` when it bundles, so the platform is fixed for each bundle.
  const rate = () => (process.env.EXPO_OS === 'ios' ? void openUrl(APP_STORE_URL) : askForRating('User'));
  return (
    <>
      <SettingsRow
        border={false}
        iconDescriptor="AccSettings"
        text={t('appSettings')}
        onPress={() => navigate('App Settings')}
      />
      <SettingsRow
        border={false}
        iconDescriptor="Security"
        text={t('security.security')}
        onPress={() => navigate('SecurityStack')}
      />
      <SettingsRow border={false} iconDescriptor="Support" text={t('account.support')} onPress={openSupport} />
      <SupportModal visible={isSupportShown} dismiss={hideSupport} />
      <SettingsRow border={false} iconDescriptor="rate_review" text={tLegacy('rate_and_review')} onPress={rate} />
      <SettingsRow
        border={false}
        iconDescriptor="qr1"
        text={t('settings.scanCode')}
        onPress={() => mainNav.navigate('QRScanner')}
      />
      {isSignedIn && (
        <SettingsRow
          border={false}
          iconDescriptor="whitepaper"
          text={t('settings.documents')}
          onPress={() => navigate('DocumentsStack')}
        />
      )}
      {environment.isDevelopment && (
        <SettingsRow
          border={false}
          iconDescriptor="AccSettings"
          text="Development"
          onPress={() => development.navigate('Development')}
        />
      )}
    </>
  );
}

/**
 * The foot of the page, the same whether or not the user is signed in: the link to the legal texts
 * and the line with the versions.
 */
function Colophon() {
  const { t } = useLocale();
  const { text2, text3 } = useThemeColors();
  const { navigate } = useSettingsNavigation();
  // The short names are also the keys handed to the translation below, so renaming one here
  // without keeping its key would leave a gap in the version line.
  const { appVersion: version, buildNumber: build } = deviceInfo;
  return (
    <>
      <Touchable
        role="link"
        hitSlop={12}
        onPress={() => navigate('Terms of Use and Privacy Policy')}
        style={styles.link}
      >
        <VLText textStyle="smallBold" color={text2} textAlign="center">
          {t('form.legal.privacyPolicyAndToS')}
        </VLText>
      </Touchable>
      <VLText textStyle="xs" color={text3} textAlign="center">
        {t('appVersionBuildCPVersion', { version, build, cp: codePushVersion })}
      </VLText>
    </>
  );
}

/**
 * `alignSelf` keeps the link as wide as its text instead of the whole row; its `hitSlop` then lets
 * taps count up to 12 points outside it.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: space[32] },
  link: { alignSelf: 'center', marginVertical: space[16] },
});

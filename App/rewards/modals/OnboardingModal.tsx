/*
 * Greets a new user with a covering page: changing headlines, a line about a referral code, and
 * buttons to register or sign in. Each way on accepts the terms first and then resets the root
 * navigation, so that the chosen flow lies over the home tabs. The yield rates are requested here
 * and reach the headlines through the store. The page does not close itself; the parent decides
 * through `visible`.
 */
import { CommonActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { hideGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { setOnboardingKey } from '../../core/onboarding/actions.ts';
import { selectFirstOpenReferralCode } from '../../core/onboarding/selectors.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { OnboardingBackground } from '../../images/OnboardingBackground.tsx';
import { dispatchToRoot } from '../../shell/open/mainNav.ts';
import type { RootRouteName } from '../../shell/open/routes.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { ScreenBackdrop } from '../../ui/screens/ScreenBackdrop.tsx';
import { VLStatusBar } from '../../ui/screens/VLStatusBar.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useInsets } from '../../ui/theme/useInsets.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useShowReferralInput } from '../referral/useShowReferralInput.ts';
import { getYieldRates } from '../yield/actions.ts';
import { useHighestYield } from '../yield/selectors.ts';
import { FirstRunPage } from './FirstRunPage.tsx';
import { TermsText } from './TermsText.tsx';
import { useAcceptTerms } from './useAcceptTerms.ts';

/** The first thing that a new user sees. */
export function OnboardingModal({ visible }: { visible: boolean }) {
  // Mounted only while visible, so the request for rates and the headline timer do not run for
  // users who never see the page.
  return visible ? <Welcome /> : null;
}

/** Leaves the tabs, and one flow over them. */
const openOverHome = (name: RootRouteName, params?: object) =>
  dispatchToRoot(
    CommonActions.reset({
      index: 1,
      routes: [
        { name: 'Home', params: { screen: 'InvestTab' } },
        { name, params },
      ],
    }),
  );

/**
 * After the reset the stack holds two routes and `index: 1` shows the second; going back from
 * registration or login therefore ends at the invest tab, not at whatever was open before.
 */
function Welcome() {
  const { foreground2 } = useThemeColors();
  const { t } = useLocale();
  const { top, bottom } = useInsets();
  const dispatch = useAppDispatch();
  const acceptTerms = useAcceptTerms();
  const isReferred = useAppSelector((state) => state.globalDialogs.completeReferralModalVisible);
  // Shared by both ways on, and called before the navigation.
  const accept = () => {
    acceptTerms();
    // For a friend's link a sheet asks the same question. It would come up over the answer.
    if (isReferred) dispatch(hideGlobalDialog('completeReferralModalVisible'));
  };
  // `void` drops what `dispatch` returns: React takes the result of an effect for its cleanup
  // function, and a promise is none.
  useEffect(() => void dispatch(unasked(getYieldRates())), [dispatch]);

  // `referralInFocus` is true from the referral line and false from the button; it travels to
  // registration as a route param.
  const startInvesting = (referralInFocus: boolean) => {
    accept();
    // Put back to not dismissed, and only on the way to registration; signing in leaves this key
    // alone.
    dispatch(setOnboardingKey('dismissedTrackTabPrompt', false));
    openOverHome('RegistrationStack', { attribution: 'invest', referralInFocus });
  };
  const signIn = () => {
    accept();
    // `isReferred` is still the value of this render, although `accept` has just hidden the
    // dialog. So a referred user keeps the 'referral' attribution here.
    openOverHome('LoginStack', isReferred ? { attribution: 'referral' } : undefined);
  };
  return (
    <FirstRunPage label={t('onboarding.title')}>
      <ScreenBackdrop variant="purple">
        <VLStatusBar barStyle="light-content" />
        <View aria-hidden style={StyleSheet.absoluteFill}>
          <OnboardingBackground />
        </View>
        <View style={[styles.page, { paddingTop: top + space[32], paddingBottom: bottom + space[16] }]}>
          <Headlines />
          <ReferralLine onPress={() => startInvesting(true)} />
          <View style={styles.button}>
            <Button size={ButtonSize.medium} variant={ButtonVariant.white} onPress={() => startInvesting(false)}>
              {t('startInvesting')}
            </Button>
          </View>
          <View style={styles.button}>
            <Button size={ButtonSize.medium} variant={ButtonVariant.white} onPress={signIn}>
              {t('account.signIn')}
            </Button>
          </View>
          <TermsText color={foreground2} style={styles.terms} />
        </View>
      </ScreenBackdrop>
    </FirstRunPage>
  );
}

/**
 * In milliseconds. A change takes 500 of them (200 to fade out, then 300 to fade in after a delay
 * of 200), which leaves each headline about 2000 at full strength.
 */
const TURN = 2500;

/** What the app can do, one after the other. */
function Headlines() {
  const { foreground2 } = useThemeColors();
  const { t } = useLocale();
  const rate = useHighestYield();
  // Counts turns, not headlines, and is never reset: the length of the list can change when the
  // rate arrives.
  const [count, setCount] = useState(0);
  useEffect(() => {
    // The updater form is needed because the effect runs once: a plain `count + 1` would see 0
    // each time and stop at 1.
    const timer = setInterval(() => setCount((last) => last + 1), TURN);
    return () => clearInterval(timer);
  }, []);
  // Without a rate the middle headline is left out altogether, so the list has two entries and not
  // three with a gap.
  const headlines = [
    t('onboarding.buyBitcoinEthereumDoge'),
    ...(rate === undefined ? [] : [t('yield.earnRateOnYourFunds', { rate })]),
    t('onboarding.getFreeCoinOnTradesOver10'),
  ];
  // The remainder keeps the index inside the list, whatever its length: turn 4 shows index 1 of
  // three headlines, or index 0 of two. As the `key` below, a new index remounts the text, and
  // that is what starts the fades.
  const shown = count % headlines.length;
  return (
    <View style={styles.headlines}>
      <Animated.View
        key={shown}
        // One after the other: at the same place, two half-faded texts are a mess.
        entering={FadeIn.delay(200).duration(300)}
        exiting={FadeOut.duration(200)}
        style={styles.headline}
      >
        <VLText role="heading" textStyle="H2" color={foreground2}>
          {headlines[shown]}
        </VLText>
      </Animated.View>
    </View>
  );
}

/** Takes a friend's code, or shows the one that came with the install. */
function ReferralLine({ onPress }: { onPress: () => void }) {
  const { foreground2 } = useThemeColors();
  const { t } = useLocale();
  // Goes before a stored code: whoever may enter one gets the link, even if `code` is set.
  // Otherwise the code is shown as plain text, and without a code there is nothing.
  const mayEnterCode = useShowReferralInput();
  const code = useAppSelector(selectFirstOpenReferralCode);
  if (mayEnterCode)
    return (
      <Touchable role="link" onPress={onPress} style={styles.referral}>
        <VLText textStyle="pBold" color={foreground2}>
          {t('account.iHaveAReferralCode')}
        </VLText>
      </Touchable>
    );
  if (!code) return null;
  return (
    <VLText textStyle="pBold" color={foreground2} style={styles.referral}>
      {t('account.referralCodeIs', { code })}
    </VLText>
  );
}

/**
 * `headlines` takes the spare height, and each `headline` is laid over it absolutely. So texts
 * that come and go, or differ in length, do not move the buttons.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: space[12], paddingHorizontal: edge.box },
  headlines: { flex: 1 },
  headline: { ...StyleSheet.absoluteFill, justifyContent: 'center', paddingHorizontal: space[8] },
  referral: { alignSelf: 'center', marginBottom: space[8] },
  button: { flexDirection: 'row' },
  terms: { marginTop: space[8], marginHorizontal: space[8] },
});

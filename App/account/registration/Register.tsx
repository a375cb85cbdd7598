/*
 * Opens the registration: an optional referral code, the agreement, and buttons for email, Google
 * and Apple. Each button goes through onceAgreed, so no way to an account starts before the box is
 * ticked. The email way hands over to the next page, which reads the same form; the other two are
 * run by useSsoSignIn, which gets region and code from here.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useForm } from '../../ui/form/useForm.ts';
import { HeadingText } from '../../ui/headers/HeadingText.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { night } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useFirstRouteInStack } from '../../ui/utils/useFirstRouteInStack.ts';
import { VRKeyboardAvoidingView } from '../../ui/utils/VRKeyboardAvoidingView.tsx';
import { AppleSignInButton } from '../sso/AppleSignInButton.tsx';
import { GoogleSignInButton } from '../sso/GoogleSignInButton.tsx';
import { Or } from '../sso/Or.tsx';
import { useSsoSignIn } from '../sso/useSsoSignIn.tsx';
import { WayInButton } from '../sso/WayInButton.tsx';
import { Agreement } from './Agreement.tsx';
import { type RegistrationForm, type RegistrationPages, useRegistrationNavigation } from './pages.ts';
import { ReferralCode } from './ReferralCode.tsx';

/** Three ways to an account, once its rules are agreed to. */
export function Register() {
  const { t } = useLocale();
  const { foreground, foreground3, theme } = useThemeColors();
  const { navigate } = useRegistrationNavigation();
  const isFirst = useFirstRouteInStack();
  const { referralInFocus } = useRoute<RouteProp<Pick<RegistrationPages, 'Register'>>>().params ?? {};
  const [{ region, referralCode }] = useForm<RegistrationForm & Record<string, unknown>>();
  // The hook is given region and code at each render, so a code typed just before the press is the
  // one it works with. Its view has to be rendered below, outside the scrolling content.
  const { hasGoogle, signInWithGoogle, signInWithApple, view } = useSsoSignIn({ region, referralCode });
  // Kept in this page and not in the form: nothing beyond this page reads it, and a newly mounted
  // page starts without the tick.
  const [isAgreed, setIsAgreed] = useState(false);
  const [wasTried, setWasTried] = useState(false);

  // Wraps a way in, and returns the handler for its button. Pressed without the tick, it sets
  // wasTried and does nothing else; Agreement then shows its error, as wasTried && !isAgreed is
  // true. Ticking the box clears the error but does not go on by itself: the button has to be
  // pressed again. If the tick is taken away later, the error is back at once, since wasTried is
  // never reset.
  const onceAgreed = (next: () => unknown) => () => {
    setWasTried(true);
    if (isAgreed) next();
  };
  return (
    <SafeAreaScreen setInsets={{ top: true, bottom: space[16] }}>
      <ScreenHeader showBackArrow={!isFirst} showDismiss />
      <VRKeyboardAvoidingView>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <HeadingText>{t('account.register')}</HeadingText>
          <ReferralCode isInFocus={referralInFocus} />
          <View style={styles.space} />
          <Agreement isGiven={isAgreed} onChange={setIsAgreed} isMissed={wasTried && !isAgreed} />
          <View>
            <View style={styles.button}>
              <WayInButton
                icon={
                  <View style={styles.icon}>
                    <Icon name="Email" size={20} color={theme === night ? foreground3 : foreground} />
                  </View>
                }
                text={t('account.registerByEmail')}
                onPress={onceAgreed(() => navigate('Registration Create Account', { referralInFocus }))}
              />
            </View>
            <Or />
            <View style={styles.others}>
              {hasGoogle && <GoogleSignInButton onContinue={onceAgreed(signInWithGoogle)} />}
              <AppleSignInButton onContinue={onceAgreed(signInWithApple)} />
            </View>
          </View>
        </ScrollView>
      </VRKeyboardAvoidingView>
      {view}
    </SafeAreaScreen>
  );
}

/**
 * content grows to the height of the screen and space takes up what is left, which pushes the
 * agreement and the buttons to the bottom. On a low screen space shrinks to nothing and the page
 * scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: space[16] },
  space: { flex: 1 },
  button: { marginHorizontal: space[16] },
  icon: { width: 22, alignItems: 'center' },
  others: { gap: space[12], marginHorizontal: space[16] },
});

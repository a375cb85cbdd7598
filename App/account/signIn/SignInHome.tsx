import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { selectUser } from '../../core/auth/selectors.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { selectAreExchangeConnectionsMismatchedWithProfile } from '../../core/tovraUser/selectors.ts';
import { removeAllIntegrations } from '../../track/connections/actions.ts';
import { selectAllExchangeIntegrations } from '../../track/connections/selectors.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { PasswordInput } from '../../ui/inputs/PasswordInput.tsx';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { FormError } from '../../ui/pages/FormPage.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { VLAvoidKeyboardScrollView } from '../../ui/utils/VLAvoidKeyboardScrollView.tsx';
import { isAppleAvailable } from '../../vendors/appleSignIn';
import { isEmailAddress } from '../isEmailAddress.ts';
import { LoginRegionSelector } from '../platform/LoginRegionSelector.tsx';
import { AppleSignInButton } from '../sso/AppleSignInButton.tsx';
import { GoogleSignInButton } from '../sso/GoogleSignInButton.tsx';
import { Or } from '../sso/Or.tsx';
import { useSsoSignIn } from '../sso/useSsoSignIn.tsx';
import { selectSignedInAs } from '../useCombinedLogout.ts';
import { type LoginPages, useLoginNavigation } from './pages.ts';
import { useConnectionWarning } from './useConnectionWarning.ts';
import { useSignIn } from './useSignIn.tsx';

export function SignInHome() {
  const [styles, { foreground }] = useThemedStyles(createStyles);
  const { t, tLegacy } = useLocale();
  const { dispatch, getState } = useAppStore();
  const { navigate } = useLoginNavigation();
  const {
    attribution,
    preventDismissal,
    username = '',
  } = useRoute<RouteProp<Pick<LoginPages, 'Sign In Home'>>>().params ?? {};
  const [email, setEmail] = useState(username);
  const [password, setPassword] = useState('');
  const passwordField = useRef<TextInputInstance>(null);
  const [isAsked, ask, stopAsking] = useModalState();
  const { signIn, isBusy, isRefused, forgetRefusal, captchas } = useSignIn(attribution);
  const { hasGoogle, signInWithGoogle, signInWithApple, view } = useSsoSignIn();
  useConnectionWarning(preventDismissal);

  const submit = useDebouncedCallback(() => {
    const state = getState();
    // Connections feed portfolios of the profile that is here. In another one they would have nowhere to go.
    const ownNames = [selectSignedInAs(state), selectUser(state)?.username];
    const isSomebodyElse = !ownNames.some((name) => name?.toLowerCase() === email.trim().toLowerCase());
    const hasConnections = selectAllExchangeIntegrations(state).length > 0;
    if (isSomebodyElse && hasConnections && !selectAreExchangeConnectionsMismatchedWithProfile(state)) return ask();
    void signIn({ email, password });
  });
  return (
    <SafeAreaScreen>
      <ScreenHeader title={tLegacy('sign_in')} showBackArrow={false} showDismiss />
      <VLAvoidKeyboardScrollView>
        <View style={styles.fields}>
          <LoginRegionSelector />
          <View style={styles.credentials}>
            <WellInput
              variant={WellVariants.SingleField}
              autoCapitalize="none"
              autoComplete="email"
              textContentType="username"
              keyboardType="email-address"
              returnKeyType="next"
              submitBehavior="submit"
              onSubmitEditing={() => passwordField.current?.focus()}
              placeholder={t('profile.emailAddress')}
              value={email}
              onChangeText={(text) => {
                setEmail(text);
                forgetRefusal();
              }}
              highlightBorder={isRefused}
            />
            <PasswordInput
              ref={passwordField}
              showRequirements={false}
              returnKeyType="done"
              onSubmitEditing={submit}
              password={password}
              setPassword={setPassword}
              highlightBorder={isRefused}
            />
          </View>
          <View style={styles.below}>
            <FormError visible={isRefused}>
              {t(isEmailAddress(email.trim()) ? 'form.invalid.tovraLogin' : 'form.invalid.emailOrPassword')}
            </FormError>
            <Touchable
              role="link"
              onPress={() => navigate('Forgot Password', { email: email.includes('@') ? email : undefined })}
              style={styles.forgot}
            >
              <VLText textStyle="smallBold" color={foreground}>{`${t('account.forgotPassword')}?`}</VLText>
            </Touchable>
          </View>
        </View>
        <View style={styles.button}>
          <Button loading={isBusy} loadingText={tLegacy('sign_in')} onPress={submit}>
            {tLegacy('sign_in')}
          </Button>
        </View>
        {(hasGoogle || isAppleAvailable) && <Or />}
        <View style={styles.others}>
          {hasGoogle && <GoogleSignInButton onContinue={signInWithGoogle} />}
          {isAppleAvailable && <AppleSignInButton onContinue={signInWithApple} />}
        </View>
      </VLAvoidKeyboardScrollView>
      <PromptModal
        visible={isAsked}
        titleText={tLegacy('exchange_connections_found')}
        subText={tLegacy('you_have_exchange_connections_from')}
        buttonText={tLegacy('delete')}
        onButtonPress={() => {
          dispatch(removeAllIntegrations());
          stopAsking();
        }}
        textOptionText={tLegacy('buttons_cancel')}
        onTextOptionPress={stopAsking}
      />
      {captchas}
      {view}
    </SafeAreaScreen>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    fields: { marginTop: space[8], gap: space[16] },
    credentials: { gap: space[12] },
    below: { marginTop: -space[8], gap: space[8] },
    forgot: { alignSelf: 'flex-start', marginHorizontal: 42 },
    button: { height: small ? 52 : 64, marginHorizontal: space[16], marginTop: space[24] },
    others: { gap: space[12], marginHorizontal: space[16], marginBottom: space[24] },
  });

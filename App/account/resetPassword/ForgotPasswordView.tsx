import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { forgotPassword } from '../../core/auth/actions.ts';
import { environment } from '../../core/environment.ts';
import { isRefusal } from '../../core/requests/outcome.ts';
import type { ResultAction } from '../../core/requests/types.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { resetPassword } from '../../core/tovraUser/actions.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { generateResetPasswordDeeplink } from '../../shell/open/linkFormats.ts';
import { showVLErrorBanner, takeBackBanner } from '../../ui/banners/banner.ts';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useIsInFront } from '../../ui/utils/useIsInFront.ts';
import { isCaptchaRefused, useCaptchaRequest } from '../captcha/useCaptchaRequest.tsx';
import { useRecaptcha } from '../captcha/useRecaptcha.tsx';
import { LoginRegionSelector } from '../platform/LoginRegionSelector.tsx';
import { type LoginPages, useLoginNavigation } from '../signIn/pages.ts';

/** A mail may be on its way, unless the server could not look. That there is no account is a "yes" here, too. */
const wasHeard = (answer: ResultAction) =>
  !answer.error ||
  (isRefusal(answer.payload) &&
    !isCaptchaRefused(answer) &&
    'status' in answer.payload &&
    answer.payload.status !== 429);

/** The account may live on the tracker, on the exchange, or on both: each is asked for a mail. */
export function ForgotPasswordView() {
  const { t } = useLocale();
  const { text2 } = useThemeColors();
  const { dispatch, getState } = useAppStore();
  const { navigate } = useLoginNavigation();
  const isInFront = useIsInFront();
  const { params } = useRoute<RouteProp<Pick<LoginPages, 'Forgot Password'>>>();
  const [email, setEmail] = useState(params?.email ?? '');
  const [isBusy, setIsBusy] = useState(false);
  const trackerCaptcha = useRecaptcha({
    siteKey: environment.recaptchaSiteKey,
    domain: environment.recaptchaDomain,
    action: 'FORGOT_PASSWORD',
  });
  const exchangeCaptcha = useCaptchaRequest('CHANGEPASSWORD');

  const ask = async () => {
    const sentTo = email.trim();
    const reCaptchaResponse = await trackerCaptcha.take();
    if (!reCaptchaResponse && environment.recaptchaSiteKey && !environment.bypassCaptcha)
      return showVLErrorBanner({ message: t('captcha.failedPleaseTryAgain') });

    let trackerAnswer: Promise<ResultAction> | undefined;
    const askTracker = () =>
      dispatch(
        forgotPassword({
          deepLink: generateResetPasswordDeeplink(sentTo),
          email: sentTo,
          action: 'FORGOT_PASSWORD',
          reCaptchaResponse,
        }),
      );
    const onExchange = await exchangeCaptcha.send((captcha) => {
      trackerAnswer ??= askTracker();
      return dispatch(resetPassword({ captcha, email: sentTo, region: selectTovraRegion(getState()) }));
    });
    const onTracker = await trackerAnswer;
    // The user closed the captcha before anything was sent.
    if (!onTracker) return;
    if (wasHeard(onTracker) || (onExchange && wasHeard(onExchange))) {
      if (isInFront()) navigate('Confirm Email', { email });
      return;
    }
    if (!onExchange?.error) return;
    if (isCaptchaRefused(onExchange)) showVLErrorBanner({ message: t('captcha.failedPleaseTryAgain') });
    else showVLErrorBanner({ action: onExchange });
  };
  const submit = useAsyncCallbackWithLock(async () => {
    setIsBusy(true);
    takeBackBanner();
    await ask();
    setIsBusy(false);
  });
  return (
    <FormPage
      heading={t('account.forgotPassword')}
      button={{
        children: t('account.requestResetLink'),
        disabled: !email.trim(),
        loading: isBusy,
        onPress: () => void submit(),
      }}
      overlay={
        <>
          {trackerCaptcha.view}
          {exchangeCaptcha.view}
        </>
      }
    >
      <LoginRegionSelector />
      <WellInput
        variant={WellVariants.SingleField}
        autoCapitalize="none"
        autoComplete="email"
        textContentType="username"
        keyboardType="email-address"
        placeholder={t('form.placeholder.email')}
        value={email}
        onChangeText={setEmail}
      />
      <VLText textStyle="small" color={text2} style={styles.note}>
        {t('account.youWillReceivePassResetLink')}
      </VLText>
    </FormPage>
  );
}

const styles = StyleSheet.create({ note: { marginHorizontal: 42 } });

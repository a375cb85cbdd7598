import { useState } from 'react';
import { useCaptchaRequest } from '../../../account/captcha/useCaptchaRequest.tsx';
import { LoginRegionSelector } from '../../../account/platform/LoginRegionSelector.tsx';
import { useAppSelector, useAppStore } from '../../../core/store/hooks.ts';
import { selectTovraRegion } from '../../../core/tovraUser/selectors.ts';
import { mainNav } from '../../../shell/open/mainNav.ts';
import { takeBackBanner } from '../../../ui/banners/banner.ts';
import { showFailure } from '../../../ui/banners/showFailure.ts';
import { LinkLine } from '../../../ui/buttons/LinkLine.tsx';
import { useFormStackNavigation } from '../../../ui/form/useFormStackNavigation.ts';
import { WellVariants } from '../../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../../ui/locale/context.ts';
import { CheckVerificationEmail } from '../../../ui/pages/CheckVerificationEmail.tsx';
import { FormPage } from '../../../ui/pages/FormPage.tsx';
import { useAsyncCallbackWithLock } from '../../../ui/utils/useAsyncCallbackWithLock.ts';
import { getSupportVerificationCode } from '../actions.ts';
import type { SupportSignInPages } from './pages.ts';

/** Whoever is not signed in proves an address: the desk answers there. */
export function SupportTicketAuthenticationCode() {
  const { t } = useLocale();
  const { dispatch, getState } = useAppStore();
  const { navigate, dismiss } = useFormStackNavigation<SupportSignInPages>();
  const [email, setEmail] = useState('');
  const [isSending, setIsSending] = useState(false);
  const region = useAppSelector(selectTovraRegion);
  const captcha = useCaptchaRequest('SUPPORT');
  const next = useAsyncCallbackWithLock(async () => {
    setIsSending(true);
    takeBackBanner();
    const answer = await captcha.send((solved) =>
      dispatch(
        getSupportVerificationCode({
          captcha: solved,
          email: email.trim(),
          region: selectTovraRegion(getState()),
        }),
      ),
    );
    setIsSending(false);
    if (answer?.error) showFailure(answer);
    else if (answer) navigate('SupportAuthCodeConfirmation');
  });
  return (
    <FormPage
      key={region}
      header={{ showBackArrow: false }}
      heading={t('support.verifyEmail')}
      subtext={t('support.emailMustBeAssociatedWithAnAccount')}
      button={{ children: t('form.next'), loading: isSending, onPress: next }}
      overlay={captcha.view}
    >
      <LoginRegionSelector />
      <WellInput
        variant={WellVariants.SingleField}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
        keyboardType="email-address"
        returnKeyType="done"
        placeholder={t('email')}
        value={email}
        onChangeText={setEmail}
        onSubmitEditing={next}
      />
      <LinkLine
        link={t('support.dontHaveAnAccountClickHereToRegisterBeforeContactingSupport')}
        onPress={() => {
          dismiss();
          mainNav.navigate('RegistrationStack');
        }}
      />
    </FormPage>
  );
}

export const SupportAuthCodeConfirmation = () => (
  <CheckVerificationEmail textTranslationKey="support.weSentALinkToAuthenticate" />
);

import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserKycDocStatuses } from '../../core/tovraUser/selectors.ts';
import { TaxNumberField } from '../../kyc/TaxNumberField.tsx';
import { isTaxNumber } from '../../kyc/taxNumber.ts';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { CheckBox } from '../../ui/controls/CheckBox.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { PhoneNumberInput } from '../../ui/inputs/PhoneNumberInput.tsx';
import { getDialingCode, isValidPhoneNumber } from '../../ui/inputs/phoneNumber.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { AddressAutocompletePage } from '../../ui/pages/AddressAutocompletePage.tsx';
import { AddressFormPage } from '../../ui/pages/AddressFormPage.tsx';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { NameAndDoBFormPage } from '../../ui/pages/NameAndDoBFormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { listQuestions, type SwipeSignupForm } from './application.ts';
import { useSignupNavigation } from './pages.ts';
import { useNavNextSwipeInput } from './useNavNextSwipeInput.ts';

export function Terms() {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const { navigate } = useSignupNavigation();
  const [isAgreed, setIsAgreed] = useState(false);
  const [wasTried, setWasTried] = useState(false);
  const openAgreement = useOpenUrlInAppBrowser(
    `${environment.tovraWebUrl}/static/media/Cardholder-Agreement.e9f5301b.pdf`,
  );
  const openPolicy = useOpenUrlInAppBrowser(`${environment.tovraWebUrl}/static/media/Privacy-Policy.cc1d78e9.pdf`);
  const hasError = wasTried && !isAgreed;
  const next = () => {
    setWasTried(true);
    if (isAgreed) navigate('StartSignup');
  };
  const link = (text: string, onPress: () => void) => (
    <VLText textStyle="smallBold" color={colors.foreground} role="link" onPress={onPress}>
      {text}
    </VLText>
  );
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('swipe.signUpForTovraCard')}
      subtext={t('swipe.poweredBySwipeVisa')}
      button={{ children: t('form.next'), onPress: next }}
      note={
        <>
          <VLText textStyle="small" color={colors.text2}>
            {`${t('byTappingBelowYouAgreeToThe')} `}
            {link(t('swipe.cardHolderAgreement'), openAgreement)}
            {` ${t('and')} `}
            {link(t('privacyPolicy'), openPolicy)}
          </VLText>
          <View style={styles.agreement}>
            <CheckBox checked={isAgreed} onChange={setIsAgreed} error={hasError} aria-label={t('swipe.agreement')} />
            <View style={styles.text}>
              <VLText textStyle="small" color={colors.foreground} onPress={() => setIsAgreed(!isAgreed)}>
                {t('swipe.agreement')}
              </VLText>
              {hasError && (
                <VLText textStyle="small" color={colors.down} role="alert">
                  {t('form.legal.pleaseConfirm')}
                </VLText>
              )}
            </View>
          </View>
        </>
      }
    />
  );
}

/** What the law has the exchange ask for. */
export function StartSignup() {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const [form] = useForm<SwipeSignupForm>();
  const docs = useAppSelector(selectTovraUserKycDocStatuses);
  const { goToNextInput, submitting } = useNavNextSwipeInput();
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('swipe.signUpForTovraCard')}
      subtext={t('swipe.law')}
      button={{ children: t('letsGo').trim(), onPress: () => goToNextInput(), loading: submitting }}
    >
      <View role="list" style={styles.questions}>
        {listQuestions(form, docs).map((text) => (
          <View key={text} role="listitem" style={styles.question}>
            <VLText textStyle="pBold" color={colors.up}>
              •
            </VLText>
            <VLText textStyle="pBold" color={colors.foreground} style={styles.text}>
              {t(text)}
            </VLText>
          </View>
        ))}
      </View>
    </FormPage>
  );
}

export function SocialSecurityNumberForm() {
  const { t } = useLocale();
  const [number, , setNumber] = useForm<string>('socialSecurityNumber');
  const { goToNextInput, submitting } = useNavNextSwipeInput();
  const [wasTried, setWasTried] = useState(false);
  const isInvalid = wasTried && !isTaxNumber(number);
  const next = () => {
    setWasTried(true);
    if (isTaxNumber(number)) goToNextInput();
  };
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('socialSecurityNumber')}
      subtext={t('kyc.ssn')}
      button={{ children: t('form.next'), onPress: next, loading: submitting }}
    >
      <TaxNumberField value={number} onChange={setNumber} isInvalid={isInvalid} />
    </FormPage>
  );
}

export function NameAndDoBForm() {
  const { goToNextInput, submitting } = useNavNextSwipeInput();
  return <NameAndDoBFormPage loading={submitting} onNext={() => goToNextInput()} />;
}

/** Nobody has it proven by a code here. */
export function PhoneNumber() {
  const { t } = useLocale();
  const [{ countryCode, telCountryCode, phoneNumber }, , replace] = useForm<SwipeSignupForm>();
  const code = getDialingCode(countryCode) ?? '+1';
  // The page stays open below that of the address. A number keeps the code with which it was typed.
  useEffect(() => {
    if (!phoneNumber) replace({ telCountryCode: code });
  }, [code, phoneNumber, replace]);
  const { goToNextInput, submitting } = useNavNextSwipeInput();
  const [wasTried, setWasTried] = useState(false);
  const next = () => {
    setWasTried(true);
    if (isValidPhoneNumber(phoneNumber)) goToNextInput();
  };
  const isInvalid = wasTried && !isValidPhoneNumber(phoneNumber);
  return (
    <FormPage
      heading={t('form.placeholder.phoneNumber')}
      button={{ children: t('form.next'), onPress: next, loading: submitting }}
    >
      <PhoneNumberInput
        autoFocus
        countryCode={countryCode}
        countryTelCodeValue={telCountryCode}
        highlightBorder={isInvalid}
        placeholder={t('form.placeholder.phoneNumber')}
        returnKeyType="next"
        submitBehavior="submit"
        value={phoneNumber}
        onChangeText={(number) => replace({ phoneNumber: number })}
        onSubmitEditing={next}
      />
      <FormError visible={isInvalid}>{t('phoneNumberMustBeFilledIn')}</FormError>
    </FormPage>
  );
}

export function SwipeAddressSearchForm() {
  const { navigate } = useSignupNavigation();
  const { goToNextInput, submitting } = useNavNextSwipeInput();
  return (
    <AddressAutocompletePage
      loading={submitting}
      heading="homeAddress"
      subtext="weNeedYourAddressByLaw"
      onManualEntry={() => navigate('SwipeAddressManualForm')}
      onNext={() => goToNextInput()}
    />
  );
}

export function SwipeAddressManualForm() {
  const { goToNextInput, allInputsPresent, submitting } = useNavNextSwipeInput();
  return (
    <AddressFormPage
      heading="homeAddress"
      subtext="weNeedYourAddressByLaw"
      buttonText={allInputsPresent ? 'submit' : 'form.next'}
      loading={submitting}
      onNext={() => goToNextInput()}
    />
  );
}

export const Submitted = () => (
  <ConfirmationPage
    textTranslationKey="wereVerifyingNow"
    subtextTranslationKey="youWillBeNotifiedAfterCompletedProcess"
  />
);

export const SwipeProcessing = () => (
  <ConfirmationPage
    textTranslationKey="swipe.processing"
    subtextTranslationKey="youWillBeNotifiedAfterCompletedProcess"
  />
);

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    agreement: { flexDirection: 'row', gap: space[12] },
    text: { flex: 1, gap: space[4] },
    questions: { marginHorizontal: small ? 32 : 40, gap: space[12] },
    question: { flexDirection: 'row', gap: space[12] },
  });

/*
 * Confirms a phone number in two steps: one page takes the number and requests the code, the other
 * checks the code and then applies for level 1. A number that does not belong to the user's
 * country is stopped, with a proof of address as the way round it. Both pages also serve a flow
 * that passes its own callback, which then replaces the navigation and the application.
 */
import { useState } from 'react';
import { LinkLine } from '../../ui/buttons/LinkLine.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError } from '../../ui/pages/FormPage.tsx';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useIsInFront } from '../../ui/utils/useIsInFront.ts';
import { PhonePage } from '../PhonePage.tsx';
import { usePhoneNumber, useSmsCode } from '../phone.ts';
import { SmsCodePage } from '../SmsCodePage.tsx';
import { type IntlKycFormState, useIntlKycNavigation } from './pages.ts';
import { useSubmitIntlKYCLevel1 } from './useSubmitIntlKYCLevel1.ts';

interface Props {
  /** In place of the stack's next page. */
  onAdditionalKycNext?: () => void;
  /** Three letters. The form's, unless given. */
  countryCode?: string;
}

export function IntlKycPhoneNumber({ onAdditionalKycNext, countryCode }: Props) {
  const { t } = useLocale();
  const { navigate } = useIntlKycNavigation();
  const isInFront = useIsInFront();
  const [form, , replace] = useForm<IntlKycFormState>();
  const country = countryCode ?? form.countryCode;
  const { expected, isAcceptable, requestCode } = usePhoneNumber(country);
  const [wasTried, setWasTried] = useState(false);
  const [isSending, setIsSending] = useState(false);
  // Kept apart from isAcceptable because the two failures look different: a foreign number brings
  // up the note, an unacceptable one marks the input. If both apply, the note alone is shown.
  const isFromThere = form.telCountryCode === expected;

  const submit = useAsyncCallbackWithLock(async () => {
    const isWrong = !isAcceptable || !isFromThere;
    // Also takes away the marks of an earlier attempt once the number is right.
    setWasTried(isWrong);
    if (isWrong) return;
    // Takes back what proveOtherwise may have set: somebody who returns with a fitting number is
    // on the way to level 1 again.
    replace({ requireKyc2From1: false });
    setIsSending(true);
    const isSent = await requestCode();
    setIsSending(false);
    // The user may have gone back during the request; navigating then would pull them away from
    // another page.
    if (!isSent || !isInFront()) return;
    if (onAdditionalKycNext) onAdditionalKycNext();
    else navigate('IntlSMSVerification');
  });
  // The flag has to be in the form before the photo check is reached, which reads it to go on to
  // the source of funds instead of applying for level 1.
  const proveOtherwise = () => {
    replace({ requireKyc2From1: true });
    navigate('IntlProofOfAddress');
  };

  // A document proves where somebody lives, not the phone that the additional data lack.
  const mismatch = onAdditionalKycNext ? (
    <FormError visible>{t('kyc.countryCodeMismatchIntl')}</FormError>
  ) : (
    <LinkLine
      text={t('kyc.countryCodeMismatchIntl2')}
      link={t('kyc.uploadProofOfResidence')}
      onPress={proveOtherwise}
    />
  );
  return (
    <PhonePage
      countryCode={country}
      isInvalid={wasTried && isFromThere && !isAcceptable}
      onSubmit={submit}
      loading={isSending}
      note={wasTried && !isFromThere ? mismatch : undefined}
    />
  );
}

interface CodeProps extends Props {
  /** What follows the code is under way. */
  loading?: boolean;
}

export function IntlSMSVerification({ onAdditionalKycNext, countryCode, loading = false }: CodeProps) {
  const { t } = useLocale();
  const isInFront = useIsInFront();
  const [form] = useForm<IntlKycFormState>();
  const { isComplete, validate } = useSmsCode(countryCode ?? form.countryCode);
  const [apply, isApplying] = useSubmitIntlKYCLevel1();
  const [wasTried, setWasTried] = useState(false);
  const [isValidating, setIsValidating] = useState(false);

  const submit = useAsyncCallbackWithLock(async () => {
    // Set on every press, even a good one. The mark also depends on isComplete, so it disappears
    // by itself when the code is filled in.
    setWasTried(true);
    if (!isComplete) return;
    setIsValidating(true);
    const isValid = await validate();
    setIsValidating(false);
    if (!isValid || !isInFront()) return;
    // Awaited, so the callback does not end before the application does.
    if (onAdditionalKycNext) onAdditionalKycNext();
    else await apply();
  });
  return (
    <SmsCodePage
      isInvalid={wasTried && !isComplete}
      buttonText={t('submit')}
      onSubmit={submit}
      loading={isValidating || isApplying || loading}
    />
  );
}

/*
 * Takes the phone number and chooses the next page by its country code. A number with the expected
 * code is sent a message and leads to the check of it; one from elsewhere is dropped from the
 * shared form, which is marked with requireKyc2From1.
 */
import { useState } from 'react';
import { useAppSelector } from '../../core/store/hooks.ts';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { LinkLine } from '../../ui/buttons/LinkLine.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useIsInFront } from '../../ui/utils/useIsInFront.ts';
import { PhonePage } from '../PhonePage.tsx';
import { usePhoneNumber } from '../phone.ts';
import { type UsKycForm, useUsKycNavigation } from './pages.ts';

export function KycPhoneNumber() {
  const { t } = useLocale();
  const { navigate } = useUsKycNavigation();
  const isInFront = useIsInFront();
  const [{ countryCode, telCountryCode }, , replace] = useForm<UsKycForm>();
  const { expected, isAcceptable, requestCode } = usePhoneNumber(countryCode);
  const isLevelOne = useAppSelector(selectTovraUser)?.kycLevel === KYCLevel.ONE;
  const [wasTried, setWasTried] = useState(false);
  /** The number is from elsewhere, and proves nothing about the address. */
  const [isForeign, setIsForeign] = useState(false);
  const [isSending, setIsSending] = useState(false);
  const isFromThere = telCountryCode === expected;

  // Goes on without any number, choosing by the country of the address, whereas submit chooses by
  // the level reached.
  const skip = () => {
    replace({ requireKyc2From1: true });
    navigate(countryCode === 'USA' ? 'SocialSecurityNumberForm' : 'ProofOfAddress');
  };
  const submit = useAsyncCallbackWithLock(async () => {
    if (!isFromThere) {
      setIsForeign(true);
      // The foreign number is emptied so that later pages do not find it in the form.
      replace({ phoneNumber: '', requireKyc2From1: true });
      return navigate(isLevelOne ? 'ProofOfAddress' : 'SocialSecurityNumberForm');
    }
    // Set at each attempt with an expected code: an unacceptable number brings up the error, an
    // acceptable one clears it.
    setWasTried(!isAcceptable);
    if (!isAcceptable) return;
    setIsSending(true);
    const isSent = await requestCode();
    setIsSending(false);
    // The request can outlast the user's stay here. Without the second test, someone who went back
    // meanwhile would be thrown forward to the code page.
    if (!isSent || !isInFront()) return;
    // Takes back the mark that an earlier foreign number may have left in the form.
    replace({ requireKyc2From1: false, updateMfa: false });
    navigate('SMSVerification');
  });

  return (
    <PhonePage
      countryCode={countryCode}
      isInvalid={wasTried && isFromThere && !isAcceptable}
      // One wrong letter may be a slip of the finger.
      onCountryTelCodeChange={(code) => setIsForeign(code !== expected && !isFromThere)}
      onSubmit={submit}
      loading={isSending}
      note={
        isForeign && !isFromThere ? (
          <LinkLine text={t('kyc.countryCodeMismatchUS2')} link={t('tapHereToSkip')} onPress={skip} />
        ) : undefined
      }
    />
  );
}

import { useState } from 'react';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { LinkLine } from '../../ui/buttons/LinkLine.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useIsInFront } from '../../ui/utils/useIsInFront.ts';
import { useFullKYC } from '../fullKyc.ts';
import { useSmsCode } from '../phone.ts';
import { SmsCodePage } from '../SmsCodePage.tsx';
import { type UsKycForm, useUsKycNavigation } from './pages.ts';
import { useSubmitKycLevel1 } from './useSubmitKycLevel1.ts';

export function SMSVerification() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useUsKycNavigation();
  const isInFront = useIsInFront();
  const [{ countryCode }, , replace] = useForm<UsKycForm>();
  const { isComplete, validate } = useSmsCode(countryCode);
  const level = useAppSelector(selectTovraUser)?.kycLevel ?? KYCLevel.ZERO;
  const isFull = useFullKYC();
  const [apply, isApplying] = useSubmitKycLevel1();
  const [wasTried, setWasTried] = useState(false);
  const [isValidating, setIsValidating] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);

  const isAmerican = countryCode === 'USA';
  const asksForNumber = level === KYCLevel.ONE || isAmerican;
  const submit = useAsyncCallbackWithLock(async () => {
    setWasTried(true);
    if (!isComplete) return;
    setIsValidating(true);
    const isValid = await validate();
    setIsValidating(false);
    setHasFailed(!isValid);
    if (!isValid) return;
    void dispatch(getLoginStatus());
    // Also for who had skipped this step, and came back.
    const proven = { updateMfa: true, requireKyc2From1: false };
    replace(proven);
    if (!isInFront()) return;
    if (asksForNumber)
      return navigate('SocialSecurityNumberForm', { submitKyc1: isAmerican && level === KYCLevel.ZERO });
    await apply(proven);
  });
  const skip = () => {
    // The application would be refused over a code that is none.
    replace({ requireKyc2From1: true, smsCode: '' });
    navigate(isAmerican ? 'SocialSecurityNumberForm' : 'ProofOfAddress');
  };

  return (
    <SmsCodePage
      isInvalid={wasTried && !isComplete}
      buttonText={t(asksForNumber || isFull ? 'form.next' : 'submit')}
      onSubmit={submit}
      loading={isValidating || isApplying}
    >
      {hasFailed && level === KYCLevel.ZERO && (
        <LinkLine
          text={t(isAmerican ? 'kyc.havingTrouble' : 'kyc.preferToUploadPOA')}
          link={t(isAmerican ? 'kyc.skipThisStep' : 'tapHere')}
          onPress={skip}
        />
      )}
    </SmsCodePage>
  );
}

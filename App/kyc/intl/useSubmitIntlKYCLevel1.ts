import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { getDepositLimits } from '../../wallet/wallets/actions.ts';
import { getUserKycFields } from '../actions.ts';
import { isLevel1Done, pickMessage, useReportFailure } from '../refusal.ts';
import { uploadKycLevel1Intl, userOf } from '../uploads.ts';
import { type IntlKycFormState, type IntlKycParams, useIntlKycStack } from './pages.ts';

/** Applies for level 1 and leads on. A page with the parameter `fullKYC` leaves that to the application for level 2. */
export function useSubmitIntlKYCLevel1() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const { fullKYC } = (useRoute().params ?? {}) as IntlKycParams;
  const [form, , replace] = useForm<IntlKycFormState>();
  const { open, finish } = useIntlKycStack();
  const report = useReportFailure();
  const [isSubmitting, setIsSubmitting] = useState(false);

  const goToLevel2 = () => {
    // Proven by now: it must not be sent again.
    replace({ phoneNumber: '' });
    finish('IntlSourceOfFunds');
  };
  const submit = useAsyncCallbackWithLock(async () => {
    if (fullKYC) return open('IntlSourceOfFunds');
    setIsSubmitting(true);
    const result = await dispatch(uploadKycLevel1Intl(form));
    setIsSubmitting(false);
    if (result.error) {
      if (!isLevel1Done(pickMessage(result))) return report(result);
      void dispatch(getLoginStatus());
      return goToLevel2();
    }
    void dispatch(getDepositLimits());
    void dispatch(getUserKycFields());
    const { isTovraEu, needsKyc2 } = userOf(result.payload.result);
    if (isTovraEu) finish('EUKycStack');
    else if (needsKyc2) goToLevel2();
    else finish('DepositStack', { subtext: t('deposit.pleaseDepositToGetStarted') });
  });
  return [submit, isSubmitting] as const;
}

import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { getDepositLimits } from '../../wallet/wallets/actions.ts';
import { getUserKycFields } from '../actions.ts';
import { useApplyForLevel1 } from '../applying.ts';
import { uploadKycLevel1Intl } from '../uploads.ts';
import { type IntlKycFormState, type IntlKycParams, useIntlKycStack } from './pages.ts';

/** Applies for level 1 and leads on. A page with the parameter `fullKYC` leaves that to the application for level 2. */
export function useSubmitIntlKYCLevel1() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const { fullKYC } = (useRoute().params ?? {}) as IntlKycParams;
  const [form, , replace] = useForm<IntlKycFormState>();
  const { open, finish } = useIntlKycStack();
  const applyForLevel1 = useApplyForLevel1();
  const [isSubmitting, setIsSubmitting] = useState(false);

  const goToLevel2 = () => {
    // Proven by now: it must not be sent again.
    replace({ phoneNumber: '' });
    finish('IntlSourceOfFunds');
  };
  const submit = useAsyncCallbackWithLock(async () => {
    if (fullKYC) return open('IntlSourceOfFunds');
    setIsSubmitting(true);
    const user = await applyForLevel1(uploadKycLevel1Intl(form));
    setIsSubmitting(false);
    if (!user) return;
    void dispatch(unasked(getDepositLimits()));
    void dispatch(unasked(getUserKycFields()));
    if (user.isTovraEu) finish('EUKycStack');
    else if (user.needsKyc2) goToLevel2();
    else finish('DepositStack', { subtext: t('deposit.pleaseDepositToGetStarted') });
  });
  return [submit, isSubmitting] as const;
}

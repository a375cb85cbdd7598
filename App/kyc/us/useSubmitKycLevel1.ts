import { useState } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { dismissKeyboard } from '../../device/keyboard';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { getDepositLimits } from '../../wallet/wallets/actions.ts';
import { getUserKycFields } from '../actions.ts';
import { useApplyForLevel1 } from '../applying.ts';
import { useFullKYC } from '../fullKyc.ts';
import { uploadKycLevel1 } from '../uploads.ts';
import { type UsKycForm, useUsKycStack } from './pages.ts';
import { useOpenIdentityCheck } from './useOpenIdentityCheck.ts';

/**
 * Applies for level 1 and leads on. `changes` are values that the caller has just put into the form: it hands them out only
 * at its next drawing.
 */
export function useSubmitKycLevel1() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const [form, , replace] = useForm<UsKycForm>();
  const isFull = useFullKYC();
  const { open, finish } = useUsKycStack();
  const openIdentityCheck = useOpenIdentityCheck();
  const applyForLevel1 = useApplyForLevel1();
  const [isSubmitting, setIsSubmitting] = useState(false);

  const goToLevel2 = () => {
    // Proven by now: it must not be sent again.
    replace({ phoneNumber: '' });
    openIdentityCheck();
  };
  const submit = useAsyncCallbackWithLock(async (changes: Partial<UsKycForm> = {}) => {
    const application = { ...form, ...changes };
    if (application.requireKyc2From1 || isFull) return open('StripeCheck');

    setIsSubmitting(true);
    dismissKeyboard();
    const user = await applyForLevel1(
      uploadKycLevel1({ ...application, country: application.countryCode, stateProvinceRegion: application.state }),
    );
    setIsSubmitting(false);
    if (!user) return;
    void dispatch(unasked(getDepositLimits()));
    void dispatch(unasked(getUserKycFields()));
    if (user.needsKyc2) return goToLevel2();
    finish('DepositStack', { subtext: t('deposit.pleaseDepositToGetStarted') });
  });
  return [submit, isSubmitting] as const;
}

import { useState } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useIntlKycStack } from '../intl/pages.ts';
import { useReportFailure } from '../refusal.ts';
import { uploadEUKyc } from '../uploads.ts';
import { useApplyForLevel2 } from '../useApplyForLevel2.ts';
import { useEUKycForm } from './form.ts';

/** Sends all answers and leads on. True once the exchange has accepted them. */
export function useUploadEUKyc() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const [form] = useEUKycForm();
  const { finish } = useIntlKycStack();
  const report = useReportFailure();
  const apply = useApplyForLevel2();
  const [isUploading, setIsUploading] = useState(false);

  const submit = useAsyncCallbackWithLock(async () => {
    setIsUploading(true);
    const failure = await apply(() => dispatch(uploadEUKyc(form)));
    setIsUploading(false);
    if (failure) {
      report(failure);
      return false;
    }
    finish('DepositStack', { subtext: t('deposit.pleaseDepositToGetStarted') });
    return true;
  });
  return [submit, isUploading] as const;
}

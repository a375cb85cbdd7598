import { useState } from 'react';
import { useLocale } from '../../ui/locale/context.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useApplyForLevel2 } from '../applying.ts';
import { useIntlKycStack } from '../intl/pages.ts';
import { useReportFailure } from '../refusal.ts';
import { uploadEUKyc } from '../uploads.ts';
import { useEUKycForm } from './form.ts';

/** Sends all answers and leads on. True once the exchange has accepted them. */
export function useUploadEUKyc() {
  const { t } = useLocale();
  const [form] = useEUKycForm();
  const { finish } = useIntlKycStack();
  const apply = useApplyForLevel2(useReportFailure());
  const [isUploading, setIsUploading] = useState(false);

  const submit = useAsyncCallbackWithLock(async () => {
    setIsUploading(true);
    const isAccepted = await apply(uploadEUKyc(form));
    setIsUploading(false);
    if (isAccepted) finish('DepositStack', { subtext: t('deposit.pleaseDepositToGetStarted') });
    return isAccepted;
  });
  return [submit, isUploading] as const;
}

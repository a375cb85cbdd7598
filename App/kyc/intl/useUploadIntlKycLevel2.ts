import { useState } from 'react';
import { useForm } from '../../ui/form/useForm.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useApplyForLevel2 } from '../applying.ts';
import { useReportLevel2Failure } from '../refusal.ts';
import { uploadKycLevel2Intl } from '../uploads.ts';
import { type IntlKycFormState, useIntlKycStack } from './pages.ts';

/** This application names the day in UTC: east of Greenwich, a morning's pick would become the day before. */
export const toUtcMidnight = (date: Date) => new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()));

/** Applies for level 2 with all that was typed and photographed. True once the exchange has accepted it. */
export function useUploadIntlKycLevel2() {
  const [form] = useForm<IntlKycFormState>();
  const { finish } = useIntlKycStack();
  const apply = useApplyForLevel2(useReportLevel2Failure());
  const [isUploading, setIsUploading] = useState(false);

  const upload = useAsyncCallbackWithLock(async () => {
    setIsUploading(true);
    const { dateOfBirth, requireKyc2From1: runWorldCheck } = form;
    const application = { ...form, dateOfBirth: dateOfBirth && toUtcMidnight(dateOfBirth), runWorldCheck };
    const isAccepted = await apply(uploadKycLevel2Intl(application));
    setIsUploading(false);
    if (isAccepted) finish('IntlSubmitted');
    return isAccepted;
  });
  return [upload, isUploading] as const;
}

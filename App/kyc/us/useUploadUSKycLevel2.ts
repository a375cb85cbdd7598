import { useState } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { KYCApplicationStatus, KYCLevel } from '../../core/tovraUser/enums.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { getUserKycFields } from '../actions.ts';
import { useApplyForLevel2 } from '../applying.ts';
import { useReportLevel2Failure } from '../refusal.ts';
import { uploadKycLevel2US } from '../uploads.ts';
import { type UsKycForm, useUsKycStack } from './pages.ts';

/** Applies for level 2 with all that was typed and photographed. True once the exchange has accepted it. */
export function useUploadUSKycLevel2() {
  const dispatch = useAppDispatch();
  const [form] = useForm<UsKycForm>();
  const { finish } = useUsKycStack();
  const apply = useApplyForLevel2(useReportLevel2Failure());
  const [isUploading, setIsUploading] = useState(false);

  const upload = useAsyncCallbackWithLock(async () => {
    setIsUploading(true);
    if (!(await apply(uploadKycLevel2US({ ...form, runWorldCheck: form.requireKyc2From1 })))) {
      setIsUploading(false);
      return false;
    }
    void dispatch(unasked(getUserKycFields()));
    const status = await dispatch(getLoginStatus());
    setIsUploading(false);
    const user = status.error ? undefined : status.payload.result.user;
    // Some are approved at once, and have no application open any more.
    const isApproved =
      user?.kycLevel === KYCLevel.TWO && user.kycApplicationStatus === KYCApplicationStatus.NOT_STARTED;
    finish(isApproved ? 'Level2SubmittedSuccess' : 'Level2Submitted');
    return true;
  });
  return [upload, isUploading] as const;
}

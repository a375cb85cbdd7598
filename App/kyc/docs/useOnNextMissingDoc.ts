import { useState } from 'react';
import { selectAreKYCDocsKnown } from '../../account/readiness.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { selectTovraUserKycDocStatuses } from '../../core/tovraUser/selectors.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { getKycDocsStatus } from '../actions.ts';
import type { KycDocs } from '../fields.ts';
import { uploadKycDocs } from '../uploads.ts';
import { findMissingDoc, useMissingDocContext, useMissingDocsNavigation, useMissingDocsStack } from './pages.ts';

/** Leads to the next document that is missing, and sends the photos once none is. */
export function useOnNextMissingDoc(): [next: () => Promise<void>, isComplete: boolean, isUploading: boolean] {
  const { dispatch, getState } = useAppStore();
  const { navigate, isFocused } = useMissingDocsNavigation();
  const { finish } = useMissingDocsStack();
  const isForStocks = useMissingDocContext();
  const held = useAppSelector(selectTovraUserKycDocStatuses);
  const [taken] = useForm<KycDocs>();
  const [isUploading, setIsUploading] = useState(false);

  const next = useAsyncCallbackWithLock(async () => {
    // Until the exchange has told which it holds, all seem to be missing.
    if (!selectAreKYCDocsKnown(getState())) {
      setIsUploading(true);
      await dispatch(unasked(getKycDocsStatus()));
      setIsUploading(false);
      if (!isFocused()) return;
    }
    const missing = findMissingDoc(selectTovraUserKycDocStatuses(getState()), taken);
    if (missing) return navigate(missing);
    setIsUploading(true);
    const { error } = await dispatch(uploadKycDocs(taken));
    setIsUploading(false);
    if (error) return;
    if (isForStocks) finish('EuropeanStockFlowStack', { screen: 'StartCMEquity' });
    else finish('MissingDocsSubmitted');
  });
  return [next, !findMissingDoc(held, taken), isUploading];
}

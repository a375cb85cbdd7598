import { createContext, use, useRef, useState } from 'react';
import { getOutcome } from '../../core/requests/outcome.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { getKycDocsStatus } from '../../kyc/actions.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { doSwipeSignup, getSwipeStatus } from '../actions.ts';
import { uploadSwipeKycDocs } from '../uploadSwipeKycDocs.ts';
import type { SwipeSignupForm } from './application.ts';

const hasArrived = (): Thunk<Promise<boolean | undefined>> => async (dispatch) => {
  const status = await dispatch(getSwipeStatus());
  return status.error ? undefined : !!status.payload.result?.submitted;
};

/**
 * Sends documents and application; true once the exchange has them. After an end that nobody knows, the exchange is asked
 * before anything is sent again: a second application would be refused.
 */
export const apply =
  (form: SwipeSignupForm, doubt: { current: boolean }): Thunk<Promise<boolean>> =>
  async (dispatch) => {
    if (doubt.current) {
      const isThere = await dispatch(hasArrived());
      if (isThere !== false) return !!isThere;
      doubt.current = false;
    }
    if ((await dispatch(uploadSwipeKycDocs(form))).error) return false;
    const result = await dispatch(doSwipeSignup(form));
    const outcome = getOutcome(result);
    doubt.current = outcome === 'unknown';
    // Also after a refusal: the network may have sent the application twice, and the second one is refused.
    const isThere = await dispatch(hasArrived());
    if (outcome === 'accepted' || isThere) return true;
    // What was proven or uploaded is not asked for again on the way to a second try.
    if (outcome === 'refused') dispatch(getKycDocsStatus());
    if (result.error) showFailure(result);
    return false;
  };

interface Submission {
  isSubmitting: boolean;
  /** One at a time in the whole stack, whichever page starts it. */
  run: (task: (doubt: { current: boolean }) => Promise<boolean>) => Promise<boolean>;
}

export const SubmissionContext = createContext<Submission>({ isSubmitting: false, run: async () => false });
export const useSubmission = () => use(SubmissionContext);

export function useNewSubmission(): Submission {
  const [isSubmitting, setIsSubmitting] = useState(false);
  const isBusy = useRef(false);
  const doubt = useRef(false);
  return {
    isSubmitting,
    run: async (task) => {
      if (isBusy.current) return false;
      isBusy.current = true;
      setIsSubmitting(true);
      try {
        return await task(doubt);
      } finally {
        isBusy.current = false;
        setIsSubmitting(false);
      }
    },
  };
}

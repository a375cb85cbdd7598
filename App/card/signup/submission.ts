import { createContext, use, useRef, useState } from 'react';
import { quietly } from '../../core/requests/exchange.ts';
import { type Settled, settle } from '../../core/requests/outcome.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { getKycDocsStatus } from '../../kyc/actions.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { doSwipeSignup, getSwipeStatus } from '../actions.ts';
import type { SwipeStatusRecord } from '../types.ts';
import { uploadSwipeKycDocs } from '../uploadSwipeKycDocs.ts';
import type { SignupStep, SwipeSignupForm } from './application.ts';

/** Whoever has a card already has applied once, too. Another application is refused. */
const hasApplied = (status?: SwipeStatusRecord | null) => !!status?.submitted && !status.approved;

/**
 * Sends documents and application, and tells how that ended. After an end that nobody knows, the exchange is asked
 * before anything is sent again: a second application would be refused.
 */
export const apply =
  (form: SwipeSignupForm, doubt: { current: boolean }): Thunk<Promise<Settled<unknown>['outcome']>> =>
  async (dispatch) => {
    if (doubt.current) {
      const status = await dispatch(getSwipeStatus());
      if (status.error) return 'unknown';
      doubt.current = false;
      if (hasApplied(status.payload.result)) return 'accepted';
    }
    if ((await dispatch(uploadSwipeKycDocs(form))).error) return 'unsent';
    const { outcome, result } = await settle(dispatch, doSwipeSignup(form), () => async () => {
      const status = await dispatch(quietly(getSwipeStatus()));
      return status.error ? status : hasApplied(status.payload.result);
    });
    doubt.current = outcome === 'unknown';
    if (outcome === 'accepted') {
      void dispatch(quietly(getSwipeStatus()));
      return outcome;
    }
    // What was proven or uploaded is not asked for again on the way to a second try.
    if (outcome === 'refused') dispatch(quietly(getKycDocsStatus()));
    if (result?.error) showFailure(result);
    return outcome;
  };

interface Submission {
  isSubmitting: boolean;
  /** One at a time in the whole stack, whichever page starts it. */
  run: (task: (doubt: { current: boolean }) => Promise<boolean>) => Promise<boolean>;
  /** What the exchange has filled in may be what it refuses: the user gets to see these once more. */
  unseen: readonly SignupStep[];
  setUnseen: (steps: readonly SignupStep[]) => void;
}

export const SubmissionContext = createContext<Submission>({
  isSubmitting: false,
  run: async () => false,
  unseen: [],
  setUnseen: () => {},
});
export const useSubmission = () => use(SubmissionContext);

export function useNewSubmission(): Submission {
  const [isSubmitting, setIsSubmitting] = useState(false);
  const [unseen, setUnseen] = useState<readonly SignupStep[]>([]);
  const isBusy = useRef(false);
  const doubt = useRef(false);
  return {
    isSubmitting,
    unseen,
    setUnseen,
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

import { useEffect, useEffectEvent, useState } from 'react';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { selectStripeStatus, selectTovraUserKycDocStatuses } from '../../core/tovraUser/selectors.ts';
import { useKycStack } from '../../kyc/stack.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { findNextStep, prefilledSteps, type SwipeSignupForm } from './application.ts';
import { type SignupPages, useSignupNavigation } from './pages.ts';
import { apply, useSubmission } from './submission.ts';

/** How each page of the application moves on: to the first thing that is still missing, or to the end. */
export function useNavNextSwipeInput() {
  const { dispatch, getState } = useAppStore();
  const { navigate } = useSignupNavigation();
  const { finish } = useKycStack<SignupPages>();
  const [form] = useForm<SwipeSignupForm>();
  const { isSubmitting, run, unseen, setUnseen } = useSubmission();
  const docs = useAppSelector(selectTovraUserKycDocStatuses);
  /** Answered with the next drawing, which knows what the same press has typed or picked. */
  const [wish, setWish] = useState<{ isManual: boolean }>();

  const submitSignup = () =>
    run(async (doubt) => {
      const outcome = await dispatch(apply(form, doubt));
      if (outcome === 'accepted') finish('Submitted');
      if (outcome === 'refused') setUnseen(prefilledSteps);
      return outcome === 'accepted';
    });

  const go = useEffectEvent(({ isManual }: { isManual: boolean }) => {
    const state = getState();
    const isVendorOpen = selectStripeStatus(state) === 'not_started';
    const step = findNextStep(form, { docs: selectTovraUserKycDocStatuses(state), isVendorOpen, isManual, unseen });
    setUnseen(unseen.filter((one) => one !== step));
    // Back to a page that is open, rather than a second copy of it.
    if (step) navigate(step, undefined, { pop: true });
    else void submitSignup();
  });
  useEffect(() => {
    if (wish) go(wish);
  }, [wish]);

  return {
    goToNextInput: (isManual = false) => setWish({ isManual }),
    /** The next press sends the application. */
    allInputsPresent: !findNextStep(form, { docs, isVendorOpen: false, unseen }),
    submitting: isSubmitting,
    submitSignup,
  };
}

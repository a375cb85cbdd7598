import { use } from 'react';
import { quietly, type TovraAnswer, unasked } from '../core/requests/exchange.ts';
import type { Sendable } from '../core/requests/failureMeta.ts';
import { settle } from '../core/requests/outcome.ts';
import type { FailureAction, RequestAction } from '../core/requests/types.ts';
import { useAppStore } from '../core/store/hooks.ts';
import { getLoginStatus } from '../core/tovraUser/actions.ts';
import { KYCApplicationStatus, KYCLevel } from '../core/tovraUser/enums.ts';
import { selectTovraUser } from '../core/tovraUser/selectors.ts';
import type { TovraUserRecord } from '../core/tovraUser/types.ts';
import { pickMessage, useReportFailure } from './refusal.ts';
import { KycStackContext } from './stack.ts';
import { type Level1Answer, userOf } from './uploads.ts';

type User = TovraUserRecord | null | undefined;

/** Sends an application. After a failure, `isTaken` judges the user as the exchange has them by then. */
function useApply() {
  const { dispatch } = useAppStore();
  return <Answer>(application: Sendable<Answer>, isTaken: (user: User) => boolean) =>
    settle(dispatch, application, () => async () => {
      const status = await dispatch(quietly(getLoginStatus()));
      if (status.error) return status;
      const { loggedIn, user } = status.payload.result;
      return loggedIn ? isTaken(user) : 'signedOut';
    });
}

const isLevel1Done = (message: string) =>
  message.includes('Please complete level 2') || message.includes('This account already has Level 1');

/** Gives the user that level 1 has made of the applicant; nothing when there is none, of which the applicant has read. */
export function useApplyForLevel1() {
  const { dispatch, getState } = useAppStore();
  const apply = useApply();
  const report = useReportFailure();
  return async (application: RequestAction<TovraAnswer<Level1Answer>>): Promise<User> => {
    const { outcome, result } = await apply(application, (user) => (user?.kycLevel ?? KYCLevel.ZERO) > KYCLevel.ZERO);
    if (!result) return undefined;
    if (!result.error) {
      // A proven phone has become the second factor. The answer does not tell, and nobody deposits or sends without one.
      void dispatch(unasked(getLoginStatus()));
      return userOf(result.payload.result);
    }
    if (outcome === 'accepted') return selectTovraUser(getState());
    // The exchange says so, but not what else it has to say of them.
    if (isLevel1Done(pickMessage(result))) return { needsKyc2: true };
    report(result);
    return undefined;
  };
}

const isVerified = (user: User) => user?.kycLevel === KYCLevel.TWO;
const isUnderReview = (user: User) => user?.kycApplicationStatus === KYCApplicationStatus.SUBMITTED;

/** True once the exchange has the application. `report` tells what speaks against it. */
export function useApplyForLevel2(report: (failure: FailureAction) => void) {
  const apply = useApply();
  const stack = use(KycStackContext);
  return async (application: Sendable<unknown>) => {
    const before = stack?.getApplicant();
    const { outcome, result } = await apply(application, (user) =>
      [isVerified, isUnderReview].some((holds) => holds(user) && !holds(before)),
    );
    if (outcome === 'accepted') return true;
    if (result?.error) report(result);
    return false;
  };
}

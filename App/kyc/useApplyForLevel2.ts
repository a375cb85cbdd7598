import { useRef } from 'react';
import type { FailureAction, ResultAction } from '../core/requests/types.ts';
import { useAppStore } from '../core/store/hooks.ts';
import { getLoginStatus } from '../core/tovraUser/actions.ts';
import { KYCApplicationStatus, KYCLevel } from '../core/tovraUser/enums.ts';
import { selectTovraUser } from '../core/tovraUser/selectors.ts';
import type { TovraUserRecord } from '../core/tovraUser/types.ts';

const isUnderReview = (user?: TovraUserRecord | null) => user?.kycApplicationStatus === KYCApplicationStatus.SUBMITTED;

/**
 * Sends an application and gives what speaks against it; nothing once the exchange has it. When the answer is lost it may
 * have it all the same, and would refuse a second one: so it is asked before anybody reads of a failure.
 */
export function useApplyForLevel2() {
  const { dispatch, getState } = useAppStore();
  /** Before the first try. An older application says nothing about this one. */
  const wasUnderReview = useRef<boolean>(undefined);
  return async (send: () => Promise<ResultAction>): Promise<FailureAction | undefined> => {
    wasUnderReview.current ??= isUnderReview(selectTovraUser(getState()));
    const result = await send();
    if (!result.error) return undefined;
    const status = await dispatch(getLoginStatus());
    const user = status.error ? undefined : status.payload.result.user;
    const isTaken = user?.kycLevel === KYCLevel.TWO || (isUnderReview(user) && !wasUnderReview.current);
    return isTaken ? undefined : result;
  };
}

import { useEffect } from 'react';
import { selectFromDeferredDeeplink } from '../../core/onboarding/selectors.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraCanChangeReferrer, selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { getCanChangeReferrer } from './actions.ts';

/** Whether a referral code can still be entered: not after an install link that brought one, nor after a first trade. */
export function useShowReferralInput() {
  const dispatch = useAppDispatch();
  const isFromLink = useAppSelector(selectFromDeferredDeeplink);
  const canChangeReferrer = useAppSelector(selectTovraCanChangeReferrer);
  const user = useAppSelector(selectTovraUser);
  useEffect(() => {
    if (user) void dispatch(unasked(getCanChangeReferrer()));
  }, [dispatch, user]);
  return !isFromLink && (!user || (!user.referred && !((user.monthlyVolume ?? 0) > 0) && canChangeReferrer));
}

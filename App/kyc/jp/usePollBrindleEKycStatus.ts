import { useState } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { BrindleEKycStatus } from '../../core/tovraUser/enums.ts';
import { getJapanKycData } from '../actions.ts';
import { usePoll } from '../usePoll.ts';

/** Tells how the check on the exchange's web site ended, once. */
export function usePollBrindleEKycStatus(onEnd: (status: 'complete' | 'failed') => void) {
  const dispatch = useAppDispatch();
  const [isOn, setIsOn] = useState(true);
  usePoll(
    isOn,
    5000,
    () => dispatch(getJapanKycData()),
    ({ result }) => {
      const status = result?.eKycStatus;
      if (status !== BrindleEKycStatus.COMPLETE && status !== BrindleEKycStatus.FAILED) return;
      setIsOn(false);
      onEnd(status);
    },
  );
}

import { isOutdated } from '../core/requests/tokenHolder.ts';
import type { FailureAction } from '../core/requests/types.ts';
import { pickTovraErrorDetails } from '../ui/banners/errors.ts';
import { showFailure } from '../ui/banners/showFailure.ts';
import { useKycError } from './kycError.ts';

export const pickMessage = (failure: FailureAction) => pickTovraErrorDetails(failure)[0];

/** What the server has against an application stays on the screen until it is read; an outage is told in the banner. */
export function useReportFailure() {
  const [, setError] = useKycError();
  return (failure: FailureAction) => {
    const status = 'status' in failure.payload ? failure.payload.status : undefined;
    if (isOutdated(failure) || (status !== undefined && (status < 400 || status > 499))) showFailure(failure);
    else setError(pickMessage(failure));
  };
}

/** The same for level 2: there the banner always stands beside it, and a tap on it tells the rest. */
export function useReportLevel2Failure() {
  const [, setError] = useKycError();
  return (failure: FailureAction) => {
    showFailure(failure);
    if (!isOutdated(failure)) setError(pickMessage(failure));
  };
}

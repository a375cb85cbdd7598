import type { FailureAction } from '../core/requests/types.ts';
import { showVLErrorBanner } from '../ui/banners/banner.ts';
import { pickTovraErrorDetails } from '../ui/banners/errors.ts';
import { useKycError } from './kycError.ts';

export const pickMessage = (failure: FailureAction) => pickTovraErrorDetails(failure)[0];

/** Level 1 is done already: its answer was lost, or came from another device. */
export const isLevel1Done = (message: string) =>
  message.includes('Please complete level 2') || message.includes('This account already has Level 1');

/** What the server has against an application stays on the screen until it is read; an outage is told in the banner. */
export function useReportFailure() {
  const [, setError] = useKycError();
  return (failure: FailureAction) => {
    const status = 'status' in failure.payload ? failure.payload.status : undefined;
    if (status !== undefined && (status < 400 || status > 499)) showVLErrorBanner({ action: failure });
    else setError(pickMessage(failure));
  };
}

/** The same for level 2: there the banner always stands beside it, and a tap on it tells the rest. */
export function useReportLevel2Failure() {
  const [, setError] = useKycError();
  return (failure: FailureAction) => {
    showVLErrorBanner({ action: failure });
    setError(pickMessage(failure));
  };
}

import { isSignedOut } from '../../core/requests/outcome.ts';
import { isOutdated } from '../../core/requests/tokenHolder.ts';
import type { FailureAction } from '../../core/requests/types.ts';
import { reauthenticationExemptTypes } from '../../core/sideEffects/failures.ts';
import { showVLErrorBanner } from './banner.ts';

/** For requests without a banner of their own. Who is no longer signed in is asked to by a dialog. */
export function showFailure(action: FailureAction) {
  // Whoever is here now did not ask.
  if (isOutdated(action)) return;
  if (!isSignedOut(action) || reauthenticationExemptTypes.has(action.type)) showVLErrorBanner({ action });
}

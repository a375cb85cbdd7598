import { hasNoAnswer, isRefusal } from '../../core/requests/outcome.ts';
import type { FailureAction } from '../../core/requests/types.ts';

/** A portfolio that is gone, or too many requests at once: neither says anything about the keys. */
const keylessRefusals: readonly unknown[] = [404, 429];

export type SyncFailureCause = 'connection' | 'server' | 'keys';

/** What a sync failed on. Only a refusal is a reason to look at the keys again. */
export function getSyncFailureCause({ payload }: FailureAction): SyncFailureCause {
  if (hasNoAnswer(payload)) return 'connection';
  return isRefusal(payload) && 'status' in payload && !keylessRefusals.includes(payload.status) ? 'keys' : 'server';
}

import type { FailureAction } from '../../core/requests/types.ts';

/** A portfolio that is gone, or too many requests at once: neither says anything about the keys. */
const keylessRefusals: readonly number[] = [404, 429];

export type SyncFailureCause = 'connection' | 'server' | 'keys';

/** What a sync failed on. Only a refusal is a reason to look at the keys again. */
export function getSyncFailureCause({ payload }: FailureAction): SyncFailureCause {
  if (payload.name !== 'ApiError') return 'connection';
  return payload.status >= 500 || keylessRefusals.includes(payload.status) ? 'server' : 'keys';
}

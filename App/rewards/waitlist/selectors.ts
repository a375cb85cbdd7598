/*
 * Reads the waitlist entry from the store and builds the share and unsubscribe links from its ids.
 */
import { selectDotComUrl } from '../../core/config/selectors.ts';
import type { RootState } from '../../core/store/rootReducer.ts';

export const selectBalanceWaitlistUser = (state: RootState) => state.waitlist?.balanceWaitlistUser ?? null;
export const selectBalanceEmail = (state: RootState) => selectBalanceWaitlistUser(state)?.email;
export const selectBalanceProfileId = (state: RootState) => selectBalanceWaitlistUser(state)?.profileId;
export const selectBalanceReferrerId = (state: RootState) => selectBalanceWaitlistUser(state)?.referrerId;

/**
 * Undefined until both the site's address and the id are there, so no link is made without its
 * `r`. The id is encoded: `a&b` ends as `?r=a%26b`.
 */
const pageOf = (state: RootState, path: string, id: string | undefined) => {
  const dotComUrl = selectDotComUrl(state);
  return dotComUrl && id ? `${dotComUrl}${path}?r=${encodeURIComponent(id)}` : undefined;
};
export const selectBalanceShareUrl = (state: RootState) => pageOf(state, '/trading', selectBalanceProfileId(state));
export const selectBalanceUnsubscribeUrl = (state: RootState) =>
  pageOf(state, '/trading/unsubscribe', selectBalanceReferrerId(state));

import { selectDotComUrl } from '../../core/config/selectors.ts';
import type { RootState } from '../../core/store/rootReducer.ts';

export const selectBalanceShareUrl = (state: RootState) => {
  const dotComUrl = selectDotComUrl(state);
  const profileId = state.waitlist.balanceWaitlistUser?.profileId;
  return dotComUrl && profileId ? `${dotComUrl}/trading?r=${encodeURIComponent(profileId)}` : undefined;
};

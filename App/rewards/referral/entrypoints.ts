import { useContext } from 'react';
import { AuthModalContext } from '../../account/AuthModalContext.ts';
import { selectAccessTokenUser } from '../../core/auth/selectors.ts';
import { hideGlobalDialog, showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated, selectIsUserTradingEnabled } from '../../core/tovraUser/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';

const attribution = 'referral';

/** A press handler: goes on for whoever trades, and leads all others to their next step towards it. */
function useReferralEntry(signIn: () => void, goOn: () => void) {
  const { getState } = useAppStore();
  return () => {
    const state = getState();
    const trackerUser = selectAccessTokenUser(state);
    if (!trackerUser && !selectIsUserTovraAuthenticated(state)) signIn();
    // Whoever signs in with Google or Apple has no address here to confirm.
    else if (trackerUser?.emailConfirmed === false) mainNav.navigate('NewEmailStack', { attribution });
    else if (selectIsUserTradingEnabled(state)) goOn();
    else mainNav.navigate('EnableTradingStack', { attribution });
  };
}

/** For "Invite friends". */
export const useInviteFriendsEntrypoint = () =>
  useReferralEntry(useContext(AuthModalContext), () => mainNav.navigate('ReferralShareView'));

/** For "Enter referral code". */
export function useReferralEntrypoint() {
  const { dispatch } = useAppStore();
  const completeLater = () => {
    // The sheet waits while the question about notifications is up, and on some phones nothing else takes that down.
    dispatch(hideGlobalDialog('notificationsPermissionModal'));
    dispatch(showGlobalDialog('completeReferralModalVisible'));
  };
  return useReferralEntry(completeLater, () => mainNav.navigate('RewardsStack'));
}

import { showGlobalDialog } from '../core/globalDialogs/actions.ts';
import { useAppStore } from '../core/store/hooks.ts';
import { getLoginStatus } from '../core/tovraUser/actions.ts';
import { selectIsUserTovraAuthenticated, selectTovraUser } from '../core/tovraUser/selectors.ts';
import { mainNavRef } from '../shell/open/mainNav.ts';
import { useAsyncCallbackWithLock } from '../ui/utils/useAsyncCallbackWithLock.ts';

/**
 * Makes press handlers for what depends on how far a user is. The exchange tells that a moment after a sign-in, and until
 * then verified people would pass for newcomers: so it is asked. Whoever has gone elsewhere meanwhile stays there.
 */
export function useWhenKnown() {
  const { dispatch, getState } = useAppStore();
  const isKnown = () => !selectIsUserTovraAuthenticated(getState()) || !!selectTovraUser(getState());
  const getPlace = () => mainNavRef.getCurrentRoute()?.key;

  const findOut = useAsyncCallbackWithLock(async (action: () => void) => {
    const place = getPlace();
    const answer = await dispatch(getLoginStatus());
    if (answer.error || getPlace() !== place) return;
    if (isKnown()) action();
    else dispatch(showGlobalDialog('invalidSessionReauthenticationDialog'));
  });
  return (action: () => void) => () => (isKnown() ? action() : void findOut(action));
}

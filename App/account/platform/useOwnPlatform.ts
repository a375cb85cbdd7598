import { useEffect } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { getLoginStatus, updateRegion } from '../../core/tovraUser/actions.ts';
import type { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectIsUserTovraAuthenticated, selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { types } from '../../core/tovraUser/types.ts';

/** How many such pages are open, one over the other. */
let openPages = 0;

const keepOwnRegion = (region: TOVRA_REGIONS | null) => ({ type: types.KEEP_OWN_REGION, payload: { region } });

/**
 * For pages on which another platform may be chosen. A link may lead there while somebody is signed in: who leaves as the
 * same person gets back their own platform, because no other knows them.
 */
export function useOwnPlatform() {
  const { dispatch, getState } = useAppStore();
  useEffect(() => {
    const before = getState();
    if (!openPages && selectIsUserTovraAuthenticated(before)) dispatch(keepOwnRegion(selectTovraRegion(before)));
    openPages += 1;
    return () => {
      openPages -= 1;
      const now = getState();
      const { ownRegion } = now.tovraUser;
      if (openPages || !ownRegion) return;
      dispatch(keepOwnRegion(null));
      if (selectTovraRegion(now) === ownRegion) return;
      dispatch(updateRegion(ownRegion));
      // The other platform may have been asked meanwhile, and has told how things stand with a stranger.
      void dispatch(unasked(getLoginStatus()));
    };
  }, [dispatch, getState]);
}

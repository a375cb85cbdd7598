import { useEffect } from 'react';
import type { State as Sessions } from '../../core/sessions/sessions.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { updateRegion } from '../../core/tovraUser/actions.ts';
import type { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectIsUserTovraAuthenticated, selectTovraRegion } from '../../core/tovraUser/selectors.ts';

/** How many such pages are open, one over the other. */
let openPages = 0;
/** Of who was signed in when the first of them opened. */
let own: { region: TOVRA_REGIONS; sessions: Sessions } | undefined;

/**
 * For pages on which another platform may be chosen. A link may lead there while somebody is signed in: who leaves as the
 * same person gets back their own platform, because no other knows them.
 */
export function useOwnPlatform() {
  const { dispatch, getState } = useAppStore();
  useEffect(() => {
    const before = getState();
    if (!openPages)
      own = selectIsUserTovraAuthenticated(before)
        ? { region: selectTovraRegion(before), sessions: before.sessions }
        : undefined;
    openPages += 1;
    return () => {
      openPages -= 1;
      const now = getState();
      if (openPages || now.sessions !== own?.sessions || selectTovraRegion(now) === own.region) return;
      dispatch(updateRegion(own.region));
    };
  }, [dispatch, getState]);
}

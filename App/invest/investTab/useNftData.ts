import { useEffect } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import { selectExchangeSession, selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import {
  getNFTBalances,
  getNFTCollectionNames,
  getNFTCollections,
  getNFTCollectionsAndStats,
  getUserBids,
} from '../../nft/actions.ts';

/** What the marketplace's pickers list, and what the user has of it: for every region and user once. */
export function useNftData() {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  const isInternational = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_COM;
  // Whoever signs in begins without any: also between password and second factor.
  const visit = useAppSelector(selectExchangeSession);
  // Another user is a reason to load.
  useEffect(() => {
    const collectionType = isInternational ? 'tovra' : 'sol';
    void dispatch(unasked(getNFTCollections()));
    void dispatch(unasked(getNFTCollectionsAndStats()));
    void dispatch(unasked(getNFTCollectionNames({ startInclusive: 0, endExclusive: 30, collectionType })));
    if (session === null) return;
    void dispatch(unasked(getUserBids()));
    void dispatch(unasked(getNFTBalances()));
  }, [dispatch, session, visit, isInternational]);
}

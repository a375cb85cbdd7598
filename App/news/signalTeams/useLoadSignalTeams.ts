import { useEffect } from 'react';
import { selectUser } from '../../core/auth/selectors.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectAccessTokenHasUserRole } from '../../core/tovraUser/selectors.ts';
import { loadOwnSignalTeams } from './actions.ts';

/** At each start and after each sign-in: writers find their way to the composer, and to what they may change. */
export function useLoadSignalTeams() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => (selectAccessTokenHasUserRole(state) ? selectUser(state)?.id : undefined));
  useEffect(() => {
    if (userId) void dispatch(unasked(loadOwnSignalTeams()));
  }, [dispatch, userId]);
}

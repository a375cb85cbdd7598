import { useState } from 'react';
import { selectAccessToken } from '../../core/auth/selectors.ts';
import { selectHasGivenUpRegistration } from '../../core/registration/run.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectAuthorizedSession } from '../../invest/useOnAuthorizedSession.ts';
import { getPortfolios } from './actions.ts';
import { selectArePortfoliosKnown, selectHasErrored } from './selectors.ts';

/** Nothing loads without a session: the phone could not be registered, or a second factor is missing. */
const selectIsStuck = (state: RootState) =>
  !selectAuthorizedSession(state) && (selectAccessToken(state) !== null || selectHasGivenUpRegistration(state));

/** How far `useLoadPortfolios` has come, for `EmptyList`: until the portfolios are known, nobody is told to make one. */
export function usePortfoliosLoad() {
  const dispatch = useAppDispatch();
  const areMissing = !useAppSelector(selectArePortfoliosKnown);
  const hasErrored = useAppSelector(selectHasErrored);
  const isStuck = useAppSelector(selectIsStuck);
  const [isRetrying, setRetrying] = useState(false);
  const hasFailed = areMissing && !isRetrying && (hasErrored || isStuck);
  return {
    isLoading: areMissing && !hasFailed,
    hasFailed,
    retry: async () => {
      setRetrying(true);
      await dispatch(getPortfolios());
      setRetrying(false);
    },
  };
}

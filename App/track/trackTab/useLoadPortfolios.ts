import { useCallback, useRef } from 'react';
import { selectAccessToken } from '../../core/auth/selectors.ts';
import { ROTATED_TOKEN_HEADER } from '../../core/requests/platform.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { useOnAuthorizedSession } from '../../invest/useOnAuthorizedSession.ts';
import { getPortfolios } from '../portfolios/actions.ts';

/** Asks for the portfolios once the session may have them, and again when it gets another token. */
export function useLoadPortfolios() {
  const { dispatch, getState } = useAppStore();
  const token = useAppSelector(selectAccessToken);
  const isLoading = useRef(false);
  const usedToken = useRef<string | null>(null);

  // A new function for each token is what starts the next load.
  const load = useCallback(() => {
    const run = async () => {
      isLoading.current = true;
      while (selectAccessToken(getState()) && selectAccessToken(getState()) !== usedToken.current) {
        usedToken.current = selectAccessToken(getState());
        const { meta } = await dispatch(getPortfolios());
        // The answer may renew the token: that one has just been used, or the load would start itself for ever.
        usedToken.current = meta.request.headers?.[ROTATED_TOKEN_HEADER] ?? usedToken.current;
      }
      isLoading.current = false;
    };
    if (token && token !== usedToken.current && !isLoading.current) void run();
  }, [token, dispatch, getState]);
  useOnAuthorizedSession(load);
}

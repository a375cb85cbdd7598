import { useIsFocused } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { selectAccessToken } from '../../core/auth/selectors.ts';
import { ROTATED_TOKEN_HEADER } from '../../core/requests/platform.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { useAppState } from '../../device/appState.ts';
import { useOnAuthorizedSession } from '../../invest/useOnAuthorizedSession.ts';
import { getPortfolios } from '../portfolios/actions.ts';

/**
 * Asks for the portfolios once the session may have them, and again when it gets another token. What failed is asked for
 * again when the user comes back to the screen or to the app.
 */
export function useLoadPortfolios() {
  const { dispatch, getState } = useAppStore();
  const token = useAppSelector(selectAccessToken);
  const isFocused = useIsFocused();
  const isInFront = useAppState() === 'active' && isFocused;
  const isLoading = useRef(false);
  const hasFailed = useRef(false);
  const usedToken = useRef<string | null>(null);

  // A new function is what starts the next load.
  const load = useCallback(() => {
    const run = async () => {
      isLoading.current = true;
      while (selectAccessToken(getState()) && selectAccessToken(getState()) !== usedToken.current) {
        usedToken.current = selectAccessToken(getState());
        const { error, meta } = await dispatch(getPortfolios());
        hasFailed.current = Boolean(error);
        // The answer may renew the token: that one has just been used, or the load would start itself for ever.
        usedToken.current = meta.request.headers?.[ROTATED_TOKEN_HEADER] ?? usedToken.current;
      }
      isLoading.current = false;
    };
    if (isLoading.current) return;
    if (isInFront && hasFailed.current) usedToken.current = null;
    if (token && token !== usedToken.current) void run();
  }, [token, isInFront, dispatch, getState]);
  useOnAuthorizedSession(load);
}

import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { selectAccessToken } from '../../core/auth/selectors.ts';
import { ROTATED_TOKEN_HEADER } from '../../core/requests/platform.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { useAppState } from '../../device/appState.ts';
import { useOnAuthorizedSession } from '../../invest/useOnAuthorizedSession.ts';
import { selectNavigationTabIndex } from '../../shell/open/navigation/selectors.ts';
import { getPortfolios } from './actions.ts';

/** Asks for the portfolios once the session may have them, and again when it gets another token. */
export function useLoadPortfolios() {
  const { dispatch, getState } = useAppStore();
  const token = useAppSelector(selectAccessToken);
  const isLoading = useRef(false);
  const hasFailed = useRef(false);
  const usedToken = useRef<string | null>(null);

  // A new function for each token is what starts the next load.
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
    if (token && token !== usedToken.current && !isLoading.current) void run();
  }, [token, dispatch, getState]);
  useOnAuthorizedSession(load);

  // What did not come is asked for again when the user comes back, or turns to another tab.
  const isFocused = useIsFocused();
  const isInFront = useAppState() === 'active' && isFocused;
  const tabIndex = useAppSelector(selectNavigationTabIndex);
  const retry = useEffectEvent(() => {
    if (!isInFront || !hasFailed.current || isLoading.current) return;
    usedToken.current = null;
    load();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: these two are what tells of it.
  useEffect(() => retry(), [isInFront, tabIndex]);
}

import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { selectAccessToken } from '../../core/auth/selectors.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { ROTATED_TOKEN_HEADER } from '../../core/requests/platform.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { useAppState, useReturnToApp } from '../../device/appState.ts';
import { selectAuthorizedSession, useOnAuthorizedSession } from '../../invest/useOnAuthorizedSession.ts';
import { selectNavigationTabIndex } from '../../shell/open/navigation/selectors.ts';
import { getPortfolios } from './actions.ts';
import { selectArePortfoliosKnown } from './selectors.ts';

/** Asks for the portfolios once the session may have them, and again when it gets another token. */
export function useLoadPortfolios() {
  const { dispatch, getState } = useAppStore();
  const token = useAppSelector(selectAccessToken);
  /** The run under way. */
  const latest = useRef<object>(undefined);
  const hasFailed = useRef(false);
  const usedToken = useRef<string | null>(null);

  // A new function for each token is what starts the next load.
  const load = useCallback(() => {
    const run = async () => {
      const own = {};
      latest.current = own;
      while (selectAccessToken(getState()) && selectAccessToken(getState()) !== usedToken.current) {
        usedToken.current = selectAccessToken(getState());
        const { error, meta } = await dispatch(unasked(getPortfolios()));
        if (latest.current !== own) return;
        hasFailed.current = Boolean(error);
        // The answer may renew the token: that one has just been used, or the load would start itself for ever.
        usedToken.current = meta.request.headers?.[ROTATED_TOKEN_HEADER] ?? usedToken.current;
      }
      latest.current = undefined;
    };
    if (token && token !== usedToken.current && !latest.current) void run();
  }, [token, dispatch, getState]);
  useOnAuthorizedSession(load);

  // Phones cut the lines of apps that are left: nobody waits until that is noticed.
  useReturnToApp(() => {
    hasFailed.current ||= latest.current !== undefined;
    latest.current = undefined;
  });

  const isFocused = useIsFocused();
  const isInFront = useAppState() === 'active' && isFocused;
  const tabIndex = useAppSelector(selectNavigationTabIndex);
  const areKnown = useAppSelector(selectArePortfoliosKnown);
  const retry = useEffectEvent(() => {
    const isMissing = hasFailed.current || !areKnown;
    if (!isMissing || !isInFront || latest.current || !selectAuthorizedSession(getState())) return;
    usedToken.current = null;
    load();
  });
  // What did not come is asked for again when the user comes back, or turns to another tab.
  useEffect(() => retry(), [isInFront, tabIndex]);
  // The phone may be told to forget them. And they may have come because the user has asked.
  useEffect(() => {
    if (areKnown) hasFailed.current = false;
    else retry();
  }, [areKnown]);
}

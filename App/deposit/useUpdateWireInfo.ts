import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../core/tovraUser/selectors.ts';
import { useAppState } from '../device/appState.ts';
import { loadWireInfo, resetWireInfo } from './wire/actions.ts';

/** Keeps the ways to deposit by wire current. Mounted once, by the root, which asks for the login status beside it. */
export function useUpdateWireInfo() {
  const dispatch = useAppDispatch();
  const isActive = useAppState() === 'active';
  const isSignedIn = useAppSelector(selectIsUserTovraAuthenticated);

  useEffect(() => {
    if (!isActive) return;
    if (isSignedIn) dispatch(loadWireInfo());
    else dispatch(resetWireInfo());
  }, [dispatch, isActive, isSignedIn]);
}

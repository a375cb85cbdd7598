import { useEffect } from 'react';
import { unasked } from '../core/requests/exchange.ts';
import { selectSignedInExchangeSession } from '../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import { useAppState } from '../device/appState.ts';
import { loadWireInfo, resetWireInfo } from './wire/actions.ts';

/** Keeps the ways to deposit by wire current. Mounted once, by the root, which asks for the login status beside it. */
export function useUpdateWireInfo() {
  const dispatch = useAppDispatch();
  const isActive = useAppState() === 'active';
  const session = useAppSelector(selectSignedInExchangeSession);

  useEffect(() => {
    if (!isActive) return;
    if (session === null) dispatch(resetWireInfo());
    else dispatch(unasked(loadWireInfo()));
  }, [dispatch, isActive, session]);
}

import { type EffectCallback, useEffect } from 'react';
import { selectParsedAccessToken } from '../core/auth/selectors.ts';
import { selectTrackerSession } from '../core/sessions/sessions.ts';
import { useAppSelector } from '../core/store/hooks.ts';
import type { RootState } from '../core/store/rootReducer.ts';

/** For whom the tracker answers: this device, or a user who has passed, or need not pass, a second factor. */
export function selectAuthorizedSession(state: RootState): 'device' | 'passed' | 'notNeeded' | null {
  const claims = selectParsedAccessToken(state);
  if (!claims?.roles?.includes('USER')) return claims?.roles?.includes('DEVICE') ? 'device' : null;
  if (claims.passed2fa === true) return 'passed';
  return !claims.needs2fa && claims.passed2fa === false ? 'notNeeded' : null;
}

/** Runs once the session may load data, and again when it becomes another one or the callback changes. */
export function useOnAuthorizedSession(callback: EffectCallback) {
  const session = useAppSelector((state) => {
    const kind = selectAuthorizedSession(state);
    return kind && `${kind} ${selectTrackerSession(state)}`;
  });
  useEffect(() => (session ? callback() : undefined), [session, callback]);
}

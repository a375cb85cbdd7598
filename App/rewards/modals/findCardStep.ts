import { type CardEntry, findCardEntry } from '../../card/hooks.ts';
import { selectAccessTokenUser } from '../../core/auth/selectors.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectIsUserTovraAuthenticated, selectTovraUser } from '../../core/tovraUser/selectors.ts';

export type CardStep = 'signIn' | 'EnableTradingStack' | CardEntry;

/** What comes next for whoever wants a debit card. */
export function findCardStep(state: RootState): CardStep {
  const trackerUser = selectAccessTokenUser(state);
  const user = selectTovraUser(state);
  // Who signs in with Google or Apple has no account of the tracker.
  if (!trackerUser && !selectIsUserTovraAuthenticated(state)) return 'signIn';
  if (!user || trackerUser?.tovraTradingEnabled === false) return 'EnableTradingStack';
  return findCardEntry(user, null);
}

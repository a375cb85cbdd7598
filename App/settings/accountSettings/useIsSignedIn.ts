import { selectAuthenticatedUser } from '../../core/auth/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';

/** On the tracker, the exchange, or both. */
export const useIsSignedIn = () =>
  useAppSelector((state) => !!selectAuthenticatedUser(state) || selectIsUserTovraAuthenticated(state));

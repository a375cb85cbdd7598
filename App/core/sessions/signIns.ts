import { types as authTypes } from '../auth/types.ts';
import { types as tovraUserTypes } from '../tovraUser/types.ts';

/**
 * The first answer of every sign-in that brings, or may bring, somebody else to the exchange. A second factor or a new
 * token continues what one of these began.
 */
export const signIns: ReadonlySet<string> = new Set([
  authTypes.AUTH_LOGIN_SUCCESS,
  tovraUserTypes.CREATE_USER_SUCCESS,
  tovraUserTypes.LOGIN_WITH_TOVRA_SUCCESS,
  tovraUserTypes.DO_APPLE_LOGIN_SUCCESS,
  tovraUserTypes.DO_GOOGLE_LOGIN_SUCCESS,
]);

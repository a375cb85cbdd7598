import { clearCookies } from '../../device/cookies';
import type { AppMiddleware } from '../requests/types.ts';
import { selectExchangeSession } from '../sessions/sessions.ts';

/** Vendors keep people signed in by cookies. Whoever comes next must not pay from the account of whoever was here. */
export const forgetCookiesMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    const before = selectExchangeSession(getState());
    const result = next(action);
    if (selectExchangeSession(getState()) !== before) clearCookies();
    return result;
  };

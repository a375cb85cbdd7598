/*
 * Sorts failed actions by their type, to decide how the app reacts to them. One set lists the
 * types for which a refusal is no reason to log in again, another the failures of exchange
 * connections. The function at the end combines type and status to tell whether the general error
 * banner should appear.
 */
import { types as quoteTypes } from '../../invest/quotes/types.ts';
import { types as coinSearchTypes } from '../../markets/coinSearch/types.ts';
import { types as coinTypes } from '../../markets/coins/types.ts';
import { types as signalTypes } from '../../news/signals/types.ts';
import { types as waitlistTypes } from '../../rewards/waitlist/types.ts';
import { types as connectionTypes } from '../../track/connections/types.ts';
import { types as tradingTypes } from '../../track/trading/types.ts';
import { circleACHTypes, types as walletTypes } from '../../wallet/wallets/types.ts';
import { types as authTypes } from '../auth/types.ts';

// New requests state their wishes themselves, in the meta of their failure: see core/requests/exchange.ts.

/** "Not logged in" says something else here: a wrong password, or keys that an exchange refuses. */
export const reauthenticationExemptTypes: ReadonlySet<string> = new Set([
  authTypes.AUTH_LOGIN_FAILURE,
  authTypes.FORGOT_PASSWORD_FAILURE,
  authTypes.ENABLE_TRADING_FAILURE,
  authTypes.REQUEST_NEW_AUTHENTICATOR_FAILURE,
  authTypes.CONFIRM_NEW_AUTHENTICATOR_FAILURE,
  signalTypes.SIGNAL_COUNT_FAILURE,
  tradingTypes.GET_ORDER_PREVIEW_FAILURE,
  connectionTypes.SYNC_TRANSACTIONS_FAILURE,
  connectionTypes.VERIFY_TRADING_FAILURE,
  coinSearchTypes.GLOBAL_MARKET_DATA_FAILURE,
  walletTypes.WITHDRAW_CRYPTO_TOVRA_FAILURE,
  walletTypes.FIAT_WIRE_WITHDRAW_TOVRA_FAILURE,
  circleACHTypes.CIRCLE_ACH_WITHDRAWAL_TOVRA_FAILURE,
  walletTypes.ENABLE_WHITELIST_FAILURE,
]);

/**
 * Both are also in the exempt set above.
 */
export const connectionFailures: ReadonlySet<string> = new Set([
  connectionTypes.SYNC_TRANSACTIONS_FAILURE,
  connectionTypes.VERIFY_TRADING_FAILURE,
]);

/** Their screens say themselves what went wrong, or the user asked for nothing. */
const silentTypes: ReadonlySet<string> = new Set([
  authTypes.AUTH_LOGIN_FAILURE,
  authTypes.FORGOT_PASSWORD_FAILURE,
  coinTypes.MESSARI_GET_FAILURE,
  signalTypes.SIGNAL_COUNT_FAILURE,
  tradingTypes.CREATE_MARKET_ORDER_FAILURE,
  waitlistTypes.GET_WAITLIST_USER_FAILURE,
  walletTypes.VALIDATE_ADDRESS_FAILURE,
  walletTypes.ENABLE_WHITELIST_FAILURE,
  quoteTypes.REQUEST_QUOTE_FAILURE,
  circleACHTypes.CREATE_CIRCLE_ACH_ACCOUNT_FAILURE,
  circleACHTypes.CIRCLE_ACH_DEPOSIT_FAILURE,
]);

/**
 * Status is undefined when the failure carries none. Then the connection and order preview types
 * do get the banner, as undefined equals none of the excluded numbers.
 */
export function shouldShowDefaultErrorBanner(status: number | undefined, type: string): boolean {
  // A sync that fails with 401 or 400 shows no banner, one with 503 does. This returns before the
  // silent set is asked.
  if (connectionFailures.has(type)) return status !== 401 && status !== 400;
  // Here 500 and 403 are left out, while a 400 still shows the banner.
  if (type === tradingTypes.GET_ORDER_PREVIEW_FAILURE) return status !== 500 && status !== 403;
  // For the remaining types the status plays no part.
  return !silentTypes.has(type);
}

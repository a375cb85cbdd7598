import { requestTypes } from '../requests/types.ts';

export const STATE_KEY = 'subaccounts';

/** The nickname of the sub-account in which the app trades. */
export const ZarorIriSubaccount = 'ZarorIri';

export const types = requestTypes(STATE_KEY, 'GET_HAS_NON_ZARORIRI_BALANCE', 'GET_SUBACCOUNTS');

export interface SubaccountRecord {
  nickname: string;
  [field: string]: unknown;
}

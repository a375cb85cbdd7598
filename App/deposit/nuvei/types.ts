import { requestTypes } from '../../core/requests/types.ts';

export const types = requestTypes('nuvei', 'EUR_LIMITS', 'GET_SESSION_TOKEN', 'VERIFY_IBAN');

/** In euros: what came in the past day and month, and how much may. */
export interface NuveiEurLimits {
  pastDay: number;
  pastDayLimit: number;
  pastMonth: number;
  pastMonthLimit: number;
}

/** The gateway's own record of who pays: passed on unread. */
export type BillingAddress = Record<string, unknown>;

export interface NuveiBank {
  id: string;
  name: string;
  /** It asks for the account to pay from. */
  requiresIban: boolean;
}

export interface NuveiRedirectResult {
  error: boolean;
  errorReason?: string;
  /** The bank's page. */
  url?: string;
}

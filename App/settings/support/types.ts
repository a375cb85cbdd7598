import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'tovraSupport';

export const types = {
  ...requestTypes(STATE_KEY, 'CREATE_VIDEO_SUPPORT_TICKET', 'GET_SUPPORT_ONLY_TOKEN', 'GET_SUPPORT_TICKETS'),
  UPDATE_POST_SUPPORT_AUTH: 'tovraSupport/UPDATE_POST_SUPPORT_AUTH',
} as const;

export const TovraSupportTicketStatus = {
  OPEN: 'open',
  CLOSED: 'closed',
  /** The support waits for the user. */
  PENDING: 'pending',
} as const;
export type TovraSupportTicketStatus = (typeof TovraSupportTicketStatus)[keyof typeof TovraSupportTicketStatus];

/** Screens hold the keys; tickets carry the values. */
export const TovraSupportCategory = {
  CRYPTO_DEPOSIT: 'crypto deposit',
  CRYPTO_WITHDRAWAL: 'crypto withdrawal',
  FIAT_DEPOSIT: 'fiat deposit',
  FIAT_WITHDRAWAL: 'fiat withdrawal',
  TRADING_ISSUE: 'trading issue',
  TRADING_QUESTION: 'trading question',
  RESET_2FA: 'reset 2FA',
  CHANGE_ADDRESS_WHITELISTING: 'change address whitelisting',
  CHANGE_EMAIL: 'change email',
  IDENTITY_VERIFICATION: 'identity verification',
  PORTFOLIO_TRACKING: 'portfolio tracking',
  TECHNICAL_ISSUE: 'technical issue',
  CARD_DEPOSIT_ISSUE: 'card deposit issue',
  REENABLE_INSTANT_ACH_CREDIT: 're-enabling instant ach crediting',
  TIN_UPDATE: 'tin update',
  OTHER: 'other',
} as const;

export interface SupportTicket {
  id: number;
  title: string;
  category: string;
  status: TovraSupportTicketStatus;
}

/** What a signed-out user wanted before he had to prove his e-mail address. */
export interface SupportAuthIntent {
  type: 'CREATE' | 'READ';
  title?: string;
  /** A key of the categories. */
  category?: string;
  errorInfo?: string;
}

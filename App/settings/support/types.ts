import { requestTypes } from '../../core/requests/types.ts';
import type { FileRecord } from '../../device/files.ts';
import type { WalletMethod } from '../../wallet/enums.ts';

export const STATE_KEY = 'tovraSupport';

export const types = {
  ...requestTypes(
    STATE_KEY,
    'CREATE_SUPPORT_TICKET',
    'CREATE_VIDEO_SUPPORT_TICKET',
    'GET_SUPPORT_ONLY_TOKEN',
    'GET_SUPPORT_TICKET_MESSAGES',
    'GET_SUPPORT_TICKETS',
    'GET_SUPPORT_VERIFICATION_CODE',
    'MARK_TICKET_AS_READ',
    'SEND_SUPPORT_TICKET_MESSAGE',
    'UPDATE_SUPPORT_TICKET_STATUS',
  ),
  UPDATE_POST_SUPPORT_AUTH: 'tovraSupport/UPDATE_POST_SUPPORT_AUTH',
  UPDATE_SUPPORT_CODE: 'tovraSupport/UPDATE_SUPPORT_CODE',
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

/** What the tracker's users ask about. */
export const VLSupportCategory = {
  EXCHANGE_CONNECTION: 'exchange connection',
  COIN_PRICING: 'coin pricing',
  PUSH_NOTIFICATIONS: 'push notifications',
  COIN_CHART: 'coin chart',
  PORTFOLIO_CHART: 'portfolio chart',
  PROFIT_LOSS_ISSUE: 'profit/loss issue',
  OTHER: 'other',
} as const;

/** The keys of the labels, by a category's value. */
export const TovraSupportCategoryTranslationMap: Record<string, string> = {
  'crypto deposit': 'support.cryptoDeposit',
  'crypto withdrawal': 'support.cryptoWithdrawal',
  'fiat deposit': 'support.bankingDeposit',
  'fiat withdrawal': 'support.bankingWithdrawal',
  'trading issue': 'support.tradingIssue',
  'trading question': 'support.tradingQuestion',
  'reset 2FA': 'support.reset2FA',
  'change address whitelisting': 'support.changeAddressWhitelisting',
  'change email': 'support.changeEmail',
  'identity verification': 'support.identityVerification',
  'portfolio tracking': 'support.portfolioTracking',
  'technical issue': 'support.technicalIssue',
  'card deposit issue': 'support.cardDepositIssue',
  're-enabling instant ach crediting': 'support.reenabledInstantACHCrediting',
  'tin update': 'kyc.tinUpdate',
  other: 'other',
  'exchange connection': 'tracking.exchangeConnection',
  'coin pricing': 'tracking.coinPricing',
  'push notifications': 'tracking.pushNotifications',
  'coin chart': 'tracking.coinChart',
  'portfolio chart': 'tracking.portfolioChart',
  'profit/loss issue': 'tracking.profitLossIssue',
};

export interface SupportTicket {
  id: number;
  title: string;
  category: string;
  status: TovraSupportTicketStatus;
}

export interface SupportMessageRecord {
  id: number;
  authorIsCustomer: boolean;
  time: string;
  /** A single blank, or nothing, when only a file was sent. */
  message?: string | null;
  uploadedFileName?: string;
}

/** What a signed-out user wanted before he had to prove his e-mail address. */
export interface SupportAuthIntent {
  type: 'CREATE' | 'READ';
  title?: string;
  /** A key of the categories. */
  category?: string;
  errorInfo?: string;
}

export interface TicketForm {
  category?: string | null;
  title: string;
  message: string;
  /** What went wrong before the user wrote. */
  error?: string;
  supportFiles?: FileRecord[];
  fiatDepositId?: string;
  txId?: string;
  coin?: string;
  wallet?: WalletMethod | string;
  date?: Date;
  size?: number;
  fiatCoin?: string;
}

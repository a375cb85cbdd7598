import { requestTypes } from '../core/requests/types.ts';
import type { TovraSwipeTransactionStatus } from '../wallet/enums.ts';

/** Part of the exchange user's own table: his slice keeps what the card requests answer. */
export const swipeTypes = requestTypes('tovraUser', 'ACTIVATE_SWIPE_CARD', 'DO_SWIPE_SIGNUP', 'UPDATE_SWIPE_CARD_NUM');

export interface SwipeStatusRecord {
  submitted?: boolean;
  approved?: boolean;
  needNewCard?: boolean;
  newCardInProgress?: boolean;
}

export interface SwipeCardDetailsRecord {
  number?: string;
  /** Month, then two-digit year: "0927". */
  expiry?: string;
  cvv?: string;
  physical?: boolean;
}

/** A payment with the card. */
export interface SwipeTransactionRecord {
  time: string;
  merchant: string;
  size: number;
  coin: string;
  status: TovraSwipeTransactionStatus;
}

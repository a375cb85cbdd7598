import { requestTypes } from '../core/requests/types.ts';
import type { TovraSwipeTransactionStatus } from '../wallet/enums.ts';

/** Part of the exchange user's own table: his slice keeps what the card requests answer. */
export const swipeTypes = requestTypes('tovraUser', 'ACTIVATE_SWIPE_CARD', 'DO_SWIPE_SIGNUP', 'UPDATE_SWIPE_CARD_NUM');

/** Nobody keeps what this upload answers. */
export const UploadSwipeKycDocsTypes = requestTypes('tovraUser', 'UPLOAD_SWIPE_KYC_DOCS');

/** Where the application and the card stand. A missing field counts as false. */
export interface SwipeStatusRecord {
  submitted?: boolean;
  approved?: boolean;
  needNewCard?: boolean;
  newCardInProgress?: boolean;
}

export interface SwipeCardDetailsRecord {
  /** 16 digits. */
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

/** What the exchange knows already of somebody who applies. */
export interface SwipeSignupParams {
  firstName?: string;
  lastName?: string;
  address?: string;
  city?: string;
  state?: string;
  zipcode?: string;
  /** "1990-05-01" */
  birthdate?: string;
  /** The whole tax number. */
  nin?: string;
}

import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'wire';

export const types = {
  ...requestTypes(STATE_KEY, 'GET_FIAT_DEPOSIT_INSTRUCTIONS', 'GET_WIRE_SUPPORTED_DEPOSIT_FIAT'),
  CLEAR_WIRE_DEPOSIT_STATE: 'wire/CLEAR_WIRE_DEPOSIT_STATE',
} as const;

/** One of the texts that a bank asks for. */
export interface WireDetail {
  name: string;
  value: string;
}

/** What a method's record says of itself, beside its sections. */
export const TRANSFER_INFO = 'transferInfo';
export interface TransferInfo {
  /** The method is offered only when this is there and false. */
  disabled?: boolean;
  /** Keys of texts: under the method's name, and with its details. */
  titleNote?: string;
  longNote?: string;
  listAsBank?: boolean;
  /** Titles of sections that start folded. */
  collapse?: string[];
  /** Takes the place of the memo. */
  memoOverride?: string;
  /** Who handles the transfer. */
  partner?: { text: string; url: string };
  requiresProof?: boolean;
  requiresTaxId?: boolean;
}

/** Bank details in sections, by their titles. */
export interface WireMethod {
  [section: string]: WireDetail[] | TransferInfo | undefined;
  transferInfo?: TransferInfo;
}

/** How to send a currency by bank wire, kept as the server sends it. */
export interface WireInstructions {
  /** By this text the exchange knows whose money it is. */
  memo?: string;
  shortMemo?: string;
  /** By the name of the way of transfer. None for a currency that is not wired any more. */
  instructions?: Record<string, WireMethod | undefined> | null;
}

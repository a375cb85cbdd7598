import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'wire';

export const types = {
  ...requestTypes(STATE_KEY, 'GET_FIAT_DEPOSIT_INSTRUCTIONS', 'GET_WIRE_SUPPORTED_DEPOSIT_FIAT'),
  CLEAR_WIRE_DEPOSIT_STATE: 'wire/CLEAR_WIRE_DEPOSIT_STATE',
} as const;

/** How to send a currency by bank wire, kept as the server sends it. */
export interface WireInstructions {
  /** By this text the exchange knows whose money it is. */
  memo?: string;
  shortMemo?: string;
  /** By the name of the way of transfer. */
  instructions?: Record<string, Record<string, unknown>>;
}

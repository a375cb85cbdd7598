export const STATE_KEY = 'errs';

export const types = {
  UPDATE_ERR_MESSAGE: 'errs/UPDATE_ERR_MESSAGE',
  CLEAR_ERRORS: 'errs/CLEAR_ERRORS',
} as const;

/** What went wrong when a bank account was last linked. */
export interface State {
  /** For the user. */
  plaidLinkingPublicErrorDialogMessage: string;
  /** The error's own text or code. */
  plaidLinkingRawMessage: string;
}

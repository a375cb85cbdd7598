/**
 * Defines the slice's name, its action types and the closed set of dialog keys that the actions
 * and the reducer share.
 */
export const STATE_KEY = 'globalDialogs';

export const types = {
  SHOW_GLOBAL_DIALOG: 'globalDialogs/SHOW_GLOBAL_DIALOG',
  HIDE_GLOBAL_DIALOG: 'globalDialogs/HIDE_GLOBAL_DIALOG',
} as const;

/**
 * The reducer's state is a Record over this union, so a key added here does not compile until the
 * initial state has a flag for it.
 */
export type GlobalDialogKey =
  | 'cmEquityVerificationInProgress'
  | 'collateralConversionDepositFailureDialog'
  | 'completeReferralModalVisible'
  | 'customReferralCodeDialog'
  | 'euroInternationalWireTransferDialog'
  | 'exchangeConnectionsFoundUserDialog'
  | 'exchangeConnectionsFoundDeviceDialog'
  | 'invalidSessionReauthenticationDialog'
  | 'kycActionNeeded'
  | 'kycRejectedContactSupport'
  | 'onlyUSBanksSupported'
  | 'notificationsPermissionModal'
  | 'partiallyAuthenticatedDialog'
  | 'signOutWithExchangeConnectionsDialog'
  | 'verificationInProgress'
  | 'circleAccountCreationDisabledDialog'
  | 'withdrawPriorDepositErrorDialog'
  | 'plaidLinkingGeneralErrorDialog'
  | 'plaidLinkingAlreadyExistsErrorDialog'
  | 'linkedAccountDialog';

/*
 * Keeps one visibility flag for each global dialog. Showing and hiding both go through setAll with
 * opposite booleans, and a settings reset closes everything. The flags are independent: several
 * dialogs can be marked visible at once, and nothing here orders them.
 */
import { createReducer } from '../createReducer.ts';
import { types as settingsTypes } from '../settings/types.ts';
import { type GlobalDialogKey, types } from './types.ts';

export type State = Record<GlobalDialogKey, boolean>;

export const initialState: State = {
  cmEquityVerificationInProgress: false,
  collateralConversionDepositFailureDialog: false,
  completeReferralModalVisible: false,
  customReferralCodeDialog: false,
  euroInternationalWireTransferDialog: false,
  exchangeConnectionsFoundUserDialog: false,
  exchangeConnectionsFoundDeviceDialog: false,
  invalidSessionReauthenticationDialog: false,
  kycActionNeeded: false,
  kycRejectedContactSupport: false,
  onlyUSBanksSupported: false,
  notificationsPermissionModal: false,
  partiallyAuthenticatedDialog: false,
  signOutWithExchangeConnectionsDialog: false,
  verificationInProgress: false,
  circleAccountCreationDisabledDialog: false,
  withdrawPriorDepositErrorDialog: false,
  plaidLinkingGeneralErrorDialog: false,
  plaidLinkingAlreadyExistsErrorDialog: false,
  linkedAccountDialog: false,
};

/**
 * Keys that are not listed keep their flag. With ['kycActionNeeded'] and true, that one flag turns
 * on and the rest stay; an empty list gives an equal copy.
 */
const setAll = (state: State, keys: GlobalDialogKey[], visible: boolean): State => ({
  ...state,
  ...Object.fromEntries(keys.map((key) => [key, visible])),
});

export const reducer = createReducer<State>(initialState, {
  [types.SHOW_GLOBAL_DIALOG]: (state, { payload }) => setAll(state, payload.dialogKeys, true),
  [types.HIDE_GLOBAL_DIALOG]: (state, { payload }) => setAll(state, payload.dialogKeys, false),
  [settingsTypes.RESET_SETTINGS]: () => initialState,
});

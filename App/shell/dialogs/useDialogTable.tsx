/*
 * Describes the global dialogs as rows: a key, the texts and what the buttons do. The rows are
 * built on each render whether or not their dialog is up, and the key ties a row to its flag in
 * the store. Most presses go through three helpers: lower takes the card down and then does the
 * rest, signOut waits for the logout and takes it down afterwards, and removeConnections drops the
 * exchange connections along with both cards about them.
 */
import type { ReactNode } from 'react';
import { useCombinedLogout } from '../../account/useCombinedLogout.ts';
import { selectAuthenticatedUser } from '../../core/auth/selectors.ts';
import { hideGlobalDialog } from '../../core/globalDialogs/actions.ts';
import type { GlobalDialogKey } from '../../core/globalDialogs/types.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraAccessToken } from '../../core/tovraUser/selectors.ts';
import { ErrorIcon } from '../../images/ErrorIcon.tsx';
import { removeAllIntegrations } from '../../track/connections/actions.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useOpenEmailApp } from '../../ui/pages/useOpenEmailApp.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { mainNav } from '../open/mainNav.ts';
import { useContactSupport } from '../open/useContactSupport.ts';
import { useNavToOpenIdentityVerificationSupportTicket } from '../open/useNavToOpenIdentityVerificationSupportTicket.ts';
import { useOpenHelpNegativeBalance } from '../open/useOpenHelpNegativeBalance.ts';

/**
 * The two fields of the text option belong together: a row has both or neither. A row without them
 * has its main button as the only choice.
 */
interface Dialog {
  /**
   * Has to be the key that the row's own handlers lower. With another one a press would leave this
   * card up.
   */
  key: GlobalDialogKey;
  svg?: ReactNode;
  titleText: string;
  subText: string;
  buttonText: string;
  onButtonPress: () => void;
  textOptionText?: string;
  onTextOptionPress?: () => void;
}

/** The later ones lie above the earlier ones. */
export function useDialogTable(): Dialog[] {
  // The hooks run on each render, whichever dialog is up, because React needs them in the same
  // order each time. Nothing may return before them.
  const dispatch = useAppDispatch();
  const { t, tLegacy } = useLocale();
  const logout = useCombinedLogout();
  // Either sign of a session is enough, since an exchange token and a tracker user can exist
  // without each other. The session dialog below offers signing out if this is true, and signing
  // in if not.
  const hasSession = useAppSelector((state) => !!(selectTovraAccessToken(state) || selectAuthenticatedUser(state)));
  // Handed to its row without lower: the press does not take the card down from here, so it can
  // still be there when the user comes back from the mail. Its sign-out option lowers it.
  const openEmailApp = useOpenEmailApp();
  const openIdentityTicket = useNavToOpenIdentityVerificationSupportTicket();
  const openHelp = useOpenHelpNegativeBalance();
  const reportRejection = useContactSupport('KYC error', {
    category: 'IDENTITY_VERIFICATION',
    errorInfo: 'KYC rejected',
  });

  // Called while the table is built, so it must only give back a handler; a dispatch at this level
  // would run during rendering. With the key alone the handler just hides the card, as for "Not
  // now" of kycActionNeeded. With openIdentityTicket as second argument it hides the card and then
  // opens the ticket.
  const lower =
    (key: GlobalDialogKey, then?: () => void): (() => void) =>
    () => {
      // Comes before the next step, so that the card is not left lying over the page which that
      // step opens.
      dispatch(hideGlobalDialog(key));
      then?.();
    };
  /** The card stays while the servers are asked, and goes whatever they answer. */
  const signOut = useAsyncCallbackWithLock(async (key: GlobalDialogKey) => {
    try {
      await logout();
    } finally {
      // Runs after a failed logout as well. The error is not caught here but passes on once the
      // card is lowered.
      dispatch(hideGlobalDialog(key));
    }
  });
  const removeConnections = () => {
    dispatch(removeAllIntegrations());
    // Both cards ask about connections that have just been removed, so both go, whichever of them
    // was pressed.
    dispatch(hideGlobalDialog('exchangeConnectionsFoundUserDialog', 'exchangeConnectionsFoundDeviceDialog'));
  };

  // The place of a row matters once two flags are up: customReferralCodeDialog, as the last, lies
  // above kycActionNeeded. A new row belongs where its urgency puts it.
  return [
    {
      key: 'circleAccountCreationDisabledDialog',
      titleText: t('security.disabled'),
      subText: t('circleACH.account.creation.disabled'),
      buttonText: t('form.ok'),
      onButtonPress: lower('circleAccountCreationDisabledDialog'),
    },
    {
      key: 'exchangeConnectionsFoundUserDialog',
      titleText: tLegacy('exchange_connections_found'),
      subText: tLegacy('you_have_exchange_connections_from_user'),
      buttonText: tLegacy('delete'),
      onButtonPress: removeConnections,
      textOptionText: tLegacy('sign_out'),
      // This way does not dispatch the removal of the connections; the main button does.
      onTextOptionPress: () => signOut('exchangeConnectionsFoundUserDialog'),
    },
    {
      key: 'exchangeConnectionsFoundDeviceDialog',
      titleText: tLegacy('exchange_connections_found'),
      subText: tLegacy('you_have_exchange_connections_from_device'),
      buttonText: tLegacy('delete'),
      onButtonPress: removeConnections,
      textOptionText: tLegacy('sign_in'),
      onTextOptionPress: lower('exchangeConnectionsFoundDeviceDialog', () =>
        mainNav.navigate('LoginStack', { screen: 'Sign In Home', params: { preventDismissal: true } }),
      ),
    },
    {
      key: 'invalidSessionReauthenticationDialog',
      titleText: t('account.pleaseLoginAgain'),
      subText: t('account.pleaseReauthenticateToRestoreYourSessionNew'),
      // A mailed link may be opened where nobody is signed in.
      ...(hasSession
        ? { buttonText: t('account.signOut'), onButtonPress: () => signOut('invalidSessionReauthenticationDialog') }
        : {
            buttonText: t('account.signIn'),
            onButtonPress: lower('invalidSessionReauthenticationDialog', () => mainNav.navigate('LoginStack')),
          }),
    },
    {
      key: 'signOutWithExchangeConnectionsDialog',
      titleText: `${tLegacy('wait')} ✋`,
      subText: tLegacy('exchange_connection_logout_warning'),
      buttonText: tLegacy('sign_out'),
      // The removal is dispatched first and does not depend on how the logout ends. Cancelling
      // touches neither the connections nor the session, and only lowers the card.
      onButtonPress: () => {
        dispatch(removeAllIntegrations());
        signOut('signOutWithExchangeConnectionsDialog');
      },
      textOptionText: tLegacy('buttons_cancel'),
      onTextOptionPress: lower('signOutWithExchangeConnectionsDialog'),
    },
    {
      key: 'partiallyAuthenticatedDialog',
      titleText: t('completeSignIn'),
      subText: t('toCompleteSignInMFA'),
      buttonText: t('account.openEmailApp'),
      onButtonPress: openEmailApp,
      textOptionText: t('cancelAndSignOut'),
      // The arrow is needed to hand over the key: signOut passed bare would not know which card to
      // lower.
      onTextOptionPress: () => signOut('partiallyAuthenticatedDialog'),
    },
    {
      key: 'kycActionNeeded',
      svg: <ErrorIcon />,
      titleText: t('actionNeeded'),
      subText: t('kyc.actionNeeded'),
      buttonText: t('contactSupport'),
      onButtonPress: lower('kycActionNeeded', openIdentityTicket),
      textOptionText: t('form.notNow'),
      onTextOptionPress: lower('kycActionNeeded'),
    },
    {
      key: 'kycRejectedContactSupport',
      titleText: t('actionNeeded'),
      subText: t('kyc.issuePleaseContactSupport'),
      buttonText: t('form.ok'),
      onButtonPress: lower('kycRejectedContactSupport'),
      textOptionText: t('contactSupport'),
      onTextOptionPress: lower('kycRejectedContactSupport', reportRejection),
    },
    {
      key: 'verificationInProgress',
      titleText: t('verificationInProgress'),
      subText: t('kyc.notifiedAfterReview'),
      buttonText: t('form.ok'),
      onButtonPress: lower('verificationInProgress'),
      textOptionText: t('resubmitDocumentation'),
      onTextOptionPress: lower('verificationInProgress', () => mainNav.navigate('MissingDocsStack')),
    },
    {
      key: 'cmEquityVerificationInProgress',
      titleText: t('verificationInProgress'),
      subText: t('youllBeNotifiedOnceCmEquity'),
      buttonText: t('form.ok'),
      onButtonPress: lower('cmEquityVerificationInProgress'),
    },
    {
      key: 'collateralConversionDepositFailureDialog',
      titleText: t('deposit.priorFailed'),
      subText: t('deposit.priorFailedAmountWasDebited'),
      buttonText: t('form.ok'),
      onButtonPress: lower('collateralConversionDepositFailureDialog'),
      textOptionText: t('learnMore'),
      onTextOptionPress: lower('collateralConversionDepositFailureDialog', openHelp),
    },
    {
      key: 'customReferralCodeDialog',
      titleText: t('rewards.dactivateCurrentCode'),
      subText: t('rewards.dactivateCurrentCodeDetails'),
      buttonText: t('form.yes'),
      onButtonPress: lower('customReferralCodeDialog', () => mainNav.navigate('Modal_CustomReferralStack')),
      textOptionText: t('form.cancel.button'),
      onTextOptionPress: lower('customReferralCodeDialog'),
    },
  ];
}

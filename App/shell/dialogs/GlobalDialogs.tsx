/*
 * Draws the dialogs whose flags are raised in the store, so raising one takes no more than an
 * action with its key. Most come from a table and share one prompt component; the bank disclaimer
 * and the bank linking error have components of their own. Beside drawing, it refreshes server
 * data that bears on some flags and lowers one flag once a session makes it pointless.
 */
import { useEffect } from 'react';
import { selectErrorsMap } from '../../core/errs/selectors.ts';
import { hideGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { selectGlobalDialogsVisibilityMap } from '../../core/globalDialogs/selectors.ts';
import type { GlobalDialogKey } from '../../core/globalDialogs/types.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { selectAuthorizedSession } from '../../invest/useOnAuthorizedSession.ts';
import { getSupportTickets } from '../../settings/support/actions.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { LinkAccountDisclaimerModal } from './LinkAccountDisclaimerModal.tsx';
import { PlaidErrorModal } from './PlaidErrorModal.tsx';
import { useDialogTable } from './useDialogTable.tsx';

/** What any part of the app can raise by its name, without owning a screen. */
export function GlobalDialogs() {
  const dispatch = useAppDispatch();
  const flags = useAppSelector(selectGlobalDialogsVisibilityMap);
  const errors = useAppSelector(selectErrorsMap);
  const isSignedIn = useAppSelector(selectIsUserTovraAuthenticated);
  const dialogs = useDialogTable();
  // Returns a handler and dispatches nothing until that is called, so it can be passed as a prop
  // directly.
  const lower = (key: GlobalDialogKey) => () => dispatch(hideGlobalDialog(key));

  // A plain boolean as the effect's dependency: the tickets are asked for when both conditions
  // come to hold, not at every change of the flag map.
  const needsTickets = flags.kycActionNeeded && isSignedIn;
  useEffect(() => {
    if (needsTickets) dispatch(unasked(getSupportTickets()));
  }, [dispatch, needsTickets]);
  // It may be over: whoever has the app open hears nothing of it, and would be told the same at the next try.
  const isInReview = (flags.verificationInProgress || flags.kycActionNeeded) && isSignedIn;
  // Going from one of the two flags to the other leaves the boolean true and does not ask again.
  useEffect(() => {
    if (isInReview) dispatch(unasked(getLoginStatus()));
  }, [dispatch, isInReview]);
  const session = useAppSelector(selectAuthorizedSession);
  // An authorised session means the user is no longer partly signed in, so the dialog is taken
  // down without a press.
  useEffect(() => {
    if (session) dispatch(hideGlobalDialog('partiallyAuthenticatedDialog'));
  }, [dispatch, session]);

  // Several raised flags give several prompts at once. The key is split off because React does not
  // take it from spread props.
  return (
    <>
      {dialogs
        .filter(({ key }) => flags[key])
        .map(({ key, ...dialog }) => (
          <PromptModal key={key} visible {...dialog} />
        ))}
      {flags.linkedAccountDialog && <LinkAccountDisclaimerModal visible />}
      <PlaidErrorModal
        visible={flags.plaidLinkingGeneralErrorDialog}
        dismiss={lower('plaidLinkingGeneralErrorDialog')}
        publicErrMessage={errors.plaidLinkingPublicErrorDialogMessage}
        rawError={errors.plaidLinkingRawMessage}
      />
    </>
  );
}

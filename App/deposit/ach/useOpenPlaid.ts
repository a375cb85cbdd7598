/*
 * Opens the Plaid page for linking bank accounts, with a link token fetched ahead of the press
 * where possible. An effect puts a token in a ref once the session is not null; a press first
 * looks for an obstacle in the store, then takes that token or asks for one. Success goes on to
 * usePlaidSuccess, while leaving the page runs a handler that logs, tells the caller and reacts to
 * two error codes.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { updateErrMessage } from '../../core/errs/actions.ts';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { selectConfigValueThunk } from '../../core/remoteConfig/selectors.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion, selectTovraUserKycFields } from '../../core/tovraUser/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { openPlaidLink, PLAID_OAUTH_REDIRECT_URI, type PlaidExit } from '../../vendors/plaid.ts';
import { getPlaidLinkToken } from '../../wallet/rails/ach.ts';
import { isOldEnoughForWarning } from '../prompts/isOldEnoughForWarning.ts';
import { usePlaidSuccess } from './usePlaidSuccess.ts';

/** Whether the user's exchange takes money from linked bank accounts. */
export const selectIsAchOffered = (state: RootState) =>
  selectTovraRegion(state) === TOVRA_REGIONS.TOVRA_US ||
  selectConfigValueThunk(state)('circleEnabledForTovra') === 'true';

/** What keeps the user from linking a bank account: the dialog that says it. */
function selectObstacle(state: RootState) {
  // Ranks before the switches below, so a user who has not dismissed this warning gets it even
  // where linking is turned off.
  if (
    !state.onboarding.dismissedBankLinkedAccount &&
    isOldEnoughForWarning(selectTovraUserKycFields(state).dateOfBirth)
  )
    return 'linkedAccountDialog';
  // Config values are compared as strings: anything but exactly 'true' counts as off.
  const canCreate = selectConfigValueThunk(state)('circleAccountCreationEnabled') === 'true';
  return canCreate && selectIsAchOffered(state) ? null : 'circleAccountCreationDisabledDialog';
}

/**
 * Gives what opens the page on which the user links bank accounts. `onExit` hears when he left it, was warned instead, or
 * when no account could be added; `onLinked`, that there are new ones.
 */
export function useOpenPlaid(onExit?: (exit?: PlaidExit) => void, onLinked?: () => void) {
  const { dispatch, getState } = useAppStore();
  const { t } = useLocale();
  const session = useAppSelector(selectSignedInExchangeSession);
  // A failure to add accounts reaches onExit without an exit object, as the warning below does; a
  // user who leaves the page brings one.
  const onSuccess = usePlaidSuccess(onLinked, () => onExit?.());
  /** Fetched beforehand: the page opens at once. */
  const token = useRef<string>(undefined);

  const request = () => getPlaidLinkToken({ products: ['auth'], redirectUri: PLAID_OAUTH_REDIRECT_URI });
  // Resolves to undefined when the request fails, so callers test for a token. The default builds
  // a fresh request on each call; renew passes its own, wrapped in unasked.
  const askForToken = async (sent = request()) => {
    const result = await dispatch(sent);
    return result.error ? undefined : result.payload.result.link_token;
  };
  const renew = async () => {
    // Cleared before the fetch, so that a press in the meantime, or after a failed fetch, asks for
    // a token itself and does not reuse the old one.
    token.current = undefined;
    token.current = await askForToken(unasked(request()));
  };
  // As an effect event it sees the latest values without being a dependency, so the effect runs
  // again when the session changes and not on every render.
  const prepare = useEffectEvent(renew);
  useEffect(() => {
    if (session !== null) void prepare();
  }, [session]);

  const leave = (exit: PlaidExit) => {
    AnalyticsLegacy.logEvent('DEV_PlaidOnExit', { ...exit });
    onExit?.(exit);
    const code = exit.error?.errorCode;
    // The refused token would be used again at the next press, so it is replaced at once.
    if (code === 'INVALID_LINK_TOKEN') void renew();
    // An exit without an error has no code and ends here too.
    if (code !== 'RATE_LIMIT') return;
    dispatch(
      updateErrMessage({
        plaidLinkingPublicErrorDialogMessage: t('circleErrors.internalErrorSolutions'),
        plaidLinkingRawMessage: code,
      }),
    );
    dispatch(showGlobalDialog('plaidLinkingGeneralErrorDialog'));
  };

  return useAsyncCallbackWithLock(async () => {
    // Read from the store at the press and not at render, so a warning dismissed in between no
    // longer blocks.
    const obstacle = selectObstacle(getState());
    if (obstacle) {
      if (obstacle === 'linkedAccountDialog') onExit?.();
      dispatch(showGlobalDialog(obstacle));
      return;
    }
    // Covers a press before the early fetch is done or after it failed. If this request fails as
    // well, no page opens.
    const current = token.current ?? (await askForToken());
    if (current) openPlaidLink({ token: current, onSuccess, onExit: leave });
  });
}

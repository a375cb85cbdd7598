import { isRouteOpen } from '../../shell/open/mainNav.ts';
import { showVLErrorBanner, showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { isApiError, isTovraError } from '../../ui/banners/errors.ts';
import { LocaleManager, type LocaleState } from '../../ui/locale/LocaleManager.ts';
import { circleACHTypes } from '../../wallet/wallets/types.ts';
import { isSigningOut } from '../auth/actions.ts';
import { selectAccessTokenIsUser } from '../auth/selectors.ts';
import { types as authTypes } from '../auth/types.ts';
import { showGlobalDialog } from '../globalDialogs/actions.ts';
import { getOutcome } from '../requests/outcome.ts';
import type { AppMiddleware, Dispatch, FailureAction, GetState } from '../requests/types.ts';
import { flagTovraAccessTokenAsStale } from '../tovraUser/actions.ts';
import {
  selectAreExchangeConnectionsMismatchedWithProfile,
  selectIsUserPartiallyAuthenticated,
} from '../tovraUser/selectors.ts';
import { types as tovraUserTypes } from '../tovraUser/types.ts';
import { connectionFailures, reauthenticationExemptTypes, shouldShowDefaultErrorBanner } from './failures.ts';
import { tellUnlessOffline } from './offlineAlertMiddleware.ts';

/** What a request may carry in the meta of its success or failure type. */
export interface SideEffectMeta {
  // biome-ignore lint/suspicious/noExplicitAny: the creator knows which result it gets.
  requestSideEffect?: (action: any, dispatch: Dispatch, getState: GetState, getLocaleState: () => LocaleState) => void;
  /** True: nothing but the request's own side effect tells the user of its outcome. */
  requestSideEffectOptOutOfDefaultCases?: boolean;
  /** True: no banner, but the dialogs about signing in. */
  requestSideEffectWithoutBanner?: boolean;
  /** True: "Not logged in" answers something else than whether the user is signed in. */
  requestSideEffectWithoutSignInDialog?: boolean;
  /** True: whoever sent it finds out how it ended, and tells. */
  isDecisive?: boolean;
  /** Whether it is a refusal that counts. Nobody hears of it before. */
  isBelieved?: Promise<boolean>;
}

const isSigningIn = () =>
  isRouteOpen('LoginStack') ||
  isRouteOpen('RegistrationStack') ||
  isRouteOpen('ForceRotatePasswordStack') ||
  isRouteOpen('ForceUpdateAuthenticatorStack');

function tellOfFailure(action: FailureAction, dispatch: Dispatch, getState: GetState) {
  const { type } = action;
  const meta = action.meta as SideEffectMeta | undefined;
  if (meta?.isDecisive && getOutcome(action) === 'unknown') return;
  const { name, status, response } = (action.payload ?? {}) as {
    name?: string;
    status?: number;
    response?: { error?: unknown };
  };

  const isSignIn = type === tovraUserTypes.LOGIN_WITH_TOVRA_MFA_FAILURE || type === authTypes.AUTH_LOGIN_FAILURE;
  const isAboutSignIn = !isSignIn && !meta?.requestSideEffectWithoutSignInDialog;
  // This dialog knows only of a mailed link, and would lie over the page where a code is typed.
  if (isAboutSignIn && selectIsUserPartiallyAuthenticated(getState()) && !isSigningIn()) {
    dispatch(showGlobalDialog('partiallyAuthenticatedDialog'));
    return;
  }
  if (type === authTypes.AUTH_LOGIN_WITH_TFA_FAILURE) return;

  const isSignedOut = name === 'ApiError' && String(response?.error ?? '').includes('Not logged in');
  if (isSignedOut && isSigningOut()) return;
  const isAboutSession = !meta?.requestSideEffectWithoutSignInDialog && !reauthenticationExemptTypes.has(type);
  if (isSignedOut && isAboutSession && !isSigningIn()) {
    dispatch(showGlobalDialog('invalidSessionReauthenticationDialog'));
  } else if (
    status === 403 &&
    connectionFailures.has(type) &&
    selectAreExchangeConnectionsMismatchedWithProfile(getState())
  ) {
    const isUser = selectAccessTokenIsUser(getState());
    dispatch(showGlobalDialog(isUser ? 'exchangeConnectionsFoundUserDialog' : 'exchangeConnectionsFoundDeviceDialog'));
  } else if (!meta?.requestSideEffectWithoutBanner && shouldShowDefaultErrorBanner(status, type)) {
    const tell = () => showVLErrorBanner({ action });
    if (name === 'RequestError') tellUnlessOffline(tell);
    else tell();
  }
}

/** Tells the user of a request's outcome, before the reducers hear of it. */
export const requestSideEffectMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    const { error, meta, payload, type } = action;
    if (error && payload?.status === 401 && isTovraError(action) && isApiError(action))
      dispatch(flagTovraAccessTokenAsStale());
    if (typeof meta?.requestSideEffect === 'function')
      meta.requestSideEffect(action, dispatch, getState, LocaleManager.getLocaleState);
    if (meta?.requestSideEffectOptOutOfDefaultCases === true) return next(action);

    const tell = () => tellOfFailure(action, dispatch, getState);
    if (error && meta?.isBelieved) void (meta as SideEffectMeta).isBelieved?.then((isTrue) => isTrue && tell());
    else if (error) tell();
    else if (type === circleACHTypes.CREATE_CIRCLE_ACH_ACCOUNT_SUCCESS && !payload?.result?.needsBillingInfo)
      showVLSuccessBanner(LocaleManager.singleton.t('successfullyAdded'));
    return next(action);
  };

import type { RequestAction } from '../../core/requests/types.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { openPlaidLink, PLAID_OAUTH_REDIRECT_URI } from '../../vendors/plaid.ts';
import {
  getUpdatePlaidLinkToken,
  reauthorizeCircleACHAccount,
  updateCircleAchManuallyVerified,
} from '../../wallet/rails/ach.ts';

/** Opens the bank's page for an account that is linked already, and tells the exchange when the user is through. */
function useAccountVisit(id: string, finish: RequestAction, then?: () => void, redirectUri?: string) {
  const dispatch = useAppDispatch();
  return useAsyncCallbackWithLock(async () => {
    if (!id) return;
    const result = await dispatch(getUpdatePlaidLinkToken({ id, redirectUri }));
    if (result.error) return;
    const onSuccess = async () => {
      await dispatch(finish);
      then?.();
    };
    openPlaidLink({ token: result.payload.result.link_token, onSuccess });
  });
}

/** For an account whose bank wants to hear again that the user agrees. */
export const useUpdatePlaidLink = (id: string) =>
  useAccountVisit(id, reauthorizeCircleACHAccount(id), undefined, PLAID_OAUTH_REDIRECT_URI);

/** For one that waits for the amounts of two test payments. */
export const useVerifyPlaidDeposits = (id: string, navigateAfter = false) =>
  useAccountVisit(
    id,
    updateCircleAchManuallyVerified(id),
    navigateAfter ? () => mainNav.navigate('DepositFiatACHStack', { id }) : undefined,
  );

import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { updateErrMessage } from '../../core/errs/actions.ts';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { quietly } from '../../core/requests/exchange.ts';
import { isSignedOut } from '../../core/requests/outcome.ts';
import type { ResultAction, Thunk } from '../../core/requests/types.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { getServerText } from '../../ui/banners/errors.ts';
import type { PlaidSuccess } from '../../vendors/plaid.ts';
import { createCircleACHAccount, getCircleACHAccounts } from '../../wallet/rails/ach.ts';
import { selectCircleAchAccounts, selectCircleAchAccountsList } from '../../wallet/wallets/selectors.ts';

const belongsToAnother = /This bank account is already or was recently associated with another user/i;
const needsVerification = /Please upgrade your KYC in order to proceed\./i;

/** Says why no account could be added. */
const explain =
  (results: ResultAction[]): Thunk =>
  (dispatch) => {
    const texts = results.map(
      (result) => (result.error && result.payload.name === 'ApiError' && getServerText(result)) || '',
    );
    const text = texts.filter((one) => belongsToAnother.test(one) || needsVerification.test(one)).at(-1);
    if (text) dispatch(updateErrMessage({ plaidLinkingPublicErrorDialogMessage: text, plaidLinkingRawMessage: text }));
    if (texts.some((one) => needsVerification.test(one))) mainNav.push('Modal_KycStack');
    dispatch(showGlobalDialog('plaidLinkingGeneralErrorDialog'));
  };

/** Whether there is a new account on the exchange for at least one of those that were linked. */
const addAccounts =
  ({ publicToken, metadata: { accounts, institution } }: PlaidSuccess): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const read = () => dispatch(quietly(getCircleACHAccounts()));
    // In a list that nobody has read yet, an old account would pass for the new one.
    if (!selectCircleAchAccountsList(getState()).length) await read();
    const known = selectCircleAchAccounts(getState());
    const institutionName = institution?.name ?? '';
    const results = await Promise.all(
      accounts.map(({ id, name = '', mask = '', verificationStatus }) =>
        dispatch(
          createCircleACHAccount(
            id,
            publicToken,
            name,
            { mask, institutionName },
            verificationStatus === 'pending_manual_verification',
          ),
        ),
      ),
    );
    // Without an answer the account may be there all the same, and then a second try is refused.
    if (results.some(({ error }) => error)) await read();
    const isAdded =
      results.some(({ error }) => !error) ||
      selectCircleAchAccountsList(getState()).some(
        ({ id, data }) =>
          !known[id] && data?.institutionName === institutionName && accounts.some(({ mask }) => mask === data.mask),
      );
    // Who is asked to sign in again needs no other reason.
    if (!isAdded && !results.every((result) => result.error && isSignedOut(result))) dispatch(explain(results));
    return isAdded;
  };

/** Makes accounts of the exchange from those that the user has linked, and asks for what they lack. */
export function usePlaidSuccess(onLinked?: () => void, onFailed?: () => void) {
  const dispatch = useAppDispatch();
  return async (success: PlaidSuccess) => {
    const { accounts, institution } = success.metadata;
    AnalyticsLegacy.logEvent('DEV_PlaidOnSuccess', { accountLen: accounts.length, institution });
    if (!(await dispatch(addAccounts(success)))) return onFailed?.();
    onLinked?.();
    dispatch((_, getState) => {
      for (const { id, needsBillingInfo } of selectCircleAchAccountsList(getState()))
        if (needsBillingInfo) mainNav.push('CircleBillingDetailsStack', { id });
    });
  };
}

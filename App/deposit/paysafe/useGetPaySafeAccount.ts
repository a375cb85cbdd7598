import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { unasked, unaskedUnless } from '../../core/requests/exchange.ts';
import { poll } from '../../core/requests/poll.ts';
import type { RequestAction } from '../../core/requests/types.ts';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { selectIsTovraEu } from '../../core/tovraUser/selectors.ts';
import { TovraGatewayAccountStatus } from '../../wallet/enums.ts';
import {
  createPaySafeOfflineAccount,
  getOfflinePaySafeAccounts,
  updatePaySafeOfflineAccount,
} from '../../wallet/rails/paysafe.ts';
import type { PaySafeOfflineAccount } from '../../wallet/wallets/records.ts';
import { selectOfflineAccount } from '../../wallet/wallets/selectors.ts';
import { useAreAllKycFieldsSatisfied, useUserWhitelistedForPaySafeOfflineDeposit } from '../options/paymentRails.ts';

const { DENIED, MANUAL, PENDING, PROCESSING, READY } = TovraGatewayAccountStatus;
const unfinished: readonly unknown[] = [MANUAL, PENDING, PROCESSING];

/**
 * The user's own account for SEPA transfers. Whoever may have one and has none gets it by opening a page that needs it;
 * while it is being set up, each of its states is looked at once. `hasFailed`: there is none, or nobody knows of it.
 */
export function useGetPaySafeAccount(): [
  account: PaySafeOfflineAccount | null,
  isReady: boolean,
  load: { hasFailed: boolean; retry: () => void },
] {
  const { dispatch, getState } = useAppStore();
  const session = useAppSelector(selectSignedInExchangeSession);
  const isEuropean = useAppSelector(selectIsTovraEu);
  const mayHaveOne = useUserWhitelistedForPaySafeOfflineDeposit();
  const hasToldAll = useAreAllKycFieldsSatisfied();
  const account = useAppSelector(selectOfflineAccount);
  const [isLoaded, setIsLoaded] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  const hasTried = useRef(false);
  /** By a press, which a banner may answer. */
  const isAsked = useRef(false);

  const send = (request: RequestAction) => dispatch(unaskedUnless(isAsked.current, request));
  const load = async () => {
    if (session === null || !isEuropean) return;
    const { error } = await send(getOfflinePaySafeAccounts());
    if (error) setHasFailed(true);
    else setIsLoaded(true);
  };
  const start = (byPress: boolean) => {
    isAsked.current = byPress;
    hasTried.current = false;
    setHasFailed(false);
    setIsLoaded(false);
    void load();
  };
  const begin = useEffectEvent(start);
  // For each user, and once it is known where he belongs.
  useEffect(() => begin(false), [session, isEuropean]);

  const { id, status } = account ?? {};
  const change = useEffectEvent(async () => {
    if (account) {
      if (unfinished.includes(status) && !(await send(updatePaySafeOfflineAccount(account.id))).error) await load();
    } else if (mayHaveOne && !hasTried.current) {
      hasTried.current = true;
      await send(createPaySafeOfflineAccount());
      // Also after a failure: it may have been made all the same.
      await load();
      if (!selectOfflineAccount(getState())) setHasFailed(true);
    }
  });
  // One look at each state.
  useEffect(() => {
    if (isLoaded && hasToldAll) void change();
  }, [isLoaded, hasToldAll, mayHaveOne, id, status]);

  return [account, status === READY, { hasFailed: hasFailed && !account, retry: () => start(true) }];
}

const ignore = () => undefined;

/** Milliseconds between two looks at an account that has no bank details yet. */
const PAUSE = 10_000;

/** Has the exchange ask the service for them: reading alone may show the old state for ever. */
export function useAwaitBankDetails(account: PaySafeOfflineAccount | null) {
  const dispatch = useAppDispatch();
  const isAwaited = !!account && account.status !== DENIED && !(account.iban && account.bic);
  const look = useEffectEvent(async () => {
    if (account) await dispatch(unasked(updatePaySafeOfflineAccount(account.id)));
    return dispatch(unasked(getOfflinePaySafeAccounts()));
  });
  useEffect(() => {
    if (!isAwaited) return;
    return poll(PAUSE, () => look(), ignore);
  }, [isAwaited]);
}

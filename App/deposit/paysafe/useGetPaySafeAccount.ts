import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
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

const { MANUAL, PENDING, PROCESSING, READY } = TovraGatewayAccountStatus;
const unfinished: readonly unknown[] = [MANUAL, PENDING, PROCESSING];

/**
 * The user's own account for SEPA transfers. Whoever may have one and has none gets it by opening a page that needs it;
 * while it is being set up, each of its states is looked at once.
 */
export function useGetPaySafeAccount(): [account: PaySafeOfflineAccount | null, isReady: boolean] {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  const isEuropean = useAppSelector(selectIsTovraEu);
  const mayHaveOne = useUserWhitelistedForPaySafeOfflineDeposit();
  const hasToldAll = useAreAllKycFieldsSatisfied();
  const account = useAppSelector(selectOfflineAccount);
  const [isLoaded, setIsLoaded] = useState(false);
  const hasTried = useRef(false);

  const load = useEffectEvent(async () => {
    if (session === null || !isEuropean) return;
    if (!(await dispatch(getOfflinePaySafeAccounts())).error) setIsLoaded(true);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each user, and once it is known where he belongs.
  useEffect(() => void load(), [session, isEuropean]);

  const { id, status } = account ?? {};
  const change = useEffectEvent(async () => {
    if (account) {
      if (unfinished.includes(status) && !(await dispatch(updatePaySafeOfflineAccount(account.id))).error) await load();
    } else if (mayHaveOne && !hasTried.current) {
      hasTried.current = true;
      if (!(await dispatch(createPaySafeOfflineAccount())).error) await load();
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: one look at each state.
  useEffect(() => {
    if (isLoaded && hasToldAll) void change();
  }, [isLoaded, hasToldAll, mayHaveOne, id, status]);
  return [account, status === READY];
}

import { useEffect } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { KYCApplicationStatus } from '../../core/tovraUser/enums.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { getCircleCards } from '../../wallet/rails/cards.ts';
import { getDepositLimits, getWireVideoRequired } from '../../wallet/wallets/actions.ts';
import { loadAchAccounts } from '../ach/accounts.ts';

/**
 * What the ways to deposit depend on, read whenever they open: after one failed read at the app's start, linked banks and
 * cards would be asked for again. Nobody tells the app either that an application has been approved.
 */
export function useLoadOptions() {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  const isInReview = useAppSelector(
    (state) => selectTovraUser(state)?.kycApplicationStatus === KYCApplicationStatus.SUBMITTED,
  );
  useEffect(() => {
    if (session === null) return;
    dispatch(unasked(loadAchAccounts()));
    dispatch(unasked(getDepositLimits()));
    dispatch(unasked(getCircleCards()));
    dispatch(unasked(getWireVideoRequired()));
  }, [dispatch, session]);
  useEffect(() => {
    if (isInReview) dispatch(unasked(getLoginStatus()));
  }, [dispatch, isInReview]);
}

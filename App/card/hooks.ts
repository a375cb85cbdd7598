import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { showGlobalDialog } from '../core/globalDialogs/actions.ts';
import { unasked } from '../core/requests/exchange.ts';
import { isVerdict } from '../core/requests/outcome.ts';
import type { Thunk } from '../core/requests/types.ts';
import { selectSignedInExchangeSession } from '../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector, useAppStore } from '../core/store/hooks.ts';
import { KYCApplicationStatus, KYCLevel } from '../core/tovraUser/enums.ts';
import {
  selectSwipeCardLockedStatus,
  selectTovraUser,
  selectTovraUserSwipeCardDetails,
  selectTovraUserSwipeStatus,
} from '../core/tovraUser/selectors.ts';
import type { TovraUserRecord } from '../core/tovraUser/types.ts';
import type { RootRoutes } from '../shell/open/routes.ts';
import { useLocale } from '../ui/locale/context.ts';
import { usePersonalLoad } from '../ui/utils/usePersonalLoad.ts';
import { getSwipeTransactions } from '../wallet/wallets/actions.ts';
import { selectSwipeTransactions } from '../wallet/wallets/selectors.ts';
import { getSwipeCardDetails, getSwipeCardLockedStatus, getSwipeStatus } from './actions.ts';
import { useSwipeError } from './swipeError.ts';
import type { SwipeCardDetailsRecord, SwipeStatusRecord, SwipeTransactionRecord } from './types.ts';

const NO_DETAILS: SwipeCardDetailsRecord = {};

/** Where the application and the card stand; asked anew by every screen that wants to know. */
export function useSwipeStatus(): [status: SwipeStatusRecord | null, isKnown: boolean] {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  const status = useAppSelector(selectTovraUserSwipeStatus);
  const [, setHasFailed] = useSwipeError();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new provider is no reason to ask again.
  useEffect(() => {
    if (session === null) return;
    dispatch(unasked(getSwipeStatus())).then(({ error }) => {
      if (error) setHasFailed(true);
    });
  }, [dispatch, session]);
  return [status, !!status];
}

/** Nothing for whoever is not signed in: a sign-out leaves the former user's numbers in memory. */
export const useSwipeCardDetails = (): SwipeCardDetailsRecord =>
  useAppSelector((state) =>
    selectSignedInExchangeSession(state) === null ? NO_DETAILS : selectTovraUserSwipeCardDetails(state),
  );

/** Null until the exchange has told. */
export const useSwipeCardLockStatus = (): boolean | null => useAppSelector(selectSwipeCardLockedStatus);

/** A card without a number, as before it is issued, is an answer: then nothing has failed. */
const loadCardDetails: Thunk<Promise<{ error: boolean }>> = async (dispatch) => {
  const { error, payload } = await dispatch(getSwipeCardDetails());
  return { error: !!error && !isVerdict(payload) };
};

const NO_TRANSACTIONS: SwipeTransactionRecord[] = [];

/**
 * None for whoever is not signed in: a sign-out leaves them in memory, and a link still opens the page. The card above them
 * is read along: one press brings all that is missing.
 */
export function useSwipeTransactions() {
  const transactions = useAppSelector((state) =>
    selectSignedInExchangeSession(state) === null ? NO_TRANSACTIONS : selectSwipeTransactions(state),
  );
  const load = usePersonalLoad(() => [getSwipeTransactions(), loadCardDetails, getSwipeCardLockedStatus()]);
  return [transactions, load] as const;
}

/** Whether to tell of the new card number: only who pays with the card has to know. */
export function useShowSwipeUpdateNumber(): boolean {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  const [status] = useSwipeStatus();
  const hasPaid = useAppSelector((state) => selectSwipeTransactions(state).length > 0);
  const [fetched, setFetched] = useState<number | null>(null);
  useEffect(() => {
    if (session !== null) dispatch(unasked(getSwipeTransactions())).then(() => setFetched(session));
  }, [dispatch, session]);
  return session !== null && fetched === session && !!status?.approved && hasPaid;
}

export type CardEntry = 'verificationInProgress' | 'Modal_KycStack' | 'RoverIvorazed' | 'Roriv_AvadaZuzov';

/** A card is for who has proven their identity to level two. */
export function findCardEntry(user: TovraUserRecord | null, status: SwipeStatusRecord | null): CardEntry {
  const level = user?.kycLevel ?? KYCLevel.ZERO;
  if (level <= KYCLevel.TWO && user?.kycApplicationStatus === KYCApplicationStatus.SUBMITTED)
    return 'verificationInProgress';
  if (level < KYCLevel.TWO) return 'Modal_KycStack';
  return status?.approved ? 'RoverIvorazed' : 'Roriv_AvadaZuzov';
}

/** Opens the card, the application for one, or what has to come before. */
export function useNavToSwipePage(): () => void {
  const { getState, dispatch } = useAppStore();
  const { t } = useLocale();
  const navigation = useNavigation<{
    navigate: <Name extends keyof RootRoutes>(name: Name, params?: RootRoutes[Name]) => void;
  }>();
  useSwipeStatus();
  return () => {
    const state = getState();
    const entry = findCardEntry(selectTovraUser(state), selectTovraUserSwipeStatus(state));
    if (entry === 'verificationInProgress') dispatch(showGlobalDialog(entry));
    else if (entry === 'Modal_KycStack') navigation.navigate(entry, { title: t('kyc.verifyForCard') });
    else navigation.navigate(entry);
  };
}

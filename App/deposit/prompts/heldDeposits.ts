import { addDays } from 'date-fns/addDays';
import { differenceInDays } from 'date-fns/differenceInDays';
import { useEffect } from 'react';
import { normalizeIsoDate } from '../../core/dates.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { TOVRA_ACH_LAND_DAYS } from '../../wallet/enums.ts';
import { getAllCirclePayments } from '../../wallet/wallets/actions.ts';
import type { CirclePaymentRecord } from '../../wallet/wallets/records.ts';
import { selectAllCirclePayments, selectWithdrawalLimits } from '../../wallet/wallets/selectors.ts';

// Money from a bank or a card can be traded with before it can be withdrawn.

/** How many days after its credit a deposit can be withdrawn. */
export interface HoldDays {
  ach: number;
  card: number;
}

export const selectAchHoldDays = (state: RootState) =>
  selectWithdrawalLimits(state)?.achWithdrawableAfterCreditedDays ?? 0;
export const selectCardHoldDays = (state: RootState) =>
  selectWithdrawalLimits(state)?.cardsWithdrawableAfterCreditedDays ?? 7;

export const useHoldDays = (): HoldDays => ({
  ach: useAppSelector(selectAchHoldDays),
  card: useAppSelector(selectCardHoldDays),
});

const toDate = (time: string) => new Date(normalizeIsoDate(time));

/** Whole days until a deposit can be withdrawn: below 0 a full day or more after that. */
export function countDaysLeft({ type, time, creditedAt }: CirclePaymentRecord, hold: HoldDays, now: number): number {
  const isAch = type === 'ach';
  const days = isAch ? hold.ach : hold.card;
  if (creditedAt) return differenceInDays(addDays(toDate(creditedAt), days), now);
  const elapsed = time ? differenceInDays(now, toDate(time)) : 0;
  return days + (isAch ? TOVRA_ACH_LAND_DAYS : 0) - elapsed;
}

export const isHeld = (payment: CirclePaymentRecord, hold: HoldDays, now: number) =>
  (payment.status === 'earlyCredited' || payment.status === 'complete') &&
  !(payment.creditedAt && countDaysLeft(payment, hold, now) < 0);

/** Deposits that the user cannot withdraw yet, as far as they are known. */
export function useHeldDeposits(): CirclePaymentRecord[] {
  const hold = useHoldDays();
  const payments = useAppSelector(selectAllCirclePayments);
  return payments.filter((payment) => isHeld(payment, hold, Date.now()));
}

/** The same, asked for. */
export function useGetWithdrawalPendingDeposits(): CirclePaymentRecord[] {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(getAllCirclePayments());
  }, [dispatch]);
  return useHeldDeposits();
}

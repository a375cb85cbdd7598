import { useEffect, useRef, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { asyncTimeout } from '../../core/data.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { useIsInFront } from '../../ui/utils/useIsInFront.ts';
import { getBalances, getWithdrawalLimits } from '../../wallet/wallets/actions.ts';
import { selectTotal, selectWithdrawable } from './useWithdrawLimits.ts';

/** Milliseconds that a dead line holds somebody up. */
const LONGEST_WAIT = 3000;

/** What is there, and what of it can leave; NaN as long as nobody can say. */
interface Limits {
  total: number;
  withdrawable: number;
}

/** For a page that asks how much. `size` is what has been typed. */
export function useMaximum(asset: string, size: string | number) {
  const { dispatch, getState } = useAppStore();
  const isInFront = useIsInFront();
  const [isReading, setIsReading] = useState(false);
  const [wasRead, setWasRead] = useState(false);
  const latest = useRef(size);
  useEffect(() => {
    latest.current = size;
  }, [size]);

  /** Limits that don't come when they are needed hold nobody up: the balance alone is the limit then. */
  const find = (state: RootState, areNeeded: boolean): Limits => {
    const total = selectTotal(state, asset);
    const [withdrawable] = selectWithdrawable(state, asset);
    return { total, withdrawable: areNeeded && Number.isNaN(withdrawable) ? total : withdrawable };
  };
  const known = useAppSelector((state) => find(state, wasRead), shallowEqual);

  /** What is stored may be old, or not have come at all. Nothing comes back when the user has typed on, or left the page. */
  const readAgain = async () => {
    setIsReading(true);
    const reads = [dispatch(unasked(getWithdrawalLimits())), dispatch(unasked(getBalances()))];
    await Promise.race([Promise.all(reads), asyncTimeout(LONGEST_WAIT)]);
    setIsReading(false);
    setWasRead(true);
    return latest.current === size && isInFront() ? find(getState(), true) : undefined;
  };
  return {
    limits: known,
    isReading,
    /** Whether an amount passes. What nobody can tell here, the exchange judges. */
    judge: async (amount: number, getMost: (limits: Limits) => number) => {
      if (amount <= getMost(known)) return true;
      const limits = await readAgain();
      return limits && !(amount > getMost(limits));
    },
    /** For "all of it". */
    takeAll: async (take: (limits: Limits) => void) => {
      const limits = Number.isNaN(known.withdrawable) ? await readAgain() : known;
      if (!limits) return;
      if (!Number.isNaN(limits.withdrawable)) return take(limits);
      // Its banner tells why nothing happens.
      dispatch(getBalances());
    },
  };
}
